/*
 * Builds the picture of the win counter and the animations it moves through. The constructor lays
 * out two boxes in the same place, a crown for each win, a light for each pack, the sign to open
 * and the reset time, all inside one button that leads to ShowPackInfoDialog. MakeStates then
 * describes the animation states, with Rest for a standing count and Win for a crown just gained.
 * The animator, the pack lights and the VIP animator go to _viewer, through which View later shows
 * the counts.
 */
using static Qel.Client.App.BonusCountViewer;

namespace Qel.Client.App;

public sealed partial class LeagueBonusCounter
{
    /// <summary>
    /// Both icons start disabled and without a sprite. SetLeagueBonus passes their Reveal to the
    /// sprite manager, for the former pack only once one has been opened here.
    /// </summary>
    private readonly Image _cardPackIcon = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Image _cardPackIconBefore = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Panel _box;
    private readonly Panel _boxBefore;
    private readonly BonusCountIcon[] _wins = MakeLights(BattleCounterMax, Art.IconCrown, Art.IconCrownLost, 42);

    /// <summary>When there will be more.</summary>
    private readonly Label _reset = new(Words.Of("{0}から").Replace("{0}", AppTimeUtil.GetDispReloginTime()))
    {
        Anchor = Anchor.LowerCenter, Y = 14, Width = 140, Height = 34, Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };

    private readonly OpenSign _open = new() { Anchor = Anchor.LowerCenter, Y = 6, Width = 134 };
    private readonly BonusCountViewer _viewer;

    public LeagueBonusCounter()
    {
        (Width, Height) = (168, 136);
        _box = new Panel { Width = 82, Height = 82, Y = 14, Children = [_cardPackIcon] };
        _boxBefore = new Panel { Width = 82, Height = 82, Y = 14, Children = [_cardPackIconBefore] };
        var packs = MakeLights((int)GettableCountMax, Art.IconChest, Art.IconChestLost, 28);
        var vip = new Animator { States = new() { Start = "loop", ["loop"] = Motions.Still, ["in"] = Motions.Grow() } };
        var count = new Animator();
        With = [count];
        Layout = new OvButton(ShowPackInfoDialog)
        {
            Se = OvButton.SeType.Tap, With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
            Children =
            [
                new Row
                {
                    Anchor = Anchor.LowerCenter, Y = -31, Width = 146, Height = 41, Back = Art.NightTag,
                    Padding = new Border(12, 2, 8, 10), Gap = 4, Align = Align.Center,
                    Children = [new Words("3勝で") { Font = Fonts.Tag, Grow = 1, Height = 28, Fit = (15, 21) }, .. packs],
                },
                new Image(Art.Wood) { Stretch = 0 }, _boxBefore, _box,
                new Row { Anchor = Anchor.LowerCenter, Y = 8, Height = 42, Children = _wins },
                _open, _reset,
                new Image(Art.IconVip) { Anchor = Anchor.UpperRight, X = 8, Y = 4, Width = 44, Height = 44, With = [vip] },
            ],
        };
        // MakeStates reads _box and _boxBefore, so both must be assigned before this call.
        count.States = MakeStates();
        _viewer = new BonusCountViewer(count, packs, vip);
    }

    private static BonusCountIcon[] MakeLights(int count, Sprite on, Sprite off, float size) =>
        [.. Enumerable.Range(0, count).Select(_ => new BonusCountIcon(on, off, size))];

    private AnimatorStates MakeStates()
    {
        // Whole crowns are hidden here, unlit picture included, whereas Rest hides only the lit
        // part. The reset time and _box aren't in the list, because they are what remains to be
        // seen.
        var isOver = Motions.Together([
            Motions.Hidden.On(_open), Motions.Hidden.On(_boxBefore), .. _wins.Select(win => Motions.Hidden.On(win)),
        ]);
        // The number in a state's name is one above the wins: "battle03" plays Win(2), then passes
        // to "battle03_loop", which holds Rest(2). A reset lets the former box vanish while the
        // new one drops in, and ends in the loop for no wins.
        return new()
        {
            Start = "battle01_loop",
            ["battle01"] = Rest(0), ["battle01_loop"] = Rest(0),
            ["battle02"] = Win(1), ["battle02_loop"] = Rest(1),
            ["battle03"] = Win(2), ["battle03_loop"] = Rest(2),
            ["battle04"] = Win(3), ["battle04_loop"] = Rest(3),
            ["battle03_off"] = isOver, ["battle03_off_loop"] = isOver,
            ["battle03_reset"] = Motions.Together(
                Rest(0, Motions.Vanish(0.3f)), Motions.Hidden.Then(Motions.Drop(80, 0.6f)).Delay(0.2f).On(_box)),
            Transitions =
            [
                Transition.After("battle02", "battle02_loop"), Transition.After("battle03", "battle03_loop"),
                Transition.After("battle04", "battle04_loop"), Transition.After("battle03_reset", "battle01_loop"),
            ],
        };
    }

    /// <summary>So many crowns are won; with all of them the box wants to be opened.</summary>
    /// <param name="wins">The crowns.</param>
    /// <param name="former">How the box that was opened last goes; null when it is gone.</param>
    private Clip Rest(int wins, Clip? former = null) => Motions.Together(
    [
        (former ?? Motions.Hidden).On(_boxBefore), Motions.Hidden.On(_reset), .. _wins.Skip(wins).Select(win => Motions.Hidden.On(win.On)),
        .. wins < BattleCounterMax
            ? [Motions.Hidden.On(_open)]
            : new[] { Motions.Invite(12, 2.6f).On(_box), Motions.Pulse(0.04f).On(_open) },
    ]);

    /// <summary>
    /// Takes 1 to BattleCounterMax, since 0 would index before the first crown. Win(2) hides the
    /// third lit crown through Rest and drops the second, at index 1.
    /// </summary>
    private Clip Win(int wins) => Motions.Together(Rest(wins), Motions.Drop(60, 0.6f).On(_wins[wins - 1].On));
}
