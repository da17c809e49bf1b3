/*
 * Draws what a TextEditor holds, together with the caret, the selection and an unfinished
 * composition, and turns pointer positions back into places in the text. InputField changes the
 * editor and then calls ShowEdit, which marks the mesh; FillMesh reads the editor's state again
 * when the mesh is filled. LineOf and XOf lead from a place in the text to a line and an x, and
 * PlaceIn leads back. Drawing subtracts _shift, the way a long line has moved left, and PlaceAt
 * adds it again.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>The text of an input field with its caret, its selection and what an input method has put together.</summary>
internal sealed class EditedLabel(TextEditor editor) : PlainLabel
{
    private const double BlinkSeconds = 0.5;

    private const float Faint = 0.25f;

    private readonly List<(Area Place, float Alpha)> _marks = [];
    private float _shift;
    private bool _isCaretLit = true;
    private double _lit;

    public bool IsPassword { get; set; }

    public bool ShowsCaret { get; set; }

    /// <summary>Not typed yet; it shows underlined at the caret.</summary>
    public string Composition { get; set; } = "";

    /// <summary>
    /// One dot stands for each char, so an index among the dots is also an index in Text.
    /// </summary>
    protected override string ShownText =>
        IsPassword ? new string('●', Text.Length) : Text;

    /// <summary>Shows what the editor holds now.</summary>
    public void ShowEdit()
    {
        Text = editor.Text.Insert(editor.Start, Composition);
        (_isCaretLit, _lit) = (true, Time.RealNow);
        // The mesh is marked even if the text is the same, because the caret or the selection may
        // have moved.
        MarkMesh();
    }

    public void Blink()
    {
        if (!ShowsCaret || Time.RealNow - _lit < BlinkSeconds)
            return;

        (_isCaretLit, _lit) = (!_isCaretLit, Time.RealNow);
        MarkMesh();
    }

    /// <summary>The character before which the pointer stands.</summary>
    public int PlaceAt(PointerEvent pointer)
    {
        if (Rect.FromScreen(pointer.Position, pointer.Camera) is not { } point)
            return editor.Caret;

        // Y grows upwards and the lines run from the top, so the first line whose lower bound lies
        // under the point is taken. The bound is a third of the line's height below its base line;
        // the last line takes all that is lower.
        for (var number = 0; number < Signs.Lines.Count; number++)
        {
            var line = Signs.Lines[number];
            var corner = CornerOf(line);
            if (number == Signs.Lines.Count - 1 || point.Y > corner.Y + line.BaseLine - line.Height / 3)
                return PlaceIn(line, point.X - corner.X + _shift);
        }

        return 0;
    }

    /// <summary>The character above or below the caret.</summary>
    public int PlaceAcross(int lines)
    {
        var number = LineOf(editor.Caret) + lines;
        if (number < 0 || number >= Signs.Lines.Count)
            return number < 0 ? 0 : editor.Text.Length;
        return PlaceIn(Signs.Lines[number], XOf(editor.Caret));
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        base.FillMesh(mesh);
        // The shift must be known before the marks are made, as Mark subtracts it. The loop below
        // moves only the glyphs, so the marks join the mesh after it, or they would move twice.
        ScrollToCaret();
        _marks.Clear();
        if (ShowsCaret)
            AddMarks();

        foreach (ref var vertex in mesh.Vertices)
            vertex.Position.X -= _shift;
        AddPlain(mesh);
    }

    /// <summary>Draws rectangles with the glyph of a full block, so that they need no picture of their own.</summary>
    private void AddPlain(GraphicMesh mesh)
    {
        var pixels = Font.Face.Find('■').Pixels;
        // An area without size gives all four corners the same point in the middle of the glyph,
        // so the rectangle is filled evenly.
        var uv = new Vector2(pixels.Center.X / Texture.Width, 1 - pixels.Center.Y / Texture.Height);
        foreach (var (place, alpha) in _marks)
        {
            var color = Color with { A = Color.A * alpha };
            foreach (ref var corner in mesh.AddQuad(place, new Area(uv.X, uv.Y, 0, 0), color.ToBytes()))
                corner.Uv1 = new Vector2(0.5f, 0);
        }
    }

    private void AddMarks()
    {
        var (start, end) = (editor.Start, editor.End);
        if (Composition.Length > 0)
            Mark(LineOf(start), XOf(start), XOf(start + Composition.Length), height: 2);

        // A selection over three lines is marked from its start to the end of the first, across
        // the whole second, and from 0 to its end on the third.
        for (var number = LineOf(start); editor.HasSelection && number <= LineOf(end); number++)
        {
            var from = number == LineOf(start) ? XOf(start) : 0;
            var to = number == LineOf(end) ? XOf(end) : Signs.Lines[number].Width;
            Mark(number, from, to, Font.Size * 1.1f, Faint);
        }

        var caret = editor.Caret + Composition.Length;
        if (!editor.HasSelection && _isCaretLit)
            Mark(LineOf(caret), XOf(caret) - 1, XOf(caret) + 1, Font.Size * 1.1f);
    }

    private void Mark(int number, float from, float to, float height, float alpha = 1)
    {
        var line = Signs.Lines[number];
        var corner = CornerOf(line);
        var low = corner.Y + line.BaseLine - Font.Size * 0.18f;
        _marks.Add((new Area(corner.X + from - _shift, low, to - from, height), alpha));
    }

    /// <summary>A text that is longer than the field moves so that the caret shows.</summary>
    private void ScrollToCaret()
    {
        var room = Rect.Size.X - 4;
        var x = XOf(editor.Caret + Composition.Length);
        // Keeps the caret between 0 and room: with room 100, the caret at 130 and no shift yet,
        // the shift becomes 30. Without a caret the text shows from its beginning.
        _shift = ShowsCaret && !Wraps ? Math.Clamp(_shift, x - room, Math.Max(0, x)) : 0;
        // After erasing, no gap stays at the right: a shift of 30 falls to 10 when the text is
        // only 110 wide and room is 100.
        _shift = Math.Clamp(_shift, 0, Math.Max(0, Signs.Size.X - room));
    }

    /// <summary>
    /// Walks back from the last line to the one that begins at or before the place. A line without
    /// signs, as after a final line break, is taken only for the place at the very end.
    /// </summary>
    private int LineOf(int place)
    {
        var number = Signs.Lines.Count - 1;
        while (number > 0 && (Signs.Lines[number].First >= Signs.Signs.Length || Signs.Signs[Signs.Lines[number].First].Index > place)
            && place < editor.Text.Length + Composition.Length)
        {
            number--;
        }

        return number;
    }

    /// <summary>
    /// The right edge of the last sign before the place, or 0 at the start of a line.
    /// </summary>
    private float XOf(int place)
    {
        var line = Signs.Lines[LineOf(place)];
        var x = 0f;
        foreach (ref readonly var sign in Signs.Signs[line.First..line.End])
        {
            if (sign.Index >= place)
                break;
            x = sign.Place.X + sign.Glyph.Advance * sign.Scale * Signs.FontSize;
        }

        return x;
    }

    private int PlaceIn(TextLine line, float x)
    {
        foreach (ref readonly var sign in Signs.Signs[line.First..line.End])
        {
            // The nearer side of a sign wins: for one at 20 that is 10 wide, 24 gives the place
            // before it and 26 goes on to the next sign.
            if (x < sign.Place.X + sign.Glyph.Advance * sign.Scale * Signs.FontSize / 2)
                return sign.Index;
        }

        if (line.End == Signs.Signs.Length)
            return Text.Length;

        // Past the end of a line that closes with a line break, the place is before the break,
        // since the one after it belongs to the next line.
        var last = Signs.Signs[line.End - 1];
        return last.Code == '\n' ? last.Index : Signs.Signs[line.End].Index;
    }
}
