/*
 * Plays the celebration timelines and scenes frame by frame and checks how skipping moves them,
 * what they show and that they are gone afterwards. The constructor places the managers and keeps
 * two of the four timeline players in fields, so that tests can read their time directly. Each
 * test puts its data on DataManager.Instance first, then starts a scene with Run and moves it on
 * with Step or StepUntil. The condition given to StepUntil often does the work itself, such as
 * skipping and collecting, before it reports whether the routine is over.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

public sealed class CelebrationTests : World
{
    private readonly TimelinePlayer _rankUp = RankUpTimeline.Create();
    /// <summary>
    /// Five seconds long and held at its end, so the time can still be read as exactly 5 when the
    /// routine is over.
    /// </summary>
    private readonly TimelinePlayer _short = new() { Timeline = new() { LeastDuration = 5 }, EndMode = EndMode.Hold };
    private readonly TimeLineManager _timelines;

    public CelebrationTests()
    {
        Startup.Run(NewPlayer.Create(league: 5));
        MasterdataManager.Fill(MasterTables.Load().Get);
        DataManager.Instance.InitSettingId();
        Place(new SpecialPerformanceManager());
        // The index chooses the timeline: 0 is _short, 3 is _rankUp, and the two empty players
        // only keep those places apart.
        _timelines = new TimeLineManager { PlayableSequence = [_short, new(), new(), _rankUp] };
        foreach (var player in _timelines.PlayableSequence)
            player.SceneObject.SetParent(_timelines.SceneObject);
        Place(_timelines);
        Step();
    }

    private static PerformanceRankUp? Shown => Components.Find<PerformanceRankUp>();

    [Fact]
    public void A_held_skip_jumps_once_in_a_frame()
    {
        var times = new List<double>();
        // The skip condition is true in every frame, as if a key were held. The first time is read
        // before any Step, so the start alone jumps to 5 - 2 = 3. The next frame reaches 4.8, and
        // the third reading shows that no further jump follows.
        var run = Run(_timelines.PlaySkippable(0, () => true, durationMinus: 2));
        for (var frame = 0; frame < 3; frame++, Step())
            times.Add(Math.Round(_short.Time, 1));
        Assert.Equal([3, 4.8, 4.8], times);
        StepUntil(() => run.IsOver);
        Assert.Equal(5, _short.Time);
        // An index beyond the four players must end the routine at once instead of leaving a
        // caller waiting.
        Assert.True(Run(_timelines.Play(7)).IsOver, "There is no such timeline.");
    }

    /// <summary>
    /// The moments are the times of _rankUp after each of four presses. A repeated 11.65 means that
    /// the later presses change nothing. Only league 5 on its first reach stops at 7.15 and 10.5 on
    /// the way; league 6 takes the short way even when it is new.
    /// </summary>
    [Theory]
    [InlineData(5, true, new[] { 5.98, 7.15, 10.5, 11.65 })] // into another stadium
    [InlineData(5, false, new[] { 5.98, 11.65, 11.65, 11.65 })] // whose stadium the player has seen before
    [InlineData(6, true, new[] { 5.98, 11.65, 11.65, 11.65 })]
    public void Taps_lead_through_the_way_into_a_league(int league, bool isFirst, double[] moments)
    {
        DataManager.Instance.RankIsFirstReach = isFirst;
        var run = Run(_timelines.PlaySpecialPerformance(league, 800));
        StepUntil(() => Shown.IsAlive());
        Shown!.Skip();
        Assert.True(_rankUp.Time < 1, "The new stadium isn't there yet.");
        Step(40);
        // One ban on the back key is held while the performance runs, and the count must return to
        // 0 at the end, or the key would stay dead.
        Assert.Equal(1, HomeSequence.ShowBanBackKeyRequester());

        foreach (var moment in moments)
        {
            Hand.Press(Key.Enter);
            Assert.Equal(moment, _rankUp.Time, 0.1); // each press takes a frame
        }

        StepUntil(() => run.IsOver);
        Step();
        Assert.Null(Shown);
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
    }

    /// <summary>
    /// With place 0 both RankingData and the ranking reward are left out, so two parts are seen
    /// instead of three and no order is collected.
    /// </summary>
    [Theory]
    [InlineData(8, "8TH", 3)]
    [InlineData(3, "3RD", 3)]
    [InlineData(0, "", 2)] // without a place the story is shorter
    public void A_season_is_told_to_its_end(int place, string order, int parts)
    {
        DataManager.Instance.MastersRewardDisplayDatas = new()
        {
            SeasonId = 1,
            SeasonData = new() { LastLeagueId = 7, LastLeaguePoint = 1285 },
            RankingData = place > 0 ? new() { LastOrder = place } : null,
        };
        DataManager.Instance.SeasonRewards =
        [
            Gold(EnumAddType.SeasonReward), .. place > 0 ? new[] { Gold(EnumAddType.RankingReward) } : [],
        ];
        var run = Run(SeasonResultManager.Instance.PlayScene());
        var seen = new HashSet<string>();
        var orders = new List<string>();
        StepUntil(() =>
        {
            // The scene is missing before it is loaded and after it has closed; then only the
            // routine decides whether to go on.
            if (Components.Find<SeasonResultSequence>() is not { } scene)
                return run.IsOver;

            scene.OnSkip();
            foreach (var part in scene.SceneObject.GetAllBelow<Celebration>().Where(part => part.SceneObject.IsSelfActive))
            {
                // The figure is still to come when its part is first seen.
                if (seen.Add(part.Word))
                    Assert.Contains(part.SceneObject.GetAllBelow<Panel>(), figure => figure.Transform.LocalScale.X == 0);
            }

            // The labels of an order are joined into one text such as 8TH. An entry is added in
            // each frame, but only the last one is compared, so what shows on the way there
            // doesn't matter.
            orders.AddRange(scene.SceneObject.GetAllBelow<SeasonResultRankingOrder>()
                .Select(shown => string.Concat(shown.SceneObject.GetAllBelow<Label>().Select(label => label.Text))));
            return run.IsOver;
        });
        Assert.Equal(parts, seen.Count);
        Assert.Equal(order, orders.LastOrDefault() ?? "");
        Assert.Null(Components.Find<SeasonResultSequence>());
    }

    [Fact]
    public void Packs_open_on_the_way_through_a_season()
    {
        DataManager.Instance.MastersRewardDisplayDatas = new()
        {
            SeasonId = 1,
            SeasonData = new() { LastLeagueId = 7, LastLeaguePoint = 1285 },
            RankingData = new() { LastOrder = 3 },
        };
        DataManager.Instance.SeasonRewards =
        [
            Gold(EnumAddType.SeasonReward), Gold(EnumAddType.SeasonRewardCardPack),
            Gold(EnumAddType.RankingReward), Gold(EnumAddType.RankingRewardCardPack),
        ];
        var run = Run(SeasonResultManager.Instance.PlayScene());
        var opened = new HashSet<CardPackSequence>();
        // Two of the four rewards carry a card pack tag, so two different pack scenes have to
        // appear before the routine ends.
        StepUntil(() =>
        {
            if (Components.Find<SeasonResultSequence>() is { } season)
            {
                season.OnSkip();
                // In each frame with a season scene, either its canvas or a pack view must cover
                // home; a gap of a single frame fails the test.
                var hidesHome = season.SceneObject.GetBelow<Canvas>()!.Enabled || Components.Find<CardPackView>() is not null;
                Assert.True(hidesHome, "Home shows between a season and its pack.");
            }

            // Add is true only when a scene is first seen, so SkipAll is called once for each
            // pack, while Skip below is repeated in every frame.
            if (Components.Find<CardPackSequence>() is { } scene && opened.Add(scene))
                scene.SkipAll();
            Components.Find<CardPackSequence>()?.Skip();
            return run.IsOver;
        });
        Assert.Equal(2, opened.Count);
    }

    /// <summary>
    /// Only the tag differs between rewards. Even those tagged as card packs hold five FREEGOLD
    /// here, and the tag is enough for a pack to open.
    /// </summary>
    private static ItemModel Gold(EnumAddType tag) =>
        new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.FREEGOLD, ItemCount = 5, Tag = tag };

    private RoutineHandle Run(IEnumerator routine) => _timelines.StartRoutine(routine)!;
}
