using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The windows of those who work on the game, with every kind of row.</summary>
internal static class WorkshopPage
{
    public static IEnumerable<SceneObject> Build()
    {
        var canvas = new Canvas { Name = "Debug Canvas", SortingOrder = 1 };
        return
        [
            Toolkit.MakePage("Workshop"),
            new DebugUIManager(new SpriteContainer(Assets.Get<SpriteSheet>("2D/Workshop").Sprites)).SceneObject,
            canvas.SceneObject, new Filler(canvas).SceneObject,
        ];
    }

    /// <summary>Opens the windows once the manager with their sprites is in the scene.</summary>
    private sealed class Filler(Canvas canvas) : Component
    {
        protected override void OnStart()
        {
            var plain = DebugUIWindow.CreateDebugWindow(canvas, "Window")!; // there is a canvas, here and below
            plain.Transform.LocalPosition = new(-380, 0, 0);
            var menu = DebugUIMenuWindow.CreateDebugWindow(canvas, "Menu")!;
            ((Rect)menu.Transform).Size = new(640, 620);
            menu.Transform.LocalPosition = new(200, 0, 0);
            menu.AddText("Text");
            menu.AddButton("Button");
            menu.AddToggle("Toggle", true);
            menu.AddSlider(0, 1, 0.3f);
            menu.AddSliderAndText("Caption", 0, 1, 0.5f);
            menu.AddSliderAndValue(0, 1, 0.5f);
            menu.AddSliderAndInputFile(0, 1, 0.7f);
            menu.AddSliderInt(0, 10, 3);
            menu.AddSliderIntAndText("Whole", 0, 10, 5);
            menu.AddSliderIntAndValue(0, 10, 7);
            menu.AddSliderIntAndInputFile(0, 10, 9);
            menu.AddInputField();
            menu.AddInputFieldAndText("Field");
            menu.Test();
        }
    }
}
