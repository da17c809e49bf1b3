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
public class Canvas : Element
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
        if (!IsRunning || !IsRoot || Mode != CanvasMode.Overlay)
            return;

        Rect.Pivot = new Vector2(0.5f);
        Rect.LocalPosition = new Vector3(Screen.Size / 2, 0);
        Rect.LocalScale = new Vector3(ScaleFactor);
        Rect.SizeDelta = Screen.Size / ScaleFactor;
    }
}
