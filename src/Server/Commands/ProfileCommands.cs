using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

/// <summary>What players show of themselves.</summary>
internal static class ProfileCommands
{
    /// <summary>Nothing for players that don't exist.</summary>
    public static ProtocolCmdAppUserGetOtherProfileResponse Show(Player player, ProtocolCmdAppUserGetOtherProfileRequest request) =>
        new() { ProfileDataCache = player.Server.Profiles.Find(request.OtherUserId, player.Language) is { } profile ? Records.PackPlain(profile) : null };
}
