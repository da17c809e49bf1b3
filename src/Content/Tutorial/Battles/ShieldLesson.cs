/*
 * Scripts a lesson in which a shield holds a wolf while archers shoot from behind. Both cards are
 * placed during one stop, so the archers are in position before the wolf moves on. A second wolf
 * then comes on the other side, and the player answers it with cards of his own choice.
 */
using static Qel.Content.Tutorial.Directions;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Tutorial.Battles;

/// <summary>A shield stops who comes running, and archers behind it have time to shoot.</summary>
internal static class ShieldLesson
{
    /// <summary>
    /// Wolf, shield and archers share column 4: the shield in row 6 meets the wolf from row 11
    /// before the archers in row 5.
    /// </summary>
    public static readonly ScriptedBattle Battle = new(GYM_01, ("オオカミのガロ", "Garo Wolf"))
    {
        Deck = [SHIELDSOLDIER_T, TRUMPARC_T, PIRATE_T, SHIELDSOLDIER, TRUMPARC, KNIGHTWHITE_T, CLOWN_T, MOUSE_T],
        Level = 4,
        Script = Lesson.Of(
            Gym01battle,
            Attacks(WOLF_T, (4, 11)),
            WaitInBattle(15),
            TimeStops,
            Place(SHIELDSOLDIER_T, (4, 6), ("オオカミだ！ なべぶたで うけとめよう！", "A wolf! Catch it with the Pot-lid Armadillo!")),
            Place(TRUMPARC_T, (4, 5), ("どんぐり弓つかいは そのうしろへ！", "And the Acorn Archers right behind!")),
            TimeGoesOn,
            WaitInBattle(25),
            Tell(("ごつん！ なべぶたは びくともしない！", "Bonk! The lid holds!"), Spot.Own(Unit.SHIELDSOLDIER_T), isLoud: true),
            WaitInBattle(50),

            // And again.
            Attacks(WOLF_T, (20, 11)),
            YourTurn(("右からも きた！ こんどは きみが まもって！", "One more on the right! This time it's up to you!"), Tower.OwnRight)),
    };
}
