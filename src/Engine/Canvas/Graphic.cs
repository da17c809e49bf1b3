using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>An element that shows something: it fills a mesh, which the canvas around it draws.</summary>
public abstract class Graphic : Element, ITinted
{
    private Changes _changes = Changes.All;

    [Flags]
    private enum Changes
    {
        None = 0,
        Mesh = 1,
        Material = 2,
        Tint = 4,
        All = 7,
    }

    /// <summary>What graphics without a material of their own are drawn with.</summary>
    public static Material DefaultMaterial { get; } = new("Canvas") { Name = "Default" };

    /// <summary>Colour of the vertices.</summary>
    public virtual Color Color
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            MarkMesh();
        }
    } = Color.White;

    /// <summary>Multiplied with the finished mesh, modifiers included.</summary>
    public Color Tint
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            _changes |= Changes.Tint;
        }
    } = Color.White;

    /// <summary>The own material, or else the default one.</summary>
    [AllowNull]
    public Material Material
    {
        get => field ?? BaseMaterial;
        set
        {
            if (field == value)
                return;

            field = value;
            MarkMaterial();
        }
    }

    /// <summary>Pointers hit it; otherwise they go through it to what lies below.</summary>
    public bool IsTarget { get; set; }

    /// <summary>Masks above cut it.</summary>
    public bool IsMaskable
    {
        get;
        set
        {
            field = value;
            Canvas.MarkOrder(SceneObject);
        }
    } = true;

    /// <summary>Its material fades it under soft masks, which needn't cut it.</summary>
    public virtual bool FadesUnderMasks => false;

    /// <summary>A test of its own for graphics outside masks, such as to let overlapping ones cover each place once.</summary>
    public Stencil Stencil
    {
        get;
        set
        {
            field = value;
            Canvas.MarkOrder(SceneObject);
        }
    }

    public virtual Texture Texture => Texture.White;

    /// <summary>What it is drawn with: the material after all modifiers.</summary>
    public Material ShownMaterial { get; private set; } = DefaultMaterial;

    internal GraphicMesh Mesh { get; } = new();

    /// <summary>Something else has changed what the mesh must be.</summary>
    internal virtual bool IsOutdated => false;

    /// <summary>The material of graphics of this kind that have none of their own.</summary>
    protected virtual Material BaseMaterial => DefaultMaterial;

    /// <summary>Fills the mesh anew before the next picture.</summary>
    public void MarkMesh() => _changes |= Changes.Mesh;

    /// <summary>Asks the modifiers for the material anew before the next picture.</summary>
    public void MarkMaterial() => _changes |= Changes.Material;

    public void MarkAll()
    {
        _changes = Changes.All;
        MarkLayout();
    }

    /// <summary>Whether a point in the rectangle's own units hits it.</summary>
    public virtual bool Contains(System.Numerics.Vector2 point) => Rect.Area.Contains(point);

    protected abstract void FillMesh(GraphicMesh mesh);

    protected internal override void OnAnimated() => MarkAll();

    internal override void OnResized() => MarkMesh();

    /// <summary>Brings mesh and material up to date. Answers whether the canvas has to draw it anew.</summary>
    internal bool Update()
    {
        if (IsOutdated)
            MarkMesh();
        if (_changes == Changes.None)
            return Rect.HasMoved;

        if ((_changes & Changes.Mesh) != 0)
            RefreshMesh();
        if ((_changes & Changes.Material) != 0)
            RefreshMaterial();
        _changes = Changes.None;
        return true;
    }

    private void RefreshMesh()
    {
        Mesh.Clear();
        try
        {
            FillMesh(Mesh);
            foreach (var component in CollectionsMarshal.AsSpan(SceneObject.ComponentList))
            {
                if (component is IMeshModifier modifier && component.IsRunning)
                    modifier.Modify(Mesh);
            }
        }
        catch (Exception e)
        {
            Guard.Report(this, e);
        }
    }

    private void RefreshMaterial()
    {
        ShownMaterial = Material;
        foreach (var component in CollectionsMarshal.AsSpan(SceneObject.ComponentList))
        {
            if (component is IMaterialModifier modifier && component.IsRunning)
                ShownMaterial = modifier.Modify(ShownMaterial);
        }
    }
}
