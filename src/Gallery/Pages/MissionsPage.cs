/*
 * Opens the mission windows from a board of buttons, over sample progress. Build sets up a new
 * player and the home objects, and MissionSamples hands the list to MissionDataSingleton once its
 * component starts. Of the openers in Windows, the main one goes through Open and the others
 * straight to DialogManager.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The windows of missions. There is no server, so rewards stay where they are.</summary>
internal static class MissionsPage
{
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Missions", () => Open(MstMessageEnum.Mission, () => new MissionDialogMain())),
        ("All at once", () => DialogManager.OpenModeless(new Dialog.Element(
            MstMessageEnum.Mission,
            () => new MissionDialogGet([.. Missions(MstMissionCategoryTypeEnum.Normal).Select(mission => mission.Id)])).Ok())),
        ("Deck", () => DialogManager.OpenModeless(new Dialog.Element(
            MstMessageEnum.Mission,
            () => new MissionDialogCard(MasterdataManager.All<MstMissionDeckConditionRecord>()[0])))),
    ];

    /// <summary>
    /// Takes the normal missions whose id ends in 1 and numbers them from 0 for Describe. Numbers
    /// 0, 3, 6 and so on are done; the others get ClearVal * (index % 5) / 6, at most four sixths,
    /// and so stay short of the goal. With a ClearVal of 30, index 1 has 5, index 4 has 20 and
    /// index 5 has 0.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        var home = Toolkit.MakeHome(new HomeDialogManager());
        return
        [
            home,
            MissionSamples.Make(new()
            {
                MissionDataList = [.. Missions(MstMissionCategoryTypeEnum.Normal).Where(mission => mission.Id % 10 == 1).Select(Describe)],
            }),
            Toolkit.MakePage("Missions", new Board(Message.Get(MstMessageEnum.Mission))
            {
                Width = 640, Height = 400, Page = Toolkit.MakeOpeners(2, Windows),
            }),
        ];
    }

    /// <summary>
    /// T lets ContentsInit see the window by its own type, so that Init can be called on it.
    /// </summary>
    private static void Open<T>(MstMessageEnum title, Func<T> make) where T : MissionDialogMainBase =>
        DialogManager.OpenModeless(new Dialog.Element<T>(title, make) { ContentsInit = window => window.Init() });

    private static IEnumerable<MstMissionRecord> Missions(MstMissionCategoryTypeEnum category) =>
        MasterdataManager.All<MstMissionRecord>().Where(mission => mission.Category == (int)category);

    /// <summary>Some are done, and the others on their way.</summary>
    private static MissionData Describe(MstMissionRecord mission, int index) => new()
    {
        MissionId = mission.Id, Cnt = index % 3 == 0 ? mission.ClearVal : mission.ClearVal * (index % 5) / 6,
        Status = (int)(index % 3 == 0 ? MissionClearStatus.Clear : MissionClearStatus.Inprogress),
    };
}
