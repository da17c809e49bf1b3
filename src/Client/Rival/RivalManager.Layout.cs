/*
 * Makes the page's parts, nearly all of them hidden, and ties them together. The constructor goes
 * from the inside out: the tap area, the panel around it, then the cut-in that uses this panel,
 * and the two timelines before the battle sequence that takes them. SetUp later shows the parts
 * that fit the state, and OnSingletonAwake hangs the objects in _beside on the page.
 */
namespace Qel.Client.App;

public sealed partial class RivalManager
{
    private const float Safe = 28;
    /// <summary>
    /// Parts hang from the upper edge with -Below as Y, which leaves 8 between them and the header.
    /// </summary>
    private const float Below = HeaderManager.Height + 8;

    private readonly RivalDailyInfo _daylyInfo = new() { Anchor = Anchor.UpperLeft, X = Safe, Y = -Below, IsShown = false };
    private readonly RivalActiveCheck _activeCheck = new() { Anchor = Anchor.UpperRight, X = -Safe, Y = -Below, IsShown = false };
    private readonly RivalTop _top = new() { IsShown = false };
    private readonly RivalResult _result = new() { Anchor = Anchor.UpperLeft, X = Safe + 60, Y = -Below - 16, IsShown = false };
    /// <summary>
    /// Stands further in than the active check by the width of the tabs.
    /// </summary>
    private readonly RivalRanking _ranking = new()
    {
        Anchor = Anchor.UpperRight, X = -Safe - RivalRanking.TabWidth, Y = -Below, Height = 526, IsShown = false,
    };
    private readonly RivalChoiceDeck _choiceDeck = new() { IsShown = false };
    private readonly HomeEntry _info;
    private readonly Panel _tapToNext;
    private readonly OvButton _tapArea;
    private readonly RivalCutIn _cutIn;
    private readonly RivalBattleSequence _sequence;

    /// <summary>What doesn't slide with the page.</summary>
    private readonly SceneObject[] _beside;

    public RivalManager()
    {
        // The same OnSkip answers a tap here and Enter, which ShowTapToNext directs to this
        // button.
        _tapArea = new OvButton(OnSkip) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] };
        _tapToNext = new Panel { Stretch = 0, IsShown = false, Children = [new TapSign(), _tapArea] };
        _cutIn = new RivalCutIn(_activeCheck, _tapToNext);
        _info = new HomeEntry(OnClickInfo)
        {
            Icon = Art.IconInfo, Text = Words.Of("せつめい"), IsShown = false,
            Anchor = Anchor.UpperCenter, X = RivalTop.Middle + 130, Y = -HeaderManager.Height + 2,
        };
        // Both timelines move the same parts over the same distances; only the kind of motion
        // differs.
        var (come, leave) = (MakeTimeline(Motions.SlideIn), MakeTimeline(Motions.SlideOut));
        _sequence = new RivalBattleSequence(come, leave);
        Body = new Panel { Stretch = default, Children = [_top, _info, _ranking, _activeCheck, _result, _daylyInfo, _choiceDeck] };
        // These are kept out of Body, so that a slide of the parts doesn't take the timelines or
        // the cut-in along.
        _beside = [come.SceneObject, leave.SceneObject, _cutIn.View.SceneObject, .. _cutIn.Directors];
    }

    protected override Element Body { get; }

    protected override IReadOnlyList<Component> Parts => [_sequence, _cutIn, new RivalColorManager(), new RivalEmblemResource()];

    /// <summary>The page's parts leave by the edges of the screen before a battle, and come back from there.</summary>
    private TimelinePlayer MakeTimeline(Func<float, float, float, Clip> move)
    {
        // The daily info goes 520 to the left, the ranking 560 to the right, the battle panel and
        // info button 320 vertically, each in 0.3. The other parts have no track and stay where
        // they are.
        var player = new TimelinePlayer
        {
            PlaysWhenActivated = false,
            Timeline = new()
            {
                Tracks =
                [
                    Tracks.Move("Days", _daylyInfo, 0, move(-520, 0, 0.3f)),
                    Tracks.Move("Ranking", _ranking, 0, move(560, 0, 0.3f)),
                    Tracks.Move("Top", _top, 0, move(0, 320, 0.3f)),
                    Tracks.Move("Info", _info, 0, move(0, 320, 0.3f)),
                ],
            },
        };
        // Inactive from the start, and activating it doesn't play it; the sequence has to do so.
        player.SceneObject.SetActive(false);
        return player;
    }
}
