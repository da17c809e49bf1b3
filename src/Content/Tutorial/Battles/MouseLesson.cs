/*
 * Scripts a lesson in which two groups of mice surround one shooter. Both are placed during the
 * same stop, so they set off together and the duck has two targets from the start. Two more ducks
 * then come on the far left and right for the player's own turn.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>Many small ones get the better of a single shooter, who hits only one at a time.</summary>
internal static class MouseLesson
{
    /// <summary>
    /// The mice go to columns 9 and 15, three to either side of the duck in column 12.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_02, ("アヒルのポン", "Pon Duck"))
    {
        Deck = [MOUSE_T, MOUSE, TRUMPSWORD_T, WOLFPOP, MOUSETEAM, TRUMPSWORD, TRUMPARC_T, KNIGHTWHITE_T],
        Level = 4,
        Script = Lesson.Of(
            Gym02battle,
            Attacks(PIRATE_T, (12, 10)),
            WaitInBattle(15),
            TimeStops,
            Say(("コルクでっぽうアヒルは 1回に ひとりしか うてない。", "The Popgun Duck hits only one at a time."), Spot.Foe(Unit.PIRATE_T)),
            Wait(3),
            Hush,
            Place(MOUSE_T, (9, 6), ("ネズミを アヒルの 左へ！", "Mice to the duck's left!")),
            Place(MOUSE, (15, 6), ("こっちは 右へ！", "And these to its right!")),
            TimeGoesOn,
            WaitInBattle(45),

            // And again.
            Attacks(PIRATE_T, (4, 10)), Attacks(PIRATE_T, (20, 10)),
            YourTurn(("こんどは 2わ！ みんなで かこんじゃえ！", "Two ducks! Surround them with everybody!"), Tower.RivalMiddle)),
    };
}
