/*
 * Builds the canvas that holds the season's cut-ins, and the two timelines for its start and its
 * result. The tracks take their times from a few constants, so moving one stage moves those after
 * it. Where a timeline needs the page, it uses clips with `WaitSkip`: `Wait` holds the timeline
 * until the receiver clears the flag, while `Signal` clears it by itself and calls its action
 * once. The result boards and their labels are made here too and kept in `SeasonResultReference`,
 * so they can be filled later.
 */
namespace Qel.Client.App;

public sealed partial class RivalCutIn
{
    /// <summary>Above the block that keeps home's pages untouched while the player arrives, and below chests that open.</summary>
    private const int Order = 700;

    /// <summary>
    /// The number of item icons on each result board.
    /// </summary>
    private const int Slots = 3;

    private readonly SeasonStartReference _seasonStart = new(new TimelinePlayer(), new RivalCutInSeasonStart { IsShown = false });
    private readonly RivalCutInDailyReward _dailyReward = new() { IsShown = false };
    private readonly RivalCutInSeasonEnd _seasonEnd = new() { IsShown = false };
    private readonly SeasonResultReference _seasonResult = new();
    private readonly RivalCutInTimelineControl _control = new();
    private readonly RivalActiveCheck _activeCheck;

    /// <param name="activeCheck">Where the player has entered. The season opens from there.</param>
    /// <param name="tapToNext">Asks for a tap, over all of this.</param>
    public RivalCutIn(RivalActiveCheck activeCheck, Element tapToNext)
    {
        _activeCheck = activeCheck;
        // Both timelines' objects begin switched off, so neither is active before its cut-in is
        // due.
        foreach (var director in new[] { _seasonStart.Director, _seasonResult.Director })
            director.SceneObject.SetActive(false);
        // Later children lie above earlier ones, so `tapToNext` has to stay last.
        View = new Canvas
        {
            HasOwnOrder = true, SortingOrder = Order, Stretch = 0,
            Children = [_seasonStart.CutInSeasonStart, _seasonEnd, _seasonResult.Root, _dailyReward, tapToNext],
        };
    }

    /// <summary>Where they play. It hangs on the page.</summary>
    public Canvas View { get; }

    /// <summary>The timelines' own objects.</summary>
    public IEnumerable<SceneObject> Directors =>
        [_seasonStart.Director.SceneObject, _seasonResult.Director.SceneObject, _control.SceneObject];

    /// <summary>
    /// The player has got in. The members come one after another;
    /// then there is a story, and they go to their places in the ranking.
    /// </summary>
    private Timeline MakeSeasonStart()
    {
        // Each stage counts from the one before: `Entry` 2.2, `Story` 5.8, `Ready` 6.1, `Ranking`
        // 6.9. A new length for one stage shifts the rest.
        const double Entry = 2.2;
        const double Story = Entry + 3.6;
        const double Ready = Story + 0.3;
        const double Ranking = Ready + 0.8;
        var view = _seasonStart.CutInSeasonStart;
        // The entry view stays until 2.6, by when the sky, fading in from 2.2 to 2.5, covers it.
        // Members grow in 0.26 apart: place 0 at 3.1, place 8 at 5.18, done by 5.58 and so before
        // the story at 5.8. The story must let the timeline pass before the tap is asked for at
        // 5.95. The sky is gone at 6.85, just before the ranking opens at 6.9. The `Hidden` clips
        // at 0 keep sky, title and members out of sight until their turn.
        return new()
        {
            LeastDuration = Ranking + 0.3,
            Tracks =
            [
                Tracks.Show("Start_Entry", _activeCheck, 0, Entry + 0.4),
                new AnimationTrack
                {
                    Name = "Start_Sky", Target = view.Sky,
                    Clips =
                    [
                        new AnimationClip(0, Motions.Hidden),
                        new AnimationClip(Entry, Motions.FadeIn(0.3f)),
                        new AnimationClip(Ready + 0.45, Motions.FadeOut(0.3f)),
                    ],
                },
                new AnimationTrack
                {
                    Name = "Start_Title", Target = view.Title,
                    Clips =
                    [
                        new AnimationClip(0, Motions.Hidden),
                        new AnimationClip(Entry + 0.2, Motions.Drop(260, 0.5f)),
                        new AnimationClip(Ready + 0.2, Motions.Vanish()),
                    ],
                },
                Tracks.Sound("Start_Sound", Audio.SeConstants.se_cutin_01, Entry),
                Tracks.Sound("Start_Voice", Audio.VoiceConstants.voice_rivalarena, Entry + 0.5),
                .. view.Members.Select((member, place) => new AnimationTrack
                {
                    Name = $"Start_Other{place + 1:D2}", Target = member,
                    Clips =
                    [
                        new AnimationClip(0, Motions.Hidden),
                        new AnimationClip(Entry + 0.9 + 0.26 * place, Motions.Grow())
                        {
                            Name = RivalCutInSeasonStart.Change, Duration = 0.4,
                        },
                        new AnimationClip(Ready + 0.03 * place, Motions.Vanish())
                        {
                            Name = RivalCutInSeasonStart.Out, Duration = 0.3,
                        },
                    ],
                }),
                new SkipPlayableTrack
                {
                    Clips =
                    [
                        Wait(Story, clip => Page.ShowSeasonStartDrama(clip)),
                        Wait(Story + 0.15, clip => Page.ShowTapToNext(clip)),
                        Signal(Ready + 0.5, _control.ResetRivalRankingAnimation),
                        Signal(Ranking, _control.RivalOpenRanking),
                    ],
                },
            ],
        };
    }

    /// <summary>First the place in the group, then the other one, each until a tap. Then the page comes back.</summary>
    private Timeline MakeSeasonResult()
    {
        // The first board shows from 0 to 2.2, the second from 2.2 to 4.4. Their waits sit at 2.1
        // and 4.3, just inside those spans, so a board remains visible for as long as the tap is
        // awaited.
        const double Other = 2.2;
        const double End = Other * 2;
        // What follows the second tap depends on its order: the sky fades from 4.4 to 4.7, the
        // ranking is reset at 4.5 and shown at 4.8, and the page ends the cut-in at 5.3.
        // `LeastDuration` of 5.5 keeps the timeline long enough to reach that last wait.
        return new()
        {
            LeastDuration = End + 1.1,
            Tracks =
            [
                Tracks.Show("Result_Arena", _seasonResult.ArenaBoard, 0, Other),
                Tracks.Show("Result_Season", _seasonResult.SeasonBoard, Other, End),
                Tracks.Move("Result_ArenaIn", _seasonResult.ArenaBoard, 0, Motions.Drop(300, 0.5f)),
                Tracks.Move("Result_SeasonIn", _seasonResult.SeasonBoard, Other, Motions.Drop(300, 0.5f)),
                .. Items("Result_ArenaItem", _seasonResult.ArenaItems, 0.6),
                .. Items("Result_SeasonItem", _seasonResult.SeasonItems, Other + 0.6),
                Tracks.Sound("Result_Sound", Audio.SeConstants.se_good, 0.3),
                new SkipPlayableTrack
                {
                    Clips =
                    [
                        Wait(Other - 0.1, clip => Page.ShowTapToNext(clip)),
                        Wait(End - 0.1, clip => Page.ShowTapToNext(clip)),
                        Signal(End + 0.1, _control.ResetRivalRankingAnimation),
                        Signal(End + 0.4, _control.RivalResultRanking),
                        Signal(End + 0.6, _control.PauseRivalResultTimeline),
                        Wait(End + 0.9, clip => Page.EndRivalResultCutIn(clip)),
                    ],
                },
                Tracks.Move("Result_Sky", _seasonResult.Sky, End, Motions.FadeOut(0.3f)),
            ],
        };
    }

    private static RivalManager Page => RivalManager.Instance;

    /// <summary>
    /// All tracks start together and the delay staggers them: with a start of 0.6 the three icons
    /// begin at 0.6, 0.85 and 1.1. The place also keeps the track names apart.
    /// </summary>
    private static IEnumerable<Track> Items(string name, ComItemIcon[] icons, double start) =>
        icons.Select((icon, place) => Tracks.Move(name + place, icon, start, Motions.Grow(0.3f).Delay(0.25f * place)));

    /// <summary>Calls somebody once. The timeline doesn't pass it before, however long a frame was.</summary>
    private static SkipPlayableClip Signal(double time, Action action) => Wait(time, clip =>
    {
        // The flag doubles as the mark that the action has run; further calls within the same clip
        // return here.
        if (!clip.WaitSkip)
            return;

        // Cleared before the action, so a call that comes in during the action can't run it again.
        clip.WaitSkip = false;
        action();
    });

    /// <summary>The timeline stays there until the receiver lets it pass.</summary>
    private static SkipPlayableClip Wait(double time, Action<SkipPlayableBehaviour> receiver) =>
        new() { Start = time, Duration = 0.05, WaitSkip = true, Receiver = receiver };

    private sealed record SeasonStartReference(TimelinePlayer Director, RivalCutInSeasonStart CutInSeasonStart);

    private sealed class SeasonResultReference
    {
        /// <summary>
        /// Property initializers run before this body, so the labels, icons and sky already exist
        /// when the boards take them in. `Root` comes last because it needs both boards.
        /// </summary>
        public SeasonResultReference()
        {
            ArenaBoard = MakeBoard("グループの順位", Art.IconRival, ArenaRank, ArenaRankSuffix, ArenaItems);
            SeasonBoard = MakeBoard("グループの リーグ順位", Art.IconLeague, SeasonRank, SeasonRankSuffix, SeasonItems);
            // `Sky` is first and so lies behind the boards. Those share one place, and the
            // timeline's `Show` tracks let them take turns.
            Root = new Panel { Stretch = 0, IsShown = false, Children = [Sky, ArenaBoard, SeasonBoard] };
        }

        public TimelinePlayer Director { get; } = new();

        public Element Root { get; }

        public FestiveSky Sky { get; } = new(Inks.Berry);

        public Panel ArenaBoard { get; }

        public Panel SeasonBoard { get; }

        public Label ArenaRank { get; } = MakeNumber();

        public Label ArenaRankSuffix { get; } = MakeSuffix();

        public ComItemIcon[] ArenaItems { get; } = MakeItems();

        public Label SeasonRank { get; } = MakeNumber();

        public Label SeasonRankSuffix { get; } = MakeSuffix();

        public ComItemIcon[] SeasonItems { get; } = MakeItems();

        private static Label MakeNumber() => new() { Font = Fonts.Display with { Size = 170, Color = Inks.Gold } };

        /// <summary>On one line with the foot of the number.</summary>
        private static Label MakeSuffix() => new() { Font = Fonts.Display, Height = 100, Alignment = Anchor.UpperLeft };

        /// <summary>
        /// Makes a new icon for each slot; `Enumerable.Repeat` would put the same one in all three.
        /// </summary>
        private static ComItemIcon[] MakeItems() => [.. Enumerable.Range(0, Slots).Select(_ => new ComItemIcon())];

        /// <summary>
        /// Hangs the caller's own labels and icons into the layout, so the rank and the items can
        /// be set through the properties without searching the board.
        /// </summary>
        private static Panel MakeBoard(string title, Sprite sign, Label number, Label suffix, ComItemIcon[] items) => new()
        {
            Width = 760, Height = 560,
            Children =
            [
                new Column
                {
                    Stretch = 0, Gap = 16, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Gap = 16, Align = Align.Center,
                            Children = [new Image(sign) { Width = 64, Height = 64 }, new Words(title) { Font = Fonts.Display }],
                        },
                        new Row { Height = 190, Gap = 8, Align = Align.End, Children = [number, suffix] },
                        new Row
                        {
                            Back = Art.Window, Padding = new Border(40, 24, 40, 30),
                            Gap = 24, Align = Align.Center, Pack = Align.Center, Children = items,
                        },
                    ],
                },
            ],
        };
    }
}
