/*
 * Declares debug menus and components that mostly add nothing to their base types, so what they do
 * comes from DebugMenu, DebugInfo, Component or QelBehaviour.
 */
namespace Qel.Client.App;

public sealed class DebugMenuAssetManager : DebugMenu;

public sealed class DebugMenuBattle : DebugMenu
{
    public enum State
    {
        Menu,
        Unit,
        Com,
    }
}

public sealed class DebugMenuPurchase : DebugMenu;

/// <summary>Base of the menus that belong to one screen of the game.</summary>
public abstract class OvDebugMenu : DebugMenu;

public sealed class DebugMenuHome : OvDebugMenu;

public sealed class DebugMenuTitle : OvDebugMenu;

public sealed class OvDebugInfo : DebugInfo;

public sealed class DebugMenuBattleCom;

public sealed class DebugCharaRender : Component;

public sealed class AssetLoadTest : Component;

public sealed class Ball : Component;

public sealed class DebugSafeArea : QelBehaviour
{
    /// <summary>
    /// False unless the object initializer sets it; it can't change afterwards.
    /// </summary>
    public bool IsDebugSafeArea { get; init; }
}

public sealed class MenuDebugManager : Component
{
    /// <summary>
    /// Empty rather than null if nobody sets it, so it can be enumerated without a check.
    /// </summary>
    public IReadOnlyList<SceneObject> WindowContentsSample { get; init; } = [];

    public void CreateWindowTest()
    {
    }
}
