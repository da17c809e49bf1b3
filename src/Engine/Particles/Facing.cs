namespace Qel.Engine;

/// <summary>How flat pictures lie in the world.</summary>
public enum Facing
{
    /// <summary>Towards the camera.</summary>
    Viewer,

    /// <summary>Flat on the ground.</summary>
    Ground,

    /// <summary>Towards the camera, with their upper side along their way.</summary>
    Way,
}
