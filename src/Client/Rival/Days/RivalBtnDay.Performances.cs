using System.Globalization;
using static Qel.Client.App.RivalBattleResultUtil;

namespace Qel.Client.App;

/// <summary>What the player sees on today's button when he comes back from a battle, and when he buys another try.</summary>
public sealed partial class RivalBtnDay
{
    private const float Moment = 0.3f;

    /// <summary>Waits no longer than this for a chest that may not exist.</summary>
    private const float LongestWait = 3;

    private RoutineHandle? _performance;

    public bool IsPerforming => _performance is { IsOver: false };

    private static RivalManager Page => RivalManager.Instance;

    protected override void OnDisabled()
    {
        // The performance ends here too, and would leave touches blocked.
        if (Connecting.Exists)
            Connecting.Instance.SetTouchBlock(false, this);
    }

    /// <summary>Score and chest grow from what the player has seen last to what the battle has made of them.</summary>
    private IEnumerator ShowLastBattle(DayResult day, MstRivalGroupEnum group, long score, long highScore)
    {
        var (face, last) = (_selectedRef, day.CountOfWinState - 1);
        var isWon = day.WinStates[last] == WinState.Win;
        Connecting.Instance.SetTouchBlock(true, this);
        if (isWon)
        {
            GetTreasureTexture(day.CountOfWin - 1, group, box => face.TreasureNow.Sprite = box);
            face.TreasureAnim.SetTrigger("RankUp");
        }

        yield return Wait.Seconds(0.5f);
        foreach (var anim in face.BattleResultRef[last].Anims)
            anim.SetTrigger(isWon ? "Win" : "Other");
        var gain = day.Score - Math.Max(0, score);
        if (gain >= 1)
        {
            yield return Wait.Seconds(Moment);
            yield return CountUp(Math.Max(0, score), day.Score);
            if (day.HighScore > highScore)
            {
                yield return Wait.Seconds(Moment);
                face.HighScore.Text = Write(day.HighScore);
            }
        }

        yield return Wait.Seconds(1);
        if (isWon)
        {
            face.TreasureAnim.SetTrigger("RankUp");
            face.TreasureNow.Sprite = face.TreasureNext.Sprite;
            yield return Wait.Seconds(1);
        }

        yield return GiveDailyReward(day);
        Connecting.Instance.SetTouchBlock(false, this);
    }

    /// <summary>Who has restarted meanwhile finds it among his things.</summary>
    private IEnumerator GiveDailyReward(DayResult day)
    {
        if (!Page.IsNeedCutInDailyRewards())
            yield break;

        if (!RivalManager.PlayAfterBattleCutIn)
        {
            DataManager.Instance.RivalDailyRewards = null;
            yield break;
        }

        Connecting.Instance.SetTouchBlock(false, this);
        Page.StartDailyRewards(day);
        yield return Wait.Seconds(1);
        _selectedRef.TreasureNow.Sprite = _selectedRef.TreasureNext.Sprite;
        _needGETIcon = true;
        _selectedRef.TreasureAnim.SetTrigger("Reset");
    }

    /// <summary>At the pace at which the whole gain takes a second, but by one point in each frame at least.</summary>
    private IEnumerator CountUp(long from, long to)
    {
        var sound = Audio.Se.Play(Audio.SeConstants.se_count_exp);
        try
        {
            for (var shown = from; shown < to;)
            {
                yield return null;
                shown = Math.Min(to, shown + Math.Max(1, (long)((to - from) * Time.Delta)));
                _selectedRef.Score.Text = Write(shown);
            }
        }
        finally
        {
            sound?.Stop(); // also when the player goes meanwhile
        }
    }

    /// <summary>The day begins anew: everything falls back to nothing.</summary>
    private IEnumerator TryAgain()
    {
        var face = _selectedRef;
        Connecting.Instance.SetTouchBlock(true, this);
        if (!IsOpen)
        {
            OnTapClosed();
            yield return Wait.Seconds(1);
        }

        for (var waited = 0f; _initialTreasure is null && waited < LongestWait; waited += Time.Delta)
            yield return null;
        face.TreasureNext.Sprite = _initialTreasure;
        face.TreasureAnim.SetTrigger("TryAgain");
        foreach (var battle in face.BattleResultRef)
        {
            battle.Background.SetSpecialColor(_battleResultBGColorBefore);
            Array.ForEach(battle.Anims, anim => anim.SetTrigger("Out"));
        }

        _needGETIcon = false;
        yield return Wait.Seconds(1);
        yield return CountDown();

        face.Score.Text = "0";
        LastScore = 0;
        foreach (var battle in face.BattleResultRef)
            battle.Clear();
        face.TreasureNow.Sprite = _initialTreasure;
        face.TreasureAnim.SetTrigger("Reset");
        yield return Page.RefreshTryAgain();
        Connecting.Instance.SetTouchBlock(false, this);
    }

    private IEnumerator CountDown()
    {
        var start = long.TryParse(_selectedRef.Score.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var score)
            ? score
            : 0;
        for (var seconds = 0f; seconds < 1; seconds += Time.Delta)
        {
            _selectedRef.Score.Text = ((long)(start * (1 - seconds))).ToString("N0", CultureInfo.InvariantCulture);
            yield return null;
        }
    }
}
