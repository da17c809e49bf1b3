/*
 * Times scrolling lists and changing labels in the game loop, and counts the bytes they allocate.
 * Each bar builds a fresh page with one of the Make methods, which return an element and an action
 * that changes it for a given frame. Measure places the element, warms it up and calls the action
 * before each step. A bar keeps one half of the result, so time and garbage of the same page come
 * from separate measurements.
 */
using System.Diagnostics;
using System.Globalization;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>What lists and texts may cost a frame, without drawing them.</summary>
internal static class ToolkitBars
{
    private const int Items = 10_000;
    private const int Labels = 200;

    /// <summary>
    /// Made ahead, so that turning numbers into text doesn't count as garbage of a frame.
    /// </summary>
    private static readonly string[] _numbers =
        [.. Enumerable.Range(0, Items + 1).Select(number => number.ToString(CultureInfo.InvariantCulture))];

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Endless grid of 10,000 items, scrolling", 0.5, "ms", () => Measure(MakeGrid()).Time),
        new("Garbage a frame of the endless grid", 1, "B", () => Measure(MakeGrid()).Garbage),
        new("Chat of 10,000 items in two sizes, scrolling", 0.5, "ms", () => Measure(MakeChat()).Time),
        new("Garbage a frame of the chat", 1, "B", () => Measure(MakeChat()).Garbage),
        new("200 labels that all change", 2, "ms", () => Measure(MakeLabels()).Time),
    ];

    /// <summary>The median frame, and what a frame leaves behind.</summary>
    private static (double Time, double Garbage) Measure((Element Subject, Action<int> Change) page)
    {
        Scenes.Place(new Canvas { Children = [page.Subject] }.SceneObject);
        // What is allocated only in the first frames must be over before the count begins.
        Run(1000);
        var start = GC.GetAllocatedBytesForCurrentThread();
        Run(500);
        // The divisor must match the frames of the run above. This count includes what the change
        // itself allocates.
        var garbage = (GC.GetAllocatedBytesForCurrentThread() - start) / 500.0;
        var times = new double[1000];
        for (var frame = 0; frame < times.Length; frame++)
        {
            page.Change(frame);
            // The clock starts after the change, so only the step is timed.
            var begin = Stopwatch.GetTimestamp();
            GameLoop.Step();
            times[frame] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }

        GameLoop.Reset();
        // Of 1,000 sorted times this takes index 500, the upper of the two in the middle, so a few
        // slow frames don't move the result.
        return (times.Order().ElementAt(times.Length / 2), garbage);

        void Run(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                page.Change(frame);
                GameLoop.Step();
            }
        }
    }

    /// <summary>Down and up again, more than a line a frame.</summary>
    private static void Scroll(ScrollView view, int frame) => view.Velocity = new(0, frame / 100 % 2 == 0 ? 3000 : -3000);

    private static (Element, Action<int>) MakeGrid()
    {
        var grid = new EndlessGrid<Cell>(() => new Cell(), (cell, index) => cell.Show(index))
        {
            Width = 900, Height = 600, MaxElementX = 7, MaxItemCount = Items, Spacing = new(10),
        };
        return (grid, frame => Scroll(grid, frame));
    }

    private static (Element, Action<int>) MakeChat()
    {
        var chat = new FreeSizeScrollView { Width = 900, Height = 600 };
        chat.SetMaxItemNum(Items);
        chat.RegisterTemplateObj(0, new Template<Cell>(() => new Cell()));
        chat.RegisterTemplateObj(1, new Template<Cell>(() => new Cell { Height = 90 }));
        chat.CallbackDisplay = (id, _, item, isSame) =>
        {
            if (!isSame)
                item.Get<Cell>()!.Show((int)id); // both templates make one
        };
        // Even items take template 0 with the cell's own height of 60, odd ones template 1, whose
        // initializer replaces it with 90.
        for (var i = 0; i < Items; i++)
            chat.AddItem(i % 2);
        return (chat, frame => Scroll(chat, frame));
    }

    private static (Element, Action<int>) MakeLabels()
    {
        var labels = new Label[Labels];
        for (var i = 0; i < Labels; i++)
            labels[i] = new Label { Font = Fonts.Tag };
        var grid = new Engine.Grid { Stretch = 0, CellSize = new(100, 30), Children = labels };
        return (grid, frame =>
        {
            // Moves on by 7 a frame, so each label gets a new text: label 0 shows 0, then 7, then
            // 14.
            for (var i = 0; i < Labels; i++)
                labels[i].Text = _numbers[(frame * 7 + i) % Items];
        }
        );
    }

    private sealed class Cell : Element
    {
        private readonly Label _number = new() { Font = Fonts.Tag };

        public Cell()
        {
            (Width, Height) = (110, 60);
            With = [new Image(Color.White)];
            Children = [_number];
        }

        public void Show(int index) => _number.Text = _numbers[index];
    }
}
