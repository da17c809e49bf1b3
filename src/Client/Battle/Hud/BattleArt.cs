/*
 * Looks up four sprites by name in two battle sheets. The lookup runs on each read of a property,
 * and no sprite is kept here.
 */
namespace Qel.Client.App;

/// <summary>Pictures that layouts take from the battle's sheets.</summary>
internal static class BattleArt
{
    public static Sprite CostBase => Assets.GetSprite("2D/Battle/Battle01", "Icon_CostNumBase01_01");

    public static Sprite MinionFlag => Assets.GetSprite("2D/Battle/Battle01", "Icon_MinionFlag01_01");

    public static Sprite OwnTower => Assets.GetSprite("2D/Battle/BattleSp01", "Icon_Tower01_01");

    public static Sprite EnemyTower => Assets.GetSprite("2D/Battle/BattleSp01", "Icon_Tower01_02");
}
