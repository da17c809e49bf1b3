namespace Qel.Content.Sound;

/// <summary>
/// A written note. Times count quarter notes from the start of the section. Its key is 60 for the middle C, or below zero
/// for a rest; its mark is '.' for short, '!' for an accent, '~' for a turn, or a space.
/// </summary>
public readonly record struct Note(double At, double Length, int Key, char Mark = ' ')
{
    public double End => At + Length;

    public bool IsRest => Key < 0;
}
