namespace Qel.Client.App;

/// <summary>A piece of an area along a line: a strip with round ends, and the same a little larger as its outline.</summary>
internal sealed class FreeLinePiece
{
    private const float Rim = 8;

    private readonly Image[] _strips;
    private readonly Image[] _ends;

    public FreeLinePiece(FreeLineAreaManager.FreeLineAreaRoot root, Color ground, Color outline)
    {
        _strips = [Create(root.Area, null, ground, root.Stencil), Create(root.Outline, null, outline, root.Stencil)];
        _ends = [Create(root.Area, Art.MarkDisc, ground, root.Stencil), Create(root.Outline, Art.MarkDisc, outline, root.Stencil)];
    }

    /// <summary>Reaches from one place of the field to another, so wide.</summary>
    public void Span(Vector3 from, Vector3 to, float width)
    {
        var (start, end) = (Ground.GetGroundPosFFromUnitPos(from), Ground.GetGroundPosFFromUnitPos(to));
        var way = end - start;
        for (var i = 0; i < _strips.Length; i++)
        {
            var thickness = width * Ground.GridSizeX + 2 * i * Rim;
            (_strips[i].Width, _strips[i].Height) = (thickness, way.Length());
            _strips[i].Rect.AnchoredPosition = (start + end) / 2;
            _strips[i].Transform.LocalRotation = Angles.FromEuler(new(0, 0, -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y))));
            (_ends[i].Width, _ends[i].Height) = (thickness, thickness);
            _ends[i].Rect.AnchoredPosition = end;
        }
    }

    private static Image Create(Panel parent, Sprite? picture, Color color, Stencil stencil)
    {
        var image = new Image { Sprite = picture, Color = color };
        parent.Add(image);
        image.Stencil = stencil;
        return image;
    }
}
