namespace Qel.Content.Tutorial.Battles;

internal static class ScriptedBattles
{
    public static readonly ScriptedBattle[] All = [FirstBattle.Battle];
}
