/*
 * Gathers the scripted battles in one array, and in another the scripts that explain a result,
 * each under a name.
 */
using static Qel.Content.Tutorial.Directions;

namespace Qel.Content.Tutorial.Battles;

/// <summary>
/// A battle that is missing from All can't be found through it, so a new lesson needs an entry here
/// besides its own class.
/// </summary>
internal static class ScriptedBattles
{
    public static readonly ScriptedBattle[] All =
    [
        FirstBattle.Battle, ShownBattles.Prologue, ShownBattles.Second, ShownBattles.Practice,
        ShieldLesson.Battle, MouseLesson.Battle, ArcherLesson.Battle, TeamLesson.Battle, BreakLesson.Battle,
        HouseLesson.Battle, SproutLesson.Battle, GroundLesson.Battle, WaveLesson.Battle, WholeBattle.Battle,
    ];

    /// <summary>Scripts that explain a result of usual battles, by the names by which it asks for them.</summary>
    public static readonly (string Name, Direction[] Script)[] Results =
    [
        ("ResultMastery",
        [
            Frame(Target.ResultMastery),
            Tell(("バトルに出たカードは、マスタリーが ふえるよ。", "Cards grow in mastery with each battle."), Spot.Screen(-330, -20)),
            Tell(("いっぱいになったら、ごほうびが もらえる！", "Fill a gauge to get a reward!"), Spot.Screen(-330, -20), isLoud: true),
            FrameNothing,
            End,
        ]),
    ];
}
