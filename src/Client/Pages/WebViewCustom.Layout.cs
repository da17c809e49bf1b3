/*
 * Turns the blocks of a page into elements. Take hands them to Lay, which clears _page and fills
 * it with what Make returns for each block; cards go through Make again for their content, while
 * banners lay out theirs themselves. Pictures are loaded in routines of their own, so the page
 * needn't wait for them, and link buttons call Follow. Relative picture addresses start from
 * _address, the page now open.
 */
using Qel.Client.Network;

namespace Qel.Client.WebView;

/// <summary>How the pieces of a page look.</summary>
public sealed partial class WebViewCustom
{
    private const float PictureHeight = 260;
    private const float BannerHeight = 150;

    /// <summary>Whom the banner shows, from the right.</summary>
    private static readonly MstCardEnum[] _guests = [MstCardEnum.MIKUSA, MstCardEnum.ALICE, MstCardEnum.ZEUS];

    private readonly Column _page = new() { Gap = 16, Padding = new Border(6, 6, 26, 20), Align = Align.Stretch };
    private readonly ScrollView _scroller;
    private readonly Image _spinner = new(Art.IconMushroom)
    {
        Anchor = Anchor.MiddleCenter, Width = 64, Height = 64, IsShown = false, With = [new ClipPlayer { Clips = [Motions.Spin(1)] }],
    };

    /// <summary>
    /// The scroller needs _page, and a field's initializer can't use another field of the instance.
    /// </summary>
    public WebViewCustom()
    {
        _scroller = new ScrollView { Stretch = 0, VerticalBar = new OvScrollBar(), Content = _page };
        Children = [_scroller, _spinner];
    }

    private void Lay(IReadOnlyList<PageBlock> blocks)
    {
        // Walks a copy, as destroying an element can change the list of children.
        foreach (var old in _page.SceneObject.Children.ToArray())
            old.DestroyNow();
        foreach (var block in blocks)
            _page.Add(Make(block));
        _scroller.VerticalPosition = 1;
    }

    /// <summary>
    /// The last arm draws the line for Rule, but would also take a new kind of block that has no
    /// arm.
    /// </summary>
    private Element Make(PageBlock block) => block switch
    {
        PageBlock.Heading heading => new Label(heading.Text) { Font = heading.IsLarge ? Fonts.Head : Fonts.Strong, Wraps = true },
        PageBlock.Paragraph paragraph => new Label(paragraph.Text) { Font = Fonts.Body, Wraps = true },
        PageBlock.Point point => new Row
        {
            Gap = 8, Align = Align.Start,
            Children =
            [
                new Label(point.Mark) { Font = Fonts.Strong, Width = 34, Alignment = Anchor.UpperRight },
                new Label(point.Text) { Font = Fonts.Body, Grow = 1, Wraps = true },
            ],
        },
        PageBlock.Links links => new Row
        {
            Gap = 16,
            Children = [.. links.All.Select(link => new OvButton(link.Text, ButtonLook.Milk, () => Follow(link.Address)) { Height = 54 })],
        },
        PageBlock.Picture picture => MakePicture(picture.Address),
        PageBlock.Banner banner => MakeBanner(banner),
        PageBlock.Card card => new Column
        {
            Back = Art.Slip, Padding = new Border(26, 20, 26, 22), Gap = 8, Align = Align.Stretch, Children = [.. card.Blocks.Select(Make)],
        },
        _ => new Image(Art.Rule) { Height = 2 },
    };

    /// <summary>
    /// An About of 0 means no card of its own and brings the three guests. Blocks other than
    /// headings and paragraphs become empty labels here.
    /// </summary>
    private static Panel MakeBanner(PageBlock.Banner banner) => new()
    {
        Height = BannerHeight,
        Children =
        [
            new Image(Art.Cloth) { Stretch = 0 },
            new Crop { Stretch = 5, Children = [.. (banner.About == 0 ? _guests : [(MstCardEnum)banner.About]).Select(MakeGuest)] },
            new Column
            {
                Stretch = new Border(34, 0), Gap = 4, Pack = Align.Center, Align = Align.Start,
                Children = [.. banner.Blocks.Select(block => block switch
                {
                    PageBlock.Heading heading => new Label(heading.Text) { Font = Fonts.Display },
                    PageBlock.Paragraph paragraph => new Label(paragraph.Text) { Font = Fonts.Tag },
                    _ => new Label(),
                })],
            },
        ],
    };

    /// <summary>
    /// The place counts from the right: X is -10, -165 and -320 for the three guests, and at a
    /// width of 230 each overlaps the next by 75.
    /// </summary>
    private static Image MakeGuest(MstCardEnum guest, int place)
    {
        var figure = new Image { Anchor = Anchor.UpperRight, X = -10 - 155 * place, Y = 2, Width = 230, Height = 230, Enabled = false };
        // The card's number can come from the page, so there may be no record for it; the figure
        // then stays disabled.
        if (MasterdataManager.Get<MstCardRecord>((long)guest) is { } card)
            SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, figure.Reveal);
        return figure;
    }

    /// <summary>
    /// Returns at once with an empty picture of full height, which Fetch fills later. An address
    /// that can't be read or isn't HTTPS is not fetched, and the space stays empty.
    /// </summary>
    private Row MakePicture(string source)
    {
        var picture = new RawImage { Height = PictureHeight };
        if (Uri.TryCreate(new Uri(_address), source, out var address) && address.Scheme == Uri.UriSchemeHttps)
            StartRoutine(Fetch(address.AbsoluteUri, picture));
        return new Row { Pack = Align.Center, Children = [picture] };
    }

    private static IEnumerator Fetch(string address, RawImage picture)
    {
        var request = new Http2Request();
        request.Get(address);
        yield return request.Wait();
        // Another page may have been laid out during the wait, which destroys the picture, so it
        // is checked again. The width then keeps the file's shape: 800 by 400 gives 260 * 800 /
        // 400 = 520.
        if (request.IsError || request.Data is not { } file || Pictures.Decode(file) is not { } decoded || !picture.IsAlive())
            yield break;

        (picture.Picture, picture.Width) = (decoded, PictureHeight * decoded.Width / decoded.Height);
    }
}
