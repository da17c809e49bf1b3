using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>Short battles that no screen leads to. The gallery shows them.</summary>
internal static class ShownBattles
{
    /// <summary>Nothing to do but to look on.</summary>
    public static readonly ScriptedBattle Prologue = new(STEP0_BATTLE, ("フェルト", "Felt"))
    {
        Deck = [KNIGHTWHITE_T, ALICE_T, WOLF_T, TRUMPARC_T, CENDRILLON_T, CLOWN_T, MOUSE_T, TRUMPSWORD_T],
        Level = 5, BeginsWhite = true,
        Script =
        [
            RivalRests, NoMinions, NoDrawing, NoCards,
            Show(Extra.OutofOperation),
            Clear,
            Joins(KNIGHTWHITE_T, (12, 5)), Joins(WOLF_T, (4, 5)), Joins(TRUMPARC_T, (12, 3)),
            Attacks(TRUMPSWORD_T, (12, 9)), Attacks(ONI_T, (4, 10)),
            WaitInBattle(25),
            Follow(Unit.KNIGHTWHITE_T, 2.5f), LookAtAll,
            Show(Extra.SpeedLine), Shake(),
            Fell(Tower.RivalMiddle),
            WaitInBattle(30),
            Hide(Extra.SpeedLine),
            ClearField,
            Whiten,
            Wait(1.2f),
            ClearAtOnce,
            End,
        ],
    };

    /// <summary>What walks and shoots by itself, and whom one has to disturb.</summary>
    public static readonly ScriptedBattle Second = new(STEP2_BATTLE, ("もりのクマ", "Forest Bear"))
    {
        Deck = [TRUMPSWORD_T, KNIGHTWHITE_T, TRUMPARC_T, SHIELDSOLDIER_T, CLOWN_T, MOUSE_T, WOLF_T, GRYPHON_T],
        HasOpening = true,
        Script =
        [
            RivalRests, NoCards, Minions,
            WaitInBattle(85),
            TimeStops,
            Frame(Target.Minion),
            Tell(("めばえっこは、タワーから ひとりでに 出てくる。", "Sproutlings come out of towers by themselves."), Spot.Screen(0, 60)),
            Frame(Target.VisitorCannon),
            Tell(("キャノンは、近づくと うってくるよ。", "The cannons shoot at whoever comes near."), Spot.Screen(0, 60) with { Tail = Tail.TopLeft }),
            FrameNothing,
            TimeGoesOn,
            Attacks(ARTHUR_T, (12, 9)),
            WaitInBattle(20),
            TimeStops,
            Frame(Target.DrawBreak),
            Tell(("王子が 線を ひく前に、じゃましよう！", "Stop the prince before he draws!"), Spot.Foe(Unit.ARTHUR_T)),
            FrameNothing,
            FullMp,
            Place(TRUMPSWORD_T, (12, 6)),
            TimeGoesOn, UsualMp,
            AllCards,
            Fell(Tower.RivalLeft), Fell(Tower.RivalRight),
            WaitForResult(),
            Show(Extra.Confetti),
            Wait(1.5f),
            End,
        ],
    };

    /// <summary>Free practice: everything is allowed, and nobody lacks MP.</summary>
    public static readonly ScriptedBattle Practice = new(GYM_TEST, ("うさぎのポポ", "Popo Rabbit"))
    {
        Deck = [TRUMPSWORD_T, KNIGHTWHITE_T, CENDRILLON_T, TRUMPARC_T, CLOWN_T, MOUSE_T, WOLF_T, GRYPHON_T],
        HasOpening = true,
        Script = [RivalPlays, Minions, Drawing, AllCards, FullMp, WaitForResult(), End],
    };
}
