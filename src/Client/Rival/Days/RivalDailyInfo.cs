namespace Qel.Client.App;

/// <summary>The five days of a season, one below the other. Where one opens, those below make room.</summary>
public sealed class RivalDailyInfo : QelElement
{
    private const float Gap = 8;

    /// <summary>Farthest that a button goes in a second.</summary>
    private const float MaxSpeed = 1400;

    private readonly Panel _dateButtonLocator = new() { Anchor = Anchor.UpperLeft, Width = 0, Height = 0 };
    private readonly List<RivalBtnDay> _dateButtons = [];
    private RivalBattleResultUtil? _results;

    public RivalDailyInfo()
    {
        Width = RivalBtnDay.Wide;
        Children = [_dateButtonLocator];
    }

    /// <summary>Today's score and chest change.</summary>
    public bool IsPerforming => _dateButtons.Exists(button => button.IsPerforming);

    /// <summary>The days to come, as long as nobody fights yet.</summary>
    public void InitActiveCheck(InitParamActiveCheck param)
    {
        (_results ??= new()).FillDummyResult();
        Init(MstRivalGroupEnum.GROUP_KING, -1, RivalBattleTerm.BattleTerm.BeforeBattle, param.Rules);
    }

    public void InitOpen(InitParamOpen param)
    {
        (_results ??= new()).SetResultFromServer(param.DayResults);
        Init(RivalManager.Instance.UserArenaId, param.Day, param.BattleTerm, param.Rules);
    }

    public void CloseOpenedButton() => _dateButtons.ForEach(button => button.ForceClose());

    public void StartTryAgainAnimation() => _dateButtons.ForEach(button => button.StartTryAgainAnimationIfToday());

    protected override void OnUpdate() => Stack(MaxSpeed * Time.Delta);

    private void Init(
        MstRivalGroupEnum group, int today, RivalBattleTerm.BattleTerm term,
        IReadOnlyList<MstRivalBattlesRuleDaysRecord> rules)
    {
        while (_dateButtons.Count < RivalManager.SeasonDayCount)
            _dateButtons.Add(_dateButtonLocator.Add(new RivalBtnDay()));
        var results = _results!; // filled before
        for (var day = 1; day <= _dateButtons.Count; day++)
        {
            _dateButtons[day - 1].Init(new(
                group, today, term, day, results.GetDayResultByDayIndex(day), CloseOpenedButton,
                rules.FirstOrDefault(rule => rule.Days == day)));
        }
        Stack(float.PositiveInfinity);
    }

    private void Stack(float way)
    {
        var height = 0f;
        foreach (var button in _dateButtons)
        {
            button.Y += Math.Clamp(-height - button.Y, -way, way);
            height += button.RowHeight + Gap;
        }
    }

    public readonly record struct InitParamActiveCheck(IReadOnlyList<MstRivalBattlesRuleDaysRecord> Rules);

    /// <param name="Day">Today's, as the server counts.</param>
    /// <param name="BattleTerm">Whether one can fight now.</param>
    /// <param name="DayResults">What the player has fought.</param>
    /// <param name="Rules">Those of all days.</param>
    public readonly record struct InitParamOpen(
        int Day, RivalBattleTerm.BattleTerm BattleTerm, IReadOnlyList<RivalLeagueBattleRecord> DayResults,
        IReadOnlyList<MstRivalBattlesRuleDaysRecord> Rules);
}
