/*
 * Picks the souvenir for a feat and its count: Of looks for a title first, then for a place in
 * _others, which decides between stamp and picture. Only exact counts match.
 */
using static Qel.Content.Master.Missions.Feat;

namespace Qel.Content.Master.Missions;

/// <summary>
/// What the goals of chains pay to be shown to others: titles for the great ones, stamps and pictures for those on the
/// way.
/// </summary>
internal static class Souvenirs
{
    private const int FirstStamp = 5;
    private const int LastStamp = 16;
    /// <summary>
    /// Also the place in _others where the pictures start, so a stamp added there needs LastStamp
    /// raised with it.
    /// </summary>
    private const int Stamps = LastStamp - FirstStamp + 1;
    private const int FirstIcon = 10024;

    private static readonly Dictionary<(Feat, int), int> _titles = new()
    {
        [(Unpack, 100)] = 1, [(Raise, 100)] = 2, [(Buy, 50)] = 3, [(Watch, 50)] = 4, [(Climb, 3000)] = 5, [(Battle, 100)] = 6,
        [(Shine, 200)] = 7, [(Play, 2000)] = 8, [(Craft, 30)] = 9,
        [(Win, 3)] = 11, [(Win, 20)] = 12, [(Win, 100)] = 13, [(Topple, 10)] = 21, [(Topple, 50)] = 22, [(Topple, 200)] = 23,
        [(Draw, 20)] = 31, [(Draw, 200)] = 32, [(Draw, 1000)] = 33, [(Collect, 25)] = 41, [(Collect, 40)] = 42, [(Collect, 60)] = 43,
    };

    /// <summary>First the stamps, then the pictures.</summary>
    private static readonly (Feat, int)[] _others =
    [
        (Battle, 5), (Play, 50), (Shine, 5), (Unpack, 3), (Raise, 3), (Craft, 3),
        (Buy, 1), (Watch, 1), (Climb, 100), (Climb, 400), (Climb, 1200), (Follow, 1),

        (Battle, 30), (Play, 500), (Shine, 50), (Unpack, 20), (Raise, 20), (Craft, 10),
        (Buy, 10), (Watch, 10), (Climb, 200), (Climb, 800), (Climb, 1600), (Climb, 2200),
    ];

    public static Reward? Of(Feat feat, int count)
    {
        if (_titles.TryGetValue((feat, count), out var title))
            return Reward.Title(title);

        // Places 0 to 11 give stamps 5 to 16, and places 12 to 23 give icons 10024 to 10035. So
        // (Play, 50) at place 1 pays stamp 6, and (Battle, 30) at place 12 pays icon 10024. A pair
        // that is not listed has index -1 and pays nothing.
        return Array.IndexOf(_others, (feat, count)) switch
        {
            < 0 => null,
            < Stamps and var stamp => Reward.Stamp(FirstStamp + stamp),
            var place => Reward.Icon(FirstIcon + place - Stamps),
        };
    }
}
