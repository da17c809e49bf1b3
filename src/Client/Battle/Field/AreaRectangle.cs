namespace Qel.Client.App;

/// <summary>
/// A rectangle on the terrain canvas. Most of them close cells for cards; overlapping ones read as one area with one
/// border, because the frames lie outside all fills.
/// </summary>
public sealed class AreaRectangle : Element
{
    private const int StencilValue = 20;
    private const float OutLineFrameSize = 3;

    private static readonly Color _invalid = Color.Rgb(0xFF5A5A, 0.32f);
    private static readonly Color _invalidLine = Color.Rgb(0xFFE3E0, 0.85f);
    private static readonly Color _select = Color.Rgb(0xFFE27A);
    private static readonly Color _towerLine = Color.Rgb(0xE9FBFF, 0.8f);

    private readonly Image _main = new(Art.MarkSquare) { Stretch = default };
    private readonly Image _outLine = new(Art.MarkSquare);

    public AreaRectangle() => Children = [_main];

    public enum Type
    {
        None,
        Invalid,

        /// <summary>Closed for those who walk: a pond.</summary>
        InvalidWalk,

        /// <summary>Closed for buildings.</summary>
        InvalidBuiding,

        /// <summary>Where the card will land.</summary>
        Select,

        /// <summary>Around an own tower: a frame that closes nothing. Foes within it are a danger.</summary>
        PlayerTowerArea,
    }

    public Type AreaType { get; private set; }

    public Vector2 Position
    {
        get => Rect.AnchoredPosition;
        set => Rect.AnchoredPosition = _outLine.Rect.AnchoredPosition = value;
    }

    public Vector2 Size { get => Rect.Size; set => Rect.Size = value; }

    private bool IsClosing => AreaType is Type.Invalid or Type.InvalidWalk or Type.InvalidBuiding;

    private bool HasFrame => IsClosing || AreaType == Type.PlayerTowerArea;

    /// <summary>Gives the rectangle its meaning. The frames of all closing ones lie below one node, above every fill.</summary>
    public void Set(Type type, Vector2 position, Vector2 size, Element outlineNode)
    {
        (AreaType, Size) = (type, size);
        _main.IsShown = IsClosing || type == Type.Select;
        _outLine.IsShown = false;
        if (type == Type.Select)
            (_main.Sprite, _main.Color) = (Art.MarkCell, _select);

        if (type == Type.PlayerTowerArea)
        {
            _outLine.Sprite = Art.MarkFrame;
            _outLine.Kind = ImageKind.Sliced;
            _outLine.Color = _towerLine;
            outlineNode.Add(_outLine);
            _outLine.Rect.Size = size;
        }

        if (IsClosing)
        {
            var (left, right) = RestsOfCells(position.X, size.X / 2);
            _main.Stretch = new Border(-left, 0, -right, 0);
            _main.Color = _invalid;
            _main.Stencil = new(Comparison.Greater, StencilValue, StencilOperation.Replace);
            _outLine.Color = _invalidLine;
            _outLine.Stencil = new(Comparison.Greater, StencilValue);
            outlineNode.Add(_outLine);
            _outLine.Rect.Size = size + new Vector2(left + right + OutLineFrameSize * 2, OutLineFrameSize * 2);
            _outLine.Rect.Pivot = new((size.X / 2 + left + OutLineFrameSize) / _outLine.Rect.Size.X, 0.5f);
        }

        Position = position;
    }

    /// <summary>A point is closed for that kind of placement.</summary>
    public bool Check(Vector2 point, bool isFly, bool isBuiding, bool isPlayer)
    {
        var isMeant = AreaType switch
        {
            Type.PlayerTowerArea => !isPlayer,
            Type.InvalidWalk => isPlayer && !isFly,
            Type.InvalidBuiding => isPlayer && isBuiding,
            _ => isPlayer,
        };
        var distance = Vector2.Abs(point - Position);
        return isMeant && distance.X <= Size.X / 2 && distance.Y <= Size.Y / 2;
    }

    /// <summary>Shows it while a card of that kind is placed, if it closes anything for it.</summary>
    public void SetActive(bool value, bool isFly, bool isBuiding) =>
        IsShown = value && !(AreaType == Type.InvalidBuiding && !isBuiding) && !(AreaType == Type.InvalidWalk && isFly);

    /// <summary>What is left of the outermost cells, which are closed as a whole, to the edges of the field.</summary>
    private static (float Left, float Right) RestsOfCells(float middle, float halfWidth)
    {
        var edge = Ground.MapSizeX * Ground.GridSizeX / 2;
        return (Rest(edge + middle - halfWidth), Rest(edge - middle - halfWidth));

        static float Rest(float room) => room is > 0 and < Ground.GridSizeX ? room : 0;
    }

    protected override void OnEnabled() => _outLine.IsShown = HasFrame;

    protected override void OnDisabled()
    {
        if (_outLine.IsAlive())
            _outLine.IsShown = false;
    }
}
