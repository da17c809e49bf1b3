/*
 * Ends the battle on screen. BattleEnd hides the running HUD through BattleEndUI, then drives the
 * Finish routine by hand, so that chat can be updated in the same loop. Finish closes dialogs,
 * opens the last chat, plays the sounds and the finish animation, holds for a moment and reports
 * back through a callback that stops the loop.
 */
using static Qel.Client.App.Audio;
using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>Takes the HUD down at the end of the battle, and hands over to the result.</summary>
public sealed partial class BattleUiManager
{
    private const float HoldSeconds = 1;

    /// <summary>Hides what belongs to a running battle. The clock stays.</summary>
    public void BattleEndUI()
    {
        foreach (var slot in _slots)
        {
            PlayerManager.Instance.SetActiveUi(slot, false);
            PlayerManager.Instance.ReleaseInputData(slot);
        }

        ButtonManager.Instance.SetActiveUi(false);
        LimitTimeManager.Instance.SetActiveUi(true);
        UnitTimerManager.Instance.SetActiveUi(false);
        UnitMpManager.Instance.SetActiveUi(false);
        WatchCount.Instance.SceneObject.SetActive(false);
        LiveIcon.Instance.SceneObject.SetActive(false);
        BeginnerManager.Instance.SetActiveUi(false);
        HidePopups();
        _goDrawCutIn.IfAlive()?.IsShown = false;
        SetActiveDrawBreakInfo(false);
        SetActiveMinionTimer(false);
        Ground.Instance.EnableTouch = false;
        Ground.Instance.HideGrid();
        Ground.Instance.SetFieldColorNormal();
    }

    /// <summary>Runs until the finish has been shown; stamps keep coming meanwhile.</summary>
    public IEnumerator BattleEnd()
    {
        BattleEndUI();
        var finish = new Routine();
        var isOver = false;
        // The callback only sets a flag; the loop below sees it right after the Update that raised
        // it and leaves without another chat update.
        finish.Start(Finish(() => isOver = true));
        while (true)
        {
            finish.Update();
            if (isOver)
                yield break;

            ChatManager.Instance.UpdateBattle();
            yield return null;
        }
    }

    private static void Cheer()
    {
        var game = GameManager.Instance;
        // A side's score is the maximum less the towers left to its opponent. With TowerMax 3, an
        // enemy count of 1 and an own count of 2, own is 2 and other is 1, which picks
        // se_crowd_01; equal scores pick se_crowd_04.
        var (own, other) = (game.TowerMax - game.GetEnemyTeamTowerCount(), game.TowerMax - game.GetMyTeamTowerCount());
        Se.Play(own > other ? "se_crowd_01" : own < other ? "se_crowd_03" : "se_crowd_04");
        Voice.Play(VoiceConstants.voice_btl_finish);
        Se.Play(SeConstants.se_btl_whistle);
    }

    private IEnumerator Finish(Action end)
    {
        // Closing is repeated each frame until no dialog reports open, so the finish does not
        // start beneath one.
        while (DialogManager.IsOpen())
        {
            DialogManager.ForceCloseAll();
            yield return null;
        }

        ButtonManager.Instance.ResetReplayButton();
        OpenLastChat();
        Cheer();
        yield return Wait(_gameFinish.PlayIn);
        yield return Wait(_gameFinish.PlayOut);
        // HoldSeconds is the least wait: once it has run out, a score animation or an active chat
        // button still prolongs the hold.
        for (var left = HoldSeconds; left > 0 || ScoreManager.Instance.IsAnimation || ButtonManager.Instance.GetActiveChatButton(); left -= Time.Delta)
            yield return null;

        end();
    }

    /// <summary>Who has played may still say something for a moment.</summary>
    private static void OpenLastChat()
    {
        var isNormal = GameManager.Instance.GameMode == GAME_MODE.Normal;
        if (isNormal)
        {
            ChatManager.Instance.ChangeBattleEndStamp();
            ChatManager.Instance.InitSendCount();
        }

        ButtonManager.Instance.SetActiveChatButton(isNormal);
        if (isNormal)
            ButtonManager.Instance.PlayChatButtonEnableTime();
    }

    private static IEnumerator Wait(Action<Action> play)
    {
        // Turns a method with a completion callback into a routine. If the callback comes at once,
        // no frame is lost.
        var isOver = false;
        play(() => isOver = true);
        while (!isOver)
            yield return null;
    }
}
