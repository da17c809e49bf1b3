using Qel.Shared.Master;
using static Qel.Content.Tutorial.Directions;

namespace Qel.Content.Tutorial.Battles;

/// <summary>What lessons have in common: a story, something to learn, and a battle that the player wins.</summary>
internal static class Lesson
{
    /// <param name="opening">Tells what it is about.</param>
    /// <param name="acts">What happens, and what the player does, up to his first card of his own choice.</param>
    public static Direction[] Of(MstTutorialDramaEnum opening, params Direction[] acts) =>
    [
        RivalRests, NoMinions, NoCards, NoDrawing, StillCamera,
        WaitInBattle(8),
        TimeStops, Story(opening), FullMp, TimeGoesOn,
        .. acts,
        WaitInBattle(50),
        Say(("タワーを 2つ たおしたら きみの勝ち！", "Bring down two towers and you win!"), Tower.RivalMiddle, isLoud: true),
        WaitInBattle(40),
        Hush,
        WaitForResult(),
        End,
    ];
}
