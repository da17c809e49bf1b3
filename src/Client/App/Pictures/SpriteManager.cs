/*
 * Builds asset paths from names and card types and loads the pictures through AssetManager. The
 * other getters only choose a folder and prefix; GetSprite does the loading and turns the result
 * into one sprite or null. Where a load state is returned, the caller can wait for it or cancel
 * it, as PictureDialogManager does.
 */
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>Knows by which name each thing of the game has its picture.</summary>
public sealed partial class SpriteManager : SingletonBehaviour<SpriteManager>
{
    /// <summary>Loads a picture of a sheet. The callback gets null where there is none.</summary>
    public static LoadState<object> GetSprite(string path, Action<Sprite?>? callback, int index = 0) =>
        AssetManager.Instance.Load<object>(path, loaded => callback?.Invoke(loaded.Result switch
        {
            Sprite sprite => sprite,
            SpriteSheet sheet when index < sheet.Sprites.Length => sheet.Sprites[index],
            _ => null,
        }));

    public static LoadState<object> GetCardIcon(
        string iconName, MstCardTypeEnum cardType, Action<Sprite?>? callback = null, int index = 0) =>
        GetSprite($"2D/Character/Icon/{KindOf(cardType)}_Icon01_{iconName}", callback, index);

    /// <summary>
    /// A record without an image name still starts a load, with a path that ends in "Icon01_".
    /// </summary>
    public static LoadState<object> GetCardIcon(MstCardRecord record, Action<Sprite?>? callback = null) =>
        GetCardIcon(record.ImageName ?? "", record.CardType, callback);

    public static LoadState<object> GetCardWhole(string wholeName, MstCardTypeEnum cardType, Action<Sprite?>? callback = null) =>
        GetSprite($"2D/Character/Whole/{KindOf(cardType)}_Whole01_{wholeName}", callback);

    public static LoadState<object> GetProfileIcon(string iconName, Action<Sprite?>? callback = null) =>
        GetSprite("2D/PrfIcon/" + iconName, callback);

    /// <summary>
    /// Gives back no load state, so only the callback tells when it is done.
    /// </summary>
    public static void GetStampIcon(string iconName, Action<Sprite?>? callback = null) =>
        GetSprite("2D/Character/Stamp/" + iconName, callback);

    /// <summary>
    /// Card types other than TOWER share one prefix.
    /// </summary>
    private static string KindOf(MstCardTypeEnum cardType) => cardType == MstCardTypeEnum.TOWER ? "Tower" : "Cha";
}
