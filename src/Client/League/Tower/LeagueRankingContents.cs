using System.Globalization;

namespace Qel.Client.App;

/// <summary>The player's own row: his league, his points, and how far the next league is.</summary>
public sealed partial class LeagueRankingContents : QelElement
{
    /// <summary>A tap doesn't end an animation before the player has seen it.</summary>
    private const float LeastSeconds = 0.5f;

    private long _pointVal;
    private long _maxPointVal;

    public void Init(long leagueID, long rankPoint, long iconId)
    {
        UpdateIcon(iconId);
        _pointVal = rankPoint;
        SetLeagueContent(leagueID);
    }

    public void UpdateIcon(long id)
    {
        var player = UserDataSingleton.Instance.userData;
        _icon.Show(player.UserId, id, player.UploadIconUrl);
    }

    public void UpdateIcon() => UpdateIcon(UserDataSingleton.Instance.userData.IconId);

    public void SetLeagueContent(long leagueID)
    {
        var league = LeagueDialogRankDown.CalcLeagueParam(leagueID);
        _emblem.Show(league.MstLeagueRecord);
        _name.Text = league.Name + Message.Get(MstMessageEnum.League);
        SetMaxPoint(DataManager.GetNextLeagueReachPoint(leagueID));
        SetPoint(_pointVal);
    }

    public void SetPoint(long point)
    {
        _pointVal = point;
        _point.Text = point.ToString(CultureInfo.InvariantCulture);
        _gauge.Value = (float)point / Math.Max(1, _maxPointVal);
    }

    /// <summary>Points that lead to the next league; a negative number for none.</summary>
    public void SetMaxPoint(long maxPoint)
    {
        _maxPointVal = maxPoint;
        _maxPoint.Text = maxPoint < 0 ? "/---" : string.Create(CultureInfo.InvariantCulture, $"/{maxPoint}");
    }

    /// <summary>Tells what the battle has brought.</summary>
    public IEnumerator PlayAddPointAnimation(long addPoint) => Play("pointUP01", addPoint, 2);

    /// <summary>The same on the way into a higher league, whose emblem comes up.</summary>
    public IEnumerator PlayRankUp01Animation(long addPoint, long nextLeagueID)
    {
        _nextEmblem.Show(DataManager.GetMstLeagueRecord(nextLeagueID));
        return Play("scaleUp01", addPoint, 3);
    }

    /// <summary>The player is in the new league.</summary>
    public void PlayRankUp02Animation(long nextLeagueID)
    {
        SetLeagueContent(nextLeagueID);
        _animator.Play("rankUP02");
    }

    /// <summary>Whatever still moves is at its end.</summary>
    public void PlaySkip()
    {
        var state = _animator.State == "scaleUp01" ? "rankUP01" : _animator.State;
        if (state is "rankUP01" or "pointUP01")
            _animator.Play(state, 1);
    }

    private IEnumerator Play(string state, long addPoint, float seconds)
    {
        _addPoint.Text = addPoint.ToString("+0;-0;+0", CultureInfo.InvariantCulture);
        yield return new SkippableWaitForSecondsWithAnimation(seconds, _animator, state, skipWaitTime: LeastSeconds);
    }
}
