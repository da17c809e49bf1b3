/*
 * Turns card types, ids, rarities and image names into asset paths and loads the sprites behind
 * them. A path is mostly a prefix, often chosen by card type, followed by an image name that the
 * caller gives or that master data holds for a card id. The loading methods all end in GetSprite,
 * which adapts the path to the language, asks AssetManager for the asset and passes the sprite
 * found to the callback. The path methods only build strings and load nothing. All of this is
 * static and keeps no state between calls.
 */
using Qel.Client.AssetBundle;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Knows by which name each thing of the game has its picture. Small pictures that are everywhere stand in the manager's
/// own sheets; all others are loaded when they are asked for. Nobody is called back where there is no picture.
/// </summary>
public sealed partial class SpriteManager : SingletonBehaviour<SpriteManager>
{
    /// <summary>Pictures with words in them.</summary>
    private const string Written = "2D/Tutorial/";

    /// <summary>Loads a picture of a sheet; for a number that it doesn't have, its first one.</summary>
    public static LoadState<object> GetSprite(string path, Action<Sprite>? callback, int index = 0) =>
        AssetManager.Instance.Load<object>(InLanguage(path), loaded =>
        {
            // A single sprite ignores the index. In a sheet of 4, index 3 gives the last picture
            // and index 4 falls back to the first; only the upper bound is tested, so the index
            // must be zero or more. An empty sheet or an asset of another type gives null.
            var sprite = loaded.Result switch
            {
                Sprite single => single,
                SpriteSheet { Sprites: { Length: > 0 } sprites } => sprites[index < sprites.Length ? index : 0],
                _ => null,
            };
            // Without a sprite the callback stays silent, so whoever must know that loading has
            // ended needs the returned state.
            if (sprite is not null)
                callback?.Invoke(sprite);
        });

    public static LoadState<object> GetCardIcon(
        string iconName, MstCardTypeEnum cardType, Action<Sprite>? callback = null, int index = 0) =>
        GetSprite(GetIconPath(cardType) + iconName, callback, index);

    /// <summary>
    /// A record without an image name still starts a load, with the bare prefix as its path.
    /// </summary>
    public static LoadState<object> GetCardIcon(MstCardRecord record, Action<Sprite>? callback = null) =>
        GetCardIcon(record.ImageName ?? "", record.CardType, callback);

    /// <summary>
    /// The path has no part for the card type, so a name alone can't show that it belongs to a
    /// tower; only the overload that takes a record can refuse one.
    /// </summary>
    public static LoadState<object> GetMasteryIcon(string iconName, Action<Sprite>? callback = null, int index = 0) =>
        GetSprite("2D/Character/IconMastery/Cha_Mastery_" + iconName, callback, index);

    /// <summary>Towers have none.</summary>
    public static LoadState<object> GetMasteryIcon(MstCardRecord record, Action<Sprite>? callback = null) =>
        record.CardType != MstCardTypeEnum.TOWER
            ? GetMasteryIcon(record.ImageName ?? "", callback)
            : throw new ArgumentException(" Not Exists Mastery Icon. (CardType: Tower)", nameof(record));

    public static LoadState<object> GetCardWhole(string wholeName, MstCardTypeEnum cardType, Action<Sprite>? callback = null) =>
        GetSprite(GetWholePath(cardType) + wholeName, callback);

    public static LoadState<object> GetCardWholeOutline(string wholeName, MstCardTypeEnum cardType, Action<Sprite>? callback = null) =>
        GetSprite(GetWholeOutlinePath(cardType) + wholeName, callback);

    public static LoadState<object> GetCardFace(
        string faceName, MstCardTypeEnum cardType, Action<Sprite>? callback = null, int index = 0) =>
        GetSprite(GetFacePath(cardType) + faceName, callback, index);

    public static LoadState<object> GetCardBook(string wholeName, Action<Sprite>? callback = null) =>
        GetSprite("2D/Character/Book/Cha_Book01_" + wholeName, callback);

    /// <summary>
    /// For a card that doesn't draw the prefix is empty, and the bare image name is asked for.
    /// </summary>
    public static LoadState<object> GetDrawType(long id, Action<Sprite>? callback = null) =>
        GetSprite(GetDrawTypePath(id) + ImageOf(id), callback);

    public static LoadState<object> GetDrawPic(long id, Action<Sprite>? callback = null) =>
        GetSprite(GetDrawPicPath(id) + ImageOf(id), callback);

    /// <summary>
    /// Only 0 selects "_01"; 1, 2 or any other number selects "_02".
    /// </summary>
    public static LoadState<object> GetUnitTips(long id, int num, Action<Sprite>? callback = null) =>
        GetSprite($"2D/Tips/Cha_Tips_{ImageOf(id)}{(num == 0 ? "_01" : "_02")}", callback);

    /// <summary>A card of a rarity that can still be chosen.</summary>
    public static LoadState<object> GetChoiceIcon(MstRarityEnum rarity, Action<Sprite>? callback = null) =>
        GetSprite($"2D/Character/Icon/Cha_Icon00_{CodeOf((long)rarity)}_RarityChoice", callback);

    /// <summary>
    /// The number itself goes into the name, padded to two digits: 3 becomes "03". GetChoiceIcon
    /// instead takes its code from the rarity's master data.
    /// </summary>
    public static LoadState<object> GetCardCraftPackIcon(int rarity, Action<Sprite>? callback) =>
        GetSprite($"2D/Character/Icon/Icon_CraftRarity{rarity:D2}", callback);

    public static LoadState<object> GetCardCraftPackWhole(int rarity, Action<Sprite>? callback) =>
        GetSprite($"2D/Item/CraftCard/Icon_CraftRarity{rarity:D2}_CardPack", callback);

    public static string GetIconPath(MstCardTypeEnum cardType) => $"2D/Character/Icon/{KindOf(cardType)}_Icon01_";

    public static string GetWholePath(MstCardTypeEnum cardType) => $"2D/Character/Whole/{KindOf(cardType)}_Whole01_";

    public static string GetWholeOutlinePath(MstCardTypeEnum cardType) => $"2D/Character/Whole/{KindOf(cardType)}_Whole02_";

    public static string GetFacePath(MstCardTypeEnum cardType) => $"2D/Character/Face/{KindOf(cardType)}_Face01_";

    /// <summary>Empty for cards that don't draw.</summary>
    public static string GetDrawTypePath(long id) => IsDraw(id) ? "2D/Character/UnitStatus02/Cha_UnitStatus02_" : "";

    /// <inheritdoc cref="GetDrawTypePath"/>
    public static string GetDrawPicPath(long id) => IsDraw(id) ? "2D/Character/DrawPic/Cha_DrawPic_" : "";

    /// <summary>The content server has a picture at that path.</summary>
    public static bool PngExists(string? path) => !path.IsNullOrEmpty() && AssetBundleManager.Instance.ExistsAsset(path);

    /// <summary>
    /// The ending follows the whole path, picture name included: "2D/Tutorial/Page" becomes
    /// "2D/Tutorial/Page_En". The language is read on each call, so a change affects only later
    /// loads.
    /// </summary>
    private static string InLanguage(string path) =>
        GameSetting.Lang == LanguageType.English && path.StartsWith(Written, StringComparison.OrdinalIgnoreCase) ? path + "_En" : path;

    /// <summary>
    /// Every type but TOWER shares "Cha", so a new card type lands there unless it is given its own
    /// case.
    /// </summary>
    private static string KindOf(MstCardTypeEnum cardType) => cardType == MstCardTypeEnum.TOWER ? "Tower" : "Cha";

    /// <summary>
    /// Null for an unknown card; joined into a path, null adds nothing and doesn't throw.
    /// </summary>
    private static string? ImageOf(long cardId) => MasterdataManager.Get<MstCardRecord>(cardId)?.ImageName;

    private static string? CodeOf(long rarity) => MasterdataManager.Get<MstRarityRecord>(rarity)?.Value;

    /// <summary>
    /// An unknown card counts as one that doesn't draw, so its draw paths are empty.
    /// </summary>
    private static bool IsDraw(long cardId) => MasterdataManager.Get<MstCardRecord>(cardId) is { } card && card.IsDraw();
}
