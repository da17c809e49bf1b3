using System.Numerics;

namespace Qel.Engine;

/// <summary>From where a picture is drawn.</summary>
/// <param name="ToScreen">Takes places in the world to the picture: -1 to 1 from left to right and from low to high.</param>
/// <param name="ToViewer">The way from the scene to the eye.</param>
public readonly record struct View(Matrix4x4 ToScreen, Vector3 ToViewer);
