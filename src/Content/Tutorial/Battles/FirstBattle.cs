using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>The player's very first battle: towers, cards, MP, a line, and then he wins by himself.</summary>
internal static class FirstBattle
{
    public static readonly ScriptedBattle Battle = new(STEP1_BATTLE, ("フェルト", "Felt"))
    {
        Deck = [KNIGHTWHITE_T, TRUMPARC_T, TRUMPSWORD_T, SHIELDSOLDIER_T, CLOWN_T, MOUSE_T, WOLF_T, CENDRILLON_T],
        // The middle tower stands until the player's friends there have had enough time for it.
        Level = 5, RivalTowerLevel = 7, BeginsWhite = true,
        Script =
        [
            RivalRests, NoMinions, NoDrawing, NoCards, StillCamera,
            Weaken(Tower.RivalRight, 250), // for the end
            Clear,
            Wait(1),

            // Two towers win.
            TimeStops,
            Frame(Target.VisitorTower),
            Tell(("むこうの タワーを 2つ たおせば、\nきみの勝ち！", "Bring down two of these towers and you win!"), Tower.RivalMiddle),
            FrameNothing,

            // A card becomes a friend.
            Place(KNIGHTWHITE_T, (12, 6), ("きのこナイトを、\nまんなかへ はこんで！", "Drag the Mushroom Knight to the middle!")),
            Attacks(MOUSE_T, (12, 9)),
            TimeGoesOn,
            WaitInBattle(40),

            // Friends cost MP.
            TimeStops,
            Frame(Target.MpGauge),
            Tell(("カードは MPを つかうよ。\nMPは 少しずつ たまる。", "Cards cost MP. It fills up little by little."), Spot.MpGauge),
            FrameNothing,
            Place(TRUMPARC_T, (12, 6), ("つぎは どんぐり弓つかい。\nナイトの うしろへ！", "Now the Acorn Archers, behind the knight!")),
            TimeGoesOn,
            WaitInBattle(30),

            // Somebody in the way.
            Attacks(ONI_T, (12, 10)),
            WaitInBattle(15),
            TimeStops,
            Frame(Target.Oni),
            Tell(("ゴーレムだ！\nタワーだけを ねらってくるぞ。", "A golem! It only cares about towers."), Spot.Foe(Unit.ONI_T), isLoud: true),
            FrameNothing,
            Place(TRUMPSWORD_T, (12, 6), ("クッキーのへいたいで、\n道を ふさごう！", "Block its way with Cookie Soldiers!")),
            TimeGoesOn,
            WaitInBattle(60),

            // A line.
            Joins(CENDRILLON_T, (4, 3)),
            WaitInBattle(12),
            Say(("ガラスぐつリスが、\n自分から たすけに 来たよ！", "The Slipper Squirrel came to help, all by herself!"), Spot.InFrontOf(Tower.OwnLeft)),
            WaitInBattle(23),
            Attacks(TRUMPSWORD_T, (4, 9)),
            WaitInBattle(10),
            Hush,
            WaitInBattle(17),
            TimeStops,
            Frame(Target.DrawString),
            Tell(("ガラスぐつリスの\n力が たまった！", "The Slipper Squirrel is ready!"), Spot.Own(Unit.CENDRILLON_T), isLoud: true),
            FrameNothing,
            Drawing,
            Say(("リスから タワーまで、\n線を ひいて！", "Draw a line from her to the tower!"), Spot.Below(Unit.CENDRILLON_T)),
            Draw(Unit.CENDRILLON_T, -8, 5.5f, radius: 3),
            Hush,
            Show(Extra.SpeedLine),
            TimeGoesOn,
            WaitInBattle(7),
            Weaken(Tower.RivalLeft, 40), // she hits it now
            WaitInBattle(8),
            Hide(Extra.SpeedLine),
            WaitInBattle(25),

            // And now by himself.
            Fell(Tower.RivalLeft),
            WaitInBattle(15), // the score is read first
            YourTurn(("あと1つ！\nすきなカードで たおしちゃえ！", "One more! Use any cards you like!"), Tower.RivalRight),
            UsualMp,
            WaitForResult(),
            End,
        ],
        Result =
        [
            Tell(("勝つと ポイントと 宝箱が もらえるよ！", "Wins bring points and chests!"), BelowRewards, isLoud: true, hasGuide: true),
            End,
        ],
    };

    /// <summary>The balloon points at both, league points and chest, and covers neither.</summary>
    private static Spot BelowRewards => Spot.Screen(190, -199) with { Tail = Tail.TopLeft };
}
