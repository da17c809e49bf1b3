namespace Qel.Client.App;

/// <summary>The computer's side in a raid.</summary>
public sealed class MatchingRaid : QelElement
{
    private readonly MatchingUser _user = new(Art.ClothRed, isOpponent: true);

    public MatchingRaid()
    {
        Layout = _user;
        DataView = new RaidUserDataViewController(_user.Show);
    }

    public RaidUserDataViewController DataView { get; }

    public Animator Animator => _user.Animator;

    public void ShowSearch() => _user.ShowSearch();
}

/// <summary>Shows whom a raid is against.</summary>
public sealed class RaidUserDataViewController(Action<UserData> show)
{
    public void Init(long raidDetailsId)
    {
        if (MasterdataManager.Get<MstSubjugationDetailsRecord>(raidDetailsId) is not { } details
            || MasterdataManager.Get<MstSubjugationComRecord>(details.ComId) is not { } com)
        {
            return;
        }

        show(new UserData
        {
            DisplayData = new()
            {
                UserId = com.Id, UserName = com.ComName, IconId = com.ComProfileiconId, Level = com.ComPlayerLv, LeagueId = com.ComLeagueId,
            },
        });
    }
}
