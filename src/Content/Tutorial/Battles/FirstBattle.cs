using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstStageEnum;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>The player's very first battle: towers, cards, MP, a line, and then he wins by himself.</summary>
internal static class FirstBattle
{
    public static readonly ScriptedBattle Battle = new(STEP1_BATTLE, ("フェルト", "Felt"))
    {
        Deck = [KNIGHTWHITE_T, TRUMPARC_T, TRUMPSWORD_T, SHIELDSOLDIER_T, CENDRILLON_T, CLOWN_T, MOUSE_T, WOLF_T],
        Level = 5, BeginsWhite = true,
        Script =
        [
            RivalRests, NoMinions, NoDrawing, NoCards, StillCamera,
            Clear,
            Wait(1),

            // Two towers win.
            TimeStops,
            Frame(Target.VisitorTower),
            Tell(("むこうの塔を 2つ たおせば、きみの勝ち！", "Bring down two of these towers and you win!"), Tower.RivalMiddle),
            FrameNothing,

            // Cards.
            Say(("きのこ騎士を、まんなかへ はこんで！", "Carry the Mushroom Knight to the middle!"), Spot.Card(0)),
            Place(KNIGHTWHITE_T, (12, 5)),
            Hush,
            TimeGoesOn,
            End,
        ],
    };
}
