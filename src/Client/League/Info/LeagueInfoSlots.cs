namespace Qel.Client.App;

/// <summary>Cells in lines, as many as there are things to show.</summary>
internal sealed class LeagueInfoSlots<TCell> : Engine.Grid where TCell : Element
{
    private const int Most = 8;

    private readonly List<TCell> _cells = [];
    private readonly Func<TCell> _make;

    public LeagueInfoSlots(Vector2 size, Func<TCell> make)
    {
        _make = make;
        (CellSize, Spacing, Align) = (size, new(12), Anchor.UpperCenter);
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

        Columns = Math.Clamp(things.Count, 1, Most);
        IsShown = things.Count > 0;
    }
}
