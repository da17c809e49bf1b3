/*
 * Turns the data of one battle into the state of the panel's timeline. Init first settles the word
 * for a cleared day, then gives the steps their packs, their look before the battle and their
 * change after it, and last the small marks of the day. Two counts run through all of it: the
 * present run, which a loss ends, and the day's best run, which decides what counts as won before.
 */
using System.Globalization;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Shows how far the player has come in the tri-arena: three wins in a row clear a day.</summary>
public sealed partial class ResultTriArena : QelElement
{
    private readonly ResultTriArenaBattleCnt[] _battleCnts = [new(), new(), new()];
    private readonly ResultTriArenaDailyBattleCnt[] _dailyBattleCnt = [new(), new(), new()];

    private int Steps => _battleCnts.Length;

    public void Init(TimelinePlayer director, Data data, WinState battleResult)
    {
        _dayText.Text = Message.Get(MstMessageEnum.DayCount, data.Day);
        _retryText.IsShown = data.IsRetry;
        var wasClear = data.OldHighScoreWinStreak >= Steps;
        SetClip(director, "Clear_Animator", "Animation_Clip_Idle", wasClear ? _clearLoop : _clearWait);
        // True just for the battle that clears the day: a best run going from 2 to 3 plays the
        // entrance, while 3 before the battle shows the word from the start.
        var isCleared = !wasClear && data.NewHighScoreWinStreak >= Steps;
        director.SetMute("Clear_In_Animator", !isCleared);
        director.SetMute("Clear_In_Se", !isCleared);

        ShowRewards();
        ShowSteps(director, data);
        ShowChange(director, data, battleResult);
        ShowDays(director, data);
    }

    private static void SetClip(TimelinePlayer director, string track, string clip, Clip motion) =>
        director.SetAnimationClip(track, clip, motion);

    /// <summary>Without an event there are no boxes of its own.</summary>
    private void ShowRewards()
    {
        // After a real battle the time of the last login picks the arena, otherwise the server's
        // time does.
        var now = ResultScene.IsOverBattle ? DataManager.Instance.LastLoginTime.UtcDateTime : TimeUtil.ServerTime.UtcDateTime;
        var arena = MasterdataManager.All<MstTriBaseRecord>().FirstOrDefault(row => row.Start <= now && now < row.End);
        // Steps are numbered from 1 and rewards from 0. A step with no reward row gets pack id 1,
        // as do all three when no arena is running.
        var rewards = arena is null ? [] : MasterdataManager.Get<MstTriDailyWinRewardRecord>().FindByTriId(arena.Id);
        for (var i = 0; i < Steps; i++)
            _battleCnts[i].Init(i + 1, i < rewards.Count ? rewards[i].CardpackId : 1);
    }

    /// <summary>How each step stood before the battle.</summary>
    private void ShowSteps(TimelinePlayer director, Data data)
    {
        for (var i = 0; i < Steps; i++)
        {
            var track = string.Create(CultureInfo.InvariantCulture, $"BattleCnt_Animator_{i}");
            director.BindObject(track, _battleCnts[i].Animator);
            // Three looks: never reached today, lit, and reached before but not in this run. With
            // a present run of 1 and a best of 2, the steps get Loop02, Loop03 and Loop01. On a
            // cleared day all three get Loop02.
            SetClip(director, track, "Animation_Clip_Idle", i >= data.OldHighScoreWinStreak ? ResultTriArenaBattleCnt.Loop01
                : i < data.OldWinStreak || data.OldHighScoreWinStreak >= Steps ? ResultTriArenaBattleCnt.Loop02
                : ResultTriArenaBattleCnt.Loop03);
        }
    }

    /// <summary>A win lights the next step; a loss puts out all that were lit, the highest first.</summary>
    private void ShowChange(TimelinePlayer director, Data data, WinState battleResult)
    {
        // Mutes every change first, so that a draw, an unchanged run or a cleared day plays none;
        // the branches below unmute what they need.
        foreach (var track in new[] { "BattleCnt_Animator_Get", "BattleCnt_Se_Get", "BattleCnt_Animator_Reset_0", "BattleCnt_Animator_Reset_1" })
            director.SetMute(track, true);
        if (data.OldWinStreak == data.NewWinStreak || data.OldHighScoreWinStreak >= Steps)
            return;

        if (battleResult == WinState.Win && data.NewWinStreak <= Steps)
        {
            // The best run already includes this battle. A run of 1 under a best of 2 wins a step
            // back and plays Get03; a run of 2 that is itself the best plays Get01.
            var wasWon = data.NewWinStreak < data.NewHighScoreWinStreak;
            Play(
                "BattleCnt_Animator_Get", "Animation_Clip_Get", data.NewWinStreak - 1,
                wasWon ? ResultTriArenaBattleCnt.Get03 : ResultTriArenaBattleCnt.Get01);
            director.SetMute("BattleCnt_Se_Get", false);
        }

        // Tracks count upwards and steps downwards: after a run of 2, Reset_0 takes step 1 and
        // Reset_1, which starts 0.1 later, takes step 0.
        for (var i = 0; battleResult == WinState.Lose && i < data.OldWinStreak; i++)
        {
            Play(
                string.Create(CultureInfo.InvariantCulture, $"BattleCnt_Animator_Reset_{i}"),
                "Animation_Clip_Reset", data.OldWinStreak - 1 - i, ResultTriArenaBattleCnt.Reset);
        }

        // Unmutes, binds and fills a track in one go. The clamp keeps the step within the three
        // that exist.
        void Play(string track, string clip, int step, Clip motion)
        {
            director.SetMute(track, false);
            director.BindObject(track, _battleCnts[Math.Clamp(step, 0, Steps - 1)].Animator);
            SetClip(director, track, clip, motion);
        }
    }

    /// <summary>
    /// The small marks follow the best run and not the present one, so a loss puts none of them
    /// out.
    /// </summary>
    private void ShowDays(TimelinePlayer director, Data data)
    {
        for (var i = 0; i < _dailyBattleCnt.Length; i++)
        {
            var track = string.Create(CultureInfo.InvariantCulture, $"DailyBattleCnt_Animator_{i}");
            director.BindObject(track, _dailyBattleCnt[i].Animator);
            SetClip(
                director, track, "Animation_Clip_Idle",
                i < data.OldHighScoreWinStreak ? ResultTriArenaDailyBattleCnt.Win : ResultTriArenaDailyBattleCnt.Idle);
        }

        // A best run going from 1 to 2 plays the track on mark 1, counted from 0. The upper bound
        // keeps that index inside the array.
        var isBest = data.NewHighScoreWinStreak > data.OldHighScoreWinStreak && data.NewHighScoreWinStreak <= _dailyBattleCnt.Length;
        director.SetMute("DailyBattleCnt_Animator_Get", !isBest);
        if (isBest)
            director.BindObject("DailyBattleCnt_Animator_Get", _dailyBattleCnt[data.NewHighScoreWinStreak - 1].Animator);
    }
}
