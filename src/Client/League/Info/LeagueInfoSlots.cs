namespace Qel.Client.App;

/// <summary>Cells in lines, as many as there are things to show.</summary>
internal sealed class LeagueInfoSlots<TCell> : Engine.Grid where TCell : Element
{
    private readonly List<TCell> _cells = [];
    private readonly Func<TCell> _make;

    public LeagueInfoSlots(Vector2 size, Func<TCell> make)
    {
        _make = make;
        (CellSize, Columns, Spacing, Align) = (size, 8, new(12), Anchor.UpperCenter);
    }

    /// <summary>With nothing to show it takes no place.</summary>
    public void Show<T>(IReadOnlyList<T> things, Action<TCell, T> show)
    {
        while (_cells.Count < things.Count)
            _cells.Add(Add(_make()));
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].IsShown = i < things.Count;
            if (i < things.Count)
                show(_cells[i], things[i]);
        }

        IsShown = things.Count > 0;
    }
}
