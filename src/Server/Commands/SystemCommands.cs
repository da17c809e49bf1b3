/*
 * Answers what a client asks about versions, master tables and news. CheckVersion, ListTables and
 * SendTables need only a Caller, the last two methods a Player. ListTables gives the hashes, and
 * SendTables the tables that are then asked for by name.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

internal static class SystemCommands
{
    public static ProtocolCmdResponse CheckVersion(Caller caller, ProtocolCmdRequest request)
    {
        var (service, version) = (caller.Server.Options.Service, caller.Server.Options.ClientVersion);
        // If no ClientVersion is set in the options, every version is accepted. UpdateNeeded goes
        // before that and turns all versions away, even the matching one.
        if (service == ServiceState.UpdateNeeded || version is not null && version != caller.ClientVersion)
            return new() { ResCode = (int)ServiceResCode.ClientVersionUpdate };
        return new() { ResCode = service == ServiceState.Ended ? (int)AppResCode.ServiceClosed : 0 };
    }

    public static ProtocolCmdMasterHashResponse ListTables(Caller caller, ProtocolCmdMasterHashRequest request) =>
        new() { MasterHashList = caller.Server.MasterData.Hashes, MasterVersion = caller.Server.MasterData.Version };

    public static ProtocolCmdMasterDataResponse SendTables(Caller caller, ProtocolCmdMasterDataRequest request)
    {
        var names = request.NameList ?? [];
        // A single null among the names refuses the whole request. Names asked for twice are sent
        // once, and those for which Find gives null are dropped by OfType, so the answer can be
        // shorter than the list.
        return names.Contains(null) ? new() { ResCode = Dispatch.Refused }
            : new() { MasterTableCollection = [.. names.Distinct().Select(caller.Server.MasterData.Find).OfType<MasterTable>()] };
    }

    public static ProtocolCmdAppGetLogicMasterResponse SendLogicMaster(Player player, ProtocolCmdAppGetLogicMasterRequest request) =>
        new() { MasterData = player.Server.MasterData.LogicMaster };

    public static ProtocolCmdAppGetNotificationResponse ListNotices(Player player, ProtocolCmdAppGetNotificationRequest request) =>
        new()
        {
            NotificationList = [.. News.Of(player.Season, request.LanguageType)], InfoLastUpdateTime = Pages.NewsTime,
            PresentCount = player.Presents.All.Length,
        };
}
