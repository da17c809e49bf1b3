/*
 * Shows a signed number with an icon and the word DRAW, rises for a gain, sinks for a loss, then
 * destroys itself. Init chooses sprite, colour and clip and has to run before the first update;
 * SetWorldPos ties the figure to a place on the field.
 */
using System.Globalization;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>Draws that a unit got or has used, for a moment over its place.</summary>
public sealed class UiUnitDrawCount : AnimationSpeedCtrl
{
    private static readonly Color _own = new(0, 117 / 255f, 1);
    private static readonly Color _enemy = new(1, 58 / 255f, 53 / 255f);

    private readonly Image _iconCostBase = new() { Width = 56, Height = 56 };
    private readonly Label _textNumCost = Text(Fonts.Label, 0);
    private readonly Label _textDraw = Text(Fonts.Tag, -34);
    private readonly ClipPlayer _anim;
    /// <summary>
    /// Null until SetWorldPos; until then the figure isn't moved.
    /// </summary>
    private FieldPlace? _place;

    public UiUnitDrawCount()
    {
        _textDraw.Text = Words.Of("DRAW");
        var body = new Panel { Children = [_iconCostBase, _textNumCost, _textDraw] };
        // This class is a component, not an element, so the panel is hung on its object by hand.
        body.SceneObject.SetParent(SceneObject);
        _anim = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                LabelMotions.Rise() with { Name = "Battle_UnitDraw_Plus_In01" },
                LabelMotions.Sink() with { Name = "Battle_UnitDraw_Minus_In01" },
            ],
        });
    }

    public void Init(int mp, int colorid)
    {
        _anim.Play(mp < 0 ? "Battle_UnitDraw_Minus_In01" : "Battle_UnitDraw_Plus_In01");
        _iconCostBase.Sprite = GetSprite(AtlasType.AtlasBattle01, $"Icon_DrawNumBase01_{colorid + 1:00}");
        // Gives +2, -1 or 0; zero takes the clip for a gain.
        _textNumCost.Text = mp.ToString("+0;-0;0", CultureInfo.InvariantCulture);
        _textDraw.Color = colorid == GameManager.MyColor ? _own : _enemy;
    }

    public void SetWorldPos(Vector3 wpos, CanvasLayer layer) => _place = new FieldPlace(wpos, layer);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _place?.Place(this);
        // Before Init nothing plays, so an update would already destroy it.
        if (!_anim.IsPlaying)
            SceneObject.Destroy();
    }

    private static Label Text(Font font, float y) => new()
    {
        Font = font, Alignment = Anchor.MiddleCenter, Y = y, Width = 90, Height = 40,
    };
}
