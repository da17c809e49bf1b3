/*
 * Runs the finish of a battle as a coroutine. Play closes open dialogs, opens the last chat, sets
 * off the cheer, lets the banner come in and holds it before calling back. The banner then stays
 * until Leave or Hide takes it away.
 */
using static Qel.Client.App.Audio;
using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>The end of the battle: cheers, a banner, and a last chance to say something.</summary>
internal sealed class BattleFinish
{
    private const float HoldSeconds = 1;

    private readonly GameFinish _banner = new();

    public void PutOn(SceneObject layer) => _banner.SceneObject.SetParent(layer);

    public void Hide() => _banner.IsShown = false;

    /// <summary>Calls back when all has been shown.</summary>
    public IEnumerator Play(Action callback)
    {
        while (DialogManager.IsOpen())
        {
            DialogManager.ForceCloseAll();
            yield return null;
        }

        ButtonManager.Instance.ResetReplayButton();
        OpenLastChat();
        Cheer();
        yield return Wait(_banner.PlayIn);
        var left = HoldSeconds;
        // The second counts from the end of the banner's entry and is the shortest wait; a running
        // score animation or an active chat button makes it longer.
        while (left > 0 || ScoreManager.Instance.IsAnimation || ButtonManager.Instance.GetActiveChatButton())
        {
            yield return null;
            left -= Time.Delta;
        }

        callback();
    }

    /// <summary>The result has come. Until then the band stays.</summary>
    public void Leave()
    {
        if (_banner.IsShown)
            _banner.PlayOut();
    }

    private static void Cheer()
    {
        var game = GameManager.Instance;
        // Towers that one side has lost count for the other. With TowerMax 3, 1 enemy tower and 2
        // own ones left, own is 2 and other is 1, so se_crowd_01 plays.
        var (own, other) = (game.TowerMax - game.GetEnemyTeamTowerCount(), game.TowerMax - game.GetMyTeamTowerCount());
        Se.Play(own > other ? "se_crowd_01" : own < other ? "se_crowd_03" : "se_crowd_04");
        Voice.Play(VoiceConstants.voice_btl_finish);
        Se.Play(SeConstants.se_btl_whistle);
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

        // Outside Normal the button is switched off, so Play doesn't wait for it.
        ButtonManager.Instance.SetActiveChatButton(isNormal);
        if (isNormal)
            ButtonManager.Instance.PlayChatButtonEnableTime();
    }

    private static IEnumerator Wait(Action<Action> play)
    {
        var isOver = false;
        play(() => isOver = true);
        while (!isOver)
            yield return null;
    }
}
