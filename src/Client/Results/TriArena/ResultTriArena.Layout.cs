/*
 * Builds the tri-arena panel and the timeline that moves it. The board holds the day with its
 * small marks and the three steps, and the word for a cleared day lies over it. MakeTimeline gives
 * tracks and clips fixed names with stand-still motions; Init then finds them by those names to
 * bind animators, swap clips and mute what did not happen. A name changed here must change there
 * too.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class ResultTriArena
{
    /// <summary>The steps change when the panel has come.</summary>
    private const double Change = 0.375;

    /// <summary>
    /// This and the next clip are copies of shared motions under their own names; Init picks one by
    /// whether the day was already cleared before the battle.
    /// </summary>
    private static readonly Clip _clearWait = Motions.Hidden with { Name = "Battle_GameResultScore_Tri_Clear_wait01" };
    private static readonly Clip _clearLoop = Motions.Still with { Name = "Battle_GameResultScore_Tri_Clear_loop01" };

    private readonly Label _dayText = new() { Font = Fonts.Head with { Size = 32 }, Height = 42 };
    private readonly Words _retryText = new("もう一度 ちょうせん") { Font = Fonts.Caption, Height = 28, Wraps = true };
    private readonly Animator _clearAnimator = new();
    private readonly ResultBoard _board = new();

    public ResultTriArena()
    {
        Y = ResultBoard.Place;
        (Width, Height) = (ResultBoard.Wide, ResultBoard.Tall);
        var days = new Row { Gap = 8, Children = _dailyBattleCnt };
        _board.Add(new Column { Width = 220, Gap = 4, Pack = Align.Center, Children = [_dayText, _retryText, days] });
        foreach (var step in _battleCnts)
            _board.Add(step);
        // A sibling of the board and not its child, so the board's slide does not carry it along.
        var clear = new Words("クリア！")
        {
            Font = Fonts.Display with { Size = 56, Color = Inks.Gold },
            X = -395, Y = 104, Width = 300, Height = 90, Alignment = Anchor.MiddleCenter,
            Transform = { LocalEulerAngles = new(0, 0, 8) }, With = [_clearAnimator],
        };
        Children = [_board, clear];
    }

    /// <summary>
    /// Needs an instance, since some tracks point straight at this panel's animators. The board
    /// slides in for 0.3 seconds, the steps change from 0.375 and the word for a cleared day lands
    /// at 0.575. Of three steps two have reset tracks, starting at 0.375 and 0.475.
    /// </summary>
    internal Timeline MakeTimeline() => new()
    {
        Name = "TriArena",
        Tracks =
        [
            new AnimationTrack
            {
                Target = _board.Animator,
                Clips = [new AnimationClip(0, Motions.SlideIn(y: ResultBoard.Away, seconds: 0.3f))],
            },
            Tracks.Sound("In_Se", Audio.SeConstants.se_slide_02, 0),
            Plays("Clear_Animator", "Idle", 0, _clearAnimator),
            Plays("Clear_In_Animator", "In", Change + 0.2, _clearAnimator, Motions.Scale(2.4f, 1, 0.2f)),
            Tracks.Sound("Clear_In_Se", Audio.SeConstants.se_clear_02, Change + 0.2),
            .. Enumerable.Range(0, _battleCnts.Length).Select(i => Plays(Numbered("BattleCnt_Animator", i), "Idle", 0)),
            .. Enumerable.Range(0, _battleCnts.Length - 1)
                .Select(i => Plays(Numbered("BattleCnt_Animator_Reset", i), "Reset", Change + 0.1 * i)),
            Plays("BattleCnt_Animator_Get", "Get", Change),
            Tracks.Sound("BattleCnt_Se_Get", Audio.SeConstants.se_stamp, Change),
            .. Enumerable.Range(0, _dailyBattleCnt.Length).Select(i => Plays(Numbered("DailyBattleCnt_Animator", i), "Idle", 0)),
            Plays("DailyBattleCnt_Animator_Get", "Get", Change, motion: ResultTriArenaDailyBattleCnt.IdleToWin),
        ],
    };

    /// <summary>
    /// Makes "BattleCnt_Animator_2" from the name and 2, the same form that Init's helpers write
    /// out for themselves.
    /// </summary>
    private static string Numbered(string name, int index) => string.Create(CultureInfo.InvariantCulture, $"{name}_{index}");

    /// <summary>
    /// The clip is named after its kind, as SetClip expects. Without a target the track waits for
    /// BindObject, and the length of 0.5 applies to the default motion alone.
    /// </summary>
    private static AnimationTrack Plays(string name, string kind, double start, Animator? target = null, Clip? motion = null) => new()
    {
        Name = name, Target = target,
        Clips = [new AnimationClip(start, motion ?? Motions.Still with { Length = 0.5f }) { Name = "Animation_Clip_" + kind }],
    };
}
