using Qel.Engine;

namespace Qel.Client.App;

public sealed partial class MpGauge
{
    private const float Cell = 56;

    private static readonly Color _gold = Color.Rgb(0xFFD34D);
    private static readonly Color _enemy = Color.Rgb(0xFF8A80);

    private readonly Image[] _cells = [.. Enumerable.Range(0, Most).Select(cell => Place(new(Art.DropCell), cell))];

    /// <summary>Golden, which no colour makes of a blue picture.</summary>
    private readonly Image[] _selected = [.. Enumerable.Range(0, Most).Select(cell => Place(new(_gold), cell))];
    private readonly Image _charge = new(Art.DropCellPale) { Kind = ImageKind.Filled, Width = 52, Height = 24, IsTarget = false };
    private readonly ClipPlayer _chargeAnimation;
    private readonly Image _badge = new() { X = -Cell * Most / 2 - 34, Y = 6, Width = 84, Height = 84, IsTarget = false };
    private readonly Image _number = new() { Y = -5, Width = 54, Height = 48, IsTarget = false };
    private readonly ClipPlayer _numberAnimation;
    private readonly Image _alert = new(Art.HintStrip) { Color = _gold, Stretch = -12, IsTarget = false };
    private readonly ClipPlayer _alertAnimation;
    private readonly Label _gaugeMaxEffect = new("MAX!") { Font = Fonts.Title, X = Cell * Most / 2 - 46, Y = 26, Wraps = false, IsTarget = false };
    private readonly MpAddGauge _mpAddGauge = new() { Y = 58 };
    private readonly MpAddGaugeLine _mpAddGaugeLine = new();

    public MpGauge()
    {
        (Width, Height) = (Cell * Most, 34);
        Children =
        [
            _alert, new Image(Art.DropGroove) { Width = Cell * Most + 12, Height = 34, IsTarget = false },
            .. _cells, .. _selected, _charge, _badge, _gaugeMaxEffect, _mpAddGauge, _mpAddGaugeLine,
        ];
        _number.SceneObject.SetParent(_badge.SceneObject);
        _gaugeMaxEffect.SceneObject.Add(new ClipPlayer { Clips = [Motions.Pulse(0.1f, 0.6f)] });
        _gaugeMaxEffect.SceneObject.SetActive(false);
        _chargeAnimation = _charge.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [new Clip((pose, t) => pose.Scale(1 + 0.25f * Ease.Hop(t)), 0.2f)],
        });
        _numberAnimation = _badge.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Motions.Hop(8, 0.25f) with { Name = "Battle_GaugeMP_CostUp01" }, Motions.Hop(8, 0.25f) with { Name = "Battle_GaugeMP_CostUp02" }],
        });
        _alertAnimation = _alert.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Alert("Battle_GaugeMP_Alert08", 0.3f), Alert("Battle_GaugeMP_Alert09", 0.6f), Alert("Battle_GaugeMP_Alert10", 1)],
        });
    }

    private string Side => _isPlayer ? "01" : "02";

    private static Image Place(Image image, int cell)
    {
        (image.X, image.Width, image.Height, image.IsTarget) = (CellX(cell), 52, 24, false);
        return image;
    }

    private static float CellX(int cell) => (cell - (Most - 1) / 2f) * Cell;

    /// <summary>The groove glows; the fuller it is, the brighter.</summary>
    private static Clip Alert(string name, float strength) =>
        new((pose, t) => pose.Fade(strength * (0.6f + 0.4f * MathF.Cos(t * MathF.Tau)) * (1 - t / 2)), 1.2f) { Name = name, Wrap = WrapMode.Hold };

    private void Paint(bool isPlayer)
    {
        _badge.Sprite = BattleUiManager.GetSprite(BattleUiManager.AtlasType.AtlasBattle01, $"Icon_CostNumBase01_{Side}");
        foreach (var cell in _cells)
            cell.Color = isPlayer ? Color.White : _enemy;
    }
}
