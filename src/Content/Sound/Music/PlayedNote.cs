namespace Qel.Content.Sound;

/// <summary>
/// A note as somebody plays it. Time and length count quarter notes, from the start of the piece; by so many seconds the
/// player is late.
/// </summary>
public readonly record struct PlayedNote(
    Seat Seat, double At, double Length, int Key, float Force, bool IsSlurred, float Late, int Seed, bool IsMelody);
