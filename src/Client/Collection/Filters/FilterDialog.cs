using static Qel.Client.App.DeckFilterManager;
using Text = Qel.Shared.Master.MstMessageEnum;

namespace Qel.Client.App;

/// <summary>A row of buttons for each question about cards. What was pressed counts once the window is confirmed.</summary>
public sealed class FilterDialog : DialogContents
{
    /// <summary>
    /// For each question its heading, and then its answers in their order.
    /// The state has a third one, which nobody asks for here.
    /// </summary>
    private static readonly (FilterCondition Condition, Text[] Texts)[] _filterText =
    [
        (FilterCondition.State, [Text.DisplayFormat, Text.All, Text.CanLvUp]),
        (FilterCondition.MoveType, [Text.MoveType, Text.All, Text.Ground, Text.Air]),
        (FilterCondition.AttackAim, [Text.AttackAim, Text.All, Text.Ground, Text.Ground_Air, Text.Building]),
        (FilterCondition.AttackType, [Text.AttackRange, Text.All, Text.Single, Text.Multiple]),
        (FilterCondition.AttackRange, [Text.Range, Text.All, Text.Near, Text.Far]),
        (FilterCondition.DrawType, [Text.DrawType, Text.All, Text.Straight, Text.Free, Text.Parabola]),
        (FilterCondition.Feature, [Text.Feature, Text.All, Text.Shield, Text.Buff, Text.Debuff, Text.Heal, Text.Special]),
    ];

    private readonly DeckFilterManager _filterManager;
    private readonly Dictionary<FilterCondition, FilterDialogButtonList> _buttonLists;

    public FilterDialog(DeckFilterManager filterManager)
    {
        _filterManager = filterManager;
        _buttonLists = _filterText.ToDictionary(
            each => each.Condition,
            each => new FilterDialogButtonList(each.Texts, new(filterManager.Condition(each.Condition).FilterSetting)));
        Layout = new Column { Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Stretch, Children = [.. _buttonLists.Values] };
    }

    /// <summary>An answer other than "all" is chosen.</summary>
    public static bool IsOn(DeckFilterManager filter) =>
        _filterText.Any(each => !filter.Condition(each.Condition).FilterSetting[0]);

    public override bool OnPushOk()
    {
        foreach (var (condition, list) in _buttonLists)
            _filterManager.Condition(condition).FilterSetting = list.ConditionBuffer;
        _filterManager.Filter();
        return true;
    }

    public override bool OnPushCancel()
    {
        foreach (var list in _buttonLists.Values)
            list.ResetButtons();
        return false;
    }
}
