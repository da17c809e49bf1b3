/*
 * Turns presses on a row of buttons into changes of the editor's filter, sort order and view. Two
 * counters remember where the type and sort buttons stand in their tables, while the direction is
 * read from the sort manager, which holds it. Neither kind of press lists the cards here: the type
 * condition and the setters of the sort manager do that themselves. The editor must already have
 * its filter and sort managers when this is built, since the constructor subscribes to one and
 * reads the other.
 */
using static Qel.Client.App.DeckSortManager;

namespace Qel.Client.App;

/// <summary>Buttons that each go on to the next of a few ways to list the player's cards.</summary>
public sealed class DeckListButtonManager : QelElement
{
    /// <summary>The kinds of cards in the order of the button, with their switch; none switches all on.</summary>
    private static readonly (MstMessageEnum Name, int? Type)[] _filters =
    [
        (MstMessageEnum.All, null), (MstMessageEnum.Draw, 2), (MstMessageEnum.Unit, 0),
        (MstMessageEnum.Building, 1), (MstMessageEnum.Tower, 3),
    ];

    /// <summary>
    /// The steps of the sort button. The first one equals the sort manager's starting values, cost
    /// ascending, so the label is right before anything is pressed.
    /// </summary>
    private static readonly (MstMessageEnum Name, SortCondition Condition, bool IsAscending)[] _sorts =
    [
        (MstMessageEnum.CostOrder, SortCondition.Cost, true), (MstMessageEnum.LevelOrder, SortCondition.Lv, false),
        (MstMessageEnum.LevelOrder, SortCondition.Lv, true), (MstMessageEnum.RarityOrder, SortCondition.Rarity, false),
        (MstMessageEnum.RarityOrder, SortCondition.Rarity, true), (MstMessageEnum.CostOrder, SortCondition.Cost, false),
    ];

    private const float Tall = 46;

    private readonly DeckEditManager _editManager;
    private readonly OvButton _unitFilter;
    private readonly OvButton _unitSort;
    private readonly OvButton _unitOrder;
    private readonly OvButton _viewMode;
    private readonly OvButton _filter;
    private int _filterRotation;
    private int _sortRotation;

    public DeckListButtonManager(DeckEditManager editManager)
    {
        _editManager = editManager;
        _unitFilter = new OvButton("", ButtonLook.Milk, PushUnitFilterButton) { Width = 150, Height = Tall };
        _unitSort = new OvButton("", ButtonLook.Milk, PushUnitSortButton) { Width = 180, Height = Tall };
        _unitOrder = new OvButton("", ButtonLook.Milk, PushSortOrderButton) { Width = 64, Height = Tall };
        _viewMode = new OvButton("", ButtonLook.Milk, PushViewModeButton) { Icon = Art.IconCrown, Width = 64, Height = Tall };
        _filter = new OvButton(Message.Get(MstMessageEnum.Message_00061), ButtonLook.Milk, editManager.FilterDialog)
        {
            Icon = Art.IconFilter, Width = 190, Height = Tall,
        };
        // The button is lit while a question of the filter window has an answer other than "all".
        // Type, cost, rarity and the edited deck aren't asked there, so they don't light it. The
        // look follows Filtered, and so changes when the cards are listed, not when a switch
        // turns.
        editManager.Filter.Filtered += () =>
            _filter.Look = FilterDialog.IsOn(editManager.Filter) ? ButtonLook.Sky : ButtonLook.Milk;
        Layout = new Row
        {
            Gap = 8, Align = Align.Center,
            Children = [_unitFilter, _unitSort, _unitOrder, _viewMode, _filter],
        };
        ShowLabels();
    }

    /// <summary>Cards can be mastered, so there is something to see of that.</summary>
    public bool HasMastery { get => _viewMode.IsShown; set => _viewMode.IsShown = value; }

    public void PushUnitFilterButton()
    {
        // Wraps round after the last entry. The first press goes from 0 to 1, draws, and leaves
        // just switch 2 on; the fifth goes from 4 back to 0, which turns all four on again.
        _filterRotation = (_filterRotation + 1) % _filters.Length;
        var condition = _editManager.Filter.Condition(DeckFilterManager.FilterCondition.Type);
        if (_filters[_filterRotation].Type is { } type)
            condition.SetOnly(type);
        else
            condition.Reset();
        ShowLabels();
    }

    public void PushUnitSortButton()
    {
        // Both setters list the cards, so the list is made twice: first by the new condition in
        // the old direction, then in the direction of the table.
        _sortRotation = (_sortRotation + 1) % _sorts.Length;
        (_, _editManager.Sort.FirstCondition, _editManager.Sort.Ascending) = _sorts[_sortRotation];
        ShowLabels();
    }

    public void PushSortOrderButton()
    {
        // The place in the table stays as it is. After cost ascending is turned to descending, the
        // next press of the sort button still goes on to entry 1, level descending.
        _editManager.Sort.Ascending = !_editManager.Sort.Ascending;
        ShowLabels();
    }

    /// <summary>Levels or mastery.</summary>
    public void PushViewModeButton()
    {
        _editManager.ToggleMasteryMode(!_editManager.IsMasteryMode);
        // Read after the toggle, so the icon stands for the mode that the next press leads to.
        _viewMode.Icon = _editManager.IsMasteryMode ? Art.IconLevel : Art.IconCrown;
    }

    /// <summary>Both buttons tell the order in force.</summary>
    private void ShowLabels()
    {
        // Taken from the sort manager and not from the table, because the order button can turn
        // the direction without moving to another entry.
        var order = Message.Get(_editManager.Sort.Ascending ? MstMessageEnum.Ascending : MstMessageEnum.Descending);
        _unitFilter.Text = Message.Get(_filters[_filterRotation].Name);
        _unitSort.Text = Message.Get(_sorts[_sortRotation].Name) + order;
        _unitOrder.Text = order;
    }
}
