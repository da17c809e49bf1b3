/*
 * Lists the looks of the four stadiums as plain data: colours, the outline of a sign, and the
 * things that stand around. Trees, Small, Pillar and Landmark hold methods that take a Clay, so
 * filling this table sculpts nothing; a shape is made when such a method is called, as Collage.Add
 * does for a shape it has not met yet. The entries keep one scheme: four sky colours, four
 * pennants, three hills, two patches, and four things each in Trees and Small. The four methods
 * given as Landmark put up the same monitor frame through Landmarks.Frame.
 */
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;

namespace Qel.Content.Scenery;

/// <summary>The four places: a clearing in the morning, a grove of toadstools, an orchard in the evening, a hill at night.</summary>
internal sealed partial record Arena
{
    /// <summary>
    /// Filled once, when the type is initialized, and shared by whoever reads it. The readonly
    /// guards only the reference: an element or an inner array could still be overwritten, and
    /// everybody would see the change.
    /// </summary>
    public static readonly Arena[] All =
    [
        new("Stadium_Clearing")
        {
            // Sky holds Color values, the type that Collage.AddSky blends from the lowest colour
            // to the highest. The other colours stay plain numbers with red in the top one of
            // three bytes, which is how Collage.Flat takes them apart.
            Sky = [Color.Rgb(0xE9F8E4), Color.Rgb(0xB5E6F7), Color.Rgb(0x6FC4F5), Color.Rgb(0x4FA8EE)],
            Cloud = 0xFFFFFF, Pennants = [0xF2A93B, 0xFFF1DA, 0x6FBF4B, 0xC9743A],
            Hills = [0xBDE7B0, 0x9FDB8C, 0x86CE74],
            Grass = 0x6DBB55, Patches = [0x62AF4E, 0x7AC660],
            Plaza = (0xB98A55, 0xEBD3A0, 0xDDBE84),
            Sign =
            [
                P(0, 2.1f), P(0.7f, 1.7f), P(1.5f, 1.3f), P(1.7f, 0.6f), P(1.3f, 0.3f), P(1.1f, -0.7f), P(0, -1.9f),
                P(-1.1f, -0.7f), P(-1.3f, 0.3f), P(-1.7f, 0.6f), P(-1.5f, 1.3f), P(-0.7f, 1.7f),
            ],
            Stand = (0xE9C48E, 0xC9955C),
            Trees = [Plants.RoundTree, Plants.RoundTree, Plants.AppleTree, Plants.Pine],
            Small = [Plants.Bush, Plants.Flowers, Plants.Stump, Plants.Flowers],
            Pillar = Landmarks.AcornPost, Landmark = Landmarks.GreatOak,
        },
        new("Stadium_Grove")
        {
            Sky = [Color.Rgb(0xE8F2C4), Color.Rgb(0x9AD9C2), Color.Rgb(0x4BA3A8), Color.Rgb(0x2C6E8C)],
            Cloud = 0xD5F3DE, Pennants = [0xEE5A48, 0xFFF1DA, 0x62E6D2, 0xF5A25C],
            Hills = [0x86CDB4, 0x5DB09A, 0x3F927F],
            Grass = 0x3F8F6C, Patches = [0x388362, 0x4C9F78],
            Plaza = (0x7B5A6E, 0xD9B7A6, 0xE58E7E),
            Sign =
            [
                P(0, 1.7f), P(1.3f, 1.3f), P(2, 0.3f), P(1.9f, -0.1f), P(0.6f, -0.2f), P(0.7f, -1.6f),
                P(-0.7f, -1.6f), P(-0.6f, -0.2f), P(-1.9f, -0.1f), P(-2, 0.3f), P(-1.3f, 1.3f),
            ],
            Stand = (0xF3D9B8, 0xC98D78),
            Trees = [Landmarks.TallToadstool, Plants.Pine, Plants.Pine, Landmarks.TallToadstool],
            Small = [Plants.Toadstool, Landmarks.GlowingToadstools, Plants.Bush, Landmarks.GlowingToadstools],
            Pillar = Landmarks.MushroomLamp, Landmark = Landmarks.ToadstoolHall,
        },
        new("Stadium_Orchard")
        {
            Sky = [Color.Rgb(0xFFF3C4), Color.Rgb(0xFFD98A), Color.Rgb(0xFFB277), Color.Rgb(0xF58F86)],
            Cloud = 0xFFF0D0, Pennants = [0xFFF1DA, 0xF58F4C, 0xFFC531, 0xE0647A],
            Hills = [0xF7D487, 0xE6C169, 0xC9B85A],
            Grass = 0xA9BF4E, Patches = [0x9CB346, 0xBBCD5C],
            Plaza = (0xC07A2C, 0xFFD673, 0xF5B63E),
            Sign = Star(1.8f, 1.8f, 3),
            Stand = (0xFFE0A3, 0xE0A04E),
            Trees = [Plants.AppleTree, Plants.AutumnTree, Plants.BlossomTree, Plants.AutumnTree],
            Small = [Landmarks.Sunflowers, Landmarks.HoneyPot, Plants.Flowers, Landmarks.Sunflowers],
            Pillar = Landmarks.HoneyPost, Landmark = Landmarks.GreatHive,
        },
        new("Stadium_Hilltop")
        {
            Sky = [Color.Rgb(0xFFB9C8), Color.Rgb(0xA87FE0), Color.Rgb(0x5A4BB8), Color.Rgb(0x2E2A78)],
            Cloud = 0xC9A8F2, Pennants = [0xFFD94F, 0x8FE3FF, 0xFFB9E0, 0xFFFFFF],
            Hills = [0xB59BEA, 0x8F7BD8, 0x7563C4],
            Grass = 0x7E72CC, Patches = [0x7468C2, 0x8B80D8],
            Plaza = (0x4E3F9E, 0xC9BFF5, 0xFFD978),
            Sign = Star(2.3f, 1.1f),
            Stand = (0xE4DAFF, 0x9C87DE),
            Trees = [Plants.Pine, Plants.BlossomTree, Landmarks.Crystal, Plants.BlossomTree],
            Small = [Landmarks.Crystal, Plants.Flowers, Plants.Rock, Landmarks.Crystal],
            Pillar = Landmarks.StarLamp, Landmark = Landmarks.Observatory,
        },
    ];
}
