/*
 * Connects the battle clock and the score to sound and to the MP gauge. ListenToTime subscribes
 * the handlers; each music handler then removes itself after its first effect, together with those
 * its music has overtaken. PlayBattleStartVoiceTimer stands apart from these events and raises
 * IsCompleteBattleStartVoice, at once or when the announcer has finished.
 */
using static Qel.Client.App.Audio;
using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>Lets music, announcer and MP gauge follow the time and the score.</summary>
public sealed partial class BattleUiManager
{
    /// <summary>The announcer calls the start and the whistle blows.</summary>
    public void PlayBattleStartVoiceTimer(bool isSkip = false)
    {
        if (isSkip)
        {
            IsCompleteBattleStartVoice = true;
        }
        else
        {
            // The names appear in the order of ResultSides, so a spectator's chosen side is first
            // here too. The returned number of seconds is not needed.
            var (first, second) = ResultSides();
            _ = CreateGameStartPlayerName(NameOf(first), NameOf(second));
            GameManager.StartRoutine(this, CallStart());
        }

        Se.Play(SeConstants.se_btl_whistle);
    }

    private static string NameOf(BtlLogicEnum.PlayerType player) => ServerMediator.Current.GetPlayerData(player)?.DisplayData?.UserName ?? "";

    private IEnumerator CallStart()
    {
        var voice = Voice.Play(VoiceConstants.voice_btl_start);
        while (voice.Status != PlayStatus.Removed)
            yield return null;

        IsCompleteBattleStartVoice = true;
    }

    // Each change of music happens once, and later ones make the earlier ones needless.
    private void ListenToTime()
    {
        // Call this once per battle: a second call would add each handler twice, while the
        // removals below take away only one.
        var time = LimitTimeManager.Instance;
        time.PreMpUpTimeEvent += PreMpUpTimeEvent;
        time.EndMpUpTimeEvent += MpUpTimeEvent;
        time.OneMinuteTimeEvent += ChangeLimitTimeBgm;
        time.StartStopTimeEvent += ChangeSilentBgm;
        time.SuddenDeathTimeEvent += ChangeOverTimeBgm;
        ScoreManager.Instance.FirstBreakEvent += PlayFirstBreakBgm;
    }

    private static void PreMpUpTimeEvent(int addMp, int second)
    {
        // The type pattern also covers a missing gauge, in which case nothing plays.
        if (MpGaugeManager.Instance.GetMpGauge(GameManager.Instance.MyPlayerType) is MpGauge gauge)
            gauge.PlayInMpAddGaugeAnimaiton(addMp, second);
    }

    private static void MpUpTimeEvent()
    {
        if (MpGaugeManager.Instance.GetMpGauge(GameManager.Instance.MyPlayerType) is MpGauge gauge)
            gauge.PlayOutMpAddGaugeAnimaiton();
    }

    private void ChangeSilentBgm(bool isReconnect, int totalTime)
    {
        // Once the logic has ended, the music is left alone, and so is the subscription.
        if (BattleLogicManager.Instance.IsEnd)
            return;

        Ground.Instance.PlaySilentBgm();
        LimitTimeManager.Instance.StartStopTimeEvent -= ChangeSilentBgm;
    }

    private void ChangeLimitTimeBgm(bool isReconnect, int totalTime, int displayTime)
    {
        if (BattleLogicManager.Instance.IsEnd)
            return;

        Ground.Instance.PlayBattleBgmMpUp();
        LimitTimeManager.Instance.OneMinuteTimeEvent -= ChangeLimitTimeBgm;
        // From the last minute on, a first broken tower must not switch back to the earlier music.
        ScoreManager.Instance.FirstBreakEvent -= PlayFirstBreakBgm;
    }

    private void ChangeOverTimeBgm(bool isReconnect)
    {
        if (BattleLogicManager.Instance.IsEnd)
            return;

        Ground.Instance.PlayBattleBgmOverTime();
        LimitTimeManager.Instance.SuddenDeathTimeEvent -= ChangeOverTimeBgm;
        // Sudden death outranks both other changes, so their handlers go as well, even if they
        // have never run.
        LimitTimeManager.Instance.OneMinuteTimeEvent -= ChangeLimitTimeBgm;
        ScoreManager.Instance.FirstBreakEvent -= PlayFirstBreakBgm;
    }

    private void PlayFirstBreakBgm()
    {
        if (BattleLogicManager.Instance.IsEnd)
            return;

        Ground.Instance.PlayBattleBgmFirstBreak();
        ScoreManager.Instance.FirstBreakEvent -= PlayFirstBreakBgm;
    }
}
