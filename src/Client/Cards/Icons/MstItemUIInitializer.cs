namespace Qel.Client.App;

/// <summary>Shows a reward, a price or a possession, whatever it is, in the cell that suits it.</summary>
public sealed class MstItemUIInitializer
{
    public ItemUI? ItemUI { get; init; }

    public CardUI? CardUI { get; init; }

    public TreasureUI? TreasureUI { get; init; }

    /// <summary>These are shown with their cell, and hidden else.</summary>
    public SceneObject? ItemUIRoot { get; init; }

    public SceneObject? CardUIRoot { get; init; }

    public SceneObject? TreasureUIRoot { get; init; }

    /// <summary>Puts an x before the number of cards.</summary>
    public bool CardX { get; init; } = true;

    /// <summary>The same for all else.</summary>
    public bool ItemX { get; init; } = true;

    /// <summary>Shows how many a player can hold, where that matters.</summary>
    public bool ShowLimit { get; init; }

    /// <summary>Names tell whether a thing was paid for.</summary>
    public bool ShowPayedInfo { get; init; } = true;

    /// <summary>What players call a thing; empty if there is no such kind, null if there is no such thing.</summary>
    public static string? GetName(MstItemTypeEnum itemType, long id, bool payedInfo = true) => itemType switch
    {
        MstItemTypeEnum.ITEM => payedInfo ? MasterdataManager.Get<MstItemRecord>(id)?.Name : Message.GetItemName((MstItemEnum)id),
        MstItemTypeEnum.CARD or MstItemTypeEnum.TOWER => MasterdataManager.Get<MstCardRecord>(id)?.Name,
        MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK => MasterdataManager.Get<MstCardpackRecord>(id)?.Name,
        MstItemTypeEnum.PROFILEICON => Message.Get(MstMessageEnum.NewProfileIcon),
        MstItemTypeEnum.ACHIEVE => MasterdataManager.Get<MstAchieveRecord>(id)?.Name,
        MstItemTypeEnum.STAMP => Message.Get(MstMessageEnum.Stamp),
        MstItemTypeEnum.GIFT => MasterdataManager.Get<MstGiftRecord>(id)?.Name,
        MstItemTypeEnum.MASTERY_SOUL => Message.Get(MstMessageEnum.MasteryName, MasterdataManager.Get<MstCardRecord>(id)?.Name),
        _ => "",
    };

    /// <summary>Kinds that don't exist change nothing.</summary>
    public void SetUI(int itemType, long id, int count)
    {
        if (Enum.IsDefined((MstItemTypeEnum)itemType))
            SetUI((MstItemTypeEnum)itemType, id, count);
    }

    public void SetUI(MstItemTypeEnum itemType, long id, int count)
    {
        foreach (var root in (SceneObject?[])[ItemUIRoot, CardUIRoot, TreasureUIRoot])
            root.Appear(false);
        switch (itemType)
        {
            case MstItemTypeEnum.INVALID:
                break;
            case MstItemTypeEnum.ITEM when ItemUI.IsAlive() && MasterdataManager.Get<MstItemRecord>(id) is { } item:
                ItemUIRoot.Appear(true);
                ItemUI.Set(item, count, -1, ItemX, ShowLimit, ShowPayedInfo);
                break;
            case MstItemTypeEnum.CARD or MstItemTypeEnum.TOWER when CardUI.IsAlive():
                CardUIRoot.Appear(true);
                CardUI.CountFormat = CardX ? "x{0}" : "{0}";
                CardUI.Set(id, HomeDataManager.GetCardLevel(id), count, CardCalcurator.GetCardCountTotal(id));
                break;
            case MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK when TreasureUI.IsAlive() && TreasureUIRoot.IsAlive():
                TreasureUIRoot.SetActive(true);
                TreasureUI.Set(itemType, id);
                break;
            default:
                ItemUIRoot.Appear(true);
                if (ItemUI.IsAlive())
                    ItemUI.Set(itemType, id, count, ItemX);
                break;
        }
    }

    public void SetCardCountFormat(string format)
    {
        if (CardUI.IsAlive())
            CardUI.CountFormat = format;
    }

    /// <summary>That stands in brackets at the end.</summary>
    internal static string? WithoutPayedInfo(string? name) => name?.Split(" (")[0];
}
