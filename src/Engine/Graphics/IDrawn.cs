namespace Qel.Engine;

/// <summary>A component that cameras draw.</summary>
public interface IDrawn
{
    SceneObject SceneObject { get; }

    /// <summary>Among see-through things and canvases, the lower ones are drawn first.</summary>
    int Order { get; }

    /// <summary>Whether it belongs into a camera's picture; without a camera, on the finished frame over everything.</summary>
    bool IsSeenBy(Camera? camera);

    /// <summary>It seldom changes: a camera that stands still keeps its picture.</summary>
    bool IsStill => false;

    /// <summary>A number that changes with the looks of a still thing.</summary>
    int Look => 0;

    /// <summary>Draws what belongs into this phase, through the device.</summary>
    void Draw(Phase phase, Camera? camera);
}
