using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

public enum CanvasMode
{
    /// <summary>Covers the screen, above what cameras draw.</summary>
    Overlay,

    /// <summary>Covers the view of a camera at some distance.</summary>
    Camera,

    /// <summary>Stands in the world like any object.</summary>
    World,
}

/// <summary>
/// Draws all graphics below it in the order of the tree. One canvas inside another belongs to it, and can have its
/// own place in the order of canvases.
/// </summary>
public class Canvas : Element, IDrawn
{
    /// <summary>Pixels of a sprite for each unit of a canvas, where the sprite doesn't differ.</summary>
    public const float ReferencePixelsPerUnit = 100;

    private readonly CanvasPainter _painter;

    public Canvas() => _painter = new CanvasPainter(this);

    public CanvasMode Mode
    {
        get;
        set
        {
            field = value;
            FitView();
        }
    }

    /// <summary>The camera that a canvas of its mode belongs to, and through which pointers reach one in the world.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            field = value;
            FitView();
        }
    }

    /// <summary>How far a canvas stands before its camera.</summary>
    public float PlaneDistance
    {
        get;
        set
        {
            field = value;
            FitView();
        }
    } = 100;

    /// <summary>Canvases with higher numbers lie above.</summary>
    public int SortingOrder { get; set; }

    /// <summary>A canvas inside another is drawn at its own place in the order, not as a part of the other.</summary>
    public bool HasOwnOrder
    {
        get;
        set
        {
            field = value;
            MarkOrder(SceneObject);
        }
    }

    /// <summary>Logical pixels for each unit.</summary>
    public float ScaleFactor
    {
        get;
        set
        {
            field = value;
            FitView();
        }
    } = 1;

    /// <summary>The outermost canvas above, or this one.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var place = SceneObject.Parent; place is not null; place = place.Parent)
                root = place.Get<Canvas>() ?? root;
            return root;
        }
    }

    public bool IsRoot => Root == this;

    /// <summary>All triangles, in units of the root canvas from its pivot.</summary>
    public CanvasMesh Mesh => _painter.Mesh;

    /// <summary>What to draw, in order.</summary>
    public IReadOnlyList<CanvasRange> Ranges => _painter.Ranges;

    /// <summary>Draws by itself, not as a part of a canvas above.</summary>
    internal bool DrawsItself => HasOwnOrder || IsRoot;

    internal CanvasPainter Painter => _painter;

    /// <summary>A canvas without its camera lies over everything, like an overlay.</summary>
    internal bool IsOverlay => Mode == CanvasMode.Overlay || (Mode == CanvasMode.Camera && !Camera.IsAlive());

    int IDrawn.Order => SortingOrder;

    bool IDrawn.IsSeenBy(Camera? camera)
    {
        if (!DrawsItself)
            return false;

        var root = Root;
        if (camera is null || root.IsOverlay)
            return camera is null && root.IsOverlay;
        return SceneObject.IsOnAny(camera.LayerMask) && (root.Mode == CanvasMode.World || root.Camera == camera);
    }

    void IDrawn.Draw(Phase phase, Camera? camera)
    {
        if (phase != Phase.Canvas)
            return;

        var world = Root.Rect.World;
        foreach (var range in _painter.Ranges)
            Device.Draw(Mesh, range, world);
    }

    /// <summary>Tells the canvases above that graphics have come, gone or changed places.</summary>
    internal static void MarkOrder(SceneObject place)
    {
        for (var above = place; above is not null; above = above.Parent)
        {
            foreach (var component in CollectionsMarshal.AsSpan(above.ComponentList))
                (component as Canvas)?._painter.MarkOrder();
        }
    }

    internal override void OnRunningChanged()
    {
        base.OnRunningChanged();
        if (IsRunning)
            Canvases.Add(this);
        else
            Canvases.Remove(this);
        FitView();
    }

    /// <summary>Lays the rectangle over the view that the canvas covers.</summary>
    internal void FitView()
    {
        if (!IsRunning || Mode == CanvasMode.World || !IsRoot)
            return;

        var size = Screen.Size;
        var unit = ScaleFactor;
        Rect.Pivot = new Vector2(0.5f);
        if (IsOverlay)
        {
            Rect.LocalPosition = new Vector3(size / 2, 0);
        }
        else if (Camera is { } camera)
        {
            // As large as what the camera sees at that distance.
            size = camera.PixelSize;
            var high = camera.ScreenToWorld(new Vector3(size.X / 2, size.Y, PlaneDistance));
            var middle = camera.ScreenToWorld(new Vector3(size / 2, PlaneDistance));
            unit *= (high - middle).Length() * 2 / size.Y;
            Rect.Position = middle;
            Rect.Rotation = camera.Transform.Rotation;
        }

        Rect.LocalScale = new Vector3(unit);
        Rect.SizeDelta = size / ScaleFactor;
    }
}
