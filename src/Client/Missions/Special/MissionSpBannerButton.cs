namespace Qel.Client.App;

/// <summary>Shows the picture of the event or sheet that it leads to.</summary>
public sealed class MissionSpBannerButton : QelElement
{
    private readonly HomeEntry _entry;
    private LoadState<object>? _loader;

    public MissionSpBannerButton() => Layout = _entry = new HomeEntry(() => ButtonEvent?.Invoke()) { Text = Words.Of("イベント") };

    public event Action? ButtonEvent;

    /// <param name="isBatch">There is something to claim.</param>
    /// <param name="imageName">Of the picture, which exists in two states.</param>
    public void Init(bool isBatch, string imageName)
    {
        _loader?.Cancel();
        _loader = SpriteManager.GetEventBanner(imageName + (isBatch ? "_on" : "_off"), _entry.Picture.Reveal);
        _entry.Badge.ForceSetCount(CommonBatch.Type.Special, CommonBatch.Notation.Exclamation, isBatch ? 1 : 0);
    }
}
