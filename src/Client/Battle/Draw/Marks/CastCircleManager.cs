/*
 * Builds the ground marks of a battle: the cast circle, the reach of a draw, and the area where
 * something strikes or works. The public methods construct a mark and hand it to Lay, which
 * parents it to a terrain layer and turns it for the visiting team. The cast circle lies on
 * Layer5, the other two share Layer6. Area marks get their class from Create, which asks SignOf
 * for sign and colour when no case of its own fits.
 */
using static Qel.Shared.Master.MstAreaCircleTypeEnum;

namespace Qel.Client.App;

/// <summary>Makes the marks of draws and lays them on the ground.</summary>
public sealed class CastCircleManager : SingletonBehaviour<CastCircleManager>
{
    public CastCircle CreateCastCircle()
    {
        var circle = new CastCircle();
        circle.SceneObject.Add<AnimationSpeedCtrl2>();
        Lay(circle.SceneObject, BattleUiManager.TerrainLayer.Layer5);
        return circle;
    }

    /// <summary>How far a unit can draw.</summary>
    public DrawAreaCircle CreateDrawCircle(bool arearect)
    {
        var area = arearect ? new DrawAreaRect() : new DrawAreaCircle();
        Lay(area.SceneObject, BattleUiManager.TerrainLayer.Layer6);
        return area;
    }

    /// <summary>Where something strikes or works. It lies below the other marks of its layer.</summary>
    public AreaCircleBase? CreateAreaCircle(MstAreaCircleTypeEnum type)
    {
        // The donut passes without a lookup. Other types need a master record with a non-empty
        // CircleName; a missing record or an empty name ends in null, so callers must be ready to
        // get no mark.
        var isNamed = type == ATTACK_DOUNUT || MasterdataManager.Get<MstAreaCircleTypeRecord>((int)type) is { CircleName.Length: > 0 };
        if (!isNamed)
            return null;

        var circle = Create(type);
        Lay(circle.SceneObject, BattleUiManager.TerrainLayer.Layer6);
        // Sibling order counts within a parent, so this has to follow Lay, which sets the parent.
        circle.SceneObject.SetAsFirstSibling();
        return circle;
    }

    /// <summary>
    /// A type without a case here or in SignOf still gets a mark: the plain attack circle with the
    /// attack sign. A new type therefore shows up as an attack until it is given a case.
    /// </summary>
    private static AreaCircleBase Create(MstAreaCircleTypeEnum type) => type switch
    {
        ATTACK_HALFCIRCLE_SP => new AreaCircleHalfAttack(),
        ATTACK_RECT => new AreaCircleRectAttack(),
        ATTACK_DOUNUT => new AreaCircleDonutAttack(),
        ATTACK_PARALLEL_RECT => new AreaCircleParallelRectAttack(),
        DISENTRY_SQUARE => new AreaCircleParallelRectAttack(),
        RAGE_CIRCLE => new AreaCircleRage(Art.MarkSignRage, Color.Rgb(0xFFB08A)),
        SLOW_CIRCLE => new AreaCircleRage(Art.MarkSignSlow, Color.Rgb(0xD8B0FF)),
        HEAL_CIRCLE => new AreaCircleRage(Art.MarkSignHeal, Color.Rgb(0xFFB8D6)),
        THUNDER_CIRCLE => new AreaCircleThunder(),
        _ => new AreaCircleAttack(SignOf(type).Sign, Color.Rgb(SignOf(type).Color)),
    };

    /// <summary>What an area does, and a colour that says the same.</summary>
    private static (Sprite Sign, uint Color) SignOf(MstAreaCircleTypeEnum type) => type switch
    {
        CYCLONE_CIRCLE => (Art.MarkSignCyclone, 0xC4F7A0),
        DISDRAW_CIRCLE or SIKI_DISDRAW_CIRCLE => (Art.MarkSignDisDraw, 0xE0B8FF),
        FREEZE_CIRCLE => (Art.MarkSignFreeze, 0xD8F6FF),
        MOUSE_CIRCLE => (Art.MarkSignMouse, 0xFFE98A),
        TRUMP_CIRCLE => (Art.MarkSignTrump, 0xFFA8B4),
        SIKI_FIRE_CIRCLE => (Art.MarkSignSikiFire, 0xFFB27A),
        CREATE_CIRCLE => (Art.MarkSignCreate, 0xFFE08A),
        DRAWRECOVER_CIRCLE => (Art.MarkSignDrawRecover, 0xA8ECFF),
        MUMMY_CIRCLE => (Art.MarkSignMummy, 0xF6DCA0),
        DRAWSHIELD_CIRCLE => (Art.MarkSignDrawShield, 0xB8F0FF),
        _ => (Art.MarkSignAttack, 0xFFC08A),
    };

    /// <summary>Marks stand upright for who plays from the other side.</summary>
    private static void Lay(SceneObject mark, BattleUiManager.TerrainLayer layer)
    {
        mark.SetParent(BattleUiManager.Instance.GetTerrainLayer(layer));
        // The half turn is relative to the layer and is set only for the visitor. Code that later
        // writes LocalRotation of a mark replaces it.
        if (GameManager.Instance.MyTeam == BtlLogicEnum.TeamType.TType_Visitor)
            mark.Transform.LocalRotation = Angles.FromEuler(new(0, 0, 180));
    }
}
