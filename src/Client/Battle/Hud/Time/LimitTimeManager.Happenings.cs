/*
 * Decides at which second each announcement of the battle is made. AddHappenings, called from
 * Init, fills a list that Tell goes through at each update of the clock; a happening that returns
 * true is removed, one that returns false is asked again. Those that compare with an exact second
 * are passed over when the battle jumps beyond it, while those that compare with "at least" or
 * "after" catch up at the next update. The overtime comes through the clock's own event instead,
 * and Follow ties the countdown's sounds to pause and replay speed.
 */
using static Qel.Client.App.Audio;

namespace Qel.Client.App;

public sealed partial class LimitTimeManager
{
    private const int NoticeSeconds = 5;
    private const int StopNoticeSeconds = 3;
    private const int HalfMinute = 30;

    private static readonly VoiceConstants[] _countDown =
    [
        VoiceConstants.voice_btl_countdown_01, VoiceConstants.voice_btl_countdown_02, VoiceConstants.voice_btl_countdown_03,
        VoiceConstants.voice_btl_countdown_04, VoiceConstants.voice_btl_countdown_05,
    ];

    /// <summary>The second battle of the tutorial says nothing of MP and stops.</summary>
    private static bool ShowsMpUp => BattleTutorialManager.UseMpUpUI();

    private void AddHappenings()
    {
        // Init must have loaded the record before this, since the thresholds are read here. The
        // casts cut fractions off, because the happenings compare whole seconds.
        var rule = _mstModeRuleRecord;
        Increase[] increases =
        [
            new((int)rule.MpAddTimeView1, rule.MpAddSeconds1, (int)rule.MpAddBonus1),
            new((int)rule.MpAddTimeView2, rule.MpAddSeconds2, (int)rule.MpAddBonus2),
        ];
        // Tell asks in this order. If a jump passes both MP steps, both MpUp calls run in the same
        // update, the second step last, so its rate is the last one Rule is given.
        _happenings.AddRange(
        [
            EnterBattle,
            CountDown,
            .. increases.Select(increase => (Happening)(now => PreMpUp(now, increase))),
            .. increases.Select(increase => (Happening)(now => MpUp(now, increase))),
            now => MinionUp(now, rule.MinionIntervalChangeTime, rule.MinionIntervalBuff, arrows: 1),
            now => MinionUp(now, rule.MinionIntervalChangeTime2, rule.MinionIntervalBuff2, arrows: 2),
            StopSoon,
            StartStop,
            EndStop,
            OneMinute,
        ]);
    }

    /// <summary>
    /// Is done after the first update whatever the victory type, so the rule is announced once;
    /// types without a case here get nothing.
    /// </summary>
    private bool EnterBattle(Moment now)
    {
        switch (_mstModeRuleRecord.VictoryType)
        {
            case MstVictoryTypeEnum.SUDDEB_DEATH:
                Rule.PlaySuddenDeathRuleAnimation();
                break;
            case MstVictoryTypeEnum.DEFENSE:
                Rule.PlayDefenseRuleAnimation();
                break;
            case MstVictoryTypeEnum.BOSS:
                Rule.PlayBossRuleAnimation();
                break;
        }

        return true;
    }

    private bool CountDown(Moment now)
    {
        // After a jump the running count no longer fits the time. It starts again below if the new
        // second lies in range.
        if (now.IsReconnect)
            LimitTimeCount.Stop();

        var range = GameManager.EqualDeviceSpec(GameManager.DevSpec.Low) ? 5 : 10;
        if (now.Display >= 1 && now.Display <= range)
        {
            LimitTimeCount.Play(now.Display);
            if (!IsSpeedChange)
                StartRoutine(Follow(Se.Play("se_count_second")));
        }

        // The voices cover 5 down to 1, and the array starts at 0: with 3 seconds left, the entry
        // at index 2 speaks.
        if (now.Display >= 1 && now.Display <= _countDown.Length)
        {
            if (!IsSpeedChange)
                StartRoutine(Follow(Voice.Play(_countDown[now.Display - 1])));
        }
        else if (!now.IsReconnect && now.Display == HalfMinute && GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
        {
            InfoText.IsShown = true;
            InfoText.Open(Message.Get(MstMessageEnum.LimitTime, HalfMinute));
            InfoText.Transform.LocalPosition = new(0, 50, 0);
            Se.Play(SeConstants.se_btl_sign_gametime60sec);
        }

        // Stays in the list, because the display runs down a second time in the overtime and the
        // same seconds can come again.
        return false;
    }

    private bool PreMpUp(Moment now, Increase increase)
    {
        // A step at second 60 is announced when 55 have gone. Steps within the first five seconds
        // get no notice, as there is no room for one.
        if (!ShowsMpUp || increase.View <= NoticeSeconds || now.Total + NoticeSeconds != increase.View)
            return false;

        PreMpUpTimeEvent?.Invoke(increase.Bonus, NoticeSeconds);
        return true;
    }

    private bool MpUp(Moment now, Increase increase)
    {
        if (now.Total < increase.View)
            return false;

        // Without positive seconds for both the usual and the new pace there is no ratio to form,
        // so the rate stays 1 and Rule plays nothing.
        var usual = _mstModeRuleRecord.MpAddSeconds0;
        var isFaster = usual > 0 && increase.Seconds > 0;
        var rate = isFaster ? Rule.MpRateOf(increase.Seconds, usual) : 1;
        if (isFaster)
            Rule.PlayMpRuleAnimation(rate);
        // The banner belongs to the exact second of a step that comes during the battle. For a
        // step at 0, or one passed in a jump, the end event is raised at once, so its listeners
        // hear of it either way. The banner receives the listeners registered at this moment;
        // later ones are not included.
        if (ShowsMpUp && increase.View > 0 && now.Total == increase.View)
            MpUpTime.Play(now.IsReconnect, now.Display, rate, increase.Bonus, EndMpUpTimeEvent);
        else
            EndMpUpTimeEvent?.Invoke();
        return true;
    }

    private bool MinionUp(Moment now, int time, float buff, int arrows)
    {
        // A step at time 0 with no buff is dropped silently at the first update.
        if (now.Total < time)
            return false;

        if (buff > 0)
            Rule.PlayMinionRuleAnimation(arrows);
        return true;
    }

    private bool StopSoon(Moment now)
    {
        // With a stop at second 40 this fires at 37. ShowsMpUp decides only whether it is seen;
        // the happening is done in both cases.
        if (now.Total + StopNoticeSeconds != _mstModeRuleRecord.PauseStarttime)
            return false;

        if (ShowsMpUp)
        {
            SideCnt.PlayIn();
            SideFlashBg.Play();
        }

        return true;
    }

    private bool StartStop(Moment now)
    {
        // The second alone isn't enough: the simulation must also report its stop in the same
        // update, or the happening stays in the list.
        if (now.Total != _mstModeRuleRecord.PauseStarttime || !BattleLogicManager.Instance.InternalStop)
            return false;

        if (ShowsMpUp)
        {
            StopBg.Play(now.IsReconnect);
            Ground.Instance.SetFieldColorMono();
        }

        StartStopTimeEvent?.Invoke(now.IsReconnect, now.Total);
        return true;
    }

    private bool EndStop(Moment now)
    {
        // Where the stop time is 0 this runs at second 1: the side glow and the event still come,
        // but the sound is left out. After a jump past the stop it catches up, also without the
        // sound.
        if (now.Total <= _mstModeRuleRecord.PauseStarttime)
            return false;

        if (ShowsMpUp)
        {
            SideCnt.PlayOut();
            Ground.Instance.SetFieldColorNormal();
            if (!now.IsReconnect && _mstModeRuleRecord.PauseStarttime > 0)
                Se.Play(SeConstants.se_btl_second_assist);
        }

        SideGrow.IsShown = GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal);
        EndStopTimeEvent?.Invoke(now.IsReconnect, now.Total);
        return true;
    }

    private bool OneMinute(Moment now)
    {
        // Total is a whole number, so in steady play this first holds at 61, not at 60.
        if (now.Total <= 60)
            return false;

        OneMinuteTimeEvent?.Invoke(now.IsReconnect, now.Total, now.Display);
        return true;
    }

    private void ExecuteSuddenDeathTimeEvent(bool isReconnect)
    {
        // A jump into the overtime skips banner, sound and voice, but the rule below is still
        // announced.
        if (!isReconnect)
        {
            if (GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            {
                SuddenDeathTime.Play();
                SuddenDeathTimeBg.Play();
                Se.Play(SeConstants.se_btl_overtime_60sec);
            }

            Voice.Play(VoiceConstants.voice_btl_overtime_60sec);
        }

        // EnterBattle has no case for these two types, so their rule animation comes only now.
        if (_mstModeRuleRecord.VictoryType is MstVictoryTypeEnum.INVALID or MstVictoryTypeEnum.DEFAULT)
            Rule.PlaySuddenDeathRuleAnimation();
    }

    /// <summary>Lets a sound pause with the game, and ends it when the speed of a replay changes.</summary>
    private static IEnumerator Follow(IAudioStatus sound)
    {
        while (sound.Status != PlayStatus.Removed)
        {
            var isPaused = GameManager.Instance.Pause;
            // A sound paused with the game isn't resumed once the speed has changed; it stays
            // quiet until the pause ends and is then stopped below.
            if (isPaused && !sound.IsPaused)
                sound.Pause();
            else if (!isPaused && sound.IsPaused && !IsSpeedChange)
                sound.Resume();

            if (IsSpeedChange && !isPaused)
            {
                sound.Stop();
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>From the second <see cref="View"/> on, a point of MP takes other time, and both sides get some at once.</summary>
    private sealed record Increase(int View, float Seconds, int Bonus);
}
