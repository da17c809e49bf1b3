/*
 * Lets the player watch his MP fill while a mouse attacks, then has him place three cards in one
 * pause before he plays on alone.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>Who waits until there are enough MP can send a whole wave at once.</summary>
internal static class WaveLesson
{
    /// <summary>
    /// MP don't grow while time stands, so FullMp and its 3 cycles come before TimeStops, and
    /// UsualMp ends the gift. The three cards are the first of Deck, at 0, 1 and 2. Each one played
    /// is replaced from behind in its own place, so the others keep theirs. Columns 11 to 13 are
    /// behind a tower, where Place refuses rows below 5.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_09, ("がまんのゴロ", "Goro Patience"))
    {
        Deck = [ONI_T, TRUMPARC_T, CLOWN_T, KNIGHTWHITE_T, SHIELDSOLDIER_T, PIRATE_T, MOUSE_T, TRUMPSWORD_T],
        Level = 4,
        Script = Lesson.Of(
            Gym09battle,
            UsualMp,
            Frame(Target.MpGauge),
            Tell(("まだ まだ… MPを いっぱいに しよう。", "Not yet... Let your MP fill up."), Spot.MpGauge),
            FrameNothing,
            Attacks(MOUSE_T, (20, 11)),
            WaitInBattle(20),
            Tell(("敵が きても、タワーが まもってくれるよ。", "The towers can handle a few mice."), Spot.MpGauge),
            FullMp,
            WaitInBattle(3),
            UsualMp,
            TimeStops,
            Place(ONI_T, (12, 6), ("いまだ！ まず ゴーレム！", "Now! First the golem!"), isLoud: true),
            Place(TRUMPARC_T, (11, 5), ("うしろから どんぐり弓つかい！", "Archers behind it!")),
            Place(CLOWN_T, (13, 5), ("ピエロも いっしょに！", "And the jester too!")),
            TimeGoesOn,
            WaitInBattle(10),
            Attacks(TRUMPSWORD_T, (12, 10)),
            WaitInBattle(30),
            YourTurn(("だれにも とめられない！ もっと もっと おくりだそう！", "Nobody can stop them! Send even more!"), Tower.RivalMiddle)),
    };
}
