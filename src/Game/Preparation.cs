using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The first start paints and records everything; meanwhile the window tells how far that is.</summary>
internal sealed class Preparation : Canvas
{
    private const float Length = 560;

    private static readonly Color _ink = Color.Rgb(0x3A2154);

    private readonly Workshop _workshop;
    private readonly Image _bar = new(Color.Rgb(0xFFC42E)) { Anchor = Anchor.MiddleLeft, X = 6, Height = 20 };

    private Preparation(Workshop workshop)
    {
        _workshop = workshop;
        Children =
        [
            new Image(Color.Rgb(0x6B45B4)) { Stretch = 0 },
            new Label(Platform.Language == "ja" ? "舞台をつくっています…" : "Setting the stage…") { Font = new(Typefaces.Heading, 40) { Outline = 5, OutlineColor = _ink }, Anchor = Anchor.MiddleCenter, Y = 56 },
            new Image(_ink) { Anchor = Anchor.MiddleCenter, Y = -30, Width = Length, Height = 32, Children = [_bar] },
        ];
    }

    /// <summary>Opens the content and shows a window's worth of progress where it takes time.</summary>
    public static void Run(Workshop workshop)
    {
        if (workshop.IsComplete)
        {
            workshop.Open();
            return;
        }

        var opening = Task.Run(workshop.Open);
        var page = new Preparation(workshop);
        Scenes.Place(page.SceneObject);
        while (!opening.Wait(millisecondsTimeout: 1000 / Time.FrameRate) && !Platform.IsEnding)
            Runner.Step();

        page.SceneObject.DestroyNow();
        // Making it all took a lot of memory, which the system may have back.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    protected override void OnUpdate() => _bar.Width = (Length - 12) * _workshop.Progress;
}
