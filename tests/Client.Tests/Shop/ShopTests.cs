/*
 * Drives the shop's page inside a home that talks to a server. Most tests begin with Enter, call
 * the handlers of ShopManager or a link, and step until goods of the expected class are shown.
 * Through Wire.Answer a test can answer a request itself; null leaves it to the server. MoodyStore
 * stands in for the platform's store where its prices matter.
 */
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Client.Native;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Category = Qel.Client.App.ShopUiButtonType;

namespace Qel.Client.Tests;

/// <summary>The shop's page, with the goods of a real server.</summary>
public sealed class ShopTests : HomeWorld
{
    private static ShopManager Shop => ShopManager.Instance;

    [Fact]
    public void Each_bookmark_opens_its_shelf()
    {
        Enter();
        Assert.Equal(Category.Daily, Shop.CurrentCategory);
        StepUntil(() => Shown<ShopItemDaily>().Any());
        foreach (var (category, hasGoods) in new (Category, Func<bool>)[]
        {
            (Category.CardCraft, () => Shown<ShopItemCardCraft>().Any()),
            (Category.CrystalGoldVip, () => Shown<ShopItemBonus>().Any()),
            (Category.Premium, () => Shown<ShopItemPremium>().Any()),
        })
        {
            Shop.OnPointerDownCategory((int)category);
            StepUntil(hasGoods);
            // Shelves replace each other: once the new goods stand, no daily goods may be left
            // beside them.
            Assert.Empty(Shown<ShopItemDaily>());
        }
    }

    [Theory]
    [InlineData(MstWebLinkTypeEnum.CARD_CRAFT, Category.CardCraft, null)]
    [InlineData(MstWebLinkTypeEnum.CRISTAL_SHOP, Category.CrystalGoldVip, typeof(ShopItemCrystal))]
    [InlineData(MstWebLinkTypeEnum.VIP_SHOP, Category.CrystalGoldVip, typeof(ShopItemVip))]
    public void Links_open_the_shop_at_their_shelf(MstWebLinkTypeEnum link, Category category, Type? goods)
    {
        GoHome();
        Pages.MoveWebLink(link);
        // Two of the links lead to the same category, so the category can't tell them apart; the
        // class of the goods does. Where goods is null the category alone decides.
        StepUntil(() => Shop.CurrentCategory == category && (goods is null || Shown<Element>().Any(goods.IsInstanceOfType)));
        StepUntil(() => Pages.IsEndFooterAnimation);

        // Who is there already is led on too.
        HeaderManager.Instance.OnPushCharge(0);
        // In the row of the VIP shop the category fits already, so it is the crystal goods that
        // show the move within the shelf.
        StepUntil(() => Shop.CurrentCategory == Category.CrystalGoldVip && Shown<ShopItemCrystal>().Any());
    }

    [Fact]
    public void Only_cards_that_the_player_has_show_a_level()
    {
        GoHome();
        var cell = CardUI.MakeCell(hasProgress: false);
        // One cell takes the three levels in turn: 1 shows, 0 hides, 2 shows again. So nothing may
        // stay behind from the level before.
        foreach (var (level, isShown) in new[] { (1, true), (0, false), (2, true) })
        {
            cell.Set((long)MstCardEnum.ALICE, level, 0, 0);
            Assert.Equal(isShown, cell.LevelBase!.IsShown);
        }
    }

    [Fact]
    public void The_list_of_passes_leads_to_the_pass()
    {
        GoHome();
        Ways.To!.OpenPass((long)MstShopVipEnum.CRAFTVIP);
        StepUntil(() => Shown<ShopItemVip>().Any(item => item.ProductInfo?.Record.VipId == (long)MstShopVipEnum.CRAFTVIP));
        // The pass to jump to must be used up by now; -1 means that none is waiting.
        Assert.Equal(-1, HomeSequence.Instance.JumpVipId);
    }

    [Fact]
    public void A_page_tells_what_can_be_in_a_pack()
    {
        Enter();
        Shop.OnClickInfo((int)ShopProductType.Premium, 0);
        StepUntil(() => Components.All<Label>().Cast<Label>()
            .Any(label => label.Text.Contains(Message.Get(MstMessageEnum.WebCardPackLotteryRate1), StringComparison.Ordinal)));
    }

    /// <summary>The day turns while the player looks at the goods.</summary>
    [Fact]
    public void New_offers_are_shown_before_anything_else_happens()
    {
        Enter();
        // Two days on, the goods that Enter has loaded are out of date, which the next press on a
        // bookmark has to notice.
        TimeUtil.SetServerTime(TimeUtil.ServerTime.AddDays(2));
        // The condition itself presses the bookmark, once for each check, until a window opens.
        StepUntil(() =>
        {
            Shop.OnPointerDownCategory((int)Category.CardCraft);
            return Components.Find<OvDialog>() is not null;
        });
        // The pattern wants a window with exactly one button, and that one enabled; a window still
        // without an enabled button keeps the wait going.
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [{ Button.IsEnable: true }] });
        Step(20);
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
        // The press that met the window isn't lost: after the button the shop has to arrive at
        // CardCraft, with no reload due any more.
        StepUntil(() => Components.Find<OvDialog>() is null && Shop.CurrentCategory == Category.CardCraft);
        Assert.False(ShopManager.ReloadCheck());
    }

    [Theory]
    [InlineData(-1)]
    [InlineData((int)AppResCode.ShopSaleOutOfPeriod)]
    [InlineData(CommonResCode.Success)] // but nothing is in it
    public void The_shop_works_on_after_an_answer_without_goods(int code)
    {
        Enter();
        // Only the request for the list of goods is answered here, with the code and no items;
        // other requests still reach the server.
        Wire.Answer = request => request is ProtocolCmdAppGetShopItemListRequest
            ? new ProtocolCmdAppGetShopItemListResponse { ResCode = code }
            : null;
        var reload = Shop.StartRoutine(Shop.ReloadRoutine(keepPosition: false));
        // Windows are closed as they come up, so that none can hold up the routine. A reload that
        // is null counts as over, just as one that has ended.
        StepUntil(() =>
        {
            Components.Find<OvDialog>()?.RequestForceClose();
            return reload is not { IsOver: false };
        });
        // From here the server answers again. The second reload must both lead to Premium and fill
        // the daily goods, so the failed one has left nothing that blocks it.
        Wire.Answer = _ => null;
        Run(Shop.ReloadRoutine(keepPosition: true, Category.Premium));
        Assert.Equal(Category.Premium, Shop.CurrentCategory);
        Assert.NotEqual(0, ShopDataSingleton.GetProductCount(ShopProductType.Daily));
    }

    /// <summary>Until then its shelf is as good as empty, but the others aren't.</summary>
    [Fact]
    public void A_store_that_cannot_tell_its_prices_is_asked_again()
    {
        var store = new MoodyStore();
        // Set before Enter, so that the shop meets this store from the start. The field is static
        // and is set back to null at the end, or later tests would get the moody store too.
        Purchase.PurchaseImpl = store;
        Enter();
        Shop.OnPointerDownCategory((int)Category.CrystalGoldVip);
        // The player is back at Daily when the store's failure is looked at, and ten steps later
        // this shelf still isn't called sold out.
        Shop.OnPointerDownCategory((int)Category.Daily);
        StepUntil(() => store.Questions == 1);
        Step(10);
        Assert.False(IsCalledSoldOut());
        Shop.OnPointerDownCategory((int)Category.CrystalGoldVip);
        // Read without a step after the press: the shelf counts as sold out at once, and its goods
        // come when the second question has been answered.
        Assert.True(IsCalledSoldOut());
        StepUntil(() => Shown<ShopItemBonus>().Any());
        Assert.False(IsCalledSoldOut());
        Purchase.PurchaseImpl = null;

        // The text counts only below the keeper, so the same words elsewhere on the page don't
        // disturb the result.
        static bool IsCalledSoldOut() => Shown<Label>().Any(label =>
            label.Text == Message.Get(MstMessageEnum.ShopSoldOut) && label.SceneObject.GetAbove<ShopPemble>() is not null);
    }

    [Fact]
    public void An_offer_is_pointed_at_until_the_player_has_followed()
    {
        GoHome();
        HomeDataManager.Instance.TopPriorityShopTab = (Category.Sale, ShopCrystalGoldTabType.Gold, "Look!");
        HomeSequence.SetShopBalloon(); // if the server had no offer
        Step(30);
        // Several balloons may be shown, and the one farthest to the left is followed. MinBy gives
        // null if there are none, and the click then fails the test.
        Hand.Click(Shown<MenuFooterInfoBalloon>().MinBy(balloon => balloon.Transform.Position.X)!.SceneObject.GetBelow<OvButton>()!);
        StepUntil(() => Shop.CurrentCategory == Category.Sale && Pages.IsEndFooterAnimation);
        // Following the balloon clears the offer, so it isn't pointed at again.
        Assert.Null(HomeDataManager.Instance.TopPriorityShopTab);
    }

    private void Enter()
    {
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Shop);
        // The category is None until the shop has picked its first shelf. Both conditions are
        // awaited so that a test's first press doesn't fall into the change of pages.
        StepUntil(() => Shop.CurrentCategory != Category.None && Pages.IsEndFooterAnimation);
    }

    /// <summary>Tells its prices only when it is asked a second time.</summary>
    private sealed class MoodyStore : PurchaseEditor
    {
        private PurchaseEventListener? _listener;

        public int Questions { get; private set; }

        public override void Install(PurchaseEventListener listener) => _listener = listener;

        public override bool CanMakePayments() => true;

        public override void RequestProductsInfo()
        {
            // The count is compared before it is raised: the first call sees 0 and fails, the
            // second sees 1 and succeeds. The listener is called within the request, so Install
            // must have come first.
            if (Questions++ == 0)
                _listener!.RequestDidFailWithError();
            else
                _listener!.RequestDidReceiveResponse("RequestCompleted");
        }
    }
}
