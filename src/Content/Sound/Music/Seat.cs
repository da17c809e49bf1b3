namespace Qel.Content.Sound;

/// <summary>A player's place in a piece: what it plays and how it is heard.</summary>
/// <param name="Name">The word for it in the song.</param>
/// <param name="Instrument">What it plays.</param>
/// <param name="Decibels">Against the usual loudness of all instruments.</param>
/// <param name="Side">From -1 on the left to 1 on the right.</param>
/// <param name="Room">How much of it the room answers.</param>
/// <param name="Lowest">Patterns take their notes from this key upwards.</param>
/// <param name="Layer">It joins when the piece is played with so many layers.</param>
public sealed record Seat(string Name, string Instrument, float Decibels, float Side, float Room, int Lowest, int Layer);
