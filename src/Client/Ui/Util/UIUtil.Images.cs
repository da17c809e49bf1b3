/*
 * Puts pictures into images when their loads are done, with an ImageLoadInfo to remember what a
 * slot has asked for. Apart from gifts, which take no such slot, the setters go on only if CanLoad
 * finds a live image and nothing requested yet. Load, or SetUserImage by itself, then cancels what
 * the slot held, starts the new load and keeps its state. To show another picture in the same slot
 * its owner must call Cancel first, or the new id is passed over.
 */
namespace Qel.Client.App;

/// <summary>Loads the pictures of things into images. A row that is used again cancels its load and asks anew.</summary>
public static partial class UIUtil
{
    /// <summary>The picture by which players know somebody.</summary>
    public static void SetUserImage(Image? image, long userId, string? imageUrl, long iconId, ImageLoadInfo? info)
    {
        if (!CanLoad(image, info) || !UserIconManager.Exists)
            return;

        info.Cancel();
        // Comes after Cancel, which clears the mark, and before the load, so that the slot already
        // counts as taken when the callback runs.
        info.Requested = true;
        var player = new UserIconManager.UserIconLoadData { UserId = userId, IconId = iconId, ImageUrl = imageUrl };
        info.ProfileLoadState = UserIconManager.Instance.GetUserIcon(player, (picture, _) =>
        {
            if (picture is not null)
                image.Reveal(picture);
            UserIconManager.Instance.SaveIconCtrlData();
        });
    }

    public static void SetComImage(Image? image, long profileIconId, ImageLoadInfo? info)
    {
        if (CanLoad(image, info) && MasterdataManager.Get<MstProfileiconRecord>(profileIconId) is { } record)
            Load(image, info, loaded => SpriteManager.GetProfileIcon(record.Image ?? "", loaded));
    }

    public static void SetCardIconImage(Image? image, long cardId, ImageLoadInfo? info)
    {
        if (CanLoad(image, info) && MasterdataManager.Get<MstCardRecord>(cardId) is { } record)
            Load(image, info, loaded => SpriteManager.GetCardIcon(record, loaded));
    }

    public static void SetEmblemImage(Image? image, long emblemId, ImageLoadInfo? info)
    {
        if (CanLoad(image, info))
            Load(image, info, loaded => SpriteManager.GetTeamEmblem(emblemId, loaded));
    }

    public static void SetGiftIconImage(Image? image, long giftId)
    {
        if (image.IsAlive() && MasterdataManager.Get<MstGiftRecord>(giftId) is { } record)
            SpriteManager.GetGiftIcon(record.IconPath ?? "", image.Reveal);
    }

    /// <summary>A slot loads once until its owner cancels it.</summary>
    private static bool CanLoad(
        [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Image? image,
        [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ImageLoadInfo? info) =>
        image.IsAlive() && info is { Requested: false };

    /// <summary>
    /// Takes the load as a function, so that the old one is cancelled before the new one starts.
    /// </summary>
    private static void Load(Image image, ImageLoadInfo info, Func<Action<Sprite>, ILoadState?> load)
    {
        info.Cancel();
        info.SpriteLoadState = load(image.Reveal);
        // Without a state there is nothing to wait for or cancel, so the slot stays open and a
        // later call may ask again.
        info.Requested = info.SpriteLoadState is not null;
    }

    /// <summary>The load of one image, kept by its owner.</summary>
    public sealed class ImageLoadInfo
    {
        public bool Requested { get; set; }

        public ILoadState? SpriteLoadState { get; set; }

        public UserIconManager.ProfileIconLoadState? ProfileLoadState { get; set; }

        /// <summary>
        /// Clears the mark as well as stopping both kinds of load; this is what lets CanLoad accept
        /// the slot again.
        /// </summary>
        public void Cancel()
        {
            Requested = false;
            SpriteLoadState?.Cancel();
            ProfileLoadState?.Cancel();
        }
    }
}
