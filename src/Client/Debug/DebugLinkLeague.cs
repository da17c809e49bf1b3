/*
 * Lets a developer set a few fields of a made-up room and open its waiting window. The room is
 * static, so what is entered in one pass is still there in the next, until the button opens the
 * window with it.
 */
using Qel.Client.App.RoomMatch;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Opens the window of a room that doesn't exist.</summary>
public static class DebugLinkLeague
{
    private static readonly RoomInfo _dummyRoom = new();

    public static void DispRoomMatchJoinDialog()
    {
        if (!ProtocolHome.Exists || DataManager.Instance.User is not { } user)
        {
            DebugGui.Label("Go home first.");
            return;
        }

        _dummyRoom.EnableWatch = DebugGui.Toggle(_dummyRoom.EnableWatch, "観戦");
        _dummyRoom.MapId = DebugGui.NumberField("MAP", (int)_dummyRoom.MapId);
        _dummyRoom.RuleId = DebugGui.NumberField("RULE", (int)_dummyRoom.RuleId);
        if (!DebugGui.Button("作成"))
            return;

        // The present user is put in on the click and is the room's only member.
        _dummyRoom.Users = [user];
        DialogManager.OpenModeless(
            new Dialog.Element<RoomMatchMain>(MstMessageEnum.Message_00127, () => new RoomMatchMain())
            {
                ContentsInit = room => room.OpenRoomMatchEntryWait(_dummyRoom),
            },
            DialogManager.DialogType.App);
    }
}
