namespace Qel.Client.App;

/// <summary>Shows the picture of the event or sheet that it leads to.</summary>
public sealed class MissionSpBannerButton : QelElement
{
    private const float Tall = 84;

    private readonly Image _banner = new() { Stretch = 0, Enabled = false };
    private readonly CommonBatch _batch = new() { X = 4, Y = 8, Sprites = CommonBatch.Gifts };
    private LoadState<object>? _loader;

    public MissionSpBannerButton()
    {
        var button = new OvButton(() => ButtonEvent?.Invoke()) { Se = OvButton.SeType.Tap };
        Layout = new Column
        {
            Width = MissionSpButton.Wide, Align = Align.Stretch,
            Children =
            [
                new Panel { Height = Tall, With = [new HitArea(), button], Children = [_banner, _batch] },
                new Words("イベント") { Font = Fonts.Tag, Height = 28, Alignment = Anchor.MiddleCenter },
            ],
        };
    }

    public event Action? ButtonEvent;

    /// <param name="isBatch">There is something to claim.</param>
    /// <param name="imageName">Of the picture, which exists in two states.</param>
    public void Init(bool isBatch, string imageName)
    {
        _loader?.Cancel();
        _loader = SpriteManager.GetEventBanner(imageName + (isBatch ? "_on" : "_off"), _banner.Reveal);
        _batch.ForceSetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Exclamation, isBatch ? 1 : 0);
    }
}
