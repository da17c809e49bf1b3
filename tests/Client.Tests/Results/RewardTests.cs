/*
 * Checks what the reward and mastery panels make of given data. The reward tests place a
 * ResultDebug first, then TextsOf builds a ResultScore, lets frames pass and returns the texts of
 * its items in order. The gauge test gives a ResultUnitIcon the points before and after a battle
 * and reads the gauge while it moves. The constructor loads the master tables, one of which the
 * gauge test fills anew with round numbers.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstItemTypeEnum;

namespace Qel.Client.Tests.Results;

/// <summary>What the panels make of the server's answers.</summary>
public sealed class RewardTests : World
{
    private const int Gold = (int)MstItemEnum.GOLD;

    private readonly TimelinePlayer _director = new() { Timeline = new() };

    public RewardTests()
    {
        Startup.Run(NewPlayer.Create());
        MasterdataManager.Fill(MasterTables.Load().Get);
    }

    /// <summary>The day's gold has its own place and its limit while there is more of it than usual.</summary>
    [Theory]
    [InlineData(true, new[] { "3勝の宝箱", "ゴールド", "きょう", "200", "/500" })]
    [InlineData(false, new[] { "3勝の宝箱", "ゴールド", "×50" })]
    public void A_league_battle_tells_pack_and_gold(bool isBoost, string[] texts)
    {
        // 200 is the 500 of WinGoldPerDay less the 300 of RemainingGold that TextsOf passes in.
        // Without the boost the item shows the reward's own count, 50.
        Place(new ResultDebug { Enabled = false, DebugLeagueResultData = new() { IsGoldBoost = isBoost, WinGoldPerDay = 500 } });
        Assert.Equal(texts, TextsOf(WinState.Win, [Reward(CARDPACK, 1), Reward(ITEM, Gold, 50)]));
    }

    /// <summary>Only a win can have missed a pack, and only when it brought none.</summary>
    [Theory]
    [InlineData(WinState.Win, 5, false, true)]
    [InlineData(WinState.Win, 4, false, false)]
    [InlineData(WinState.Win, 5, true, false)]
    [InlineData(WinState.Lose, 5, false, false)]
    public void Who_has_no_room_for_a_pack_is_told_so(WinState outcome, int waiting, bool hasPack, bool isTold)
    {
        Place(new ResultDebug { Enabled = false });
        // The opened pack doesn't take up room: with 4 waiting there are 5 in the list and the
        // message must still be missing, while with 5 waiting it appears.
        DataManager.Instance.User!.CardPacks =
        [
            .. Enumerable.Repeat(new CardPackDataModel(), waiting),
            new() { State = EnumCardPackState.Opened },
        ];
        var texts = TextsOf(outcome, hasPack ? [Reward(ITEM, Gold, 50), Reward(CARDPACK, 1)] : [Reward(ITEM, Gold, 50)]);
        Assert.Contains("×50", texts);
        Assert.Equal(isTold, texts.Contains(Message.Get(MstMessageEnum.BattleResultLimitCardPack)));
    }

    [Theory]
    [InlineData(2, 4, 2, 6, 0.2f, 0.6f)]
    [InlineData(2, 4, 3, 1, 0.2f, 1f)] // a new level: first the old one is filled
    public void A_mastery_gauge_fills_to_where_the_card_stands(long level, long point, long nextLevel, long nextPoint, float from, float to)
    {
        var rarity = MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.KNIGHTWHITE)!.Rarity;
        // A level needs ten times its number in points, so 4 points at level 2 fill 4 / 20 = 0.2
        // of the gauge.
        var levels = Enumerable.Range(1, 4).Select(each => new MstMasteryRarityTableRecord
        {
            Id = each, Rarity = (long)rarity, MasteryLevel = each, MasterdPoint = 10 * each,
        });
        MasterdataManager.Get<MstMasteryRarityTableRecord>().Initialize([.. levels], "");
        var icon = Place(new ResultUnitIcon());
        icon.Init(new((long)MstCardEnum.KNIGHTWHITE, level, nextLevel, point, nextPoint), reward: null);
        var gauge = icon.SceneObject.GetBelow<QelUIGauge>()!;
        Assert.Equal(from, gauge.Value, 0.01f);

        icon.Play(1);
        Step(29);
        // On the same level the goal is half of the last argument: 0.6 / 2 = 0.3, which is also 6
        // / 20. With a new level the gauge is nearly full at frame 29, and five frames later it
        // stands at 1 / 30, the one point on level 3.
        Assert.Equal(to == 1 ? 1 : to / 2, gauge.Value, 0.05f);
        Step(5);
        Assert.Equal(nextPoint / (10f * nextLevel), gauge.Value, 0.01f);
    }

    private static ItemModel Reward(MstItemTypeEnum type, int id, long count = 1) =>
        new() { ItemType = type, ItemId = id, ItemCount = count, Tag = EnumAddType.BattleReward };

    private string[] TextsOf(WinState outcome, List<ItemModel> rewards)
    {
        var score = Place(new ResultScore());
        score.Init(_director, outcome, new(), rewards, new() { RemainingGold = 300 });
        Step(30);
        return [.. score.SceneObject.GetAllBelow<ResultItem>()
            .SelectMany(item => item.SceneObject.GetAllBelow<TextElement>())
            .Select(text => text.Text)];
    }
}
