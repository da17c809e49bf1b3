using System.Globalization;

namespace Qel.Client.App;

/// <summary>One battle of a day's three: won, next, lost or still to come, with the box that its win brings.</summary>
public sealed partial class TriArenaScoreItem : QelElement
{
    private const string SmallScoreWinLoopName = "Tri_Item_Score_S_Win_loop01";
    private const string SmallScoreGetAnimName = "Tri_Item_Score_S_Win_in01";
    private const string NextAnimName = "Tri_Item_Score_M_Next_loop01";
    private const string EffectStartAnimName = "Tri_Item_Score_M_Win_in01";
    private const string EffectEndAnimName = "Tri_Item_Score_M_Win_change01";
    private const string RestAnimName = "Tri_Item_Score_Rest";

    private int _itemIdx;

    public enum ScoreItemType
    {
        /// <summary>In the list of days.</summary>
        Score_S,

        /// <summary>In the challenge that is on.</summary>
        Score_M,

        /// <summary>In the question whether to try again.</summary>
        Score_L,
    }

    public enum DispState_S
    {
        NoWin_Today,
        NoWin_Past,
        Future,
        Win,
        Max,
    }

    public enum DispState_M_L
    {
        NoWin,
        Next,
        Win,
        Max,
    }

    /// <param name="itemIdx">Which of the three, from 0.</param>
    /// <param name="serverDay">Today.</param>
    /// <param name="record">Of the day that it belongs to.</param>
    public void SetData(int itemIdx, int serverDay, TriArenaDailyRecord record)
    {
        _itemIdx = itemIdx;
        if (_scoreType == ScoreItemType.Score_S)
        {
            var state = GetDispItemIdxS(serverDay, record);
            Show((int)state);
            _scoreAnim.Play(state == DispState_S.Win ? SmallScoreWinLoopName : RestAnimName, 0);
            return;
        }

        var (streak, best) = (record.WinStreak, record.HighScoreWinStreak);
        var count = best == TriArenaState.TotalDayBattleCnt || _scoreType == ScoreItemType.Score_L ? best : streak;
        var pack = MasterdataManager.Get<MstTriDailyWinRewardRecord>(itemIdx + 1)?.CardpackId ?? 0;
        SpriteManager.Instance.GetItemTreasureIcon(MasterdataManager.Get<MstCardpackRecord>(pack), isBig: true, SetTreasureBoxIcon);
        SetTreasureBox(best);
        _battleNo.Text = (itemIdx + 1).ToString(CultureInfo.InvariantCulture);
        var place = GetDispItemIdxML(count);
        Show((int)place);
        _scoreAnim.Play(place switch { DispState_M_L.Win => EffectEndAnimName, DispState_M_L.Next => NextAnimName, _ => RestAnimName }, 0);
    }

    /// <summary>A new win in the list of days.</summary>
    public void PlaySmallScoreGetAnimation()
    {
        if (_scoreType == ScoreItemType.Score_S)
            _scoreAnim.Play(SmallScoreGetAnimName, 0);
    }

    /// <summary>The battle has just been won: its light goes on.</summary>
    public IEnumerator PlayScoreGetAnimation()
    {
        if (_scoreType != ScoreItemType.Score_M)
            yield break;

        Show((int)DispState_M_L.Win);
        SetTreasureBox(_itemIdx + 1);
        _scoreAnim.Play(EffectStartAnimName, 0);
        Audio.Se.Play(Audio.SeConstants.se_stamp);
        yield return null;
        yield return Wait.Seconds(_scoreAnim.Length);
    }

    /// <summary>The box is there until its win has been had once.</summary>
    public void SetTreasureBox(int highScore)
    {
        _treasureBox.IsShown = _itemIdx >= highScore;
        _iconEmblem.IsShown = _itemIdx < highScore;
    }

    public void SetTreasureBoxIcon(Sprite? img)
    {
        if (_treasureBox.IsAlive())
            (_treasureBox.Sprite, _treasureBox.Enabled) = (img, img is not null);
    }

    private DispState_S GetDispItemIdxS(int serverDay, TriArenaDailyRecord record) =>
        record.Day > serverDay ? DispState_S.Future
        : _itemIdx < record.HighScoreWinStreak ? DispState_S.Win
        : record.Day != serverDay ? DispState_S.NoWin_Past : DispState_S.NoWin_Today;

    private DispState_M_L GetDispItemIdxML(int winCnt) =>
        _itemIdx < winCnt ? DispState_M_L.Win : _itemIdx == winCnt ? DispState_M_L.Next : DispState_M_L.NoWin;

    private void Show(int state)
    {
        for (var i = 0; i < _dispItemRoot.Length; i++)
            _dispItemRoot[i].IsShown = i == state;
    }
}
