/*
 * Shows the day for which the next battle counts, with three stars, two arrows, a heading, a badge
 * for the full streak and a light behind them. SetData keeps the record and sets these parts from
 * it. After a win, PlayScoreGetAnimation and GetScoreGetItemTrans use that kept record to find the
 * new star. Both must therefore be called before SetData receives the record that includes the
 * win.
 */
namespace Qel.Client.App;

/// <summary>The challenge for which the next battle counts. Each win in a row raises its light.</summary>
public sealed class TriArenaCurrentChallenge : QelElement
{
    private const string AnimInName = "Tri_Balloon_CurrentChallenge_in01";
    private const string AnimOutName = "Tri_Balloon_CurrentChallenge_out01";

    private static readonly Color _today = Color.Rgb(0xE55100);
    private static readonly Color _pastDay = Color.Rgb(0x3C3C3C);

    private readonly Label _txtChallengeDay = new()
    {
        Font = Fonts.Label, Stretch = new Border(18, 4, 18, 8), Fit = (15, 26), Alignment = Anchor.MiddleCenter,
    };
    private readonly TriArenaScoreItem[] _scoreItems = [Make(), Make(), Make()];
    private readonly Image[] _colArrow = [Arrow(), Arrow()];
    private readonly Image _colHeading = new(Art.Slip) { Anchor = Anchor.UpperLeft, X = 14, Y = 36, Width = 140, Height = 48 };
    private readonly Element _objTripleWin;
    private readonly Animator _animBase = new();

    /// <summary>Behind all, the brighter the more wins there are.</summary>
    private readonly Image _light = new(Art.Rays)
    {
        Width = 900, Height = 900, Y = 20,
        With = [new ClipPlayer { Clips = [Motions.Spin(60)] }],
    };
    /// <summary>
    /// An empty record stands in until SetData, so the star of a win can be looked up without a
    /// null check.
    /// </summary>
    private TriArenaDailyRecord _record = new();

    public TriArenaCurrentChallenge()
    {
        (Width, Height) = (366, 160);
        _colHeading.Add(_txtChallengeDay);
        _objTripleWin = new Image(Art.NamePlateGold)
        {
            Anchor = Anchor.UpperRight, X = 8, Y = 44, Width = 196, Height = 54,
            Transform = { LocalEulerAngles = new(0, 0, 4) },
            With = [new ClipPlayer { Clips = [Motions.Pulse(0.05f)] }],
            Children = [new Words("3れんしょう！")
            {
                Font = Fonts.Label, Stretch = new Border(16, 4, 16, 8), Fit = (15, 26), Alignment = Anchor.MiddleCenter,
            }],
        };
        Children =
        [
            new Panel
            {
                Stretch = 0, With = [_animBase],
                Children =
                [
                    _light, new Image(Art.Wood) { Stretch = 0, IsTarget = true },
                    new Row
                    {
                        Stretch = 0, Gap = 0, Pack = Align.Center, Align = Align.Center,
                        Children = [_scoreItems[0], _colArrow[0], _scoreItems[1], _colArrow[1], _scoreItems[2]],
                    },
                    _colHeading, _objTripleWin,
                ],
            },
        ];
        _animBase.States = new()
        {
            Start = "Still", ["Still"] = Motions.Still,
            [AnimInName] = Motions.Grow(0.3f), [AnimOutName] = Motions.Shrink(),
        };
    }

    public void SetData(int serverDay, TriArenaDailyRecord record)
    {
        _record = record;
        // Judged by the best streak and not the current one, so a completed day stays complete
        // whatever its WinStreak says.
        var isComplete = record.HighScoreWinStreak == TriArenaState.TotalDayBattleCnt;
        _txtChallengeDay.Text = Message.Get(MstMessageEnum.DayCount, record.Day);
        _objTripleWin.IsShown = isComplete;
        _colHeading.Color = record.Day == serverDay ? _today : _pastDay;
        // A completed day keeps the full light; otherwise the light follows the wins in a row.
        Raise(isComplete ? TriArenaState.TotalDayBattleCnt : record.WinStreak);
        // Arrow i stands behind star i, so one win colours the first arrow and two wins the
        // second. No wins, or a completed day, leaves both white.
        for (var i = 0; i < _colArrow.Length; i++)
            _colArrow[i].Color = !isComplete && record.WinStreak == i + 1 ? TriArenaColorManager.ArrowColor : Color.White;
        for (var i = 0; i < _scoreItems.Length; i++)
            _scoreItems[i].SetData(i, serverDay, record);
    }

    public void PlayItemInOut(bool isIn) => _animBase.Play(isIn ? AnimInName : AnimOutName, 0);

    /// <summary>Shows the battle that has just been won. The record is still that from before.</summary>
    public IEnumerator PlayScoreGetAnimation()
    {
        // The kept record lacks the new win, hence the 1: a streak of 1 raises the light to that
        // of two wins. As this method is no iterator itself, the light starts to rise at the call,
        // before the returned routine takes its first step.
        Raise(_record.WinStreak + 1);
        return JustWon.PlayScoreGetAnimation();
    }

    /// <summary>
    /// The same star that PlayScoreGetAnimation plays, as long as no new record arrives in between.
    /// </summary>
    public Transform GetScoreGetItemTrans() => JustWon.Transform;

    /// <summary>
    /// The streak before the win is the index of the star just won: 0 gives the first, 2 the third.
    /// Clamping keeps larger streaks on the last star.
    /// </summary>
    private TriArenaScoreItem JustWon => _scoreItems[Math.Clamp(_record.WinStreak, 0, _scoreItems.Length - 1)];

    private static TriArenaScoreItem Make() => new(TriArenaScoreItem.ScoreItemType.Score_M);

    private static Image Arrow() => new(Art.IconNext) { Width = 24, Height = 24 };

    private void Raise(int wins)
    {
        // Each win adds 0.22 of opacity, so one win gives 0.22 and three give 0.66. The tween
        // starts from the present alpha, so the light moves on from where it stands without a
        // jump.
        var light = 0.22f * wins;
        _ = new Tween<float>(_light.Color.A, light, 0.6f, alpha => _light.Color = Inks.Milk with { A = alpha }) { Owner = this };
    }
}
