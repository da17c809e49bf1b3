using System.Numerics;

namespace Qel.Engine;

/// <summary>Children in cells of one size, line by line.</summary>
public class Grid : Group
{
    public Vector2 CellSize
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    } = new(100);

    /// <summary>Space between the cells.</summary>
    public Vector2 Spacing
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Number of columns; 0 takes as many as fit.</summary>
    public int Columns
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Number of rows, which are filled one column after the other; 0 fills row by row.</summary>
    public int Rows
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Where the cells stand together when space is left.</summary>
    public Anchor Align
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    protected internal override Demand Measure(int axis)
    {
        var count = Items.Count;
        if (axis == 1 || Columns > 0 || Rows > 0)
        {
            var cells = axis == 0 == (Rows == 0) ? LineLength : Lines(count);
            return new Demand(SizeOf(cells, axis), SizeOf(cells, axis));
        }

        // One column is enough for it; a square is what it would like.
        return new Demand(SizeOf(1, 0), SizeOf((int)MathF.Ceiling(MathF.Sqrt(count)), 0));
    }

    internal sealed override void Arrange(int axis) => Place(Items, axis);

    /// <summary>Puts the children in their places along an axis: 0 is the horizontal one, then comes the other.</summary>
    protected virtual void Place(IReadOnlyList<Rect> children, int axis)
    {
        var isAlong = axis == 0 == (Rows == 0);
        var left = Rect.Size[axis] - SizeOf(isAlong ? LineLength : Lines(children.Count), axis);
        var part = axis == 0 ? Align.Point().X : 1 - Align.Point().Y;
        for (var i = 0; i < children.Count; i++)
        {
            var cell = isAlong ? i % LineLength : i / LineLength;
            var start = PaddingBefore(axis) + left * part + cell * (CellSize[axis] + Spacing[axis]);
            children[i].Arrange(axis, start, CellSize[axis]);
        }
    }

    /// <summary>Cells in each row, or in each column where the number of rows is fixed.</summary>
    private int LineLength => Rows > 0 ? Rows : Columns > 0 ? Columns : ColumnsThatFit;

    private int ColumnsThatFit =>
        Math.Max(1, (int)((Rect.Size.X - PaddingAt(0) + Spacing.X + 0.001f) / (CellSize.X + Spacing.X)));

    private int Lines(int count) => (count + LineLength - 1) / LineLength;

    private float SizeOf(int cells, int axis) =>
        PaddingAt(axis) + cells * CellSize[axis] + Math.Max(0, cells - 1) * Spacing[axis];
}
