using System.Numerics;

namespace Qel.Engine;

public enum ImageKind
{
    /// <summary>The whole picture, stretched.</summary>
    Simple,

    /// <summary>The picture's borders keep their size, the middle stretches.</summary>
    Sliced,

    /// <summary>The picture's middle repeats.</summary>
    Tiled,

    /// <summary>A part of the picture, for gauges.</summary>
    Filled,
}

/// <summary>Shows a sprite, or a plain rectangle without one.</summary>
public class Image : Graphic
{
    public Image()
    {
    }

    public Image(Sprite sprite)
    {
        Sprite = sprite;
        Kind = sprite.Border == default ? ImageKind.Simple : ImageKind.Sliced;
    }

    /// <summary>A plain rectangle.</summary>
    public Image(Color color) => Color = color;

    public Sprite? Sprite { get; set => Change(ref field, value); }

    /// <summary>Shown in place of the sprite while it is set.</summary>
    public Sprite? OverrideSprite { get; set => Change(ref field, value); }

    public ImageKind Kind
    {
        get;
        set
        {
            field = value;
            MarkAll();
        }
    }

    public Filling Filling
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            MarkMesh();
        }
    } = Filling.Right;

    /// <summary>The visible part of a filled picture.</summary>
    public float FillAmount { get => Filling.Amount; set => Filling = Filling with { Amount = value }; }

    /// <summary>Keeps the proportions of the picture inside the rectangle.</summary>
    public bool PreserveAspect
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    }

    /// <summary>The middle of a sliced picture is left out.</summary>
    public bool IsFrameOnly
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    }

    public override Texture Texture => ShownSprite?.Texture ?? Texture.White;

    /// <summary>Pixels of the picture for each unit of the canvas.</summary>
    public float PixelsPerUnit => (ShownSprite?.PixelsPerUnit ?? Canvas.ReferencePixelsPerUnit) / Canvas.ReferencePixelsPerUnit;

    public Sprite? ShownSprite => OverrideSprite ?? Sprite;

    /// <summary>Gives the rectangle the size of the picture.</summary>
    public void SetNativeSize()
    {
        if (ShownSprite is not { } sprite)
            return;

        Rect.AnchorMax = Rect.AnchorMin;
        Rect.SizeDelta = sprite.Size / PixelsPerUnit;
        MarkAll();
    }

    protected internal override Demand Measure(int axis)
    {
        if (ShownSprite is not { } sprite)
            return Demand.None;
        if (Kind is ImageKind.Simple or ImageKind.Filled)
            return new Demand(0, sprite.Size[axis] / PixelsPerUnit);

        var border = axis == 0
            ? sprite.Border.Width + sprite.Margin.Width
            : sprite.Border.Height + sprite.Margin.Height;
        return new Demand(border / PixelsPerUnit, border / PixelsPerUnit);
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (Rect.Size.X <= 0 || Rect.Size.Y <= 0)
            return;

        var color = Color.ToBytes();
        if (ShownSprite is not { } sprite)
        {
            if (Kind == ImageKind.Filled)
                Filling.Fill(mesh, Rect.Area, new Area(0, 0, 1, 1), color);
            else
                mesh.AddQuad(Rect.Area, new Area(0, 0, 1, 1), color);
            return;
        }

        switch (Kind)
        {
            case ImageKind.Simple:
                mesh.AddQuad(PlaceOf(sprite), sprite.Uv, color);
                break;
            case ImageKind.Sliced:
            case ImageKind.Tiled:
                SpriteMesh.Fill(mesh, this, sprite, color);
                break;
            case ImageKind.Filled:
                Filling.Fill(mesh, PlaceOf(sprite), sprite.Uv, color);
                break;
        }
    }

    /// <summary>Where the picture itself lies in the rectangle, without its margin.</summary>
    protected Area PlaceOf(Sprite sprite)
    {
        var (area, size) = (Rect.Area, sprite.Size);
        if (PreserveAspect && size.X > 0 && size.Y > 0 && area.Height > 0)
        {
            var scale = Math.Min(area.Width / size.X, area.Height / size.Y);
            var room = area.Size - size * scale;
            area = Area.Between(area.Min + room * Rect.Pivot, area.Min + room * Rect.Pivot + size * scale);
        }

        var (margin, unit) = (sprite.Margin, area.Size / size);
        return Area.Between(
            area.Min + new Vector2(margin.Left, margin.Bottom) * unit,
            area.Max - new Vector2(margin.Right, margin.Top) * unit);
    }

    private void Change(ref Sprite? sprite, Sprite? next)
    {
        if (sprite == next)
            return;

        sprite = next;
        MarkAll();
    }
}
