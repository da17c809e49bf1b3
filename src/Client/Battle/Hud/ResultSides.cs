/*
 * Works out from the battle's result and the bet who is named first, which music plays, which card
 * is honoured and what is shown of each player. Now fixes the order, and Music and FindMvpCard
 * judge the result from it. DataOf stands apart from that order and goes by the player alone.
 */
namespace Qel.Client.App;

/// <summary>Both sides as the result names them: the own one first, or for a spectator the one that he has bet on.</summary>
internal readonly record struct ResultSides(PlayerType First, PlayerType Second)
{
    public static ResultSides Now
    {
        get
        {
            var game = GameManager.Instance;
            var own = game.MyPlayerType;
            var other = game.MyPlayerType == PlayerType.PType_Home01 ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01;
            var bet = ServerMediator.Current.BattleBetTeamType();
            // TType_Max counts as no bet. For an own player on the home side, a bet on the
            // visitors puts PType_Visitor01 first.
            return bet == TeamType.TType_Max || bet == game.MyTeam ? new(own, other) : new(other, own);
        }
    }

    /// <summary>
    /// Judged by First, so a spectator hears the winning music when the side he has bet on wins.
    /// </summary>
    public Audio.BgmConstants Music => BattleLogicManager.Instance.BattleResult switch
    {
        BATTLE_RESULT.Result_Draw => Audio.BgmConstants.bgm_result_draw,
        _ when IsWinner(First) => Audio.BgmConstants.bgm_result_win,
        _ => Audio.BgmConstants.bgm_result_lose,
    };

    /// <summary>Any of the cards that the winner has used; none after a draw.</summary>
    public MstCardEnum FindMvpCard()
    {
        if (BattleLogicManager.Instance.BattleResult == BATTLE_RESULT.Result_Draw)
            return 0;

        // Draws are already ruled out, so if First hasn't won, Second has. Without used cards the
        // result is 0, as after a draw.
        var cards = PlayerManager.Instance.GetUseCards(IsWinner(First) ? First : Second);
        return cards.Length == 0 ? 0 : cards[new Random().Next(cards.Length)];
    }

    /// <summary>
    /// The towers a player has broken are the dead ones of the other team. The streak is given only
    /// for the own player, and not when the bet lies on the other team.
    /// </summary>
    public static ResultUserData DataOf(PlayerType player)
    {
        var (game, mediator) = (GameManager.Instance, ServerMediator.Current);
        var (isOwn, bet) = (player == game.MyPlayerType, mediator.BattleBetTeamType());
        return new()
        {
            Type = isOwn ? ResultUserData.ColorType.Blue : ResultUserData.ColorType.Red,
            UserData = mediator.GetPlayerData(player) ?? new() { DisplayData = new() },
            BreakTowerCount = GameManager.GetTeamType(player) == TeamType.TType_Home
                ? mediator.GetVisitorDeadTower()
                : mediator.GetHomeDeadTower(),
            WinCount = isOwn && (bet == TeamType.TType_Max || bet == game.MyTeam) ? mediator.GetLeagueResultData()?.WinStreak ?? 0 : 0,
        };
    }

    /// <summary>
    /// Compares teams, so a player also wins through his partner.
    /// </summary>
    private static bool IsWinner(PlayerType player) => BattleLogicManager.Instance.BattleResult
        == (GameManager.GetTeamType(player) == TeamType.TType_Home ? BATTLE_RESULT.Result_HomeWin : BATTLE_RESULT.Result_VisitorWin);
}
