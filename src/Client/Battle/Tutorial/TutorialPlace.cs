namespace Qel.Client.App;

/// <summary>The places on the field that the rows of scripts know by numbers.</summary>
internal static class TutorialPlace
{
    /// <summary>What is put there isn't shown.</summary>
    public const int Nowhere = 1;

    private const int OwnUnit = 2;
    private const int Foe = 3;
    private const int FirstTower = 4;

    private static readonly int[] _towers = [10000, 10001, 10002, 10100, 10101, 10102];

    /// <summary>Null for what isn't there, and for other kinds of places.</summary>
    public static Vector3? Find(int posType, MstUnitEnum unitId) => posType switch
    {
        OwnUnit => FirstUnit(unitId, PlayerType.PType_Home01).IfAlive()?.Transform.Position,
        Foe => FirstUnit(unitId, PlayerType.PType_Visitor01).IfAlive()?.Transform.Position,
        _ => GameManager.Instance.GetTowerBase(_towers.ElementAtOrDefault(posType - FirstTower)).IfAlive()?.GetUnitCenter(),
    };

    public static UnitBase? FirstUnit(MstUnitEnum unitId, PlayerType player) =>
        GameManager.Instance.GetUnitBase(unitId, player).FirstOrDefault();

    /// <summary>Where a card of the local player's hand lies among the lesson's own things.</summary>
    public static Vector2 OfCard(int slot)
    {
        var card = PlayerManager.Instance.GetCardPosition(GameManager.Instance.MyPlayerType, slot);
        var local = BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.GameLayer3).Transform.ToLocal(card);
        return new(local.X, local.Y);
    }
}
