using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstAreaCircleTypeEnum;

namespace Qel.Client.App;

/// <summary>Makes the marks of draws and lays them on the ground.</summary>
public sealed class CastCircleManager : SingletonBehaviour<CastCircleManager>
{
    public CastCircle CreateCastCircle()
    {
        var circle = new CastCircle();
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
        var isNamed = type == ATTACK_DOUNUT || BattleMaster.Get<MstAreaCircleTypeRecord>((int)type) is { CircleName.Length: > 0 };
        if (!isNamed)
            return null;

        var circle = Create(type);
        Lay(circle.SceneObject, BattleUiManager.TerrainLayer.Layer6);
        circle.SceneObject.SetAsFirstSibling();
        return circle;
    }

    private static AreaCircleBase Create(MstAreaCircleTypeEnum type) => type switch
    {
        ATTACK_HALFCIRCLE_SP => new AreaCircleHalfAttack(),
        ATTACK_RECT => new AreaCircleRectAttack(),
        ATTACK_DOUNUT => new AreaCircleDonutAttack(),
        ATTACK_PARALLEL_RECT => new AreaCircleParallelRectAttack(),
        DISENTRY_SQUARE => new AreaCircleAttack(Art.MarkSignDisEntry, isSquare: true),
        RAGE_CIRCLE => new AreaCircleRage(Art.MarkSignRage),
        SLOW_CIRCLE => new AreaCircleRage(Art.MarkSignSlow),
        HEAL_CIRCLE => new AreaCircleRage(Art.MarkSignHeal),
        _ => new AreaCircleAttack(SignOf(type)),
    };

    private static Sprite SignOf(MstAreaCircleTypeEnum type) => type switch
    {
        CYCLONE_CIRCLE => Art.MarkSignCyclone,
        DISDRAW_CIRCLE or SIKI_DISDRAW_CIRCLE => Art.MarkSignDisDraw,
        FREEZE_CIRCLE => Art.MarkSignFreeze,
        MOUSE_CIRCLE => Art.MarkSignMouse,
        THUNDER_CIRCLE => Art.MarkSignThunder,
        TRUMP_CIRCLE => Art.MarkSignTrump,
        SIKI_FIRE_CIRCLE => Art.MarkSignSikiFire,
        CREATE_CIRCLE => Art.MarkSignCreate,
        DRAWRECOVER_CIRCLE => Art.MarkSignDrawRecover,
        MUMMY_CIRCLE => Art.MarkSignMummy,
        DRAWSHIELD_CIRCLE => Art.MarkSignDrawShield,
        _ => Art.MarkSignAttack,
    };

    /// <summary>Marks stand upright for who plays from the other side.</summary>
    private static void Lay(SceneObject mark, BattleUiManager.TerrainLayer layer)
    {
        mark.SetParent(BattleUiManager.Instance.GetTerrainLayer(layer));
        if (GameManager.Instance.MyTeam == BtlLogicEnum.TeamType.TType_Visitor)
            mark.Transform.LocalRotation = Angles.FromEuler(new(0, 0, 180));
    }
}
