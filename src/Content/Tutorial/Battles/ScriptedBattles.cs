namespace Qel.Content.Tutorial.Battles;

internal static class ScriptedBattles
{
    public static readonly ScriptedBattle[] All =
    [
        FirstBattle.Battle,
        ShieldLesson.Battle, MouseLesson.Battle, ArcherLesson.Battle, TeamLesson.Battle, BreakLesson.Battle,
        HouseLesson.Battle, SproutLesson.Battle, GroundLesson.Battle, WaveLesson.Battle, WholeBattle.Battle,
    ];
}
