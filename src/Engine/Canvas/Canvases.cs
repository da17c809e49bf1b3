namespace Qel.Engine;

/// <summary>All running canvases.</summary>
public static class Canvases
{
    private static readonly List<Canvas> _all = [];
    private static readonly List<Canvas> _drawn = [];

    static Canvases() => Screen.Resized += () => _all.ForEach(canvas => canvas.FitView());

    /// <summary>Those that draw by themselves, the lowest first.</summary>
    public static IReadOnlyList<Canvas> Drawn => _drawn;

    internal static void Add(Canvas canvas) => _all.Add(canvas);

    internal static void Remove(Canvas canvas)
    {
        _all.Remove(canvas);
        _drawn.Remove(canvas);
    }

    /// <summary>Sorts the canvases and brings what they show up to date.</summary>
    internal static void Prepare()
    {
        var generation = GlyphAtlas.Generation;
        PrepareAll();
        if (generation == GlyphAtlas.Generation)
            return;

        // New signs have moved the others, also those that were just drawn.
        foreach (var text in Components.All<TextElement>())
            ((TextElement)text).MarkMesh();
        PrepareAll();
    }

    private static void PrepareAll()
    {
        _drawn.Clear();
        foreach (var canvas in _all)
        {
            // Cameras move.
            if (canvas.Mode == CanvasMode.Camera)
                canvas.FitView();
            if (!canvas.DrawsItself)
                continue;

            canvas.Painter.Prepare();
            // Canvases of the same order stay as they came.
            var place = _drawn.Count;
            while (place > 0 && _drawn[place - 1].SortingOrder > canvas.SortingOrder)
                place--;
            _drawn.Insert(place, canvas);
        }
    }
}
