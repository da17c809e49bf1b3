using Qel.Shared.Master;

namespace Qel.Content.Tutorial;

/// <summary>The player's cards while a script goes on: four in the hand, then the next one and those behind it.</summary>
public sealed class Hand(IEnumerable<MstCardEnum> deck)
{
    private const int Size = 4;

    private readonly List<MstCardEnum> _cards = [.. deck];

    /// <summary>The place of a card in the hand, counted from 0.</summary>
    public int Find(MstCardEnum card) => _cards.IndexOf(card) is >= 0 and < Size and var place
        ? place
        : throw new InvalidDataException($"{card} isn't in the hand at this point of the script, but {string.Join(", ", _cards.Take(Size))} are.");

    /// <summary>It leaves its place to the next card and goes to the end. Nothing happens to a card that isn't in the hand.</summary>
    public void Play(MstCardEnum card)
    {
        var place = _cards.IndexOf(card);
        if (place is < 0 or >= Size)
            return;

        _cards[place] = _cards[Size];
        _cards.RemoveAt(Size);
        _cards.Add(card);
    }
}
