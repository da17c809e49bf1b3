/*
 * Builds the daily reward's animator and its tree of elements: the win count, a logo and a text
 * for each battle, the chest's picture and name, the tap sign and a button over the whole page.
 * What changes from day to day is kept in fields, which Fill writes before each showing. Play then
 * leads the animator from In through Loop to Out.
 */
namespace Qel.Client.App;

public sealed partial class RivalCutInDailyReward
{
    /// <summary>
    /// These names are the keys of the animator's states and also what Play starts and waits for,
    /// so both sides have to use the constants.
    /// </summary>
    private const string In = "Rival_ItemGet_in01";
    private const string Loop = "Rival_ItemGet_loop01";
    private const string Out = "Rival_ItemGet_out01";

    private readonly Animator _anim;
    private readonly Label _winCount = new()
    {
        Font = Fonts.Display with { Size = 80 }, Width = 900, Height = 104,
        Fit = (30, 80), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _rewardName = new()
    {
        Font = Fonts.Title, Width = 600, Height = 42, Fit = (18, 31), Alignment = Anchor.MiddleCenter,
    };
    /// <summary>
    /// Starts disabled, so no blank square stands there before Fill has asked for the icon.
    /// </summary>
    private readonly Image _rewardImage = new() { Width = 230, Height = 230, PreserveAspect = true, Enabled = false };
    /// <summary>
    /// The spread makes the pairs once and keeps them. A bare Select would make new ones at each
    /// pass, and Fill would write to others than those in the tree.
    /// </summary>
    private readonly (RivalItemResultLogo Logo, RivalItemResultText Text)[] _battleResultRef =
        [.. Enumerable.Range(0, RivalManager.DayBattleCount).Select(_ => (new RivalItemResultLogo(72), new RivalItemResultText(120)))];
    private readonly TapSign _tapToNext = new();

    public RivalCutInDailyReward()
    {
        Stretch = 0;
        // SkipToLoop has to work out of In as well, since a tap during the opening makes Play set
        // it before In has run out.
        _anim = new Animator
        {
            States = new()
            {
                Start = "Rest", ["Rest"] = Motions.Still,
                [In] = Motions.Together(Motions.Drop(420, 0.6f), Motions.Still with { Length = 1.4f }),
                [Loop] = Motions.Float(5, 1.6f), [Out] = Motions.Vanish(0.25f),
                Transitions = [Transition.On("SkipToLoop", null, Loop), Transition.On("Out", null, Out)],
            },
        };
        Children =
        [
            new FestiveSky(Inks.Gold), new Confetti(),
            new Panel
            {
                Y = 10, Width = 900, Height = 600, With = [_anim],
                Children =
                [
                    new Column
                    {
                        Stretch = 0, Gap = 8, Align = Align.Center, Pack = Align.Center,
                        Children =
                        [
                            _winCount,
                            new Row
                            {
                                Gap = 24, Back = Art.Window, Padding = new Border(36, 18, 36, 22),
                                Children = [.. _battleResultRef.Select(battle => new Column
                                {
                                    Gap = 4, Align = Align.Center, Children = [battle.Logo, battle.Text],
                                })],
                            },
                            _rewardImage, _rewardName,
                        ],
                    },
                ],
            },
            _tapToNext,
            new OvButton(OnTapBlock) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] },
        ];
    }
}
