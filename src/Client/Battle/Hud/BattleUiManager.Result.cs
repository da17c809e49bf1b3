/*
 * Plays the result screen with its music and waits for its callback. ResultSides decides who comes
 * first; music, best card and both data sets are derived from that pair and from BattleResult. The
 * own side and the first side can differ for a spectator, which is why colours and win streak are
 * decided separately in SideOf.
 */
namespace Qel.Client.App;

/// <summary>Tells the result of the battle.</summary>
public sealed partial class BattleUiManager
{
    /// <summary>Runs until the player has seen enough.</summary>
    public IEnumerator UpdateResult()
    {
        Ground.Instance.HideGimmick();
        var (first, second) = ResultSides();
        // The draw has to be tested first, as IsWinner is false for both sides then and the music
        // would fall through to the lost one.
        Audio.Bgm.Play(BattleLogicManager.Instance.BattleResult switch
        {
            BATTLE_RESULT.Result_Draw => Audio.BgmConstants.bgm_result_draw,
            _ when IsWinner(first) => Audio.BgmConstants.bgm_result_win,
            _ => Audio.BgmConstants.bgm_result_lose,
        });
        var isOver = false;
        ResultManager.Play(GetMvpCardId(first, second), SideOf(first), SideOf(second), () => isOver = true);
        while (!isOver)
            yield return null;
    }

    /// <summary>The own side comes first; for a spectator it is the one that he has bet on.</summary>
    private static (PlayerType First, PlayerType Second) ResultSides()
    {
        var game = GameManager.Instance;
        var (own, other) = (game.MyPlayerType, game.MyPlayerType == PlayerType.PType_Home01 ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01);
        var bet = ServerMediator.Current.BattleBetTeamType();
        // TType_Max means that there is no bet. With MyTeam home and a bet on the visitors, the
        // pair is swapped and the visitor comes first.
        return bet == TeamType.TType_Max || bet == game.MyTeam ? (own, other) : (other, own);
    }

    private static bool IsWinner(PlayerType player) => BattleLogicManager.Instance.BattleResult
        == (GameManager.GetTeamType(player) == TeamType.TType_Home ? BATTLE_RESULT.Result_HomeWin : BATTLE_RESULT.Result_VisitorWin);

    private static ResultUserData SideOf(PlayerType player)
    {
        var (game, mediator) = (GameManager.Instance, ServerMediator.Current);
        var (isOwn, bet) = (player == game.MyPlayerType, mediator.BattleBetTeamType());
        // Blue follows the own player, not the first place, so a swapped first side is red. Towers
        // broken by home are the dead towers of the visitors, and the reverse. The streak is 0 for
        // the other player or after a bet against the own team.
        return new()
        {
            Type = isOwn ? ResultUserData.ColorType.Blue : ResultUserData.ColorType.Red,
            UserData = mediator.GetPlayerData(player) ?? new() { DisplayData = new() },
            BreakTowerCount = GameManager.GetTeamType(player) == TeamType.TType_Home ? mediator.GetVisitorDeadTower() : mediator.GetHomeDeadTower(),
            WinCount = isOwn && (bet == TeamType.TType_Max || bet == game.MyTeam) ? mediator.GetLeagueResultData()?.WinStreak ?? 0 : 0,
        };
    }

    /// <summary>Any of the cards that the winner has used; none after a draw.</summary>
    private static MstCardEnum GetMvpCardId(PlayerType first, PlayerType second)
    {
        // Without this, a draw would count as a win of the second side.
        if (BattleLogicManager.Instance.BattleResult == BATTLE_RESULT.Result_Draw)
            return 0;

        var cards = PlayerManager.Instance.GetUseCards(IsWinner(first) ? first : second);
        // Next excludes its upper bound, so each index is valid; an empty array gives 0.
        return cards.Length == 0 ? 0 : cards[new Random().Next(cards.Length)];
    }
}
