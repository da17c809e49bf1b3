namespace Qel.Client.App;

/// <summary>What is edited, and what the player has chosen for the next change.</summary>
public sealed partial class DeckEditManager
{
    private readonly Dictionary<UnitLocation, UnitBuffer> _unitBuffer = [];

    public enum UnitLocation
    {
        None,
        Deck,
        Own,
    }

    public enum UnitType
    {
        None,
        Unit,
        Tower,
    }

    /// <summary>Chosen in the deck and among the player's cards.</summary>
    public IReadOnlyDictionary<UnitLocation, UnitBuffer> UnitBufferTable => _unitBuffer;

    /// <summary>The page that shows, from 0.</summary>
    public int NowDeckPage { get; private set; }

    public IReadOnlyList<DeckData> DeckData { get; private set; } = [];

    public DeckData NowDeck => DeckData[NowDeckPage];

    /// <summary>All cards that the player can see, with his levels.</summary>
    public IReadOnlyList<CardData> UnitList { get; private set; } = [];

    /// <summary>Cards needn't be owned.</summary>
    public bool Unlimited { get; private set; }

    /// <summary>The level of cards that needn't be owned.</summary>
    public int VirtualLevel { get; init; } = 7;

    /// <summary>Cards show how far they have been mastered.</summary>
    public bool IsMasteryMode { get; private set; }

    /// <summary>What is chosen stays chosen, whatever else is touched. A lesson goes on with it.</summary>
    public bool KeepsChoice { get; set; }

    /// <summary>Nothing opens that tells about a card.</summary>
    public bool HidesInfo { get; set; }

    public void SetUnlimited(bool flag) => Unlimited = flag;

    public void SetUnitBuffer(long id, UnitLocation location, UnitType type) => _unitBuffer[location] = new(type, id);

    public void ClearUnitBuffer()
    {
        _unitBuffer.Clear();
        ShowPicked();
    }

    /// <summary>There is a place in the deck and a card for it.</summary>
    public bool IsPrepared() => _unitBuffer.ContainsKey(UnitLocation.Own) && _unitBuffer.ContainsKey(UnitLocation.Deck);

    /// <summary>Something that the player has chosen.</summary>
    public readonly record struct UnitBuffer(UnitType Type, long Id);
}
