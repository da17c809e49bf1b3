using Qel.Shared.Master;

namespace Qel.Content.Tutorial;

/// <summary>The player's cards while a script goes on: four in the hand, then the next one and those behind it.</summary>
public sealed class Hand(IEnumerable<MstCardEnum> deck)
{
    private const int Size = 4;

    private readonly List<MstCardEnum> _cards = [.. deck];
    private readonly Dictionary<MstCardEnum, int> _played = [];
    private int _cycles;

    /// <summary>The place of a card in the hand, counted from 0.</summary>
    public int Find(MstCardEnum card) => _cards.IndexOf(card) is >= 0 and < Size and var place
        ? place
        : throw new InvalidDataException(
            $"{card} isn't in the hand at this point of the script, but {string.Join(", ", _cards.Take(Size))} are.");

    /// <summary>Tenths of a second that have passed for certain since the card was played.</summary>
    public int CyclesSince(MstCardEnum card) => _played.TryGetValue(card, out var cycle) ? _cycles - cycle : 0;

    /// <summary>So much of the battle goes by.</summary>
    public void Pass(int cycles) => _cycles += cycles;

    /// <summary>It leaves its place to the next card and goes to the end. A card that isn't in the hand comes from elsewhere.</summary>
    public void Play(MstCardEnum card)
    {
        _played[card] = _cycles;
        var place = _cards.IndexOf(card);
        if (place is < 0 or >= Size)
            return;

        _cards[place] = _cards[Size];
        _cards.RemoveAt(Size);
        _cards.Add(card);
    }
}
