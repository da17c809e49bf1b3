using Qel.Shared.Chat;

namespace Qel.Client.App;

/// <summary>
/// A message as the chat shows it. The list uses it for one message after another. What it can be asked for is the page's affair,
/// which knows the message by the item's id.
/// </summary>
public abstract class TeamChatContentBase : QelElement
{
    private readonly UIUtil.ImageLoadInfo _profileImageLoadInfo = new();

    protected long DataId { get; private set; } = FreeSizeScrollView.InvalidDataId;

    protected static TeamChatDataManager Data => TeamChatDataManager.Instance;

    /// <param name="dataId">The item's id in the list.</param>
    /// <param name="msgData">What it shows.</param>
    /// <param name="needAllUpdate">It has shown another message before; else only what may have changed is written anew.</param>
    public virtual void SetData(long dataId, MsgData? msgData, bool needAllUpdate)
    {
        DataId = dataId;
        if (needAllUpdate)
            CancelLoadImage();
    }

    /// <summary>Pictures of the former message don't come any more.</summary>
    public virtual void CancelLoadImage() => _profileImageLoadInfo.Cancel();

    protected override void OnDestroyed()
    {
        CancelLoadImage();
        base.OnDestroyed();
    }

    /// <summary>Loads the sender's picture once; he may become known later than his message.</summary>
    protected void ShowFace(Image picture, long userId)
    {
        if (!_profileImageLoadInfo.Requested && Data.GetDisplayData(userId) is { } user)
            UIUtil.SetUserImage(picture, userId, user.UploadIconUrl, user.IconId, _profileImageLoadInfo);
    }
}
