using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>What the whole battle shares: its kind, the local player, and all views that follow the simulation.</summary>
public sealed partial class GameManager : SingletonBehaviour<GameManager>
{
    public const int MyColor = 0;
    public const int EnemyColor = 1;
    public const int RaidColor = 2;

    private const int FirstRaidUnit = 60000;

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

    public void SetMyPlayerType(PlayerType type) => (MyPlayerType, MyTeam) = (type, GetTeamType(type));

    /// <summary>The variant of colours that a model wears.</summary>
    public int GetColor(TeamType team, int unitId = 0) =>
        unitId >= FirstRaidUnit ? RaidColor : team == MyTeam ? MyColor : EnemyColor;

    public int GetColor(PlayerType player, int unitId = 0) => GetColor(GetTeamType(player), unitId);

    /// <summary>The rules of this battle.</summary>
    public MstModeRuleRecord? GetMstModeRuleRecord() =>
        _mstModeRuleRecord ??= BattleMaster.Get<MstModeRuleRecord>(ServerMediator.Current.GetModeRuleId());

    public void InitBattleBookKeepData() => BattleBookKeepData = new();

    /// <summary>It stays the same for the whole battle.</summary>
    protected override void OnSingletonAwake() => DeviceSpec = (DevSpec)Quality.Level;
}
