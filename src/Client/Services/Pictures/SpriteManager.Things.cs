/*
 * Finds the pictures of things that a player can own, win or buy, by two routes. Small signs come
 * from sprite sheets, which are looked up on first use and then kept, so their getters answer at
 * once with a sprite or null. Larger pictures are loaded singly: a static getter puts a folder
 * before the name and leaves the rest to GetSprite, whose callback brings the sprite.
 * GetItemIconInfo joins both routes behind one callback, choosing by item type, and
 * GetItemTreasureIcon tries the sheets before it loads.
 */
namespace Qel.Client.App;

public sealed partial class SpriteManager
{
    /// <summary>Currencies, tickets, craft cards and plates.</summary>
    public SpriteSheet? Item { get => field ??= Assets.Find<SpriteSheet>("2D/Interface/Icons"); init; }

    /// <summary>Signs before a card's figures.</summary>
    public SpriteSheet? IconUnitStatus { get => field ??= Assets.Find<SpriteSheet>("2D/Item/UnitStatus01"); init; }

    /// <summary>Small treasure boxes.</summary>
    public SpriteSheet? ItemTreasure { get => field ??= Assets.Find<SpriteSheet>("2D/Item/Treasure"); init; }

    /// <summary>Further ones that only the shop has.</summary>
    public SpriteSheet? ShopItemTreasure { get; init; }

    /// <summary>
    /// A sheet that isn't found leaves the field null, so the next read searches again. One set at
    /// creation fills the field and keeps this path from being used.
    /// </summary>
    public SpriteSheet? Rarity { get => field ??= Assets.Find<SpriteSheet>("2D/Item/Rarity"); init; }

    public SpriteSheet? Mission { get => field ??= Assets.Find<SpriteSheet>("2D/Item/Mission"); init; }

    /// <summary>What a team can do, and what it has won.</summary>
    public SpriteSheet? Team { get => field ??= Assets.Find<SpriteSheet>("2D/Team/Signs"); init; }

    public SpriteSheet? RivalRule { get => field ??= Assets.Find<SpriteSheet>("2D/Item/RivalRule"); init; }

    public static LoadState<object> GetProfileIcon(string iconName, Action<Sprite>? callback = null) =>
        GetSprite("2D/PrfIcon/" + iconName, callback);

    public static LoadState<object> GetAchieveIcon(string iconName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Achieve/" + iconName, callback);

    public static LoadState<object> GetStampIcon(string iconName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Character/Stamp/" + iconName, callback);

    public static LoadState<object> GetGiftIcon(string iconName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Item/Gift/" + iconName, callback);

    public static LoadState<object> GetTipsBg(string textureName, Action<Sprite>? callback = null) =>
        GetSprite("2D/LoadingTips/" + textureName, callback);

    public static LoadState<object> GetTeamTrophy(string textureName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Team/TreasureTrophy/" + textureName, callback);

    public static LoadState<object> GetCraftCat(string textureName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Team/TeamCtaftCat/" + textureName, callback);

    public static LoadState<object> GetCraftBox(string textureName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Team/TreasureCtaft/" + textureName, callback);

    public static LoadState<object> GetEventBanner(string textureName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Banner/EventMission/" + textureName, callback);

    /// <summary>Null for an emblem that doesn't exist; then nobody is called back.</summary>
    public static LoadState<object>? GetTeamEmblem(long id, Action<Sprite>? callback = null) =>
        MasterdataManager.Get<MstEmblemRecord>(id) is { } emblem ? GetSprite("2D/Team/TeamEmblem/" + emblem.IconPath, callback) : null;

    /// <summary>Name and picture of anything that can be won or bought. Things that don't exist don't call back.</summary>
    public static void GetItemIconInfo(MstItemTypeEnum type, long id, Action<string?, Sprite?> callback)
    {
        // Each case fetches its record in the guard, so an unknown id matches nothing, just like a
        // type without a case, and the callback stays silent. A caller can't count on being
        // called. Cases that read a sheet call back before this method returns; the others pass
        // the callback on and may answer later.
        switch (type)
        {
            // Exists stands in the guard because the sheets belong to the instance, while the
            // cases that call static getters do without it.
            case MstItemTypeEnum.ITEM when MasterdataManager.Get<MstItemRecord>(id) is { } item && Exists:
                // The name from Message wins only if it isn't empty and the id is at most
                // FREEGOLD; every other item takes the name in its record.
                callback(
                    Message.GetItemName((MstItemEnum)id) is { Length: > 0 } name && id <= (long)MstItemEnum.FREEGOLD ? name : item.Name,
                    Instance.GetItemIcon(item));
                break;
            // Towers are looked up by id among the cards too, so both types share name and
            // picture.
            case MstItemTypeEnum.CARD or MstItemTypeEnum.TOWER when MasterdataManager.Get<MstCardRecord>(id) is { } card:
                GetCardIcon(card, icon => callback(card.Name, icon));
                break;
            // A pack whose rarity record is missing still calls back, with its name and a null
            // picture.
            case MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK
                when MasterdataManager.Get<MstCardpackRecord>(id) is { } pack && Exists:
                Instance.GetItemTreasureIcon(pack, isBig: false, icon => callback(pack.Name, icon));
                break;
            case MstItemTypeEnum.PROFILEICON when MasterdataManager.Get<MstProfileiconRecord>(id) is { } picture:
                GetProfileIcon(picture.Image ?? "", icon => callback(picture.Name, icon));
                break;
            // Needs two records: the title gives the name, and its plate gives the grade for the
            // picture. Grade 3 becomes "Icon_Achieve03_03". Without the plate nobody is called
            // back.
            case MstItemTypeEnum.ACHIEVE when MasterdataManager.Get<MstAchieveRecord>(id) is { } title && Exists
                && MasterdataManager.Get<MstAchievePlateRecord>(title.Plate) is { } plate:
                callback(title.Name, Instance.GetItemIcon($"Icon_Achieve{plate.Grade:D2}_03"));
                break;
            case MstItemTypeEnum.STAMP when MasterdataManager.Get<MstStampRecord>(id) is { } stamp:
                GetStampIcon(stamp.Path ?? "", icon => callback(stamp.Name, icon));
                break;
            case MstItemTypeEnum.GIFT when MasterdataManager.Get<MstGiftRecord>(id) is { } gift:
                GetGiftIcon(gift.IconPath ?? "", icon => callback(gift.Name, icon));
                break;
            // The id is that of a card, whose name is used unchanged; only the picture differs
            // from the CARD case.
            case MstItemTypeEnum.MASTERY_SOUL when MasterdataManager.Get<MstCardRecord>(id) is { } card:
                GetMasteryIcon(card, icon => callback(card.Name, icon));
                break;
        }
    }

    public Sprite? GetItemIcon(string iconName) => Item?.Find(iconName);

    public Sprite? GetItemIcon(MstItemRecord record) => GetItemIcon(record.IconPath ?? "");

    /// <summary>The craft card of a rarity.</summary>
    public Sprite? GetShopCardCraftRarityIcon(int rarity) =>
        MasterdataManager.Get<MstItemRecord>((long)MstItemEnum.NCRAFTCARD + rarity - 1) is { } craftCard ? GetItemIcon(craftCard) : null;

    public Sprite? GetRarityIcon(int rarity) => Rarity?.Find($"Icon_Rarity{CodeOf(rarity)}01_01");

    /// <summary>
    /// The grade is padded to two digits: 2 finds "MissionEmblem_NicePlay02".
    /// </summary>
    public Sprite? GetItemMissionGradeIcon(int grade) => Mission?.Find($"MissionEmblem_NicePlay{grade:D2}");

    public Sprite? GetRivalRuleIcon(string spriteName) => RivalRule?.Find(spriteName);

    /// <summary>
    /// Takes only the end of the sprite's name, since the common beginning is added here.
    /// </summary>
    public Sprite? GetUnitStatusIcon(string iconName) => IconUnitStatus?.Find("Icon_UnitStatus01_" + iconName);

    /// <summary>The box of a card pack. Small ones are there at once as a rule.</summary>
    public void GetItemTreasureIcon(MstCardpackRecord? record, bool isBig, Action<Sprite?>? callback)
    {
        if (record is null || MasterdataManager.Get<MstCardpackRarityTypeRecord>(record.RarityId) is not { } rarity)
        {
            // Unlike an unknown thing in GetItemIconInfo, a missing pack or rarity is answered, so
            // whoever waits for the box hears null.
            callback?.Invoke(null);
            return;
        }

        // With parameters 1 and 2 the name is "TreasureBox01_02". A big box is loaded under that
        // name. A small one adds "_03" and is sought in the common sheet, then in the shop's,
        // which may be null, and is loaded singly only if both miss. A hit in a sheet calls back
        // before the method returns, so callers must be ready for the answer when they ask.
        var name = $"TreasureBox{rarity.Param0:D2}_{rarity.Param1:D2}";
        if (isBig)
            GetSprite("2D/Item/TreasureBox/" + name, callback);
        else if ((ItemTreasure?.Find(name + "_03") ?? ShopItemTreasure?.Find(name + "_03")) is { } icon)
            callback?.Invoke(icon);
        else
            GetSprite($"2D/Item/TreasureBox03/{name}_03", callback);
    }
}
