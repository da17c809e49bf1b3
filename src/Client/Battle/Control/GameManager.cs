using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>What the whole battle shares: its kind, the local player, and all views that follow the simulation.</summary>
public sealed partial class GameManager : SingletonBehaviour<GameManager>
{
    public const int MyColor = 0;
    public const int EnemyColor = 1;
    public const int RaidColor = 2;

    private const int FirstRaidUnit = 60000;

    /// <summary>They show up in the middle of a battle, where reading them would be felt.</summary>
    private static readonly string[] _laterPictures =
    [
        "2D/Interface/AreaMarks", "2D/Interface/Gestures", "2D/Interface/Comic", "2D/Interface/Notices",
    ];

    private readonly AimedAreas _aimed = new();
    private MstModeRuleRecord? _mstModeRuleRecord;

    /// <summary>How much the device can show, as the player has set it.</summary>
    public enum DevSpec
    {
        Low,
        Normal,
        High,
    }

    public static DevSpec DeviceSpec { get; private set; } = DevSpec.High;

    public BattleType BattleType { get; set; } = BattleType.Masters;

    public GAME_MODE GameMode { get; set; }

    public BATTLE_MODE BattleMode { get; set; }

    public VS_STATE VsState { get; set; }

    /// <summary>The team of the local player, or that whose side is watched.</summary>
    public TeamType MyTeam { get; private set; }

    public PlayerType MyPlayerType { get; private set; }

    /// <summary>The battle stands still: a replay was stopped, or a tutorial explains something.</summary>
    public bool Pause { get; set; }

    /// <summary>The player may draw.</summary>
    public bool DrawInputEnable { get; set; } = true;

    /// <summary>Towers of a side at the start.</summary>
    public int TowerMax { get; set; } = 3;

    public BattleBookKeepData BattleBookKeepData { get; private set; } = new();

    public static bool CheckDeviceSpec(DevSpec spec) => DeviceSpec >= spec;

    public static bool EqualDeviceSpec(DevSpec spec) => DeviceSpec == spec;

    public static TeamType GetTeamType(PlayerType player) =>
        player is PlayerType.PType_Visitor01 or PlayerType.PType_Visitor02 ? TeamType.TType_Visitor : TeamType.TType_Home;

    public static TeamType GetOpponent(TeamType team) => team == TeamType.TType_Home ? TeamType.TType_Visitor : TeamType.TType_Home;

    /// <summary>Where a team marches.</summary>
    public static Vector3 GetTeamDirection(TeamType team) => team == TeamType.TType_Home ? Vector3.UnitZ : -Vector3.UnitZ;

    public static Vector3 GetTeamDirection(PlayerType player) => GetTeamDirection(GetTeamType(player));

    /// <summary>The unit carries a shield that it can lose.</summary>
    public static bool IsShieldAbility(MstAbilityEnum ability) => ability
        is MstAbilityEnum.AB_SHIELD_SHIELDSOLDIER or MstAbilityEnum.AB_SHIELD_SHIELDGREEK
        or MstAbilityEnum.AB_SHIELD_ATHENE or MstAbilityEnum.AB_SHIELD_SHIELDSOLDIER_T;

    /// <summary>The model of what the unit carries.</summary>
    public static void GetShieldTemplateName(MstUnitRecord unit, ICollection<string> list) =>
        UnitCreateManager.AddPath(list, unit.ModelName + UnitCreateManager.Weapon);

    /// <summary>Loads what the players' cards and towers can show.</summary>
    public static IEnumerator Preload(ServerMediatorBase mediator)
    {
        var names = new BattleAssetNames();
        for (var player = PlayerType.PType_Home01; player < PlayerType.PType_Max; player++)
        {
            foreach (var card in mediator.GetCardList(player))
                names.AddCard((MstCardEnum)card.CardId);
            names.AddTower((MstTowerEnum)mediator.GetTowerData(player).TowerId);
        }

        names.AddTower(MstTowerEnum.TOWER);
        names.AddCannon(MstCannonEnum.CANNON);
        var batch = new BatchLoader();
        foreach (var path in names.Paths)
            batch.Load<SceneTemplate>(path);
        foreach (var sheet in _laterPictures)
            batch.Load<SpriteSheet>(sheet);
        yield return batch.WaitForLoading();
    }

    /// <summary>Puts one model of each unit of the players' cards into the pool.</summary>
    public static void PreInstantiateAllUnits(ServerMediatorBase mediator)
    {
        if (!ObjectPoolManager.Exists)
            return;

        var models = new List<SceneObject>();
        for (var player = PlayerType.PType_Home01; player < PlayerType.PType_Max; player++)
        {
            foreach (var card in mediator.GetCardList(player))
                UnitCreateManager.PreUnitInstantiate((MstCardEnum)card.CardId, models);
        }

        foreach (var model in models)
            ObjectPoolManager.Instance.ReturnUnit(model);
    }

    /// <summary>
    /// Runs a routine on a component and then the callback. On an inactive object nothing starts, and the callback runs
    /// at once.
    /// </summary>
    public static RoutineHandle? StartRoutine(Component component, IEnumerator routine, Action? callback = null)
    {
        if (component.SceneObject.IsActive)
            return component.StartRoutine(Run(routine, callback));

        callback?.Invoke();
        return null;
    }

    /// <summary>
    /// Plays a clip, or the default one, to its end at the battle's speed. With <paramref name="internalStop"/> it also
    /// waits while the simulation has stopped the battle.
    /// </summary>
    public static IEnumerator PlayAnimation(ClipPlayer player, string? name = null, bool internalStop = true)
    {
        if (player.States is not [var first, ..])
            yield break;

        var state = string.IsNullOrEmpty(name) ? first : player[name];
        if (state is null || !player.Play(state.Name))
            yield break;

        while (state.IsPlaying)
        {
            state.Speed = SpeedOfMotions(internalStop);
            yield return null;
        }
    }

    /// <summary>Shows the player's object for the length of a clip.</summary>
    public static void ShowWhilePlaying(ClipPlayer player, string? name = null, bool internalStop = true)
    {
        var shown = player.SceneObject;
        shown.SetActive(true);
        StartRoutine(player, PlayAnimation(player, name, internalStop), () => shown.SetActive(false));
    }

    public void SetMyPlayerType(PlayerType type) => (MyPlayerType, MyTeam) = (type, GetTeamType(type));

    /// <summary>The variant of colours that a model wears.</summary>
    public int GetColor(TeamType team, int unitId = 0) =>
        unitId >= FirstRaidUnit ? RaidColor : team == MyTeam ? MyColor : EnemyColor;

    public int GetColor(PlayerType player, int unitId = 0) => GetColor(GetTeamType(player), unitId);

    /// <summary>The rules of this battle.</summary>
    public MstModeRuleRecord? GetMstModeRuleRecord() =>
        _mstModeRuleRecord ??= MasterdataManager.Get<MstModeRuleRecord>(ServerMediator.Current.GetModeRuleId());

    public void InitBattleBookKeepData() => BattleBookKeepData = new();

    /// <summary>Stops a sound, also one that is still on its way.</summary>
    public void StopSe(IAudioStatus status) => StartRoutine(Silence(status));

    /// <summary>Tints what an aimed attack would hit, in this frame.</summary>
    public void SetAttackArea(AttackArea area) => _aimed.Add(area);

    /// <summary>The same for an area that tints only its nearest target.</summary>
    public void SetNearTgtArea(NearTgtArea area) => _aimed.Add(area);

    /// <summary>It stays the same for the whole battle.</summary>
    protected override void OnSingletonAwake() => DeviceSpec = (DevSpec)Quality.Level;

    private static IEnumerator Run(IEnumerator routine, Action? callback)
    {
        yield return routine;
        callback?.Invoke();
    }

    private static float SpeedOfMotions(bool internalStop)
    {
        if (!BattleLogicManager.Exists)
            return 1;
        return internalStop ? BattleLogicManager.Instance.TimeScaleInternalStop : BattleLogicManager.Instance.TimeScale;
    }

    private static IEnumerator Silence(IAudioStatus status)
    {
        while (!status.IsValid)
            yield return null;
        status.Stop();
    }
}
