/*
 * Lays out small trees of boxes and compares the resulting rectangles with exact numbers. Show
 * puts an element on a new canvas and runs one frame, after which its layout is settled; Places
 * and Areas then read the children's rectangles back, turned so that y counts down from the upper
 * edge. Box has fixed wishes, so the expected numbers follow from size, padding, gap and growth
 * alone.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class LayoutTests : World
{
    /// <summary>
    /// Padding leaves 200 - 2 * 10 = 180 across, which Stretch gives to the first box; End puts its
    /// 50 at 200 - 10 - 50 = 140. The second box starts 10 + 20 + 10 = 40 down.
    /// </summary>
    [Theory]
    [InlineData(Align.Stretch, "10,10,180,20 10,40,180,30")]
    [InlineData(Align.Start, "10,10,50,20 10,40,180,30")]
    [InlineData(Align.End, "140,10,50,20 10,40,180,30")]
    public void A_column_stacks_its_children(Align align, string places)
    {
        // The first has a width of its own only where the column doesn't fill it; the second grows across.
        var column = Show(new Column
        {
            Width = 200, Height = 300, Padding = 10, Gap = 10, Align = align,
            Children = [new Box(50, 20), new Box(40, 30, grow: 1)],
        });

        Assert.Equal(places, Places(column));
    }

    /// <summary>
    /// The gap leaves 290 or 110. In 290 the first keeps its 100 and the second gets 190. In 110
    /// the smallest sizes take 40, and the other 70 is half of what the boxes want beyond them (80
    /// and 60), so they get 20 + 40 and 20 + 30.
    /// </summary>
    [Theory]
    [InlineData(300, "0,0,100,50 110,0,190,50")] // what is left goes to the one that grows
    [InlineData(120, "0,0,60,50 70,0,50,50")] // too little space: both give way down to their smallest size
    public void A_row_shares_out_its_space(float width, string places)
    {
        var row = Show(new Row
        {
            Width = width, Height = 50, Gap = 10,
            Children = [new Box(100, 20, min: 20), new Box(80, 20, min: 20) { Grow = 1 }],
        });

        Assert.Equal(places, Places(row));
    }

    /// <summary>
    /// An even share would be 100, but the third needs 200. It keeps that, and the other two split
    /// the remaining 100, whatever their own 10 and 40 were.
    /// </summary>
    [Fact]
    public void Growing_children_get_equal_shares_unless_one_needs_more()
    {
        var row = Show(new Row
        {
            Width = 300, Height = 50,
            Children = [new Box(10, 9) { Grow = 1 }, new Box(40, 9) { Grow = 1 }, new Box(200, 9) { Grow = 1 }],
        });

        Assert.Equal("0,0,50,50 50,0,50,50 100,0,200,50", Places(row));
    }

    [Fact]
    public void Sizes_come_from_the_content_up_and_settle_in_one_frame()
    {
        // The row is 5 + 50 + 5 + 30 + 5 = 95 wide and 5 + 40 + 5 = 50 high; the column's padding
        // adds 20 each way.
        var inner = new Row { Padding = 5, Gap = 5, Children = [new Box(50, 20), new Box(30, 40)] };
        var outer = Show(new Column { Padding = 10, Children = [inner] });
        Assert.Equal(new Vector2(115, 70), outer.Rect.Size);

        var late = new Box(100, 10);
        inner.Add(late);
        Step();
        Assert.Equal(new Vector2(220, 70), outer.Rect.Size);

        // Rebuild lays out at once, so the size is right without another step. The hidden box
        // takes its gap along: 220 - 100 - 5 = 115.
        late.IsShown = false;
        Layouts.Rebuild(outer);
        Assert.Equal(new Vector2(115, 70), outer.Rect.Size);
    }

    [Fact]
    public void Whoever_is_hidden_leaves_his_place_to_the_others()
    {
        var column = Show(new Column { Children = [new Box(100, 20), new Box(100, 30)] });
        column.SceneObject.Children[0].SetActive(false);
        Step();
        Assert.Equal(new Vector2(100, 30), column.Rect.Size);
    }

    [Fact]
    public void A_disabled_group_leaves_its_children_where_they_are()
    {
        var column = Show(new Column { Width = 100, Height = 100, Children = [new Box(10, 10), new Box(10, 10)] });
        column.Enabled = false;
        // A working group would put this child back in its place. The expected y is 57 because the
        // column grows by 100 around its middle: its upper edge rises by 50, and the child keeps
        // its distance to that edge.
        column.SceneObject.Children[1].Transform.LocalPosition = new(7, 7, 0);
        column.Height = 200;
        Step();
        Assert.Equal(new Vector3(7, 57, 0), column.SceneObject.Children[1].Transform.LocalPosition);
    }

    /// <summary>
    /// A cell and its spacing take 60. A number of columns fills row by row, a number of rows
    /// column by column. With neither, 4 * 50 + 3 * 10 = 230 just fits the width, so the fifth box
    /// starts a new row.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "0,0 60,0 120,0 0,60 60,60")]
    [InlineData(0, 2, "0,0 0,60 60,0 60,60 120,0")]
    [InlineData(0, 0, "0,0 60,0 120,0 180,0 0,60")] // as many as fit
    public void A_grid_fills_its_cells(int columns, int rows, string places)
    {
        var grid = Show(new Grid
        {
            Width = 230, Height = 200, CellSize = new(50), Spacing = new(10), Columns = columns, Rows = rows,
            Children = [new Box(1, 1), new Box(1, 1), new Box(1, 1), new Box(1, 1), new Box(1, 1)],
        });

        Assert.Equal(places, string.Join(' ', Areas(grid).Select(area => $"{area.X},{area.Y}")));
    }

    private static T Show<T>(T element) where T : Element
    {
        Place(new Canvas { Children = [element] });
        Step();
        return element;
    }

    private static string Places(Element around) =>
        string.Join(' ', Areas(around).Select(area => $"{area.X},{area.Y},{area.Width},{area.Height}"));

    /// <summary>Where the children lie, counted from the upper left corner.</summary>
    private static IEnumerable<Area> Areas(Element around) => around.SceneObject.Children.Select(child =>
    {
        var rect = (Rect)child.Transform;
        var min = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Area.Min - around.Rect.Area.Min;
        // Turns y around: in a column 300 high, a box of 20 whose lower edge is at 270 lies 300 -
        // 270 - 20 = 10 below the top.
        return new Area(min.X, around.Height - min.Y - rect.Size.Y, rect.Size.X, rect.Size.Y);
    });

    /// <summary>Something with a content of a fixed size.</summary>
    private sealed class Box(float width, float height, float min = 0, float grow = 0) : Element
    {
        /// <summary>
        /// Axis 0 is the width. Only there do the smallest size and the growth count; the height
        /// asks for no growth.
        /// </summary>
        protected override Demand Measure(int axis) =>
            axis == 0 ? new Demand(min, width, grow) : new Demand(0, height);
    }
}
