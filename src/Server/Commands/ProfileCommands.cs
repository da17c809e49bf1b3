/*
 * Shows profiles and changes what players present: message, title, icon, stamps or an uploaded
 * picture. Changes are written to the player's user data once the request has passed its checks,
 * mostly against what he owns. An uploaded picture takes two calls: OpenUpload gives the address
 * to send it to, and ShowUpload then puts it into the profile. Reports go to the server's profiles
 * instead.
 */
using System.Globalization;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server.Commands;

/// <summary>What players show of themselves.</summary>
internal static class ProfileCommands
{
    /// <summary>Nothing for players that don't exist.</summary>
    public static ProtocolCmdAppUserGetOtherProfileResponse Show(
        Player player, ProtocolCmdAppUserGetOtherProfileRequest request)
    {
        var profile = player.Server.Profiles.Find(request.OtherUserId, player.Language);
        return new() { ProfileDataCache = profile is null ? null : Records.PackPlain(profile) };
    }

    public static ProtocolCmdAppSetUserProfileResponse SetProfile(Player player, ProtocolCmdAppSetUserProfileRequest request) =>
        Change(player.User, request) ? new() { MissionDatas = [] } : new() { ResCode = Dispatch.Refused };

    /// <summary>Pictures that the player owns, one for each place and none twice.</summary>
    public static ProtocolCmdAppSetStampDeckResponse SetStamps(Player player, ProtocolCmdAppSetStampDeckRequest request)
    {
        // OfType drops null entries, and the order by place is needed for the comparison that
        // follows.
        var (user, places) = (player.User, (request.StampDecks ?? []).OfType<StampDeckData>().OrderBy(stamp => stamp.Idx).ToArray());
        // The places must be exactly those of the present deck. With four of them, 0 to 3 pass in
        // any order, while 0, 1, 1, 3 or only three stamps fail, so the deck's size can't change
        // here.
        var isWhole = places.Select(stamp => (int)stamp.Idx).SequenceEqual(Enumerable.Range(0, user.StampDeck?.Length ?? 0));
        if (!isWhole || places.DistinctBy(stamp => stamp.StampId).Count() != places.Length || !places.All(IsOffered))
            return new() { ResCode = Dispatch.Refused };

        user.StampDeck = places;
        return new();

        // Owning a stamp isn't enough: the season's rows must also list it as an icon.
        bool IsOffered(StampDeckData stamp) => user.Stamps?.Any(own => own.StampId == stamp.StampId) == true
            && player.Season.Rows<MstStampRecord>().Any(row => row.Id == stamp.StampId && row.Type == MstStampTypeEnum.Icon);
    }

    /// <summary>
    /// What Open returns for this player is resolved against the icon root, so the client gets an
    /// absolute address.
    /// </summary>
    public static ProtocolCmdAppGetIconUploadUrlResponse OpenUpload(Player player, ProtocolCmdAppGetIconUploadUrlRequest request) =>
        new() { Url = new Uri(player.Server.IconRoot, player.Server.UploadedIcons.Open(player.Account.UserId)).AbsoluteUri };

    public static ProtocolCmdAppSetUserIconResponse ShowUpload(Player player, ProtocolCmdAppSetUserIconRequest request)
    {
        if (player.Server.UploadedIcons.Show(player.Account.UserId) is not { } address)
            return new() { ResCode = Dispatch.Refused };

        // Both belong together: the id says that the picture is an uploaded one, and the address
        // says where it is. Choosing an owned icon in Change replaces only the id.
        player.User.DisplayData!.IconId = Profiles.Uploaded;
        player.User.DisplayData.UploadIconUrl = address;
        return new() { UploadIconUrl = address, MissionDatas = [] };
    }

    /// <summary>Each player counts once a day against another one.</summary>
    public static ProtocolCmdAppReportUserResponse Report(Player player, ProtocolCmdAppReportUserRequest request)
    {
        var self = player.Account.UserId;
        // Nobody can report himself or a player that isn't found.
        if (request.ReportUserId == self || player.Server.FindProfile(request.ReportUserId, player.Language) is null)
            return new() { ResCode = Dispatch.Refused };

        player.Server.Profiles.Report(self, request.ReportUserId, player.Season.Day);
        return new();
    }

    /// <summary>
    /// False leaves the profile as it was, since each branch checks before it writes.
    /// </summary>
    private static bool Change(UserData user, ProtocolCmdAppSetUserProfileRequest request)
    {
        var profile = user.DisplayData!; // every player has one
        if (request.Type == ProfileType.Message)
        {
            if (!Names.IsText(request.Value, ProfileTextRule.LongestMessage))
                return false;

            profile.Message = request.Value;
            return true;
        }

        // Titles and icons come as ids in text. NumberStyles.None takes digits only, so "-5", " 5"
        // and an empty value are refused.
        if (!long.TryParse(request.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            return false;
        // The count is copied along with the id, so the profile holds the number that the player
        // had when he chose the title.
        if (request.Type == ProfileType.TitleId && user.Titles?.FirstOrDefault(title => title.TitleId == id) is { } title)
            (profile.TitleId, profile.TitleCount) = (id, title.Count);
        else if (request.Type == ProfileType.IconId && user.Icons?.Any(icon => icon.IconId == id) == true)
            profile.IconId = id;
        else
            return false;
        return true;
    }
}
