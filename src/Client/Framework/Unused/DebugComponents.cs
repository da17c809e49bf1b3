namespace Qel.Client;

/// <summary>Base of the displays that tell developers how the game is doing.</summary>
public class DebugInfo : Component;

/// <summary>Base of the developers' menus.</summary>
public abstract class DebugMenu : Component;

public sealed class DebugMenuConfig : DebugMenu;

public sealed class DebugMenuConsole : DebugMenu;

public sealed class DebugMenuFramework : DebugMenu;

public sealed class DebugMenuRoot : DebugMenu;

/// <summary>Marks where failures are collected; the engine logs them by itself.</summary>
public sealed class ExceptionHandler : Component;

/// <summary>Marks where failures are shown.</summary>
public sealed class ExceptionInfo : Component;
