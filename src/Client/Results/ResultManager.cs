using Qel.Client.Game;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>Shows how a battle has ended, and offers another one.</summary>
public static class ResultManager
{
    /// <summary>Calls back when the player wants to leave.</summary>
    public static void Play(MstCardEnum mvpCardId, ResultUserData playerData, ResultUserData enemyData, Action callback)
    {
        var wantsMore = false;
        var element = new Dialog.Element
        {
            Title = TitleOf(playerData.BreakTowerCount - enemyData.BreakTowerCount),
            Contents = new SceneTemplate(() => new BattleResultDialog(mvpCardId, playerData, enemyData).SceneObject),
            ShowCloseButton = false,
            EnableCloseCollision = false,
            EnableCloseButton = false,
        };
        DialogManager.OpenModeless(
            element.Close(Dialog.Accept).Cancel(Message.Get(MstMessageEnum.Close)).Ok(Message.Get(MstMessageEnum.Retry), _ => wantsMore = true),
            onEndProcess: Leave);

        void Leave()
        {
            if (wantsMore)
                SequenceManager.Instance.LoadGame();
            else
                callback();
        }
    }

    private static string TitleOf(int lead) => Message.Get(lead switch
    {
        > 0 => MstMessageEnum.RivalBattleResultWin,
        < 0 => MstMessageEnum.RivalBattleResultLose,
        _ => MstMessageEnum.RivalBattleResultDraw,
    });
}
