/*
 * Runs a free battle with one story and one hint, and places no card for the player, so the script
 * doesn't depend on the order of Deck.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>The last lesson: a battle like any other, against a rival who plays slowly. It has to be won.</summary>
internal static class WholeBattle
{
    /// <summary>
    /// The rival rests until the story is over, then looks at his hand every 9 seconds. Say leaves
    /// its balloon open, so Hush has to follow. End is written out because ScriptCheck reports a
    /// script without it.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_10, ("フェルト", "Felt"))
    {
        Deck = [KNIGHTWHITE_T, TRUMPARC_T, CENDRILLON_T, TRUMPSWORD_T, SHIELDSOLDIER_T, ALICE_T, GRYPHON_T, MOUSE_T],
        Level = 4, RivalThinking = 90, HasOpening = true,
        Script =
        [
            RivalRests, StillCamera,
            WaitInBattle(8),
            TimeStops, Story(Gym10battle), TimeGoesOn,
            RivalPlays,
            Say(("タワーを 2つ たおしたら きみの勝ち！", "Bring down two towers and you win!"), Tower.RivalMiddle, isLoud: true),
            WaitInBattle(50),
            Hush,
            WaitForResult(),
            End,
        ],
    };
}
