namespace Qel.Shared.User;

/// <summary>Player state kept by the server; replies may carry only changed members.</summary>
[Record]
public partial class UserData
{
    public DisplayData? DisplayData { get; set; }
    /// <summary>Decks in page order.</summary>
    public DeckData[]? Deckes { get; set; }
    /// <summary>Stamp set, one entry per slot.</summary>
    public StampDeckData[]? StampDeck { get; set; }
    /// <summary>Carried only.</summary>
    public DeckData[]? VirtualDeckes { get; set; }
    public CardData[]? Cards { get; set; }
    /// <summary>Copy counts per card.</summary>
    public CardCntDataModel[]? CardCnts { get; set; }
    public TowerData[]? Towers { get; set; }
    public CardPackDataModel[]? CardPacks { get; set; }
    public ItemDataModel[]? Items { get; set; }
    public TitleDataModel[]? Titles { get; set; }
    public IconDataModel[]? Icons { get; set; }
    public StampDataModel[]? Stamps { get; set; }
    public GiftDataModel[]? Gifts { get; set; }
    public VipDataModel[]? Vips { get; set; }
    public GymDataModel[]? Gyms { get; set; }
    public AgeData? UserAge { get; set; }
    public MasteryData? MasteryData { get; set; }
    /// <summary>Choice pack still to be picked from.</summary>
    public ChoiceData? ChoiceData { get; set; }
    /// <summary>Allowance that shortens card-pack opening.</summary>
    public SavingTimeModel? SavingTime { get; set; }
    /// <summary>Renames left; no value reads as 0.</summary>
    public int? RemainSetNameCount { get; set; }
    /// <summary>Crafts made so far per card.</summary>
    public CraftCardCntData[]? CraftCardCountDatas { get; set; }
}
