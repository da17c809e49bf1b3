/*
 * Has a Teacher read each song of the SongBook and fails on any fault, or if fewer than 85 % of
 * the notes on strong beats belong to their chord.
 */
using Qel.Content.Sound;

namespace Qel.Content.Tests.Sound;

public class SongTests
{
    public static TheoryData<string> Songs => [.. SongBook.Names];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Melodies_fit_their_harmony(string name)
    {
        var teacher = new Teacher(SongBook.Read(name));
        teacher.Read();
        Assert.True(teacher.Faults.Count == 0, string.Join('\n', teacher.Faults));
        Assert.InRange(teacher.StrongNotesOnChord / (double)teacher.StrongNotes, 0.85, 1);
    }
}
