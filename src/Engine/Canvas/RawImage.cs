namespace Qel.Engine;

/// <summary>Shows any texture, such as what a camera draws.</summary>
public class RawImage : Graphic
{
    public RawImage()
    {
    }

    public RawImage(Texture picture) => Picture = picture;

    public Texture? Picture
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            MarkAll();
        }
    }

    /// <summary>The part of the texture that shows; beyond 0 to 1 it repeats or ends, as the texture says.</summary>
    public Area Part
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    } = new(0, 0, 1, 1);

    public override Texture Texture => Picture ?? Texture.White;

    public void SetNativeSize()
    {
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.SizeDelta = new(Texture.Width * Part.Width, Texture.Height * Part.Height);
    }

    protected override void FillMesh(GraphicMesh mesh) => mesh.AddQuad(Rect.Area, Part, Color.ToBytes());
}
