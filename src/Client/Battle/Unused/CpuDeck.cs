namespace Qel.Client.App;

/// <summary>A hand for the computer. Battles give it one that shows nothing.</summary>
public sealed class CpuDeck : DeckBase;
