namespace Qel.Engine;

/// <summary>All running canvases.</summary>
public static class Canvases
{
    private static readonly List<Canvas> _all = [];
    private static readonly List<Canvas> _drawn = [];

    /// <summary>The generation of signs that all texts show.</summary>
    private static int _signs;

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
        PrepareAll();
        if (_signs == GlyphAtlas.Generation)
            return;

        // The atlas has moved its signs to make room for new ones, so all that show some are prepared again.
        _signs = GlyphAtlas.Generation;
        PrepareAll();
    }

    private static void PrepareAll()
    {
        _drawn.Clear();
        foreach (var canvas in _all)
        {
            // Its camera may have moved.
            if (canvas.Mode == CanvasMode.Camera)
                canvas.FitView();
            if (!canvas.DrawsItself)
                continue;

            canvas.Painter.Prepare();
            // Canvases of the same order stay as they came.
            var place = _drawn.Count;
            while (place > 0 && IsAbove(_drawn[place - 1], canvas))
                place--;
            _drawn.Insert(place, canvas);
        }
    }

    /// <summary>Overlays lie over what cameras show, later cameras over earlier ones.</summary>
    private static bool IsAbove(Canvas a, Canvas b)
    {
        var (levelA, levelB) = (LevelOf(a), LevelOf(b));
        return levelA != levelB ? levelA > levelB : a.SortingOrder > b.SortingOrder;
    }

    private static int LevelOf(Canvas canvas)
    {
        var root = canvas.Root;
        return root.IsOverlay ? int.MaxValue : root.Camera?.Order ?? int.MinValue;
    }
}
