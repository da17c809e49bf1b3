/*
 * Checks item limits, the notice of automatic sales, mastery levels and the choice of the offer
 * that home points at. The constructor starts a player of league 7, gives the items and then fills
 * small master tables made here. Fill serves these tables by type and takes the mastery rows as
 * arguments, so the mastery tests can call it again with their own levels.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests;

/// <summary>What players can carry, how cards are mastered, and which offer home points at.</summary>
public sealed class LimitTests : World
{
    /// <summary>
    /// The levels take 10, 20 and 30 points, and the third one repeats.
    /// </summary>
    private static readonly MstMasteryRarityTableRecord[] _levels = [Level(1, 10), Level(2, 20), Level(3, 30, isRepeat: 1)];
    /// <summary>
    /// Only sale 3 and sale 4 have both the player's league and a message. Of the purchases, base 2
    /// asks for league 5, which is reached, and base 1 for league 9, which is not. Item 22 is the
    /// one under base 2 with a comment.
    /// </summary>
    private readonly Dictionary<Type, IMasterRecord[]> _tables = new()
    {
        [typeof(MstGymRecord)] = Array.Empty<MstGymRecord>(), // no lesson is left
        [typeof(MstItemRecord)] = new MstItemRecord[]
        {
            new() { Id = 20, UpperLimit = 10 }, new() { Id = 21 }, new() { Id = 61, UpperLimit = 5 },
        },
        [typeof(MstSaleShopRecord)] = new MstSaleShopRecord[]
        {
            Sale(1, league: 7, ""), Sale(2, league: 6, "other"), Sale(3, league: 7, "sale"), Sale(4, league: 7, "next"),
        },
        [typeof(MstShopPurchaseBaseRecord)] = new MstShopPurchaseBaseRecord[] { Sold(1, league: 9), Sold(2, league: 5) },
        [typeof(MstShopPurchaseItemRecord)] = new MstShopPurchaseItemRecord[]
        {
            new() { Id = 11, PurchaseBaseId = 1, Comment = "far" },
            new() { Id = 21, PurchaseBaseId = 2 },
            new() { Id = 22, PurchaseBaseId = 2, Comment = "crystals" },
        },
    };

    public LimitTests()
    {
        Startup.Run(NewPlayer.Create(league: 7));
        DataManager.Instance.User!.Items =
        [
            new() { ItemId = 20, ItemCount = 7 }, new() { ItemId = 21, ItemCount = 500 },
            new() { ItemId = 61, ItemCount = 5 },
        ];
        Fill();
    }

    [Fact]
    public void Limits_may_be_reached_but_not_passed()
    {
        // The player has 7 of at most 10, so 3 more just fit and 4 don't. Item 21 has no
        // UpperLimit, which means that no number is too many.
        Assert.False(ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)20, 3));
        Assert.True(ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)20, 4));
        Assert.False(ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)21, 1_000_000));
        // Item 61 is listed at 5 of 5. The unknown 99 is passed over.
        Assert.Equal([61], ItemOverLimitDialog.GetUpperLimitItemList([20, 21, 61, 99]));
        // Presents of one item are added up: 7 + 2 would fit, but 7 + 2 + 2 = 11 passes the limit
        // of 10. The last present has the id of a full item but is a card, so it doesn't count.
        PresentInfo[] presents = [Present(20, 2), Present(20, 2), Present(21, 9), Present(61, 1, MstItemTypeEnum.CARD)];
        Assert.Equal([20], ItemOverLimitDialog.GetOverUpperLimitItemList(presents));
    }

    [Fact]
    public void Player_is_told_once_of_what_was_sold()
    {
        Assert.True(ItemOverLimitDialog.IsItemConvertedtoGold([new() { Tag = EnumAddType.TowerAutoSell }]));
        Assert.False(ItemOverLimitDialog.IsItemConvertedtoGold([new() { Tag = EnumAddType.LeagueReach }]));
        DataManager.Instance.ItemAutoSale = true;
        var run = DialogManager.Instance.StartRoutine(ItemOverLimitDialog.ShowItemAutoSaleDialog(MstItemEnum.OPENTICKET))!;
        StepUntil(DialogManager.IsOpen);
        Step(20);
        // The flag stays set while the dialog is open and is cleared only after it closes. The
        // second call finds it cleared and opens nothing.
        Assert.True(DataManager.Instance.ItemAutoSale);
        DialogManager.ForceCloseAll();
        StepUntil(() => run.IsOver);
        Assert.False(DataManager.Instance.ItemAutoSale);
        DialogManager.Instance.StartRoutine(ItemOverLimitDialog.ShowItemAutoSaleDialog());
        Step(5);
        Assert.False(DialogManager.IsOpen());
    }

    [Theory]
    [InlineData(0, 3, 1, 0, 10)]
    [InlineData(10, 3, 2, 0, 20)]
    [InlineData(29, 3, 2, 19, 20)]
    [InlineData(95, 3, 3, 5, 30)] // the last level comes again and again
    [InlineData(40, 2, 2, 10, -1)]
    public void Mastery_is_counted_within_its_level(int total, int levels, int level, int rest, int need)
    {
        // Points are used up level by level. 95 less 10 and 20 leaves 65, and two rounds of 30
        // leave 5 in the third level. With two levels, 40 leaves 10 after both, and the need of -1
        // says that no level follows.
        Fill(_levels[..levels]);
        var info = MstMasteryRarityTableRecordUtility.GetCurrentLevelInfo(1, total);
        Assert.Equal((level, rest, need, false), (info.Level, info.Remain, info.Max, info.IsStopMax));
    }

    [Theory]
    [InlineData(15, 5, false)]
    [InlineData(50, 40, true)]
    public void Mastery_stops_where_its_levels_do(int total, int rest, bool isFull)
    {
        // A stopper keeps its points instead of using them up: 50 less 10 leaves 40 in a level of
        // 20, which is then full.
        Fill(_levels[0], Level(2, 20, isStopper: 1));
        var info = MstMasteryRarityTableRecordUtility.GetCurrentLevelInfo(1, total);
        Assert.Equal((2, rest, true, isFull), (info.Level, info.Remain, info.IsStop, info.IsStopMax));
    }

    [Theory]
    [InlineData(false, "crystals", "sale")]
    [InlineData(true, "sale", "crystals")]
    public void Home_points_at_each_offer_once(bool isFirstReach, params string[] texts)
    {
        // One manager is kept for all calls, since it has to remember what it has pointed at.
        // Everything in the response is buyable, so the league, the texts and RankIsFirstReach
        // decide.
        var home = new HomeDataManager();
        DataManager.Instance.RankIsFirstReach = isFirstReach;
        var shop = new ProtocolCmdAppGetShopItemListResponse
        {
            SaleShopItemList = [.. Enumerable.Range(1, 4).Select(id => new SaleShopItemData { Id = id, Buyable = true })],
            PurchaseItemList = [new() { Id = 1, Buyable = true }, new() { Id = 2, Buyable = true }],
        };
        foreach (var text in texts)
        {
            home.SetShopPriority(shop);
            Assert.Equal(text, home.TopPriorityShopTab?.Text);
        }

        home.SetShopPriority(shop);
        Assert.Null(home.TopPriorityShopTab); // the league's other sale isn't told of any more
    }

    /// <summary>
    /// A type without a table here yields null.
    /// </summary>
    private void Fill(params MstMasteryRarityTableRecord[] mastery) =>
        MasterdataManager.Fill(type => type == typeof(MstMasteryRarityTableRecord) ? mastery : _tables.GetValueOrDefault(type));

    private static PresentInfo Present(long item, long count, MstItemTypeEnum type = MstItemTypeEnum.ITEM) =>
        new() { ItemTypeId = (long)type, ItemId = item, ItemCount = count };

    private static MstMasteryRarityTableRecord Level(int level, int points, int isRepeat = 0, int isStopper = 0) =>
        new() { Id = level, Rarity = 1, MasteryLevel = level, MasterdPoint = points, IsRepeat = isRepeat, IsStopper = isStopper };

    /// <summary>
    /// The long period keeps the date from deciding whether a sale is shown.
    /// </summary>
    private static MstSaleShopRecord Sale(long id, long league, string message) =>
        new() { Id = id, LeagueId = league, _message = message, StartTime = new(2000, 1, 1), EndTime = new(2100, 1, 1) };

    private static MstShopPurchaseBaseRecord Sold(long id, long league) => new()
    {
        Id = id, LimitCount = 1,
        OpenConditionType = (long)MstShopPurchaseConditionEnum.LEAGUE,
        OpenConditionParam = league, StartTime = new(2000, 1, 1), EndTime = new(2100, 1, 1),
    };
}
