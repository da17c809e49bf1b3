using System.Collections;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>Tells the result of the battle.</summary>
public sealed partial class BattleUiManager
{
    /// <summary>Runs until the player has seen enough.</summary>
    public IEnumerator UpdateResult()
    {
        var game = GameManager.Instance;
        var isHome = game.MyTeam == TeamType.TType_Home;
        var (own, other) = (game.MyPlayerType, isHome ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01);
        var result = BattleLogicManager.Instance.BattleResult;
        var isWon = result == (isHome ? BATTLE_RESULT.Result_HomeWin : BATTLE_RESULT.Result_VisitorWin);
        var isDraw = result == BATTLE_RESULT.Result_Draw;
        Audio.Bgm.Play(isDraw ? Audio.BgmConstants.bgm_result_draw : isWon ? Audio.BgmConstants.bgm_result_win : Audio.BgmConstants.bgm_result_lose);

        var isOver = false;
        ResultManager.Play(
            isDraw ? 0 : GetMvpCardId(isWon ? own : other),
            SideOf(own, ResultUserData.ColorType.Blue), SideOf(other, ResultUserData.ColorType.Red), () => isOver = true);
        while (!isOver)
            yield return null;
    }

    private static ResultUserData SideOf(PlayerType player, ResultUserData.ColorType color) => new()
    {
        Type = color,
        UserData = ServerMediator.Current.GetPlayerData(player) ?? new() { DisplayData = new() },
        BreakTowerCount = GameManager.GetTeamType(player) == TeamType.TType_Home
            ? ServerMediator.Current.GetVisitorDeadTower()
            : ServerMediator.Current.GetHomeDeadTower(),
    };

    /// <summary>Any of the cards that a player has used.</summary>
    private static MstCardEnum GetMvpCardId(PlayerType player)
    {
        var cards = PlayerManager.Instance.GetUseCards(player);
        return cards.Length == 0 ? 0 : cards[new Random().Next(cards.Length)];
    }
}
