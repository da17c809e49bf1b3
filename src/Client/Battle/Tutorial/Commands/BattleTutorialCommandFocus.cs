/*
 * Turns the key of a row into a touch block with a frame around one thing. Keys of the HUD have a
 * ready rectangle; for those of the field the place is worked out in the world, projected to the
 * screen and joined with the size of a frame. This happens once, so the frame doesn't follow what
 * moves. The command is over at once, and the block outlasts it until something lifts it, such as
 * the key "Off" or the manager's ForceEnd.
 */
namespace Qel.Client.App;

/// <summary>Frames what is being spoken of, and keeps touches away from everything else.</summary>
public sealed class BattleTutorialCommandFocus : BattleTutorialCommandBase
{
    private const int MiddleTower = 10101;
    private const float Raise = 0.5f;

    private static readonly int[] _minions = [3, 4];

    /// <summary>Where things stand on the field, and the frame that fits them.</summary>
    private static readonly Dictionary<string, (Func<Vector3> Place, Func<Rect> Frame)> _onField = new()
    {
        ["VisitorTower"] = (MiddleOfTower, () => Manager.RtTower),
        ["VisitorCannon"] = (MiddleOfCannons, () => Manager.RtCannon),
        ["Minion"] = (MiddleOfMinions, () => Manager.RtMinion),
        ["DrawString"] = (BelowCendrillon, () => Manager.RtDrawString),
        ["DrawBreak"] = (() => CenterOf(MstUnitEnum.ARTHUR_T), () => Manager.RtDrawBreak),
        ["Oni"] = (() => CenterOf(MstUnitEnum.ONI_T), () => Manager.RtOni),
    };

    /// <summary>
    /// Functions, not values: the manager's rectangles are read when the focus begins, not when
    /// this table is built.
    /// </summary>
    private static readonly Dictionary<string, Func<Rect>> _onHud = new()
    {
        ["MpGauge"] = () => Manager.RtMpGauge,
        ["Deck"] = () => Manager.RtDeck,
        ["MpCard"] = () => Manager.RtMpCard,
        ["BattleScore"] = () => Manager.RtBattleScore,
        ["BattleTime"] = () => Manager.RtBattleTime,
        ["CardPack"] = () => Manager.RtCardPack,
        ["ResultScore"] = () => Manager.RtResultScore,
        ["ResultMastery"] = () => Manager.RtResultMastery,
    };

    public override void InitMst(int index) => Init(MasterdataManager.Get<MstBtltutCmdFocusRecord>(index)?.Key ?? "");

    /// <summary>
    /// A key that is in neither table changes nothing, so a block that is already there stays.
    /// </summary>
    public void Init(string key)
    {
        if (key == "Off")
        {
            TutorialManager.DisableTouchBlock();
        }
        else if (_onHud.TryGetValue(key, out var target))
        {
            TutorialManager.EnableTouchBlock(target(), arrow: false);
        }
        else if (_onField.TryGetValue(key, out var thing))
        {
            var screen = GameCamera.Instance.GetWorldToScreenPoint(thing.Place());
            TutorialManager.EnableTouchBlock(TutorialManager.ScreenPointToWorldPointInRectangle(screen), thing.Frame().Area);
        }
    }

    /// <summary>
    /// The height is replaced, not added to; without a living tower the place is (0, 0.7, 0).
    /// </summary>
    private static Vector3 MiddleOfTower() =>
        (GameManager.Instance.GetTowerBase(MiddleTower).IfAlive()?.Transform.Position ?? default) with { Y = 0.7f };

    private static Vector3 MiddleOfCannons()
    {
        var cannons = GameManager.Instance.CannonList.Where(cannon => cannon.Teamtype == TeamType.TType_Visitor);
        // Each cannon is raised before the average, so the middle is raised as much. With no
        // cannon it is the zero vector, without the raise.
        return Middle(cannons.Select(cannon => cannon.Transform.Position + new Vector3(0, Raise, 0)));
    }

    private static Vector3 MiddleOfMinions()
    {
        // Ids without a unit drop out here, so one minion left is framed alone.
        var minions = _minions.Select(GameManager.Instance.GetUnitBase).OfType<UnitBase>();
        return Middle(minions.Select(unit => unit.GetUnitCenter())) with { Y = Raise };
    }

    private static Vector3 BelowCendrillon()
    {
        var unit = TutorialPlace.FirstUnit(MstUnitEnum.CENDRILLON_T, PlayerType.PType_Home01);
        // One unit of length towards lower Z from where she stands.
        return (unit.IfAlive()?.Transform.Position ?? default) - Vector3.UnitZ;
    }

    private static Vector3 CenterOf(MstUnitEnum foe) =>
        TutorialPlace.FirstUnit(foe, PlayerType.PType_Visitor01).IfAlive()?.GetUnitCenter() ?? default;

    private static Vector3 Middle(IEnumerable<Vector3> places)
    {
        var all = places.ToArray();
        // Adds up each place's share: x values of 2 and 4 give 1 + 2 = 3. Without places nothing
        // is divided, and the result is zero.
        return all.Aggregate(Vector3.Zero, (sum, place) => sum + place / all.Length);
    }
}
