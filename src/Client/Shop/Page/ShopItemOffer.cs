/*
 * Lays out a wide cell with a banner, a name and two tags, for subclasses to fill through
 * ShowOffer from their UpdateContent. Texts and tags are set at once, while the banner is loaded
 * and revealed when it arrives.
 */
namespace Qel.Client.App;

/// <summary>An offer with a picture of its own over its name and price.</summary>
public abstract class ShopItemOffer<TInfo> : ShopItemBase<TInfo> where TInfo : ShopProductInfo
{
    /// <summary>
    /// Height kept free below the banner for the name and price.
    /// </summary>
    private const float Foot = 60;

    private readonly Image _bannerImage = new() { Stretch = new Border(5, Foot, 5, 5), Enabled = false };
    private readonly Label _productName = new()
    {
        Anchor = Anchor.LowerLeft, X = 16, Y = 10, Width = 182, Height = 46, Font = Fonts.Strong,
        Fit = (15, 22), Alignment = Anchor.MiddleLeft, Wraps = true,
    };
    /// <summary>
    /// Tag and text are kept as a pair: the tag is shown or hidden, the text inside it is filled.
    /// </summary>
    private readonly (Image Tag, RestTime Text) _restTime = MakeTag<RestTime>(148, -12);
    private readonly (Image Tag, Label Text) _restCount = MakeTag<Label>(92, -164);
    private LoadState<object>? _bannerLoader;

    protected ShopItemOffer() : base(386, 200)
    {
        (Price.Anchor, Price.X, Price.Width) = (Anchor.LowerRight, -10, 160);
        foreach (var part in (Element[])[_bannerImage, _productName, _restTime.Tag, _restCount.Tag])
            Contents.Add(part);
    }

    /// <param name="info">The offer.</param>
    /// <param name="banner">Its picture.</param>
    /// <param name="hasSteps">Tells its step in place of how often it can still be bought.</param>
    protected void ShowOffer(TInfo info, string? banner, bool hasSteps = false)
    {
        _productName.Text = info.ProductName;
        // MaxValue means that the offer has no end, so there is nothing to count down to.
        _restTime.Tag.IsShown = info.LimitTime != DateTimeOffset.MaxValue && info.DispLimitTime();
        if (_restTime.Tag.IsShown)
            _restTime.Text.StartCountDown(info.LimitTime, Message.Get(MstMessageEnum.ShopLimitTime));
        // An offer with a limit of 3 and 2 left shows the tag; with no limit, none left or steps
        // it doesn't.
        _restCount.Tag.IsShown = !hasSteps && info is { ShowRestCount: true, LimitCnt: > 0, RestCnt: > 0 };
        _restCount.Text.Text = Message.Get(MstMessageEnum.ShopRestCount, info.RestCnt);
        // An earlier load is cancelled first, because its picture would belong to the offer shown
        // before.
        _bannerLoader?.Cancel();
        _bannerLoader = banner.IsNullOrEmpty() ? null : SpriteManager.GetSprite("2D/Banner/ShopSale/" + banner, _bannerImage.Reveal);
    }

    /// <summary>
    /// The text type is generic so that a plain label and a countdown share one look.
    /// </summary>
    private static (Image Tag, TText Text) MakeTag<TText>(float width, float x) where TText : Label, new()
    {
        var text = new TText { Stretch = new Border(8, 3, 8, 3), Font = Fonts.Tag, Fit = (15, 18), Alignment = Anchor.MiddleCenter };
        return (new(Art.NightTag) { Anchor = Anchor.UpperRight, X = x, Y = -10, Width = width, Height = 32, Children = [text] }, text);
    }
}
