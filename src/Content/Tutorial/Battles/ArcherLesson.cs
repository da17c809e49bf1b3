/*
 * Scripts one lesson as an ordered list of directions, which Lesson.Of wraps in a shared beginning
 * and end. The knight fails against a flier first, then the player places archers while time
 * stands still, and at last two fliers come at once. Time has to be running when the acts end,
 * because Lesson.Of goes on with WaitInBattle.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>Swords don't reach who flies. Archers do.</summary>
internal static class ArcherLesson
{
    /// <summary>
    /// Knight, flier and archers share column 12, so that they meet.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_03, ("ミツバチのブン", "Buzz Bee"))
    {
        Deck = [TRUMPARC_T, PIRATE_T, TRUMPARC, CLOWN_T, PIRATE, GRYPHON_T, KNIGHTWHITE_T, MOUSE_T],
        Level = 4,
        Script = Lesson.Of(
            Gym03battle,
            Joins(KNIGHTWHITE_T, (12, 5)),
            Attacks(GRYPHON_T, (12, 11)),
            WaitInBattle(30),
            TimeStops,
            Tell(("空の ハチには、剣が とどかない！", "A sword can't reach a bee in the air!"), Spot.Own(Unit.KNIGHTWHITE_T)),
            Place(TRUMPARC_T, (12, 5), ("どんぐり弓つかいなら とどくよ！", "But the Acorn Archers can!")),
            TimeGoesOn,
            WaitInBattle(50),

            // And again.
            Attacks(GRYPHON_T, (4, 11)), Attacks(GRYPHON_T, (20, 11)),
            YourTurn(("ハチが 2ひき！ とびどうぐで むかえうて！", "Two more bees! Send everybody who shoots!"), Tower.RivalMiddle)),
    };
}
