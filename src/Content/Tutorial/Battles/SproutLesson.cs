using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>Whoever leads the sproutlings past the cannons lets them run at the tower.</summary>
internal static class SproutLesson
{
    /// <summary>
    /// Tell waits in seconds, so the talk runs while TimeStops holds the sproutlings where 95
    /// cycles have brought them. FrameNothing has to come before the first Place, because a frame
    /// keeps the cards from being touched. Place finds KNIGHTWHITE_T at 0, SHIELDSOLDIER moves up
    /// into that place, and SHIELDSOLDIER_T is still found at 1. Without TimeGoesOn, the 45 cycles
    /// would wait for a card while none can be taken.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_07, ("めばえのメイ", "May Sprout"))
    {
        Deck = [KNIGHTWHITE_T, SHIELDSOLDIER_T, KNIGHTWHITE, TRUMPARC_T, SHIELDSOLDIER, MOUSE_T, CLOWN_T, PIRATE_T],
        Level = 4,
        Script = Lesson.Of(
            Gym07battle,
            Minions,
            WaitInBattle(95),
            TimeStops,
            Frame(Target.Minion),
            Tell(("めばえっこは タワーまで たどりつくと…", "When sproutlings get to a tower..."), Spot.InFrontOf(Tower.OwnMiddle)),
            Tell(("さいごに 走って たいあたり！", "...they take a last run at it!"), Spot.InFrontOf(Tower.OwnMiddle), isLoud: true),
            Frame(Target.VisitorCannon),
            Tell(("でも キャノンが じゃまをする。", "But these cannons are in the way."), Tower.RivalMiddle),
            FrameNothing,
            Place(KNIGHTWHITE_T, (12, 6), ("きのこナイトが 前に たてば あんぜん！", "With a knight in front they are safe!")),
            Place(SHIELDSOLDIER_T, (13, 6), ("なべぶたも いっしょに！", "And an armadillo beside him!")),
            TimeGoesOn,
            WaitInBattle(45),

            // One of them gets there now, so nothing may hang over it.
            YourTurn(("すきなカードで、めばえっこを つれていこう！", "Use any card to lead the sproutlings on!"), Tower.RivalLeft)),
    };
}
