/*
 * Shows rows in a scrolling column that callers fill themselves. Fill removes the old rows, lets
 * the callback add new ones and then resets the scroll position.
 */
namespace Qel.Client.App;

/// <summary>Status rows one below the other, as many as there are.</summary>
public sealed class StatusList : Element
{
    private readonly Column _rows = new() { Align = Align.Stretch };
    private readonly ScrollView _view;

    public StatusList()
    {
        Grow = 1;
        Layout = _view = new ScrollView { Content = _rows, Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar() };
    }

    public bool IsEmpty => _rows.SceneObject.Children.Count == 0;

    public IEnumerable<DeckItemUnitStatus> Rows => _rows.SceneObject.GetAllBelow<DeckItemUnitStatus>();

    /// <summary>Replaces the rows.</summary>
    public void Fill(Action<Element> addRows)
    {
        Clear();
        addRows(_rows);
        // Set after the rows are in, so that each filling starts from the same position.
        _view.VerticalPosition = 1;
    }

    public void Clear()
    {
        // Works on a copy, because destroying rows may change the collection being walked.
        foreach (var row in _rows.SceneObject.Children.ToArray())
            row.DestroyNow();
    }
}
