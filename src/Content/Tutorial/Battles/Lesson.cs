using Qel.Content.Master;
using Qel.Shared.Master;
using static Qel.Content.Tutorial.Directions;

namespace Qel.Content.Tutorial.Battles;

/// <summary>What lessons have in common: a story comes first, then something is shown, and then the player wins by himself.</summary>
internal static class Lesson
{
    /// <param name="opening">Tells what it is about.</param>
    /// <param name="acts">What happens, and what the player does. His first card of his own choice is the last of it.</param>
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
