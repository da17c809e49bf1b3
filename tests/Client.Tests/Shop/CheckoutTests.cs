/*
 * Buys things in the shop as a player would, from the tap on a product through the client's
 * windows and the store's sheet to the goods, and checks both the client's data and the requests
 * in Wire.Log. The constructor starts a server with a rich player and logs in; Enter then opens
 * the shop and waits until purchases are possible. Purchases for money go through AnswerSheet and
 * run in the order "/store/order", "/api/shop/PurchaseAndroid", "/store/finish"; others are
 * confirmed with PressOk. Wire.Lost, Wire.Spoil and Wire.Answer disturb single steps, and
 * CloseWindows clears the windows away until the expected state is reached.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Content.Master;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>From the tap on a product to the goods, with a real server.</summary>
public sealed class CheckoutTests : HomeWorld
{
    /// <summary>
    /// What the first crystal product brings. Tests compare the count before and after with it, so
    /// it has to match the product at index 0.
    /// </summary>
    private const int FirstCrystals = 60;

    private static ShopPurchaseCheck Check => Components.Find<ShopPurchaseCheck>()!;

    private static int Crystals => UserDataSingleton.Instance.userData.GetItemValue(MstItemEnum.CRYSTAL);

    private static StoreSheet? Sheet => Components.Find<StoreSheet>();

    /// <summary>Plays in English, where nobody is asked for his age, and can afford everything.</summary>
    public CheckoutTests()
    {
        // The options must be changed before StartServer, since the server makes its new player
        // from them at the login that follows.
        GameSetting.Lang = LanguageType.English;
        Wire.Options = Wire.Options with { NewPlayer = MakeRichPlayer };
        Wire.StartServer();
        Run(LogIn());
    }

    [Fact]
    public void Ten_quick_taps_buy_crystals_once()
    {
        // Both the product and the sheet's button are pressed ten times, with a frame between the
        // presses, so a window may open or close in the middle of them. One order and one portion
        // of crystals may come of it.
        Enter();
        var before = Crystals;
        for (var i = 0; i < 10; i++)
        {
            Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
            Step();
        }

        AnswerSheet(buys: true, times: 10);
        CloseWindows(until: () => Crystals != before && ShopPurchase.Instance.IsIdle);
        Assert.Equal(before + FirstCrystals, Crystals);
        Assert.Single(Wire.Log, "/store/order");
        // The order is finished after the crystals have arrived, so the request has to be waited
        // for. Until then the purchase could still count as open.
        StepUntil(() => Wire.Log.Contains("/store/finish"));
        Assert.False(ShopPurchase.NeedsToCommit);
    }

    /// <summary>
    /// The sheet can be left with Escape or with its own button, and both must end in the same
    /// message without an order.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_leaves_the_sheet_has_bought_nothing(bool byKey)
    {
        Enter();
        Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
        StepUntil(() => Sheet.IsAlive());
        if (byKey)
            Hand.Press(Key.Escape);
        else
            AnswerSheet(buys: false);
        StepUntil(() => Title == Message.Get(MstMessageEnum.PurchaseCanceledTitle));
        CloseWindows(until: () => Title is null);
        Assert.DoesNotContain("/store/order", Wire.Log);
        // Escape also leaves pages, so this makes sure that the key closed the sheet and didn't
        // carry on to the shop behind it.
        Assert.Equal((int)HomeMultiSceneManager.Scene.Shop, HomeMultiSceneManager.GetNowPage());
    }

    /// <summary>The game is killed when this was asked, so the answer never comes; the one before did.</summary>
    [Theory]
    [InlineData("/store/order", null)]
    [InlineData("/api/shop/PurchaseAndroid", "/store/order")]
    [InlineData("/store/finish", "/api/shop/PurchaseAndroid")]
    public void A_purchase_that_breaks_off_is_finished_once_after_the_restart(string step, string? former)
    {
        // Each case cuts the purchase one request later: at the order, at the handing over of the
        // receipt, at the finish. The crystals must come exactly once in all three, whether or not
        // the server had already given them.
        Enter();
        var before = Crystals;
        Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
        StepUntil(() => Sheet.IsAlive());
        // Without a former step, answers are lost from now on, which hits the order itself. The
        // number is just large enough to swallow repeated tries too.
        Wire.Lost = former is null ? 1000 : 0;
        // Used to notice a request, not to spoil it: when the former step passes by, the loss is
        // switched on for what follows, and null leaves the answer's content as it is.
        Wire.Spoil = path =>
        {
            if (path == former)
                Wire.Lost = 1000;
            return null;
        };
        AnswerSheet(buys: true);
        // The request must have gone out before the restart, or the purchase would break off one
        // step too early.
        StepUntil(() => Wire.Log.Contains(step));

        Restart();
        CloseWindows(until: () => Crystals == before + FirstCrystals && ShopPurchase.Instance.IsIdle && !ShopPurchase.NeedsToCommit);
        // A second restart shows that nothing is left over which would bring the crystals again.
        Restart();
        Assert.Equal(before + FirstCrystals, Crystals);
        StepUntil(() => ShopPurchase.Instance.IsFinishInitialize);
        Assert.False(ShopPurchase.NeedsToCommit);
    }

    /// <summary>The store has the order, but nobody could tell the player.</summary>
    [Fact]
    public void An_order_that_was_lost_from_sight_comes_with_the_next_purchase()
    {
        // Unlike a restart, the game keeps running here, so the purchase in progress has to give
        // up waiting by itself and tell the player.
        Enter();
        var before = Crystals;
        Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
        StepUntil(() => Sheet.IsAlive());
        Wire.Lost = 1000;
        AnswerSheet(buys: true);
        // First the slow connection is shown, then the message about the delay replaces it; the
        // sign must be gone once the window is there.
        StepUntil(() => Connecting.Instance.IsSlow);
        StepUntil(() => Title == Message.Get(MstMessageEnum.PurchaseDelayedTitle));
        Assert.False(Connecting.Instance.IsSlow);
        (Wire.Lost, Wire.Spoil) = (0, _ => null);
        // The window is closed, yet the purchase stays marked as open. That mark is what makes the
        // next tap pick it up.
        CloseWindows(until: () => Title is null && ShopPurchase.NeedsToCommit);

        // The player taps on gold, but is first asked to complete the old purchase. His consent
        // brings the crystals of the lost order.
        Check.OnClickShopItem((int)ShopProductType.Gold, 0);
        StepUntil(() => Title == Message.Get(MstMessageEnum.PurchaseNeedsToCommitTitle));
        PressOk();
        CloseWindows(until: () => Crystals == before + FirstCrystals && ShopPurchase.Instance.IsIdle);
        Assert.False(ShopPurchase.NeedsToCommit);
    }

    [Theory]
    [InlineData(ShopProductType.Vip)] // brings something on its first day
    [InlineData(ShopProductType.Bonus)] // has a pack, which opens
    public void Passes_and_sets_show_all_that_they_hold(ShopProductType type)
    {
        Enter();
        Check.OnClickShopItem((int)type, 0);
        PressOk(times: 10);
        AnswerSheet(buys: true);
        // Waits until the contents are really on the screen: for the set its pack, for the pass a
        // list of gifts with the line for 29 days. CloseWindows goes on tapping meanwhile, so this
        // is checked after each tap.
        CloseWindows(until: () => type == ShopProductType.Bonus ? Components.Find<CardPackSequence>().IsAlive()
            : Components.Find<ComItemGet>() is var gifts
                && gifts.IsAlive()
                && gifts.SceneObject.GetAllBelow<Label>().Any(label => label.Text == Message.Get(MstMessageEnum.LimitDay, 29)));
        // All shows must have ended and nobody may hold the back key any more, or the player would
        // be stuck.
        CloseWindows(until: () => !Components.Find<CardPackSequence>().IsAlive()
            && !Components.Find<ComItemGet>().IsAlive()
            && HomeSequence.ShowBanBackKeyRequester() == 0);

        Assert.Single(Wire.Log, "/store/order");
        // ItemsOf builds its list at once, so this is what the client had worked out by itself,
        // before the server's data replaces it. Both must agree, or the player would have seen
        // wrong numbers.
        var shown = ItemsOf(Data.User!);
        Run(Data.SendGetUserData());
        Assert.Equal(ItemsOf(Data.User!), shown);
    }

    [Fact]
    public void Packs_have_their_picture_behind_them()
    {
        Enter();
        // Not each premium product has a picture, so the first with one is taken; First throws if
        // there is none.
        var pack = Enumerable.Range(0, ShopDataSingleton.GetProductCount(ShopProductType.Premium))
            .First(i => !string.IsNullOrEmpty(ShopDataSingleton.GetPremiumProduct(i).Record.InfoImage));
        Check.OnClickShopItem((int)ShopProductType.Premium, pack);
        StepUntil(() => Title is not null);
        var picture = Components.Find<ShopDialogPixBase>()!;
        // The picture has to fill the whole canvas and not just the area of the dialog.
        Assert.Equal(picture.SceneObject.GetAbove<Canvas>()!.Root.Rect.Size, picture.Rect.Size);
    }

    /// <summary>
    /// The receipt is refused for good, so the purchase mustn't remain open; otherwise it would be
    /// handed in again and again.
    /// </summary>
    [Fact]
    public void Who_gets_nothing_for_his_receipt_is_told_so()
    {
        Enter();
        Wire.Answer = request => request is ProtocolCmdAppShopPurchaseAndroidRequest
            ? new ProtocolCmdAppShopPurchaseAndroidResponse { ResCode = (int)AppResCode.PurchaseIosInvalidReceipt } : null;
        Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
        AnswerSheet(buys: true);
        StepUntil(() => Title == Message.Get(MstMessageEnum.PurchaseFailedTitle));
        Assert.False(ShopPurchase.NeedsToCommit);
    }

    /// <summary>
    /// A server error differs from a refused receipt: the money is spent, so the purchase is kept.
    /// Once the server answers again, CommitStart hands the receipt in anew and the crystals
    /// arrive.
    /// </summary>
    [Fact]
    public void Who_has_paid_while_the_server_is_away_is_told_that_the_goods_come_later()
    {
        Enter();
        var before = Crystals;
        Wire.Answer = request => request is ProtocolCmdAppShopPurchaseAndroidRequest
            ? new ProtocolCmdAppShopPurchaseAndroidResponse { ResCode = (int)AppResCode.PurchaseIosReceiptServerError } : null;
        Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
        AnswerSheet(buys: true);
        StepUntil(() => Title is not null);
        // The words are compared literally, which works because the constructor has set the
        // language to English.
        Assert.Contains(Components.All<Label>().Cast<Label>(), label => label.Text == "The goods will come later.");

        Wire.Answer = _ => null;
        CloseWindows(until: () => Title is null);
        ShopPurchase.Instance.CommitStart();
        CloseWindows(until: () => Crystals == before + FirstCrystals);
    }

    [Fact]
    public void Who_orders_while_the_disk_is_full_is_told_so()
    {
        Enter();
        // The lock keeps the server from handling a request while its store is being changed.
        lock (Wire.Server.Turn)
        {
            // SQLite doesn't go below the present size of the database, so a maximum of 1 means
            // that it can't grow from here on.
            Wire.Server.Store.Run("PRAGMA max_page_count = 1");
            // A single row might still fit into free space. The trigger therefore writes 100,000
            // bytes along with each purchase, about 25 pages of 4096 bytes, so the insert runs
            // into the limit.
            Wire.Server.Store.Run("""
                CREATE TEMP TRIGGER growth BEFORE INSERT ON purchase
                BEGIN REPLACE INTO store_key VALUES (9, zeroblob(100000)); END
                """);
        }

        Check.OnClickShopItem((int)ShopProductType.Crystal, 0);
        AnswerSheet(buys: true);
        StepUntil(() => Title is not null);
        var texts = Components.All<Label>().Cast<Label>().Select(label => label.Text);
        Assert.Contains(texts, text => text.StartsWith("The disk is full", StringComparison.Ordinal));
        Assert.Single(Wire.Log, "/store/order");
        // The store never took the order, so there is nothing that could be delivered later.
        Assert.False(ShopPurchase.NeedsToCommit);
    }

    /// <summary>
    /// At 15 years, 2000 + 1980 = 3980 yen pass and 2000 + 4900 = 6900 are refused, so the limit
    /// lies between them. At 20 the same sum spent stops nothing. If the amount can't be learned,
    /// the purchase is refused rather than allowed.
    /// </summary>
    [Theory]
    [InlineData(15, 2000, 3, null)] // 2000 + 1980 yen
    [InlineData(15, 2000, 4, MstMessageEnum.PurchaseError)] // 2000 + 4900 yen
    [InlineData(20, 2000, 5, null)]
    [InlineData(15, -1, 0, MstMessageEnum.PurchaseFailedTitle)] // the server doesn't say how much it was
    public void Young_players_have_a_limit_in_Japanese(int age, int spent, int product, MstMessageEnum? refusal)
    {
        GameSetting.Lang = LanguageType.Japanese;
        Enter();
        // With an age already stored, the player isn't asked for it, and the check goes straight
        // to the amount of this month.
        Data.User!.UserAge = new() { Age = age };
        Wire.Answer = request => request is ProtocolCmdAppShopPurchasePayAmountThisMonthRequest
            ? new ProtocolCmdAppShopPurchasePayAmountThisMonthResponse { ResCode = spent < 0 ? -1 : 1, PayAmount = spent }
            : null;
        Check.OnClickShopItem((int)ShopProductType.Crystal, product);
        // Either the sheet or a window comes. Without a refusal the title is null, which means
        // that it was the sheet.
        StepUntil(() => Sheet.IsAlive() || Title is not null);
        Assert.Equal(refusal is { } title ? Message.Get(title) : null, Title);
    }

    [Theory]
    [InlineData(ShopProductType.Daily)]
    [InlineData(ShopProductType.CardCraft)]
    [InlineData(ShopProductType.Gold)]
    [InlineData(ShopProductType.Premium)]
    [InlineData(ShopProductType.Gacha)]
    [InlineData(ShopProductType.Sale)]
    [InlineData(ShopProductType.BetChip)]
    public void Ten_quick_presses_of_a_windows_button_buy_once(ShopProductType type)
    {
        // Some products may be sold out or locked, so the first that passes the client's own check
        // is bought.
        Enter();
        var place = Enumerable.Range(0, ShopDataSingleton.GetProductCount(type))
            .First(i => ShopPurchaseCheck.PurchaseCheck(ShopDataSingleton.Find(type, i)!) == CheckResult.Ok);
        var command = type == ShopProductType.CardCraft ? "/api/shop/CraftCard" : "/api/shop/Buy";
        Check.OnClickShopItem((int)type, place);
        // All ten presses go to the same window, also while the request is under way. Crafting a
        // card asks in a second window, which gets ten of its own.
        PressOk(times: 10);
        if (type == ShopProductType.CardCraft)
            PressOk(times: 10);
        CloseWindows(until: () => Wire.Log.Contains(command) && !Check.IsBuying);

        Assert.Single(Wire.Log, command);
        // Compares what the client booked by itself with the server's count, which would differ if
        // goods or price had been counted twice.
        var shown = ItemsOf(Data.User!);
        Run(Data.SendGetUserData());
        Assert.Equal(ItemsOf(Data.User!), shown);
    }

    /// <summary>
    /// A code without words of its own leads to the general message; a sale that is over has its
    /// own. Neither may leave the shop blocked.
    /// </summary>
    [Theory]
    [InlineData(-1, MstMessageEnum.CanNotPurchase)]
    [InlineData((int)AppResCode.ShopSaleOutOfPeriod, MstMessageEnum.SaleOverLimit)]
    [InlineData((int)AppResCode.PurchaseIosReceiptServerError, MstMessageEnum.CanNotPurchase)]
    public void A_refusal_is_told_and_the_shop_goes_on(int code, MstMessageEnum message)
    {
        Enter();
        Wire.Answer = request => request is ProtocolCmdAppBuyShopItemRequest
            ? new ProtocolCmdAppBuyShopItemResponse { ResCode = code }
            : null;
        Check.OnClickShopItem((int)ShopProductType.Gold, 0);
        PressOk();
        // Looks through all labels, as the message needn't be the window's title.
        StepUntil(() => Components.All<Label>().Cast<Label>().Any(label => label.Text == Message.Get(message)));
        CloseWindows(until: () => !Check.IsBuying);
        StepUntil(() => Title is null);

        Wire.Answer = _ => null;
        Check.OnClickShopItem((int)ShopProductType.Gold, 0);
        PressOk();
        // The refused request is in the log as well, so the second purchase makes two.
        CloseWindows(until: () => Wire.Log.Count(path => path == "/api/shop/Buy") == 2 && !Check.IsBuying);
    }

    /// <summary>
    /// Tickets start at 0 to leave room for buying some; everything else is at 5000, enough to pay
    /// for each product tried here.
    /// </summary>
    private static UserData MakeRichPlayer()
    {
        var player = NewPlayer.Create(league: 4, ownsFirstLeague: true);
        player.Items = [.. Enum.GetValues<MstItemEnum>()
            .Where(item => item != MstItemEnum.INVALID)
            .Select(item => new ItemDataModel
            {
                ItemId = (int)item,
                ItemCount = item is >= MstItemEnum.OPENTICKET and <= MstItemEnum.OPENTICKET_BRONZE ? 0 : 5000,
            })];
        return player;
    }

    /// <summary>
    /// Items with a count of 0 are dropped and the rest is sorted, so two lists are equal if the
    /// player owns the same, however they are stored.
    /// </summary>
    private static IEnumerable<(int, int)> ItemsOf(UserData user) =>
        [.. user.Items!.Select(item => (item.ItemId, item.ItemCount)).Where(item => item.ItemCount > 0).Order()];

    /// <summary>Presses the button that goes on, in the window that opened last.</summary>
    private static void PressOk(int times = 1)
    {
        // Waits for a title and gives the window 30 more steps to open. The window is looked up
        // once, so further presses can't hit one that opens after it, and they stop when it has
        // closed.
        StepUntil(() => Title is not null);
        Step(30);
        var window = Components.All<OvDialog>().Cast<OvDialog>().Last();
        for (var i = 0; i < times && window.IsAlive(); i++)
        {
            window.OnClickButton(Dialog.ButtonType.Ok);
            Step();
        }
    }

    private void Restart()
    {
        // Answers get through again only once the title is reached, so nothing of the broken
        // purchase slips in before; but the login after it needs them.
        DataManager.ReturnToTitle();
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        (Wire.Lost, Wire.Spoil) = (0, _ => null);
        Run(LogIn(isNew: false));
        GoHome();
    }

    private void Enter()
    {
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Shop);
        // The page alone isn't enough: a tap before the purchases are initialised and idle could
        // be ignored.
        StepUntil(() => ShopManager.Instance.CurrentCategory != ShopUiButtonType.None
            && Pages.IsEndFooterAnimation
            && ShopPurchase.Instance.IsFinishInitialize
            && ShopPurchase.Instance.IsIdle);
    }

    private static void AnswerSheet(bool buys, int times = 1)
    {
        StepUntil(() => Sheet.IsAlive());
        Step(30);
        // The sheet's buttons are taken in the order of its tree: the first leaves, the second
        // buys. The button is kept, so repeated clicks go to the same one.
        var button = Sheet!.SceneObject.Tree().Select(part => part.Get<OvButton>()).OfType<OvButton>().ElementAt(buys ? 1 : 0);
        for (var i = 0; i < times; i++)
        {
            Hand.Click(button);
            Step();
        }
    }

    /// <summary>Reads and closes whatever comes.</summary>
    private static void CloseWindows(Func<bool> until) => StepUntil(() =>
    {
        // Closes one of each kind per step before it asks whether the goal is reached, so the
        // condition sees the state after the taps. Windows that open one after another are dealt
        // with in later steps.
        Components.Find<OvDialog>()?.RequestForceClose();
        Components.Find<ComItemGet>()?.Next();
        Components.Find<CardPackSequence>()?.Skip();
        return until();
    });
}
