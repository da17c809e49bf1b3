/*
 * Has the player set a shield and a star in one column, then draw a line from the star once she
 * has charged. The directions share one Hand, which finds the cards and counts the cycles that
 * Draw checks.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>A sturdy one in front, a star behind: she has time to charge, and sweeps the field.</summary>
internal static class TeamLesson
{
    /// <summary>
    /// After ALICE_T is placed, 35 + 25 = 60 cycles pass, and Draw throws if that is less than 10 +
    /// 10 times her Charge, so shorter waits can break the script. Row 5 is the nearest one Place
    /// allows her, since column 12 is behind a tower (12 % 8 = 4).
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_04, ("クッキーのモカ", "Mocha Cookie"))
    {
        Deck = [SHIELDSOLDIER_T, ALICE_T, KNIGHTWHITE_T, TRUMPARC_T, SHIELDSOLDIER, MOUSE_T, CLOWN_T, PIRATE_T],
        Level = 4,
        Script = Lesson.Of(
            Gym04battle,
            Attacks(TRUMPSWORD_T, (12, 11)),
            WaitInBattle(10),
            TimeStops,
            Place(SHIELDSOLDIER_T, (12, 6), ("前には かたい なべぶた！", "In front, the sturdy Armadillo!")),
            Place(ALICE_T, (12, 5), ("うしろに ほしよみネコ！", "Behind it, the Stargazer Cat!")),
            TimeGoesOn,
            WaitInBattle(35),
            Attacks(TRUMPSWORD_T, (12, 11)),
            WaitInBattle(25),
            TimeStops,
            Drawing,
            Say(("ネコが キラキラ！ 敵の ほうへ 線を ひいて！", "The cat sparkles! Draw a line to the foes!"), Spot.Below(Unit.ALICE_T), isLoud: true),
            Draw(Unit.ALICE_T, 0, 2.5f, radius: 2),
            Hush,
            TimeGoesOn,
            WaitInBattle(30),

            // And now they march.
            YourTurn(("なかまを よんで、タワーまで すすめ！", "Call friends and march to the tower!"), Tower.RivalMiddle)),
    };
}
