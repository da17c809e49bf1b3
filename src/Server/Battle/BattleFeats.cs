namespace Qel.Server;

/// <summary>What one side has done in a battle.</summary>
/// <param name="Towers">Those of the other side that fell.</param>
/// <param name="Cards">How many were played.</param>
/// <param name="Draws">How many were carried out.</param>
/// <param name="NicePlays">How often each card has made its nice plays.</param>
internal sealed record BattleFeats(int Towers, int Cards, int Draws, IReadOnlyList<(long CardId, byte Index, int Times)> NicePlays);
