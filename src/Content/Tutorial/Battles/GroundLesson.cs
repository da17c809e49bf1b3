/*
 * Scripts a lesson about two kinds of ground, each with its own attack and its own card to place.
 * The bush comes first, in column 12, then the embers in column 4. Afterwards both attackers
 * return together for the player's own turn, the soldiers now in column 20, which mirrors 4 around
 * the middle.
 */
using Qel.Shared.Master;
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>The ground plays along: bushes hide, embers burn.</summary>
internal static class GroundLesson
{
    /// <summary>
    /// The positions belong to this Stage: (12, 6) is meant to lie in the bush and (4, 5) just in
    /// front of the embers. With another Stage or other positions the balloons would no longer be
    /// true.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_08, ("かくれんぼのリン", "Lynn Hideaway"))
    {
        Deck = [MOUSE_T, SHIELDSOLDIER_T, TRUMPARC_T, KNIGHTWHITE_T, MOUSE, SHIELDSOLDIER, CLOWN_T, PIRATE_T],
        Level = 4, Stage = MstStageEnum.tut_normal02,
        Script = Lesson.Of(
            Gym08battle,
            Attacks(PIRATE_T, (12, 11)),
            WaitInBattle(8),
            TimeStops,
            Place(MOUSE_T, (12, 6), ("しげみに はいると、アヒルには 見えない！", "The duck can't see mice in the bush!")),
            TimeGoesOn,
            WaitInBattle(45),

            // Hot feet.
            Attacks(TRUMPSWORD_T, (4, 10)),
            WaitInBattle(10),
            TimeStops,
            Place(SHIELDSOLDIER_T, (4, 5), ("炭の 手前に なべぶたを おこう！", "Put the armadillo right in front of the embers!")),
            TimeGoesOn,
            WaitInBattle(35),
            Tell(("あちち！ クッキーが こげちゃう！", "Ouch! The cookies are burning!"), Spot.Own(Unit.SHIELDSOLDIER_T), isLoud: true),
            WaitInBattle(20),

            // And again.
            Attacks(TRUMPSWORD_T, (20, 10)), Attacks(PIRATE_T, (12, 11)),
            YourTurn(("しげみと 炭を うまく つかって！", "Make good use of bush and embers!"), Tower.RivalMiddle)),
    };
}
