/*
 * Shows an amount of MP made of sprites: base, digits and sign. Init starts the rising or sinking
 * clip, and each update keeps the figure over its place. The object is destroyed as soon as no
 * clip plays, so Init has to come before the first update.
 */
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>MP that somebody got or spent, for a moment at the place where it happened.</summary>
public sealed class UiUnitMp : QelElement
{
    /// <summary>What was paid stands below the units, so that they are seen as they come.</summary>
    private const float PriceRise = -32;

    private readonly Image _iconCostBase = Picture(0, 0, 54);
    /// <summary>
    /// Size 0 is only a start: Show gives digits and signs the native size of their sprites.
    /// </summary>
    private readonly Image _numCost = Picture(0, -4, 0);
    private readonly Image _minus = Picture(-32, 0, 0);
    private readonly Image _plus = Picture(-32, 0, 0);
    private readonly ClipPlayer _anim;
    private FieldPlace? _place;
    /// <summary>
    /// Set by Init and read by SetWorldPos, so Init has to come first for a price to stand lower.
    /// </summary>
    private bool _isPrice;

    public UiUnitMp()
    {
        Children = [_iconCostBase, _numCost, _minus, _plus];
        // Init gives both signs a sprite; the rising clip scales the minus to 0, the sinking one
        // the plus.
        _anim = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                LabelMotions.Rise(_minus) with { Name = "Battle_UnitMP_MPPlus_In01" },
                LabelMotions.Sink(_plus) with { Name = "Battle_UnitMP_MPMinus_In01" },
            ],
        });
    }

    public void Init(int mp, int colorid)
    {
        var color = colorid + 1;
        _isPrice = mp < 0;
        _anim.Play(_isPrice ? "Battle_UnitMP_MPMinus_In01" : "Battle_UnitMP_MPPlus_In01");
        _iconCostBase.Sprite = Of($"Icon_CostNumBase01_{color:00}");
        // For mp -3 and colorid 0 this is Battle_Num01_01_03; the sign is a picture of its own.
        Show(_numCost, $"Battle_Num01_{color:00}_{Math.Abs(mp):00}");
        Show(_minus, $"Battle_NumMinus01_{color:00}");
        Show(_plus, $"Battle_NumPlus01_{color:00}");
    }

    /// <summary>Lets it stay over a place on the field.</summary>
    public void SetWorldPos(Vector3 wpos, CanvasLayer layer) => _place = new FieldPlace(wpos, layer) { Rise = _isPrice ? PriceRise : 0 };

    protected override void OnUpdate()
    {
        _place?.Place(this);
        if (!_anim.IsPlaying)
            SceneObject.Destroy();
    }

    private static Sprite? Of(string name) => GetSprite(AtlasType.AtlasBattle01, name);

    private static Image Picture(float x, float y, float size) => new() { X = x, Y = y, Width = size, Height = size };

    private static void Show(Image image, string name)
    {
        image.Sprite = Of(name);
        image.SetNativeSize();
    }
}
