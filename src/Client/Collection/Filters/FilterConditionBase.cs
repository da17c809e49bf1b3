namespace Qel.Client.App;

/// <summary>One question about a card, with a switch for each answer that passes.</summary>
public abstract class FilterConditionBase
{
    private readonly Action? _callBack;

    /// <param name="options">Number of answers.</param>
    /// <param name="isSingleToggle">Only one can be chosen at a time; the first one means all.</param>
    /// <param name="callBack">Called after every change.</param>
    protected FilterConditionBase(int options, bool isSingleToggle = false, Action? callBack = null)
    {
        FilterSetting = new(options, defaultValue: !isSingleToggle);
        FilterSetting[0] = true;
        (IsSingleToggle, _callBack) = (isSingleToggle, callBack);
    }

    /// <summary>The switches.</summary>
    public BitArray FilterSetting { get; set; }

    public bool IsSingleToggle { get; }

    public abstract bool ExecuteFilter(CardData card);

    public void Reset()
    {
        FilterSetting.SetAll(!IsSingleToggle);
        FilterSetting[0] = true;
        _callBack?.Invoke();
    }

    public void Toggle(int index, bool flag)
    {
        FilterSetting[index] = flag;
        _callBack?.Invoke();
    }

    public void SetOnly(int index)
    {
        FilterSetting.SetAll(false);
        FilterSetting[index] = true;
        _callBack?.Invoke();
    }

    public void AllFalse()
    {
        FilterSetting.SetAll(false);
        _callBack?.Invoke();
    }

    protected static MstCardRecord? RecordOf(CardData card) => MasterdataManager.Get<MstCardRecord>(card.CardId);

    /// <summary>The first whom the card brings; towers bring nobody.</summary>
    protected static MstUnitRecord? UnitOf(CardData card) =>
        RecordOf(card) is { } record && !record.IsTower() ? record.GetFirstUnit() : null;

    /// <summary>One of the answers that are switched on is right.</summary>
    protected bool IsAny(Func<int, bool> isRight)
    {
        for (var option = 0; option < FilterSetting.Count; option++)
        {
            if (FilterSetting[option] && isRight(option))
                return true;
        }

        return false;
    }
}
