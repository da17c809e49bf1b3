using System.Numerics;

namespace Qel.Engine;

/// <summary>Scales the canvas on its object so that a layout made for one size fits any screen.</summary>
public class CanvasScaler : Component
{
    public Vector2 ReferenceSize { get; set; } = new(1280, 720);

    /// <summary>0 keeps the reference width on the screen, 1 the height.</summary>
    public float Match { get; set; }

    /// <summary>Works out the scale. Runs by itself when the component is enabled and when the screen changes.</summary>
    public virtual void Apply()
    {
        if (SceneObject.Get<Canvas>() is not { } canvas)
            return;

        var scale = Screen.Size / ReferenceSize;
        canvas.ScaleFactor = MathF.Pow(scale.X, 1 - Match) * MathF.Pow(scale.Y, Match);
    }

    internal override void OnRunningChanged()
    {
        Screen.Resized -= Apply;
        if (!IsRunning)
            return;

        Screen.Resized += Apply;
        Apply();
    }
}
