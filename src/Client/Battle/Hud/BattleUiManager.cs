namespace Qel.Client.App;

/// <summary>The root of the battle's HUD.</summary>
public sealed partial class BattleUiManager : SingletonBehaviour<BattleUiManager>;
