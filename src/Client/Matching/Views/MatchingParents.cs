/*
 * Lays out both sides of a match with the emblem and ties them to the timelines that move them.
 * The generic base holds what the modes share: the layout, the player's and the helper's data, and
 * the binding of tracks in Init. The league and raid classes name the enemy's element and
 * animator, and fill that side with data or with the search display.
 */
namespace Qel.Client.App;

/// <summary>Both sides with the emblem between them. The timelines of each mode move them.</summary>
public abstract class MatchingParent<TInfo> : QelElement where TInfo : MatchingUserInfoBase, new()
{
    private readonly MatchingVs _matchingVs = new() { Y = -24 };
    private readonly Image _matchingVsEffect = new(Art.VersusBurst) { Y = -24, Width = 430, Height = 430 };

    protected MatchingParent()
    {
        Stretch = 0;
        Info.Stretch = 0;
        Children = [_matchingVsEffect, Info, _matchingVs];
    }

    protected TInfo Info { get; } = new();

    /// <summary>
    /// Left to the subclasses because the enemy's type differs: in a league it shows a UserData, in
    /// a raid it takes the id of the raid's details.
    /// </summary>
    protected abstract Element Enemy { get; }

    protected abstract Animator EnemyAnimator { get; }

    /// <summary>
    /// Binding goes by name, so these strings have to stay equal to the track names in
    /// MatchingTimelines.
    /// </summary>
    public void Init(TimelinePlayer matching, TimelinePlayer deckSelect, TimelinePlayer cancel)
    {
        // Coming and going move the same four objects, so both timelines get the same bindings.
        foreach (var timeline in new[] { matching, cancel })
        {
            timeline.BindObject("PlayerInfo", Info.Player.Animator);
            timeline.BindObject("EnemyInfo", Enemy.SceneObject);
            timeline.BindObject("VS", _matchingVs.SceneObject);
            timeline.BindObject("VS_Eff", _matchingVsEffect.SceneObject);
        }

        deckSelect.BindObject("EnemyInfo", Enemy.SceneObject);
        deckSelect.BindObject("EnemyInfo_Animator", EnemyAnimator);
        deckSelect.BindObject("VS", _matchingVs.SceneObject);
        deckSelect.BindObject("VS_Animator", _matchingVs.Animator);
    }

    public void SetPlayerData(UserData user) => Info.Player.Show(user);

    /// <summary>Nobody helps without a player.</summary>
    public void SetSupportData(UserData? user)
    {
        Info.Support.IsShown = user is not null;
        // Init is skipped without a user, so the hidden helper keeps what it was last given.
        if (user is not null)
            Info.Support.Init(isPlayer: true, user);
    }
}

/// <summary>Player against player.</summary>
public sealed class MatchingLeagueParent : MatchingParent<MatchingUserInfoLeague>
{
    protected override Element Enemy => Info.Enemy;

    protected override Animator EnemyAnimator => Info.Enemy.Animator;

    public void SetEnemyData(UserData user) => Info.Enemy.Show(user);

    public void SetEnemySearch() => Info.Enemy.ShowSearch();
}

/// <summary>Players against the computer.</summary>
public sealed class MatchingRaidParent : MatchingParent<MatchingUserInfoRaid>
{
    protected override Element Enemy => Info.Enemy;

    protected override Animator EnemyAnimator => Info.Enemy.Animator;

    public void SetRaidData(long raidDetailsId) => Info.Enemy.Show(raidDetailsId);

    public void SetEnemySearch() => Info.Enemy.ShowSearch();
}
