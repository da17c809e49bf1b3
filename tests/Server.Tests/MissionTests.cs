using Qel.Content.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;
using static Qel.Shared.Master.MstMissionClearTypeEnum;

namespace Qel.Server.Tests;

/// <summary>What missions count and pay.</summary>
public sealed class MissionTests : IAsyncLifetime
{
    private readonly World _world = new();
    private readonly Clock _clock = new();
    private readonly MasterData _master;
    private readonly UserData _user = NewPlayer.Create();
    private readonly PlayerState _state = new() { Tutorial = TutorialStep.Complete };

    public MissionTests()
    {
        _world.Options = _world.Options with { Time = _clock };
        _master = new MasterData(_world.Options);
    }

    private Season Today => new(_master, _clock.Now);

    private Missions Missions => new(Today, _user, _state);

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public void The_next_goal_of_a_chain_comes_when_the_last_one_is_paid()
    {
        Assert.Equal((Inprogress, 0), Next());
        Missions.Count(Wins, 2);
        Assert.Equal((Inprogress, 2), Next());
        Assert.Empty(Missions.Claim([Goals[0].Id]));

        Missions.Count(Wins, 5);
        Assert.Equal((Clear, 3), Next());
        var gold = Items.Count(_user, MstItemEnum.FREEGOLD);
        var paid = Assert.Single(Missions.Claim([.. Goals.Select(goal => goal.Id)]));
        Assert.Equal(gold + paid.ItemCount, Items.Count(_user, MstItemEnum.FREEGOLD));
        Assert.Equal((Inprogress, 7), Next(step: 1));
        Assert.Empty(Missions.Claim([Goals[0].Id]));

        (MissionClearStatus, int) Next(int step = 0) =>
            Missions.Listed.Single(mission => Goals.Any(goal => goal.Id == mission.MissionId)) is var next && next.MissionId == Goals[step].Id
                ? ((MissionClearStatus)next.Status, next.Cnt) : default;
    }

    private MstMissionRecord[] Goals =>
        [.. _master.Rows<MstMissionRecord>().Where(row => row.ClearType == (long)Wins && row.Category == (int)MstMissionCategoryTypeEnum.Normal)];

    /// <summary>A player who comes on most days, does something and claims it, or forgets to.</summary>
    [Fact]
    public void Sheets_and_events_come_and_go_all_year_and_nothing_reached_is_lost()
    {
        var (dice, sheets, events, forgotten) = (new Random(5), new HashSet<DateTimeOffset>(), new HashSet<(long, DateTime)>(), 0);
        for (var day = 0; day < 365; day++, _clock.Now = _clock.Now.AddDays(1))
        {
            if (dice.Next(4) == 0)
                continue;

            var before = Open().Where(mission => mission.Status == (int)Clear).Select(mission => mission.MissionId).ToArray();
            var presents = new Presents(Today, _user, _state);
            _state.Presents?.Clear();
            Missions.Welcome(presents);
            Assert.All(presents.All, present => Assert.Equal((long)MstMessageEnum.PresentBoxEventRewardMessage, present.MessageId));
            forgotten += presents.All.Length;

            foreach (var type in Enum.GetValues<MstMissionClearTypeEnum>())
                Missions.Count(type, dice.Next(4));
            foreach (var sheet in Missions.Sheets)
            {
                sheets.Add(sheet.LimitDateTime);
                Assert.InRange(sheet.Days, 1, 7);
                Assert.InRange(sheet.LimitDateTime - Today.Time, TimeSpan.FromTicks(1), TimeSpan.FromDays(14));
            }

            events.UnionWith(Missions.Listed.Select(mission => _master.Rows<MstMissionRecord>().First(row => row.Id == mission.MissionId))
                .Where(row => row.Category == (int)MstMissionCategoryTypeEnum.Event).Select(row => (row.EventMissionGroup, row.StartTime)));
            foreach (var ready in dice.Next(3) == 0 ? [] : Open().Where(mission => mission.Status == (int)Clear))
                Assert.NotEmpty(Missions.Claim([ready.MissionId]));
        }

        Assert.InRange(sheets.Count, 12, 14);
        Assert.InRange(events.Count, 25, 28);
        Assert.True(forgotten > 0);
    }

    private IEnumerable<MissionData> Open() => Missions.All;
}
