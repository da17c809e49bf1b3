/*
 * Checks the tabs of the window with events and sheets together with the button that leads to it.
 * Tell puts mission data into MissionDataSingleton, and Show then lets both components read it
 * through Init. The tests change the data between two calls to see which tab stays open and when
 * the button is visible.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;

namespace Qel.Client.Tests.Missions;

/// <summary>The window with events and sheets, and the way to it.</summary>
public sealed class SpecialMissionTests : World
{
    private const int Sheet = 1;

    private readonly SpecialMissionDialogMain _window;
    private readonly MissionSpButtonManager _entry;

    public SpecialMissionTests()
    {
        Startup.Run(NewPlayer.Create());
        MasterdataManager.Fill(MasterTables.Load().Get);
        // The real events are kept but made to run from 2020 to 2100, so the result doesn't depend
        // on the day of the test. The records are changed in place, after Fill has provided them.
        foreach (var mission in Events)
            (mission.StartTime, mission.EndTime) = (new(2020, 1, 1), new(2100, 1, 1));
        Place(new MissionDataSingleton());
        _window = Place(new SpecialMissionDialogMain());
        _entry = Place(new MissionSpButtonManager());
        Step();
    }

    private static IEnumerable<MstMissionRecord> Events =>
        MasterdataManager.All<MstMissionRecord>().Where(mission => mission.Category == (int)MstMissionCategoryTypeEnum.Event);

    private TabListManager Tabs => _window.SceneObject.GetBelow<TabListManager>()!;

    /// <summary>What the player sees now.</summary>
    private IEnumerable<long> Shown =>
        _window.SceneObject.GetAllBelow<MissionMainBase>().Single(page => page.IsShown).MissionList!.MissionDatas
            .Select(mission => MasterdataManager.Get<MstMissionRecord>(mission.MissionId)!.EventMissionGroup).Distinct();

    [Fact]
    public void The_chosen_event_stays_chosen_when_the_order_changes()
    {
        // The sheet is tab 0, and events 1 and 2 are tabs 1 and 2.
        Tell(firstEvent: Inprogress);
        Assert.Equal((3, 0, true), (Tabs.Count, Tabs.Page(), _entry.IsShown));
        Tabs.ChangeTab(2);
        Assert.Equal([2], Shown);

        // Event 1 moves behind event 2, which goes from tab 2 to tab 1. The selection has to
        // follow the event and not the number.
        Tell(firstEvent: Gotreward); // events that are done go to the end
        Assert.Equal(1, Tabs.Page());
        Assert.Equal([2], Shown);
        Tabs.ChangeTab(2);
        Assert.Equal([1], Shown); // claimed missions stay listed
    }

    [Fact]
    public void Nothing_leads_to_events_while_there_are_none()
    {
        // Tabs are made first, so that the empty data has something to remove. Filling it again
        // shows that window and button recover.
        Tell(firstEvent: Clear);
        MissionDataSingleton.Set(new() { MissionDataList = [], TearoffDataList = [] });
        Show();
        Assert.Equal((0, false), (Tabs.Count, _entry.IsShown));

        Tell(firstEvent: Clear);
        Assert.Equal((3, true), (Tabs.Count, _entry.IsShown));
    }

    /// <summary>
    /// Only the missions of event group 1 get the given state; those of the other events stay in
    /// progress.
    /// </summary>
    private void Tell(MissionClearStatus firstEvent)
    {
        MissionDataSingleton.Set(new()
        {
            MissionDataList = [.. Events.Select(mission => new MissionData
            {
                MissionId = mission.Id,
                Status = (int)(mission.EventMissionGroup == 1 ? firstEvent : Inprogress),
            })],
            TearoffDataList = [new() { TearOffId = Sheet, Days = 1, LimitDateTime = TimeUtil.ServerTime.AddDays(1), MissionDatas = [] }],
        });
        Show();
    }

    /// <summary>
    /// Set must come before this, since the tabs and the button are brought up to date by Init.
    /// </summary>
    private void Show()
    {
        _window.Init();
        _entry.Init();
        Step(3);
    }
}
