/*
 * Compares the items that an endless grid has active with those that its scroll position calls
 * for. The callback given to a grid usually writes the index that a panel shows into _shown, and
 * IndexOf reads it back, so the tests compare indexes and not panels. Show puts a grid on a canvas
 * and lets it run for two steps before a test moves it. AssertVisible then works out from the
 * scroll position which indexes must be there.
 */
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class EndlessGridTests : World
{
    private const int Count = 1000;

    /// <summary>What each object shows.</summary>
    private readonly Dictionary<Element, int> _shown = [];

    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 4)]
    [InlineData(false, 3)]
    public void Whatever_the_speed_the_view_shows_each_item_once(bool isVertical, int line)
    {
        var grid = Show(new EndlessGrid<Panel>(MakeItem, (item, index) => _shown[item] = index)
        {
            MaxItemCount = Count, IsVertical = isVertical, IsHorizontal = !isVertical,
            MaxElementX = line, MaxElementY = line, Spacing = new(10), Width = 450, Height = 330,
        });

        // The fixed seed repeats the same speeds and jumps in each run, so that a failure can be
        // reproduced.
        var dice = new Random(5);
        for (var i = 0; i < 200; i++)
        {
            grid.Velocity = new(dice.Next(-30_000, 30_000));
            // Every twentieth round also jumps. The bound counts full lines, not items: 1000 / 4
            // gives 250.
            if (i % 20 == 0)
                grid.Focus(dice.Next(Count / line));
            Step();
            AssertVisible(grid, line);
        }
    }

    [Fact]
    public void A_shorter_list_hides_what_is_left_and_keeps_its_place()
    {
        var grid = Show(new EndlessGrid<Panel>(MakeItem, (item, index) => _shown[item] = index)
        {
            MaxItemCount = Count, Width = 300, Height = 300,
        });
        grid.Focus(500);
        Step();
        // Index 500 is now the last one, so what stood after it must be switched off at once,
        // without a Step.
        grid.SetMaxItemCount(501);
        Assert.Equal([500], from item in grid.GetItemList()
                            where item.SceneObject.IsActive && IndexOf(item) >= 500
                            select IndexOf(item));
        grid.SetMaxItemCount(2);
        Step(30);
        Assert.Equal([0, 1], from item in grid.GetItemList() where item.SceneObject.IsActive select IndexOf(item));
        grid.MaxItemCount = 3;
        Assert.Equal([0, 1, 2], from item in grid.GetItemList() where item.SceneObject.IsActive select IndexOf(item));
    }

    [Fact]
    public void A_list_comes_to_rest_on_whole_items()
    {
        var grid = Show(new EndlessGrid<Panel>(MakeItem, (_, _) => { }) { MaxItemCount = 50, Width = 300, Height = 300, Fixed = true });
        Hand.Drag(grid, new(0, 140));
        Step(150);
        Assert.Equal(0, grid.AnchoredPosition % grid.ItemSize, tolerance: 0.1f);
        // Zero is a multiple of any size, so this rules out a grid that did not move.
        Assert.NotEqual(0, grid.AnchoredPosition);
    }

    /// <summary>What is looked for at the end of a list stands there at once, also if the list comes later.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_last_items_are_seen_in_whole(bool isVertical, bool isEarly)
    {
        var grid = new EndlessGrid<Panel>(MakeItem, (item, index) => _shown[item] = index)
        {
            MaxItemCount = 50, IsVertical = isVertical, IsHorizontal = !isVertical, Width = 250, Height = 250,
        };
        if (isEarly)
            grid.Focus(48);
        Place(new Canvas { Children = [grid] });
        Step();
        if (!isEarly)
            grid.Focus(48);

        // Read before the later steps and compared after them: the grid must jump to its place,
        // not glide there.
        var place = grid.AnchoredPosition;
        Step();
        Assert.Contains(49, grid.GetItemList().Select(IndexOf));
        Step(60);
        Assert.Equal(place, grid.AnchoredPosition);
    }

    private static EndlessGrid Show(EndlessGrid grid)
    {
        Place(new Canvas { Children = [grid] });
        Step(2);
        return grid;
    }

    private static Panel MakeItem() => new() { Width = 100, Height = 60 };

    private int IndexOf(Rect item) => _shown[item.SceneObject.Get<Element>()!];

    private void AssertVisible(EndlessGrid grid, int line)
    {
        var (start, end) = (-grid.AnchoredPosition, -grid.AnchoredPosition + (grid.IsVertical ? grid.Height : grid.Width));
        // An index is due when its line overlaps the view, without the gap of 10 that follows it.
        // At an ItemSize of 70, index 9 in lines of four would cover 140 to 200.
        var expected = Enumerable.Range(0, Count).Where(index =>
            index / line * grid.ItemSize < end && (index / line + 1) * grid.ItemSize - 10 > start);
        var seen = grid.GetItemList().Where(item => item.SceneObject.IsActive).Select(IndexOf).ToArray();
        Assert.Equal(seen.Distinct(), seen);
        // Active items outside the view are allowed, missing ones are not.
        Assert.Empty(expected.Except(seen));
    }
}
