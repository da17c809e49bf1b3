/*
 * Builds the parts of the gauge with their clips, and gives them the looks of one side. Field
 * initialisers make the cells, and the constructor puts the parts together and attaches a clip
 * player to each part that moves. The clips only wait there: the other half of the class plays
 * them as the MP changes, choosing by name where a player has several. Paint is called from Init,
 * once it is known whose gauge it is.
 */
namespace Qel.Client.App;

public sealed partial class MpGauge
{
    private const float Cell = 56;

    private static readonly Color _pale = new(1, 1, 1, 0.5f);

    private readonly Panel _plate;
    /// <summary>
    /// One image per point for the whole gauge's life; MP only switches them on and off. The gold
    /// ones below lie at the same places and mark costs.
    /// </summary>
    private readonly Image[] _cells = [.. Enumerable.Range(0, Most).Select(cell => InCell(Art.DropCell, cell))];
    private readonly Image[] _selected = [.. Enumerable.Range(0, Most).Select(cell => InCell(Art.DropCellGold, cell))];
    private readonly Image _charge = InCell(Art.DropCell, 0);
    private readonly ClipPlayer _chargeAnimation;
    private readonly Image _badge = new() { X = -Cell * Most / 2 - 32, Y = 8, Width = 96, Height = 96 };
    private readonly Image _number = new() { Y = -6, Width = 62, Height = 55 };
    private readonly ClipPlayer _numberAnimation;
    private readonly Image _alert = new(Art.Shine) { Kind = ImageKind.Sliced, Stretch = -10 };
    private readonly ClipPlayer _alertAnimation;
    private readonly Label _gaugeMaxEffect = new("MAX!") { Font = Fonts.Title, Color = Inks.Gold, X = Cell * Most / 2 - 46, Y = 30 };
    private readonly MpAddGauge _mpAddGauge = new() { Y = 66 };
    private readonly MpAddGaugeLine _mpAddGaugeLine = new();

    public MpGauge()
    {
        (Width, Height) = (Cell * Most, 42);
        _plate = new Panel
        {
            X = -6, Y = -16, Width = Cell * Most + 56, Height = 104,
            Children = [_alert, new Image(Art.Cloth) { Kind = ImageKind.Sliced, Stretch = 0 }],
        };
        Children =
        [
            _plate, new Image(Art.DropGroove) { Width = Cell * Most + 12, Height = 42 },
            .. _cells, .. _selected, _charge, _badge, _gaugeMaxEffect, _mpAddGauge, _mpAddGaugeLine,
        ];
        _badge.Add(_number);
        _charge.Kind = ImageKind.Filled;
        _gaugeMaxEffect.SceneObject.Add(new ClipPlayer { Clips = [Motions.Pulse(0.1f, 0.6f)] });
        _gaugeMaxEffect.IsShown = false;
        _chargeAnimation = _charge.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [new Clip((pose, t) => pose.Scale(1 + 0.25f * Ease.Hop(t)), 0.2f)],
        });
        // Both clips move alike; ShowPoint takes one for even points and the other for odd ones.
        _numberAnimation = _badge.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Hop(8, 0.25f) with { Name = "Battle_GaugeMP_CostUp01" },
                Motions.Hop(8, 0.25f) with { Name = "Battle_GaugeMP_CostUp02" },
            ],
        });
        // Strength grows with the points 8, 9 and 10. For 9 the glow starts at 0.6, sinks to 0.09
        // halfway and ends at 0.3.
        _alertAnimation = _alert.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Alert("Battle_GaugeMP_Alert08", 0.3f), Alert("Battle_GaugeMP_Alert09", 0.6f), Alert("Battle_GaugeMP_Alert10", 1)],
        });
    }

    /// <summary>
    /// Depends on _isPlayer, so that field must be set before any sprite is fetched with it.
    /// </summary>
    private string Side => _isPlayer ? "01" : "02";

    private static Image InCell(Sprite sprite, int cell) => new(sprite) { X = CellX(cell), Width = 52, Height = 32 };

    /// <summary>
    /// Centres the cells on the gauge: cell 0 lies at -252 and cell 9 at 252. The divisor must be a
    /// float, since 9 / 2 in whole numbers would shift all cells by half a cell.
    /// </summary>
    private static float CellX(int cell) => (cell - (Most - 1) / 2f) * Cell;

    /// <summary>The groove glows; the fuller it is, the brighter.</summary>
    private static Clip Alert(string name, float strength) =>
        new((pose, t) => pose.Fade(strength * (0.6f + 0.4f * MathF.Cos(t * MathF.Tau)) * (1 - t / 2)), 1.2f)
        {
            Name = name,
        };

    private void Paint(bool isPlayer)
    {
        // The alert glow is a child of the plate, so it too is seen only on the own gauge in a
        // normal battle.
        _plate.IsShown = isPlayer && GameManager.Instance.GameMode == BtlLogicEnum.GAME_MODE.Normal;
        _badge.Sprite = BattleUiManager.GetSprite(BattleUiManager.AtlasType.AtlasBattle01, $"Icon_CostNumBase01_{Side}");
        _charge.Color = _pale;
        foreach (var cell in (Image[])[_charge, .. _cells])
            cell.Sprite = isPlayer ? Art.DropCell : Art.DropCellRed;
    }
}
