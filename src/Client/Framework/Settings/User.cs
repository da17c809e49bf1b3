/*
 * Adds two nested enums to GameSetting; their members count from 0 as declared.
 */
namespace Qel.Client.App;

public static partial class GameSetting
{
    public enum Graphic
    {
        Low,
        Middle,
        High,
    }
}

public static partial class GameSetting
{
    public enum BattleViewMode
    {
        Default,
        Popup,
        AR,
    }
}
