/*
 * Packs a single sheet of ready icons, a cup for each trophy rank counted from 0, and rows of one
 * to three stars.
 */
using Qel.Content.Kit;
using Qel.Engine;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>Small signs of what a team can do, and of what it has won.</summary>
internal static class TeamSigns
{
    public static SpriteSheet Make() => Sheet.Pack("Team",
    [
        ("Icon_CraftPoint01_02", Icons.IconGear), ("Icon_TrophyPoint01_02", Cup(3)), ("Team_RaidIcon_Mission01_01", Icons.IconMission),
        .. Enumerable.Range(0, Trophies.Names.Count).Select(rank => ($"Icon_TreasureTrophy{rank:00}_01", Cup(rank))),
        .. Enumerable.Range(1, 3).Select(count => ($"Icon_TreasureTrophyStar{count:00}_01", Stars(count))),
    ]);

    private static Picture Cup(int rank) => Icon(canvas =>
    {
        canvas.Scale(0.52f);
        Trophies.Draw(canvas, rank);
    });

    private static Picture Stars(int count) => new(76, 28, canvas =>
    {
        // Centres the row on 38, half the width: two stars stand at 26 and 50, three at 14, 38 and
        // 62.
        for (var i = 0; i < count; i++)
            canvas.Star(38 + (i - (count - 1) / 2f) * 24, 15, 12, Tint.Gold, 2.4f);
    });
}
