using System.Runtime.InteropServices;

namespace Qel.Client;

/// <summary>What happens to a line that is wider than its label.</summary>
public enum HorizontalOverflowEx
{
    None,

    /// <summary>It gets narrower.</summary>
    Fit,

    /// <summary>It runs by, again and again.</summary>
    Scroll,
}

/// <summary>How a sign stands to the label's edges.</summary>
public enum VertexState
{
    /// <summary>Wider than the label.</summary>
    None,
    In,

    /// <summary>Only its right part shows.</summary>
    OutMin,

    /// <summary>Only its left part shows.</summary>
    OutMax,
    OutAll,
}

/// <summary>A text that always finds room in its width, in one of several colours.</summary>
public sealed class VexoText : PlainLabel
{
    private const int CornersOfSign = 4;

    private static readonly List<CanvasVertex> _corners = [];

    private (string Text, Font Font, float Width) _shown;
    private float _scrollWait;
    private float _scrollHorizontal;
    private float _textWidth;

    public VexoText()
    {
    }

    public VexoText(string text) => Text = text;

    public HorizontalOverflowEx HorizontalOverflowEx { get; init; }

    /// <summary>Signs' widths between the text's end and its next beginning; below 0 it is the label's width.</summary>
    public int ScrollCharaSpace { get; init; } = 3;

    /// <summary>Seconds for which a text stands still before it runs.</summary>
    public float ScrollWaitTime { get; init; } = 1;

    /// <summary>Units a second.</summary>
    public float ScrollSpeed { get; init; } = 50;

    public IReadOnlyList<Color> Colors { get; init; } = [];

    /// <summary>Chooses one of the colours. Without one of that number the label has its own.</summary>
    [Animated]
    public int ColorIndex
    {
        get;
        set
        {
            if (SetPropertyUtility.Set(ref field, value))
                MarkMesh();
        }
    }

    public override Color Color
    {
        get => ColorIndex >= 0 && ColorIndex < Colors.Count ? Colors[ColorIndex] : base.Color;
        set => base.Color = value;
    }

    /// <summary>From the text's beginning to its next one.</summary>
    private float Cycle => _textWidth + (ScrollCharaSpace < 0 ? Width : ScrollCharaSpace * FontSize);

    private bool IsTooWide => _textWidth > Width;

    public void ResetScroll()
    {
        (_scrollWait, _scrollHorizontal) = (ScrollWaitTime, 0);
        MarkMesh();
    }

    protected override void OnEnabled() => ResetScroll();

    protected override void OnUpdate()
    {
        if (HorizontalOverflowEx != HorizontalOverflowEx.Scroll)
            return;

        if (SetPropertyUtility.Set(ref _shown, (Text, Font, Width)))
            ResetScroll();
        if (!IsTooWide)
            return;

        _scrollWait -= Time.Delta;
        if (_scrollWait > 0)
            return;

        _scrollHorizontal = (_scrollHorizontal + ScrollSpeed * Time.Delta) % Cycle;
        MarkMesh();
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        base.FillMesh(mesh);
        _textWidth = Signs.Size.X;
        if (!IsTooWide)
            return;

        if (HorizontalOverflowEx == HorizontalOverflowEx.Fit)
            Narrow(mesh);
        else if (HorizontalOverflowEx == HorizontalOverflowEx.Scroll)
            Run(mesh);
    }

    private void Narrow(GraphicMesh mesh)
    {
        var (anchor, part) = (Rect.Area.X + Width * Alignment.Point().X, Width / _textWidth);
        foreach (ref var vertex in mesh.Vertices)
            vertex.Position.X = anchor + (vertex.Position.X - anchor) * part;
    }

    /// <summary>Shows the text on its way and the next one behind it, each sign as far as it is inside.</summary>
    private void Run(GraphicMesh mesh)
    {
        _corners.Clear();
        _corners.AddRange(mesh.Vertices);
        mesh.Clear();
        var toLeft = (_textWidth - Width) * Alignment.Point().X - _scrollHorizontal;
        Add(mesh, toLeft);
        Add(mesh, toLeft + Cycle);
    }

    private static VertexState StateOf(float from, float to, float low, float high) => (from < low, to > high) switch
    {
        _ when to <= low || from >= high => VertexState.OutAll,
        (true, true) => VertexState.None,
        (true, false) => VertexState.OutMin,
        (false, true) => VertexState.OutMax,
        _ => VertexState.In,
    };

    private void Add(GraphicMesh mesh, float shift)
    {
        var (low, high) = (Rect.Area.X, Rect.Area.Max.X);
        var corners = CollectionsMarshal.AsSpan(_corners);
        for (var first = 0; first + CornersOfSign <= corners.Length; first += CornersOfSign)
        {
            var (from, to) = (corners[first].Position.X + shift, corners[first + 2].Position.X + shift);
            var state = StateOf(from, to, low, high);
            if (state == VertexState.OutAll)
                continue;

            var start = state is VertexState.OutMin or VertexState.None ? (low - from) / (to - from) : 0;
            var end = state is VertexState.OutMax or VertexState.None ? (high - from) / (to - from) : 1;
            var lowerLeft = corners[first];
            var upperLeft = corners[first + 1];
            var upperRight = corners[first + 2];
            var lowerRight = corners[first + 3];
            var sign = mesh.AddQuad();
            sign[0] = CanvasVertex.Mix(lowerLeft, lowerRight, start);
            sign[3] = CanvasVertex.Mix(lowerLeft, lowerRight, end);
            sign[1] = CanvasVertex.Mix(upperLeft, upperRight, start);
            sign[2] = CanvasVertex.Mix(upperLeft, upperRight, end);
            foreach (ref var vertex in sign)
                vertex.Position += new Vector3(shift, 0, 0);
        }
    }
}
