using Qel.Client;
using Qel.Client.App;
using Qel.Client.Network;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// All pages on one picture, each followed by the windows that its buttons open, so that everybody sees whether a new screen
/// belongs.
/// </summary>
public sealed class Sheet
{
    private const int Columns = 8;
    private const int CellWidth = 400;
    private const int CellHeight = 225;
    private const int CaptionHeight = 25;

    /// <summary>Long enough for a page to have come in, also where it begins with a curtain.</summary>
    private const int FramesOfPage = 45;

    private const int FramesOfWindow = 20;

    /// <summary>Some pages never stop loading.</summary>
    private const int FramesOfWaiting = 800;

    private readonly List<byte[]> _cells = [];

    private Sheet()
    {
    }

    /// <summary>Most requests block no touches, and yet pages stay empty until they are answered.</summary>
    private static bool IsWaiting =>
        (AssetManager.Exists && AssetManager.Instance.IsLoading)
        || VelHttp2.IsConnecting
        || (Connecting.Exists && Connecting.Instance.IsTouchBlocking);

    /// <summary>Walks through the whole gallery, which takes some minutes.</summary>
    public static Texture Take()
    {
        var sheet = new Sheet();
        foreach (var page in Gallery.Pages)
            sheet.Visit(page);
        return sheet.Join();
    }

    private void Visit(Page page)
    {
        Open(page);
        Photograph(page.Name);
        for (var i = 0; i < OpenersOf(page).Length; i++)
            Try(page, OpenersOf(page)[i]);
    }

    /// <summary>Begins anew, as the last page may have left a window or a curtain.</summary>
    private static void Open(Page page)
    {
        GameLoop.Reset();
        Toolkit.Start();
        Scenes.Place(new Gallery(page.Name).SceneObject);
        Step(FramesOfPage);
    }

    /// <summary>Only what brings up something new is worth a picture.</summary>
    private void Try(Page page, OvButton opener)
    {
        var (before, name) = (Shown().ToHashSet(), opener.Text);
        opener.Click();
        Step(FramesOfWindow);
        if (Shown().All(before.Contains))
            return;

        Photograph($"{page.Name}: {name}");
        Open(page);
    }

    /// <summary>Some canvases are always there, and empty until they are needed.</summary>
    private static IEnumerable<Canvas> Shown() =>
        Components.All<Canvas>().Cast<Canvas>().Where(canvas => canvas.IsRunning && canvas.Ranges.Count > 0);

    /// <summary>The buttons of the gallery itself. Screens of the game have their windows on pages of their own.</summary>
    private static OvButton[] OpenersOf(Page page) =>
    [
        .. Components.All<OvButton>().Cast<OvButton>().Where(button =>
            button.IsRunning
                && button.IsInteractable
                && button.Text.Length > 0
                && button.SceneObject.GetAbove<Canvas>()?.Name == page.Name),
    ];

    private void Photograph(string name)
    {
        var screen = Device.Read(Device.Frame);
        var caption = new Caption(name);
        Scenes.Place(caption.SceneObject);
        GameLoop.Step(0);
        var strip = Device.Read(Device.Frame);
        caption.SceneObject.DestroyNow();
        var rows = CaptionHeight * strip.Width / CellWidth;
        var text = new Texture(strip.Width, rows, strip.Pixels![^(rows * strip.Width * 4)..]);
        _cells.Add([.. Pictures.Resize(screen, CellWidth, CellHeight).Pixels!, .. Pictures.Resize(text, CellWidth, CaptionHeight).Pixels!]);
    }

    private Texture Join()
    {
        const int height = CellHeight + CaptionHeight;
        var rows = (_cells.Count + Columns - 1) / Columns;
        var (width, line) = (Columns * CellWidth, CellWidth * 4);
        var pixels = new byte[width * 4 * rows * height];
        foreach (var (i, cell) in _cells.Index())
        {
            for (var y = 0; y < height; y++)
                cell.AsSpan(y * line, line).CopyTo(pixels.AsSpan(((i / Columns * height + y) * Columns + i % Columns) * line));
        }

        return new Texture(width, rows * height, pixels);
    }

    /// <summary>
    /// Files and servers take their own time, however fast the frames go. The last frames are drawn, as some things
    /// show what was seen before.
    /// </summary>
    private static void Step(int frames)
    {
        for (var patience = FramesOfWaiting; frames > 0; GameLoop.Step(Time.LongestDelta))
        {
            var isWaiting = IsWaiting && patience-- > 0;
            frames = isWaiting ? Math.Max(frames, FramesOfWindow) : frames - 1; // what has come is still to be laid out
            // Once a server's answer is there, it is read beside the frames.
            if (isWaiting || Components.Find<SampleServer>().IsAlive())
                Thread.Sleep(5);
            GameLoop.IsDrawn = frames < 2;
        }
    }

    /// <summary>The name of a screen, across its lower edge.</summary>
    private sealed class Caption : Canvas
    {
        public Caption(string name)
        {
            SortingOrder = 9000;
            Children =
            [
                new Image(Inks.Ink)
                {
                    Anchor = Anchor.LowerCenter, Width = Screen.LargestWidth, Height = 80,
                    Children = [new Label(name) { Stretch = 0, Font = Fonts.Display, Alignment = Anchor.MiddleCenter }],
                },
            ];
        }
    }
}
