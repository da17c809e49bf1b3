using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstCardEnum;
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

            // A card becomes a friend.
            Say(("きのこ騎士を、まんなかへ はこんで！", "Carry the Mushroom Knight to the middle!"), Spot.Card(0)),
            Place(KNIGHTWHITE_T, (12, 5)),
            Hush,
            Attacks(MOUSE_T, (12, 9)),
            TimeGoesOn,
            WaitInBattle(40),

            // Friends cost MP.
            TimeStops,
            Frame(Target.MpGauge),
            Tell(("カードは MPを つかうよ。MPは 少しずつ たまる。", "Cards cost MP. They fill up little by little."), Spot.Screen(-340, -270)),
            FrameNothing,
            Say(("つぎは どんぐり弓兵。騎士の うしろへ！", "Now the Acorn Archers, behind the knight!"), Spot.Card(1)),
            Place(TRUMPARC_T, (12, 4)),
            Hush,
            TimeGoesOn,
            WaitInBattle(30),

            // Somebody in the way.
            Attacks(ONI_T, (12, 10)),
            WaitInBattle(15),
            TimeStops,
            Frame(Target.Oni),
            Tell(("ゴーレムだ！ 塔だけを ねらってくるぞ。", "A golem! It only cares for towers."), Spot.Foe(Unit.ONI_T), isLoud: true),
            FrameNothing,
            Say(("クッキー兵で、道を ふさごう！", "Block its way with Cookie Soldiers!"), Spot.Card(2)),
            Place(TRUMPSWORD_T, (12, 6)),
            Hush,
            TimeGoesOn,
            WaitInBattle(60),

            // A line.
            Joins(CENDRILLON_T, (4, 3)),
            WaitInBattle(35),
            Attacks(TRUMPSWORD_T, (4, 9)),
            WaitInBattle(15),
            Weaken(Tower.RivalLeft, 40), Weaken(Tower.RivalMiddle, 700),
            TimeStops,
            Drawing,
            Say(("ガラス靴リスが キラキラしたら、線を ひこう！", "The Slipper Squirrel sparkles: draw a line!"), Spot.Own(Unit.CENDRILLON_T), isLoud: true),
            Draw(Unit.CENDRILLON_T, -8, 4.5f),
            Hush,
            TimeGoesOn,
            WaitInBattle(40),

            // And now by himself.
            Weaken(Tower.RivalRight, 250), Weaken(Tower.RivalMiddle, 700),
            AllCards,
            Say(("あと1つ！ すきなカードで たおしちゃえ！", "One more! Use any cards you like!"), Tower.RivalRight, isLoud: true),
            Wait(4),
            Hush,
            WaitForResult(),
            Show(Extra.Confetti),
            End,
        ],
    };
}
