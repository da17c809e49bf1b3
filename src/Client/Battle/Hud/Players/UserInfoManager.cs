namespace Qel.Client.App;

/// <summary>
/// Decides which panel shows which player. Whoever has none gets one that shows nothing. Who plays knows himself.
/// </summary>
public sealed class UserInfoManager : SingletonBehaviour<UserInfoManager>
{
    public required UserInfo PlayerUserInfo1 { get; init; }

    public required UserInfo PlayerUserInfo2 { get; init; }

    public required UserInfo EnemyUserInfo1 { get; init; }

    public required UserInfo EnemyUserInfo2 { get; init; }

    /// <summary>The panel of a slot; which panels show at all follows from the kind of the battle.</summary>
    public UserInfo GetUserInfo(PlayerType playerType)
    {
        var game = GameManager.Instance;
        var (isWatched, isDouble) = (game.GameMode != GAME_MODE.Normal, game.BattleMode == BATTLE_MODE.Battle_2vs2);
        PlayerUserInfo1.IsShown = isWatched;
        PlayerUserInfo2.IsShown = isDouble;
        EnemyUserInfo1.IsShown = isWatched && isDouble;
        EnemyUserInfo2.IsShown = true;
        PlayerUserInfo1.Place(row: 0, isWatched);
        PlayerUserInfo2.Place(row: isWatched ? 1 : 0, isWatched);
        EnemyUserInfo1.Place(row: 0, isWatched);
        EnemyUserInfo2.Place(row: isWatched && isDouble ? 1 : 0, isWatched);

        var isFirst = playerType is PlayerType.PType_Home01 or PlayerType.PType_Visitor01;
        if (playerType == game.MyPlayerType)
            return isWatched ? PlayerUserInfo1 : Scenes.Place(new UserInfo());
        if (GameManager.GetTeamType(playerType) == game.MyTeam)
            return isDouble ? PlayerUserInfo2 : Scenes.Place(new UserInfo());
        if (isFirst)
            return isWatched && isDouble ? EnemyUserInfo1 : EnemyUserInfo2;
        return isWatched && isDouble ? EnemyUserInfo2 : Scenes.Place(new UserInfo());
    }

    /// <summary>The panel of the friend who has lent the local player a card.</summary>
    public UserInfo GetSupportUserInfo(PlayerType playerType)
    {
        var game = GameManager.Instance;
        if (game.BattleMode != BATTLE_MODE.Battle_1vs1 || playerType != game.MyPlayerType
            || ServerMediator.Current.GetSupportData(playerType) is not { DisplayData.UserId: > 0 } friend)
        {
            return Scenes.Place(new UserInfo());
        }

        PlayerUserInfo2.Init(true, friend);
        return PlayerUserInfo2;
    }
}
