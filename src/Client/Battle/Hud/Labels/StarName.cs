namespace Qel.Client.App;

/// <summary>The name of a unit that draws. It stands at the unit's feet, as the player sees them.</summary>
public sealed class StarName : QelElement
{
    /// <summary>From the middle of the unit, in cells: there its circle ends.</summary>
    private const float Distance = 1.3f;

    /// <summary>Between names in a row.</summary>
    private const float Gap = 10;

    /// <summary>Parts of the way to where it can be read, for each second.</summary>
    private const float Haste = 20;

    private readonly Label _text;
    private float _shift = float.NaN;

    public StarName(string text)
    {
        Layout = _text = new(text) { Font = Fonts.Tag, Alignment = Anchor.MiddleCenter };
        (Width, Height) = (_text.PreferredWidth + Gap, 24);
    }

    public Color Color { set => _text.Color = value; }

    /// <summary>Where it stands if nothing else is there.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>The edge of the field below it: it goes no further down.</summary>
    public float Floor { get; private set; }

    /// <summary>Follows a unit, and stays on the field.</summary>
    public void Follow(Vector3 unit)
    {
        var camera = GameCamera.Instance.Camera.Transform;
        var (right, down) = (camera.Right, Vector3.Normalize(Vector3.Cross(Vector3.UnitY, camera.Right)));
        var place = PlaceOf(unit);
        var half = (Vector3.Abs(right) * Width / Vector2.Distance(place, PlaceOf(unit + right))
            + Vector3.Abs(down) * Height / Vector2.Distance(place, PlaceOf(unit + down))) / 2;
        var most = Vector3.Max(new Vector3(Ground.MapSizeX, 0, Ground.MapSizeY) / 2 - half, Vector3.Zero);
        Place = PlaceOf(Vector3.Clamp(unit + down * Distance, -most, most));
        Floor = PlaceOf(Vector3.Clamp(unit + down * Ground.MapSizeX, -most, most)).Y;
    }

    /// <summary>Makes room for what lies along the left edge of the screen.</summary>
    public void KeepRightOf(float edge) => Place = Place with { X = MathF.Max(Place.X, edge + Width / 2) };

    /// <summary>Goes to a height where it can be read.</summary>
    public void Settle(float height)
    {
        var shift = height - Place.Y;
        _shift = float.IsNaN(_shift) ? shift : float.Lerp(_shift, shift, MathF.Min(Time.Delta * Haste, 1));
        Rect.AnchoredPosition = Place + new Vector2(0, _shift);
    }

    private static Vector2 PlaceOf(Vector3 position) =>
        BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(StarNameManager.Layer, position);
}
