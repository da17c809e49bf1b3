using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>
/// Goes through a page like a thorough player: looks at all that shows, presses every control, and does the same with what that opens.
/// </summary>
internal sealed class Visitor : IDisposable
{
    /// <summary>Frames in which a window has opened or closed.</summary>
    private const int Settling = 20;

    /// <summary>Frames in which a curtain has opened.</summary>
    private const int Patience = 300;

    /// <summary>Frames in which files have come and a server has answered, also on a busy machine.</summary>
    private const int LongestLoading = 5000;

    /// <summary>Stories and chests end by themselves, but each of their parts wants its taps.</summary>
    private const int MostTaps = 40;

    /// <summary>Of a long row of equal controls the first ones speak for all.</summary>
    private const int Alike = 16;

    /// <summary>Players and teams on the gallery's pages. What they write must not obey tags.</summary>
    private static readonly HashSet<string> _written =
        ["もりの ルカ", "ねぼすけ団", "ヒナ", "もりの子", "もりのクマ", "アオイ", "Luna", "Hina", "Maximilian the Third", "きのこ博士", "Aoi", "Forest Bear", "Dr Mushroom", "Kero", "Beanie"];

    /// <summary>Between the parts of one thing. Things stand apart by 8, groups by 16 and more.</summary>
    private static readonly float[] _spaces = [2, 4];

    private readonly string _page;
    private readonly Lock _lock = new();
    private readonly List<string> _faults = [];

    /// <summary>Each control together with the one whose press brought it up: windows of one kind differ in their contents.</summary>
    private readonly HashSet<(string Path, string Opener)> _visited = [];

    private string _last = "";

    public Visitor(string page)
    {
        _page = page;
        Log.Written += Hear;
    }

    /// <summary>Each with the path of the element that it's about.</summary>
    public IReadOnlyCollection<string> Faults => _faults;

    private bool IsLeft => Scenes.Find(_page) is null;

    private static bool IsLoading => (AssetManager.Exists && AssetManager.Instance.IsLoading) || IsAsking;

    private static bool IsAsking => Connecting.Exists && Connecting.Instance.IsTouchBlocking;

    private static IEnumerable<Control> Controls => Components.All<Control>().Cast<Control>().Where(control =>
        control.IsRunning && control.IsInteractable && control.SceneObject.GetAbove<Canvas>() is not null);

    private static IEnumerable<Control> Free =>
        Controls.Where(control => control.SceneObject.SiblingIndex < Alike && IsInSight(control) && HitTest.IsFree(control.SceneObject));

    public void Dispose() => Log.Written -= Hear;

    public void Walk()
    {
        Settle();
        Look([]);
        foreach (var path in Free.Select(PathOf).ToArray())
            Visit(path, opener: "");
    }

    /// <summary>Opens a window and leaves it.</summary>
    public void Try(string window, Action open)
    {
        Settle();
        var (before, free) = (Controls.ToHashSet(), Free.Select(PathOf).ToArray());
        _last = window;
        open();
        Settle();
        if (Controls.All(before.Contains))
            Note($"{window} doesn't open");
        Close(free);
        if (DialogManager.IsOpen())
            Note($"{window} doesn't close");
        DialogManager.ForceCloseAll();
    }

    /// <summary>Checks all that shows just now.</summary>
    public void Look() => Look([]);

    /// <summary>Presses a control, and then all that this has brought up. What closes too early is opened again.</summary>
    private void Visit(string path, string opener)
    {
        if (!_visited.Add((path, opener)) || Find(path) is not { } control)
            return;

        var (before, free) = (Controls.ToHashSet(), Free.Select(PathOf).ToArray());
        Press(control);
        Look(before);
        foreach (var inner in Free.Where(inner => !before.Contains(inner)).Select(PathOf).ToArray())
        {
            if (Find(inner) is null && Find(path) is { } again)
                Press(again);
            Visit(inner, path);
        }

        Close(free);
    }

    /// <summary>Leaves what lies over those that were free.</summary>
    private void Close(string[] free)
    {
        for (var tries = 0; !IsLeft && Covered() is { } covered; tries++)
        {
            if (tries == MostTaps)
            {
                Note($"{PathOf(covered)} stays covered by {NameOfHit(covered)}, which doesn't close");
                return;
            }

            // It may be about to close by itself; then the key would go to the next one. There may be a window, another one over it,
            // and a balloon over both. Some windows want an answer, which may bring up the next one.
            if (tries % 7 is 1 or 2 or 3)
            {
                Input.Feed(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
                Input.Feed(new InputEvent(InputKind.KeyUp) { Key = Key.Escape });
            }
            else if (tries > 0 && Free.Reverse().ElementAtOrDefault(tries % 2) is { } answer)
            {
                Press(answer);
            }

            Settle();
        }

        Control? Covered() => Controls.FirstOrDefault(control =>
            free.Contains(PathOf(control)) && IsInSight(control) && !HitTest.IsFree(control.SceneObject) && HitOn(control) is not null);
    }

    private Control? Find(string path) => IsLeft ? null : Free.FirstOrDefault(control => PathOf(control) == path);

    private void Press(Control control)
    {
        _last = PathOf(control);
        var place = PlaceOf(control);
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place });
        GameLoop.Step();
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = place });
        Settle();
    }

    private static void Settle()
    {
        var loading = 0;
        for (var frame = 0; frame < Settling || (frame < Patience && (NowLoading.IsLoading || (Controls.Any() && !Free.Any()))); frame++)
        {
            for (; IsLoading && loading < LongestLoading; loading++)
            {
                Thread.Sleep(IsAsking ? 10 : 1);
                GameLoop.Step();
            }

            GameLoop.Step();
        }
    }

    /// <summary>Checks all texts, and the controls that weren't there before.</summary>
    private void Look(HashSet<Control> before)
    {
        // What comes in with a flourish can be pressed only afterwards.
        for (var frame = 0; frame < Patience && Covered(before).Any(); frame++)
            GameLoop.Step();

        var (shown, small, onFrames) = (new Shown(), new List<(TextElement Text, float Size)>(), new List<(TextElement Text, float Far)>());
        foreach (var text in Components.All<TextElement>().Cast<TextElement>().Where(text => text.IsRunning && text.Text.Length > 0))
        {
            var over = text.Overhang;
            if (over > 1 && text is not VexoText { HorizontalOverflowEx: not HorizontalOverflowEx.None })
                Note($"{PathOf(text)} \"{text.Text}\" is {over:0} wider than its place");
            if (text.PartsWord)
                Note($"{PathOf(text)} \"{text.Text}\" breaks off within a word");
            if (SizeOnScreen(text) is > 0 and var size)
            {
                if (size < TextElement.SmallestSize - 0.5f)
                    small.Add((text, size));
                if (shown.ContrastOf(text) is < Shown.LeastContrast and var ratio)
                    Note($"{PathOf(text)} \"{text.Text}\" stands out too little: {ratio:0.0} : 1");
                if (shown.OnFrame(text) is > 1 and var far)
                    onFrames.Add((text, far));
            }

            if (text is Label && _written.Contains(text.Text))
                Note($"{PathOf(text)} \"{text.Text}\" may hold tags: players' words belong into a {nameof(PlainLabel)}");
        }

        foreach (var line in Components.All<Line>().Cast<Line>()
            .Where(line => line is { IsRunning: true, Gap: > 0 } && !_spaces.Contains(line.Gap) && line.Gap % 8 != 0))
        {
            Note($"{PathOf(line)} has a space of its own between its parts: {line.Gap} px");
        }

        foreach (var control in Covered(before).ToArray())
            Note($"{PathOf(control)} can't be pressed: {NameOfHit(control)} lies over it");

        if (small.Count + onFrames.Count == 0)
            return;

        // What grows, shrinks or moves just now isn't there to be read.
        GameLoop.Step();
        shown = new Shown();
        foreach (var (text, size) in small.Where(each => each.Text.IsRunning && each.Size == SizeOnScreen(each.Text)))
            Note($"{PathOf(text)} \"{text.Text}\" can't be read: {size:0.0} px");
        foreach (var (text, far) in onFrames.Where(each => each.Text.IsRunning && each.Far == shown.OnFrame(each.Text)))
            Note($"{PathOf(text)} \"{text.Text}\" lies on the line of its frame by {far:0} px");
    }

    /// <summary>Those that have come since and can't be pressed.</summary>
    private static IEnumerable<Control> Covered(HashSet<Control> before) => Controls.Where(control =>
        !before.Contains(control)
            && !IsBackdrop(control)
            && IsInSight(control)
            && !HitTest.IsFree(control.SceneObject)
            && !IsBehindWindow(control));

    /// <summary>0 for what is coming or going.</summary>
    private static float SizeOnScreen(TextElement text)
    {
        var (camera, foot) = (CameraOf(text), text.Rect.Area.Center);
        var scale = (text.Rect.ToScreen(foot + System.Numerics.Vector2.UnitY, camera) - text.Rect.ToScreen(foot, camera)).Length();
        return scale < 0.5f ? 0 : text.SizeOfSmallest * scale;
    }

    /// <summary>Behind a window the whole screen closes it.</summary>
    private static bool IsBackdrop(Control control) => control.Rect.Size.X >= Screen.Size.X && control.Rect.Size.Y >= Screen.Size.Y;

    /// <summary>A window that has come by itself keeps the pointer from all that isn't in it.</summary>
    private static bool IsBehindWindow(Control control)
    {
        for (var above = HitOn(control); above is not null; above = above.Parent)
        {
            // A guide leaves one place free.
            if (above.Get<TutorialTouchBlock>() is not null)
                return true;
            if (above.Children.Any(child => child.Get<Control>() is { } backdrop && IsBackdrop(backdrop)))
                return !above.Tree().Contains(control.SceneObject);
        }

        return false;
    }

    private void Hear(LogLevel level, string line)
    {
        if (level != LogLevel.Info)
            Note(_last.Length == 0 ? line : $"{line}\n    after a press on {_last}");
    }

    private void Note(string fault)
    {
        lock (_lock)
        {
            if (!_faults.Contains(fault))
                _faults.Add(fault);
        }
    }

    /// <summary>On the screen, and not where a list has cut it off.</summary>
    private static bool IsInSight(Control control)
    {
        var place = PlaceOf(control);
        if (place.X < 0 || place.Y < 0 || place.X > Screen.Size.X || place.Y > Screen.Size.Y)
            return false;

        for (var above = control.SceneObject; above is not null; above = above.Parent)
        {
            if (above.Components.OfType<IPointerFilter>().Any(filter => !filter.Accepts(place, CameraOf(control))))
                return false;
        }

        return true;
    }

    private static string NameOfHit(Control control) => HitOn(control) is { } hit ? PathOf(hit) : "nothing";

    /// <summary>What a pointer hits at its middle.</summary>
    private static SceneObject? HitOn(Control control)
    {
        var probe = new PointerEvent(-1) { Position = PlaceOf(control) };
        HitTest.Find(probe);
        return probe.Hit;
    }

    private static System.Numerics.Vector2 PlaceOf(Control control) => control.Rect.ToScreen(control.Rect.Area.Center, CameraOf(control));

    private static Camera? CameraOf(Element element) =>
        element.SceneObject.GetAbove<Canvas>() is { Root: { IsOverlay: false } root } ? root.Camera : null;

    private static string PathOf(Component component) => PathOf(component.SceneObject);

    /// <summary>With numbers, as many elements are called alike.</summary>
    private static string PathOf(SceneObject place) =>
        place.Parent is { } parent ? $"{PathOf(parent)}/{place.Name}{place.SiblingIndex}" : place.Name;
}
