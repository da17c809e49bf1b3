using Qel.Content.Master;
using Qel.Shared.Master;
using static Qel.Content.Tutorial.Directions;

namespace Qel.Content.Tutorial.Battles;

/// <summary>What lessons have in common: a story comes first, then something is done, and two towers fall for it.</summary>
internal static class Lesson
{
    /// <param name="opening">Tells what it is about.</param>
    /// <param name="praise">For whoever has come to the end.</param>
    /// <param name="acts">What happens, and what the player does.</param>
    public static Direction[] Of(MstTutorialDramaEnum opening, Text praise, params Direction[] acts) =>
    [
        RivalRests, NoMinions, NoCards, NoDrawing, StillCamera,
        WaitInBattle(8),
        TimeStops, Story(opening), FullMp, TimeGoesOn,
        .. acts,
        Hush, NoCards,
        Say(praise, Spot.Screen(-60, 110), isLoud: true, hasGuide: true),
        Show(Extra.Confetti),
        Fell(Tower.RivalLeft), Fell(Tower.RivalMiddle),
        WaitForResult(2),
        Hush,
        End,
    ];
}
