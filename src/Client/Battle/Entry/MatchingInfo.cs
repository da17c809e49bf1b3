using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A battle that was just arranged, with what its players say of themselves.</summary>
public sealed class MatchingInfo : ViewBattleInfo
{
    public string?[]? Messages { get; set; }

    /// <summary>The player at a place of the lists.</summary>
    public UserData ConvertUserDataForMatching(int index)
    {
        var user = this.ConvertUserData(index);
        user.DisplayData!.Message = Messages.At(index) ?? ""; // created above
        return user;
    }
}
