/*
 * Listens to the score and the clock and starts hotter music as their events come. Rise lets only
 * a higher Heat through, so the enum's order decides: after OverTime, a late MpUp is ignored. No
 * change starts once the battle logic has ended.
 */
using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>Lets the music heat up with the battle. Each change happens once, and it never cools down again.</summary>
internal sealed class BattleMusic
{
    private Heat _heat;
    /// <summary>
    /// Kept apart from _heat, so the music can still rise after the silence.
    /// </summary>
    private bool _wasSilent;

    private enum Heat
    {
        Usual,
        FirstBreak,
        MpUp,
        OverTime,
    }

    public void Listen()
    {
        var time = LimitTimeManager.Instance;
        ScoreManager.Instance.FirstBreakEvent += () => Rise(Heat.FirstBreak, Ground.Instance.PlayBattleBgmFirstBreak);
        time.OneMinuteTimeEvent += (_, _, _) => Rise(Heat.MpUp, Ground.Instance.PlayBattleBgmMpUp);
        time.SuddenDeathTimeEvent += _ => Rise(Heat.OverTime, Ground.Instance.PlayBattleBgmOverTime);
        time.StartStopTimeEvent += (_, _) => FallSilent();
    }

    private void Rise(Heat heat, Action play)
    {
        if (heat <= _heat || BattleLogicManager.Instance.IsEnd)
            return;

        _heat = heat;
        play();
    }

    private void FallSilent()
    {
        if (_wasSilent || BattleLogicManager.Instance.IsEnd)
            return;

        _wasSilent = true;
        Ground.Instance.PlaySilentBgm();
    }
}
