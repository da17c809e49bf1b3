namespace Qel.Client.App;

/// <summary>The days of the event, one below the other. Past ones can be tried again for crystals.</summary>
public sealed class TriArenaDailyInfo : QelElement
{
    private const float Gap = 4;

    /// <summary>How fast rows come to their places, in units a second.</summary>
    private const float Speed = 800;

    /// <summary>After an answer; so late nobody presses a second time by mistake.</summary>
    private const float SecondsOfHaste = 0.5f;

    private readonly Func<int, IEnumerator> _retry;
    private readonly List<TriArenaBtnDay> _dateButtons = [];
    private TriArenaDailyRecord[] _dailyRecords = [];
    private int _curDay;
    private int _battleTargetDay;
    private long _retryCrystalNum;
    private RoutineHandle? _question;

    /// <param name="retry">Buys another try on a day.</param>
    public TriArenaDailyInfo(Func<int, IEnumerator> retry) =>
        (_retry, Width, Height) = (retry, TriArenaBtnDay.Wide, 5 * (TriArenaBtnDay.Tall + Gap));

    /// <summary>The player is asked whether he wants another try, or has only just answered.</summary>
    public bool IsAsking => _question is { IsOver: false };

    internal IReadOnlyList<TriArenaBtnDay> Days => _dateButtons;

    public void Init(InitParam param)
    {
        CreateDayButtons(param.SeasonDayCount);
        _dailyRecords = param.DayResults;
        _curDay = param.ServerDay;
        _battleTargetDay = param.BattleDay;
        _retryCrystalNum = param.RetryCrystalNum;
        foreach (var (place, button) in _dateButtons.Index())
            button.Init(new(param.ServerDay, param.BattleDay, place + 1, param.IsRetry, RecordOf(place + 1), ChallengeAgain));

        // Not while a run of today is under way.
        var today = RecordOf(param.ServerDay);
        SetActiveRetryButton(param.ServerDay == param.BattleDay
            && (today.WinStreak == 0 || today.HighScoreWinStreak == TriArenaState.TotalDayBattleCnt));
    }

    public void CreateDayButtons(int num)
    {
        while (_dateButtons.Count > num)
        {
            _dateButtons[^1].SceneObject.Destroy();
            _dateButtons.RemoveAt(_dateButtons.Count - 1);
        }

        while (_dateButtons.Count < num)
            _dateButtons.Add(Add(new TriArenaBtnDay { Anchor = Anchor.UpperLeft }));
    }

    /// <summary>Marks the day for which the next battles count.</summary>
    public void SetBattleTargetDay(int day, bool isRetry)
    {
        _battleTargetDay = day;
        HideCurChallengeIcon();
        foreach (var (place, button) in _dateButtons.Index())
            button.SetDayState(place + 1 == day, place + 1 == day && isRetry);
        if (day != _curDay)
            SetActiveRetryButton(false);
    }

    public void HideCurChallengeIcon() => _dateButtons.ForEach(static button => button.HideCurChallengeIcon());

    public void ResetScore(TriArenaDailyRecord record) => Find(record.Day).IfAlive()?.SetScore(record);

    public void ShowGetEffect(TriArenaDailyRecord record) => Find(record.Day).IfAlive()?.ShowGetEffect(record.HighScoreWinStreak);

    public void SetActiveRetryButton(bool active) => _dateButtons.ForEach(button => button.HideChallengeAgainBtn(!active));

    /// <summary>Asks whether the player wants to pay for another try.</summary>
    public void ChallengeAgain(int day)
    {
        if (IsAsking)
            return;

        _battleTargetDay = day;
        _question = StartRoutine(CheckPurchaseRoutine());
    }

    public void CancelRetry() => _battleTargetDay = _curDay;

    /// <summary>Where a new win flies to.</summary>
    internal Element PlaceOf(TriArenaDailyRecord record) =>
        Find(record.Day).IfAlive() is { } day ? day.PlaceOf(record.HighScoreWinStreak) : this;

    protected override void OnUpdate()
    {
        var (place, step) = (0f, Speed * Time.Delta);
        foreach (var button in _dateButtons)
        {
            button.Y += Math.Clamp(place - button.Y, -step, step);
            place -= TriArenaBtnDay.Tall + Gap;
        }
    }

    private TriArenaBtnDay? Find(int day) => _dateButtons.ElementAtOrDefault(day - 1);

    private TriArenaDailyRecord RecordOf(int day) => TriArenaState.RecordOf(_dailyRecords, day);

    private IEnumerator CheckPurchaseRoutine()
    {
        var (record, isBought) = (RecordOf(_battleTargetDay), false);
        var question = new Dialog.Element<TriArenaRetryDialog>(MstMessageEnum.RivalAgainDialogTitle, () => new TriArenaRetryDialog())
        {
            ContentsInit = dialog => dialog.Init(record, _retryCrystalNum),
        };
        question.No().Yes(_ => isBought = true);
        yield return DialogManager.OpenModal(question, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Rival);

        if (isBought && ShopUtil.IsSufficientResource((int)MstItemEnum.FREECRYSTAL, (int)_retryCrystalNum) >= 0)
        {
            yield return _retry(record.Day);
        }
        else
        {
            CancelRetry();
            if (isBought)
                ModelessManager.ShowMessage(MstMessageEnum.CrystalShortage);
        }

        yield return Wait.Seconds(SecondsOfHaste);
    }

    /// <param name="SeasonId">The event.</param>
    /// <param name="SeasonDayCount">Its days.</param>
    /// <param name="ServerDay">Today, from 1.</param>
    /// <param name="BattleDay">The day for which the next battle counts.</param>
    /// <param name="IsRetry">That day is tried again.</param>
    /// <param name="RetryCrystalNum">Crystals for another try.</param>
    /// <param name="DayResults">What the player has reached.</param>
    public readonly record struct InitParam(
        long SeasonId, int SeasonDayCount, int ServerDay, int BattleDay,
        bool IsRetry, long RetryCrystalNum, TriArenaDailyRecord[] DayResults);
}
