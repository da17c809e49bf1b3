/*
 * Sets up a new player with master data, managers, header and footer, then acts as the player
 * would and looks at the result in the scene tree. The user object is the one handed to
 * DataManager, so a test changes it directly and lets the header take it over. Animations run only
 * through Step, whose counts leave them time to finish. Texts, Coins and Balloon at the end find
 * what is on screen by type or sprite.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Client.Tests.Home;

/// <summary>Header and footer as the player uses them.</summary>
public sealed class BarTests : World
{
    private readonly UserData _user = NewPlayer.Create();

    public BarTests()
    {
        // The order matters: the tables are filled before the managers are placed, and the footer
        // takes its option from a header that must already exist.
        MasterdataManager.Fill(MasterTables.Load().Get);
        Place(new AssetManager());
        Place(new DataManager { User = _user });
        Place(new CommonPopupWindowManager());
        Place(new ModelessManager());
        Place(new UserIconManager());
        Place(new HeaderManager());
        Place(new FooterManager(HeaderManager.Instance.Option));
        Step(30);
    }

    /// <summary>
    /// It's looked up anew at each use, because a test destroys the footer and places another.
    /// </summary>
    private static FooterManager Footer => FooterManager.Instance;

    /// <summary>
    /// Experience below what the level needs shows as 0, not as a negative number. From level 20 on
    /// there is no next level, and both numbers turn into dashes.
    /// </summary>
    [Theory]
    [InlineData(1, 5, "5", "/20")]
    [InlineData(2, 15, "0", "/")] // less than the level needs
    [InlineData(20, 99999, " - ", "/- ")] // there is no next one
    [InlineData(21, 99999, " - ", "/- ")]
    public void The_header_shows_the_way_to_the_next_level_and_running_passes(int level, long exp, string have, string need)
    {
        (_user.DisplayData!.Level, _user.DisplayData.Exp) = (level, exp);
        _user.Vips = [new VipDataModel { VipId = 1, LimitDateTime = TimeUtil.ServerTime.AddDays(3) }];
        HeaderManager.Instance.ReloadData();
        Step(40);

        Assert.Contains(have, Texts(HeaderManager.Instance));
        // The need is compared by its beginning, so a row can leave the number open, as the second
        // one does with a bare slash.
        Assert.Contains(Texts(HeaderManager.Instance), text => text.StartsWith(need, StringComparison.Ordinal));
        Assert.Contains(HeaderManager.Instance.SceneObject.GetAllBelow<Image>(), image => image.Sprite == Art.IconVip);
    }

    [Fact]
    public void Only_pages_that_are_closed_look_so()
    {
        Footer.SetActive(FooterManager.MenuType.Chat, false);
        Step(2);
        Assert.True(Footer.FooterAnimator.IsActive(FooterManager.MenuType.Shop)); // nobody has been there yet
        Assert.False(Footer.FooterAnimator.IsActive(FooterManager.MenuType.Chat));
    }

    [Fact]
    public void Won_gold_flies_to_its_counter_and_is_counted_there()
    {
        var source = Place(new Canvas { Children = [new Panel()] });
        // The player owns the gold before the coins fly. The header must still hold back the 120
        // until they have landed, which the two checks below tell apart.
        _user.Items = [new ItemDataModel { ItemId = (int)MstItemEnum.GOLD, ItemCount = 120 }];

        HeaderManager.Instance.ThrowEffect((long)MstItemEnum.GOLD, (long)MstItemTypeEnum.ITEM, source.Transform, 0);
        Step(20);
        // The counter has a coin image of its own, so more than two means that at least two others
        // are in flight.
        Assert.True(Coins().Count() > 2);
        Assert.DoesNotContain("120", Texts(HeaderManager.Instance));

        Step(180);
        Assert.Contains("120", Texts(HeaderManager.Instance));
        Assert.Single(Coins()); // the counter's own
    }

    [Fact]
    public void A_balloon_tells_of_every_tap_also_when_it_opens_again()
    {
        var heard = new List<string>();
        // This listener outlives the single balloon. In both rounds it hears the tap, then the
        // closing, and after that the callback of the round itself runs.
        Footer.OpenBalloon(FooterManager.MenuType.Team, "", isTapped => heard.Add(isTapped ? "tapped" : "closed"));
        for (var i = 0; i < 2; i++)
        {
            Footer.OpenBalloon(FooterManager.MenuType.Team, "Hello", () => heard.Add("own"));
            Step(30);
            Hand.Click(Balloon()!.SceneObject.GetBelow<OvButton>()!);
            // The balloon needs these steps to go before the next round opens another in its
            // place.
            Step(30);
        }

        Assert.Equal(["tapped", "closed", "own", "tapped", "closed", "own"], heard);
        Assert.Null(Balloon());
    }

    [Fact]
    public void A_balloon_that_opens_behind_something_waits_until_it_can_be_seen()
    {
        Footer.HideBalloon();
        // While balloons are hidden the request is kept, and the balloon is created after
        // ShowBalloon.
        Footer.OpenBalloon(FooterManager.MenuType.Deck, "Hello");
        Step(2);
        Assert.Null(Balloon());

        Footer.ShowBalloon();
        Step(2);
        Assert.NotNull(Balloon());
        Footer.CloseBalloon();
        Step(30);
        Assert.Null(Balloon());
    }

    [Theory]
    [InlineData(LanguageType.Japanese)]
    [InlineData(LanguageType.English)]
    public void The_next_balloon_covers_no_offer(LanguageType language)
    {
        GameSetting.Lang = language;
        // The localizer is made anew once the language is set, and before any offer text is
        // fetched.
        MasterdataLocalizer.Instance = new LocalizeText.Localizer();
        // The message of a sale is used as it stands, but the comment of a shop item must first be
        // localized.
        var offers = MasterdataManager.Get<MstSaleShopRecord>().Records!.Select(sale => sale.Message).Concat(
            MasterdataManager.Get<MstShopPurchaseItemRecord>().Records!.Select(item => MasterdataLocalizer.Localize(item.Comment)));
        foreach (var offer in offers.Where(offer => !string.IsNullOrEmpty(offer)))
        {
            Footer.OpenBalloon(FooterManager.MenuType.Shop, offer!);
            Footer.OpenBalloon(FooterManager.MenuType.Deck, Message.Get(MstMessageEnum.DeckLvUpBalloon));
            Step(30);
            // Position is taken as the middle of the body, so half the width on either side gives
            // its edges. The pairs sort by their left edge, and the first must end where the
            // second begins or earlier.
            var places = Footer.SceneObject.GetAllBelow<Image>()
                .Where(image => image.Sprite == Art.Balloon && image.SceneObject.IsActive)
                .Select(body => (Left: body.Transform.Position.X - body.Width / 2, Right: body.Transform.Position.X + body.Width / 2))
                .Order().ToArray();
            Assert.Equal(2, places.Length);
            Assert.True(places[0].Right <= places[1].Left, $"{offer} goes {places[0].Right - places[1].Left} too far.");
            // The loop goes on with an empty footer. A balloon left over would spoil the count of
            // two for the next offer.
            Footer.CloseBalloon();
            Step(30);
        }
    }

    /// <summary>
    /// A saved badge is a type and a count joined by an underscore: 1_3 means Special with 3.
    /// Anything but two parts with a known type and a number falls back to Normal with 0.
    /// </summary>
    [Theory]
    [InlineData("1_3", CommonBatch.Type.Special, 3)]
    [InlineData("", CommonBatch.Type.Normal, 0)]
    [InlineData("1_3_4", CommonBatch.Type.Normal, 0)]
    [InlineData("7_3", CommonBatch.Type.Normal, 0)] // no such badge
    [InlineData("1_many", CommonBatch.Type.Normal, 0)]
    public void Badges_are_remembered_and_spoilt_ones_count_as_none(string saved, CommonBatch.Type type, int count)
    {
        // The preference key is the plain name of the menu entry.
        Config.Prefs.SetString(nameof(FooterManager.MenuType.Rival), saved);
        FooterManager.GetBatch(FooterManager.MenuType.Rival, out var foundType, out var foundCount);
        Assert.Equal((type, count), (foundType, foundCount));

        FooterManager.AddBatchSave(FooterManager.MenuType.Rival, CommonBatch.Type.Special, 2);
        // A new footer can know the badge only from the preferences. The added 2 must have been
        // saved on top of the old count, 3 + 2 = 5, or on 0 where the saved text was spoilt.
        Footer.SceneObject.DestroyNow();
        Place(new FooterManager(HeaderManager.Instance.Option));
        Step(2);
        Assert.Equal(1, Footer.SceneObject.GetAllBelow<CommonBatch>().Count(badge => badge.GetCount() == count + 2));
    }

    [Fact]
    public void Passes_are_listed_and_the_back_key_closes_only_the_list()
    {
        HeaderManager.Instance.OnVipButton();
        Step(30);
        var list = Components.Find<HeaderVipPopup>();
        Assert.Equal(4, list!.SceneObject.GetAllBelow<HeaderVipPopupItem>().Count);

        // The key enters through the input queue and takes effect in the next step. The list is
        // given thirty further steps to disappear.
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        Step();
        Assert.False(BackKey.Push()); // home doesn't hear of it
        Step(30);
        Assert.Null(Components.Find<HeaderVipPopup>());
    }

    private static IEnumerable<string> Texts(Component place) => place.SceneObject.GetAllBelow<TextElement>().Select(text => text.Text);

    /// <summary>
    /// The search covers the whole world, not just the header, because flying coins may hang
    /// elsewhere.
    /// </summary>
    private static IEnumerable<Image> Coins() => Components.All<Image>().Cast<Image>().Where(image => image.Sprite == Art.IconCoin);

    private static MenuFooterInfoBalloon? Balloon() => Footer.SceneObject.GetBelow<MenuFooterInfoBalloon>();
}
