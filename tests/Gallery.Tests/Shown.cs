using System.Numerics;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>
/// What the canvases show just now, by the colours of single places in their triangles: that needs no device. What cameras show
/// behind the canvases isn't known; texts on that have a line.
/// </summary>
internal sealed class Shown
{
    public const float LeastContrast = 4.5f;

    /// <summary>Thinner lines don't carry a sign.</summary>
    private const float ThinnestLine = 2;

    /// <summary>Signs of a text that speak for all.</summary>
    private const int Tried = 5;

    /// <summary>Fainter texts are coming or going.</summary>
    private const float Faintest = 0.5f;

    /// <summary>What is covered by more than the rest lies behind a window.</summary>
    private const float Clear = 0.9f;

    private readonly List<Layer> _layers = [];
    private readonly Dictionary<Graphic, int> _places = [];

    public Shown()
    {
        foreach (var canvas in Canvases.Drawn)
        {
            foreach (var entry in canvas.Painter.Entries)
            {
                if (entry.Stencil.HidesColor || entry.Alpha <= 0 || entry.Graphic.Mesh.VertexCount == 0)
                    continue;

                _places[entry.Graphic] = _layers.Count;
                _layers.Add(new Layer(entry.Graphic, entry.Graphic.Tint.A * entry.Alpha, canvas.Root));
            }
        }
    }

    /// <summary>How well a text stands out from what lies below it, by its weakest sign. Null if none can be judged.</summary>
    public float? ContrastOf(TextElement text)
    {
        if (!_places.TryGetValue(text, out var place) || _layers[place].Alpha < Faintest)
            return null;

        // Some words are their own line, which lies below the same word in another colour.
        var font = text.Font;
        if (font.Outline > 0 && font.OutlineColor == text.Color)
            return null;

        Color? line = font.Outline >= ThinnestLine ? font.OutlineColor : null;
        return _layers[place].Signs(Tried).Min(sign =>
            IsInSight(place, sign.Place) && (line ?? GroundAt(place, sign.Place)) is { } ground
                ? ground.Mix(sign.Color, sign.Color.A).ContrastTo(ground)
                : (float?)null);
    }

    /// <summary>
    /// By how much a text lies on the line of the frame that holds it, or beyond. At most 0 if it keeps off. Words with a line of
    /// their own may stand out above and below, as on gauges.
    /// </summary>
    public float OnFrame(TextElement text)
    {
        if (!_places.TryGetValue(text, out var place) || _layers[place] is not { Alpha: >= Faintest, Ink: { } ink })
            return 0;

        var middle = (ink.Min + ink.Max) / 2;
        var ground = IsInSight(place, middle) ? _layers.FindLastIndex(place, place + 1, IsGround) : -1;
        if (ground < 0 || _layers[ground].Page is not { } page)
            return 0;

        var beyond = Vector2.Max(page.Min - ink.Min, ink.Max - page.Max);
        if (text.Font.Outline >= ThinnestLine)
            beyond.Y = 0;
        // What sticks out further lies over the frame, not in it.
        return beyond.X < (ink.Max.X - ink.Min.X) / 2 && beyond.Y < (ink.Max.Y - ink.Min.Y) / 2 ? Math.Max(beyond.X, beyond.Y) : 0;

        bool IsGround(Layer layer) =>
            !layer.IsText && !layer.IsFilling && layer.Canvas == _layers[place].Canvas && layer.At(middle) is { A: > Faintest };
    }

    /// <summary>Neither cut off nor covered.</summary>
    private bool IsInSight(int place, Vector2 point)
    {
        if (_layers[place].IsCutAt(point))
            return false;

        var free = 1f;
        for (var i = place + 1; i < _layers.Count; i++)
        {
            if (_layers[i].At(point) is { } above)
                free *= 1 - above.A;
        }

        return free >= Clear;
    }

    /// <summary>Null where something shows through that isn't a canvas.</summary>
    private Color? GroundAt(int place, Vector2 point)
    {
        var (ground, open) = (Color.Black, 1f);
        for (var i = 0; i < place; i++)
        {
            // Signs may touch; the lines below others carry them.
            if (_layers[i].IsPlainText || _layers[i].At(point) is not { } color)
                continue;

            ground = ground.Mix(color, color.A);
            open *= 1 - color.A;
        }

        return open < 1 - Clear ? ground with { A = 1 } : null;
    }
}
