namespace Qel.Client.App;

/// <summary>How the player gets up and down.</summary>
public sealed partial class LeagueRankingManager
{
    /// <summary>Signs that the tower can carry.</summary>
    private const int MissionRows = 24;

    /// <summary>The place of <see cref="TimeLines"/> in which the player overtakes others.</summary>
    private const int Overtaking = 4;

    /// <summary>A tap leaves out so much of its end, the next one all of it.</summary>
    private const float OvertakingEnd = 1.5f;

    private const float MissionSeconds = 3;

    /// <summary>Takes the tower to the player's new points.</summary>
    /// <param name="point">The new points.</param>
    /// <param name="time">Seconds in which they are counted.</param>
    /// <param name="performance">Lets the player see what has happened. Taps shorten it.</param>
    public IEnumerator MoveTower(long point, float time, bool performance)
    {
        if (DataManager.FindLeague(_current) is not { } former || DataManager.FindLeague(point) is not { } next)
            yield break;

        NowState = State.UpDown;
        if (performance)
            yield return Perform(point, time, next, (int)(next.LeagueId - former.LeagueId));
        else
            _player.SetLeagueContent(next.LeagueId);
        _overtakes = false;
        SetPoint(point);
        FillMissions();
        NowState = State.Wait;
    }

    private static bool WasTapped() => Input.WasPressed;

    /// <param name="point">The new points.</param>
    /// <param name="time">Seconds in which they are counted.</param>
    /// <param name="next">The league of the new points.</param>
    /// <param name="step">Leagues between the former one and that.</param>
    private IEnumerator Perform(long point, float time, MstLeagueRecord next, int step)
    {
        var gain = point - _current;
        _overtakes = step == 0 && _others.Exists(other => _current <= other.Point && other.Point < point);
        if (gain > 0)
            yield return step > 0 ? _player.PlayRankUp01Animation(gain, next.LeagueId) : _player.PlayAddPointAnimation(gain);
        _player.PlaySkip();
        if (_overtakes)
            yield return Overtake();
        yield return Count(point, time);
        if (step == 0)
            yield break;

        yield return HomeEventManager.Instance.ExecuteLeagueUpDownAnimation();
        if (step > 0)
            _player.PlayRankUp02Animation(next.LeagueId);
        else
            _player.SetLeagueContent(next.LeagueId);
    }

    private IEnumerator Overtake()
    {
        Align(active: false);
        Audio.Se.Play(Audio.SeConstants.se_ranking_up);
        Audio.Voice.Play(Audio.VoiceConstants.voice_rankingup);
        if (TimeLines.IsAlive())
            yield return TimeLines.PlaySkippable(Overtaking, WasTapped, OvertakingEnd);
    }

    /// <summary>The count stops at each sign that it passes.</summary>
    private IEnumerator Count(long point, float time)
    {
        long[] stops =
        [
            .. _missions.Where(mission => mission.IsShown && _current < mission.ClearVal && mission.ClearVal < point)
                .Select(mission => mission.ClearVal),
            point,
        ];
        foreach (var stop in stops)
        {
            var sound = Audio.Se.Play(Audio.SeConstants.se_count_exp);
            var count = new Tween<float>(_current, stop, time, SetPoint) { Owner = this };
            yield return count.WaitForCompletionQelSkippable(stop, WasTapped);
            count.Kill();
            SetPoint(stop);
            StartRoutine(AudioStopper.StopRoutine(sound));
            yield return null;
            yield return ClearMission();
        }
    }

    private void SetPoint(float point)
    {
        _current = (long)MathF.Round(point);
        _player.SetPoint(_current);
        _nullTower.Y = -_scale.HeightOf(point);
        Align(!_overtakes);
    }

    /// <summary>The lowest sign is reached. Its reward goes from here to the missions.</summary>
    private IEnumerator ClearMission()
    {
        var mission = _missions.Find(sign => sign.IsShown && sign.ClearVal <= _current);
        if (!mission.IsAlive())
            yield break;

        mission.ClearPerformance();
        if (TutorialManager.IsFinishedAllGym()) // missions open with the last lesson
            ModelessManager.ShowMessage(Words.Of("ごほうびは ミッションで 待っているよ！"));
        yield return new SkippableWaitForSeconds(MissionSeconds);
        FillMissions();
    }

    /// <summary>The list may come after the tower, or not at all.</summary>
    private IEnumerator ShowMissionsWhenListed()
    {
        yield return Wait.Until(() => MissionDataSingleton.MissionListNormal is not null && NowState == State.Wait);
        FillMissions();
    }

    private void FillMissions()
    {
        var missions = RankingMissions.ListAbove(_current).Take(MissionRows).ToArray();
        while (_missions.Count < missions.Length)
            _missions.Add(_missionRewardGridRoot.Add(new LeagueRankingContentsMission(showsReward: _missions.Count == 0)));
        for (var i = 0; i < _missions.Count; i++)
        {
            _missions[i].IsShown = i < missions.Length;
            if (_missions[i].IsShown)
                _missions[i].UpdateValue(missions[i].Id, _current, missions[i].ClearVal);
        }

        Align(!_overtakes);
    }
}
