/*
 * Scripts the lesson in which a line interrupts a rival star. Lesson.Of begins with cards, drawing
 * and the rival switched off, so the acts enable what they need: Drawing comes before the player's
 * line, and RivalPlays before his own turn. From then on the rival may act, and NeverPlaces keeps
 * him from adding units to the scripted ones.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>A line that hits a star which is ready to draw makes it begin anew.</summary>
internal static class BreakLesson
{
    /// <summary>The rival draws, but places nobody.</summary>
    private const int NeverPlaces = 30_000;

    /// <summary>
    /// The 62 before the second stop has to end while ARTHUR_T is getting ready to draw, as the
    /// balloon says so and the line must hit him then. Place has no text of its own here; the Say
    /// before it asks for the card.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_05, ("ケロ王子", "Prince Ribbit"))
    {
        Deck = [CENDRILLON_T, SHIELDSOLDIER_T, CENDRILLON, TRUMPARC_T, KNIGHTWHITE_T, MOUSE_T, CLOWN_T, PIRATE_T],
        Level = 4, RivalThinking = NeverPlaces,
        Script = Lesson.Of(
            Gym05battle,
            Attacks(ARTHUR_T, (12, 13)),
            TimeStops,
            Say(("ガラスぐつリスで むかえうとう！", "Send out the Slipper Squirrel!"), Tower.RivalMiddle), // over the card, it would hide the way
            Place(CENDRILLON_T, (10, 3)),
            Hush,
            TimeGoesOn,
            WaitInBattle(62),
            TimeStops,
            Frame(Target.DrawBreak),
            Tell(("かえる王子が キラキラ… 大わざが くるぞ！", "The Frog Prince sparkles... a big move is coming!"), Spot.Foe(Unit.ARTHUR_T)),
            FrameNothing,
            Drawing,
            Say(("さきに 線を ぶつけて、とめちゃえ！", "Hit him with a line first and break it!"), Spot.Below(Unit.CENDRILLON_T), isLoud: true),
            Draw(Unit.CENDRILLON_T, 0, 6, radius: 2),
            Hush,
            TimeGoesOn,
            WaitInBattle(40),

            // And again.
            Attacks(ARTHUR_T, (20, 12)),
            RivalPlays,
            YourTurn(("もうひとり！ リスを よんで、線を ひこう！", "Another one! Call a squirrel and draw!"), Tower.RivalRight)),
    };
}
