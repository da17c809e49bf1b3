/*
 * Scripts a lesson in which the player builds a house, sees mice come out and then guards it with
 * a cannon. The house is placed before the first attack, and 40 + 20 passes before the balloon
 * about the mice, so that some are there to be seen. Time keeps running during that balloon and
 * stops only for the cannon.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>A house stays where it is, and new friends come out of it all the time.</summary>
internal static class HouseLesson
{
    /// <summary>
    /// The cannon stands four columns beside the house, and the last attackers come down its
    /// column, 16.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_06, ("チーズのミミ", "Mimi Cheese"))
    {
        Deck = [HOUSEMOUSE, CANON, KNIGHTWHITE_T, TRUMPARC_T, SHIELDSOLDIER_T, MOUSE_T, CLOWN_T, PIRATE_T],
        Level = 4,
        Script = Lesson.Of(
            Gym06battle,
            TimeStops,
            Place(HOUSEMOUSE, (12, 5), ("チーズの家を まんなかに たてよう！", "Build a Cheese House in the middle!")),
            TimeGoesOn,
            WaitInBattle(40),
            Attacks(PIRATE_T, (12, 11)),
            WaitInBattle(20),
            Tell(("ネズミが どんどん でてくるよ！", "Mice keep rolling out!"), Spot.InFrontOf(Tower.OwnMiddle), isLoud: true),
            WaitInBattle(10),
            TimeStops,
            Place(CANON, (16, 5), ("どんぐりたいほうは 家を まもってくれる！", "An Acorn Cannon guards the house!")),
            TimeGoesOn,
            WaitInBattle(20),

            // And now they march.
            Attacks(TRUMPSWORD_T, (16, 11)),
            YourTurn(("なかまを よんで、ネズミと、とつげき！", "Call friends and charge with the mice!"), Tower.RivalMiddle)),
    };
}
