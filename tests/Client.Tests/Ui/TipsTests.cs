/*
 * Checks which tips suit a player, how the weighted draw picks among them and what the tips page
 * puts on the screen. The constructor places the managers and one player with two cards, because
 * Tips takes no data through its arguments. Each test that draws or shows a tip from the table
 * fills that table first, and the two page tests put the page on a canvas.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests.Ui;

public sealed class TipsTests : World
{
    /// <summary>
    /// The player's highest league is 3, so card 7 with release rank 3 is within reach and card 8
    /// with rank 4 is not. The rows of the first theory rest on these numbers.
    /// </summary>
    public TipsTests()
    {
        Place(new MasterdataManager());
        Place(new AssetManager());
        Place(new DataManager { User = new UserData { DisplayData = new() { MaxLeagueId = 3 } } });
        var bee = new MstCardRecord
        {
            Id = 7, ReleaseRank = 3, Name = "Bee", _goodPointText = "It stings.", _flavorText = "It likes clover.",
        };
        MasterdataManager.Get<MstCardRecord>().Initialize([bee, new() { Id = 8, ReleaseRank = 4 }], "");
    }

    /// <summary>
    /// A zero sets no condition. League 3 already suits a player of league 3, while a tutorial
    /// league of 2 lies behind him.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, 0, true)]
    [InlineData(4, 0, 0, 0, false)] // for those who have come further
    [InlineData(0, 2, 0, 0, false)] // only for beginners
    [InlineData(0, 0, 7, 0, true)]
    [InlineData(0, 0, 8, 0, false)] // a card that the player can't get yet
    [InlineData(0, 0, 0, 1, false)] // not finished
    public void A_tip_suits_the_player(long league, long lastLeague, long card, int development, bool isShown)
    {
        // With one tip of positive weight in the table, null can only mean that a condition turned
        // it down.
        MasterdataManager.Get<MstTipsRecord>().Initialize(
            [new() { Id = 1, LeagueId = league, TutorialLeagueId = lastLeague, CardId = card, Development = development, Weight = 1 }], "");
        Assert.Equal(isShown, Tips.LotteryTips() is not null);
    }

    /// <summary>
    /// A weight of 0 is not drawn, so 5 takes the whole sum. Without any weight the answer is 0,
    /// even for an empty list, where 0 is no valid index.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 5, 0 }, 1)]
    [InlineData(new[] { 0, 0 }, 0)]
    [InlineData(new int[0], 0)]
    public void Weights_decide(int[] weights, int index) => Assert.Equal(index, Tips.Lottery(weights));

    [Fact]
    public void No_tip_comes_again_before_all_others_have_been_seen()
    {
        // Tip 101 holds 1000 of 1002 parts, so a draw that forgot what was seen would repeat it
        // almost at once.
        MasterdataManager.Get<MstTipsRecord>().Initialize(
            [.. Enumerable.Range(101, 3).Select(id => new MstTipsRecord { Id = id, CardId = 7, Weight = id == 101 ? 1000 : 1 })], "");
        var seen = Enumerable.Range(0, 30).Select(_ => Tips.LotteryTips()!.Id).ToArray();
        Assert.Equal(3, seen.Take(3).Distinct().Count());
        // Thirty draws span several rounds of three, so this also covers the seam where the last
        // tip of one round could open the next.
        Assert.All(seen.Zip(seen.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void The_page_tells_about_a_card_and_how_far_the_game_is()
    {
        MasterdataManager.Get<MstTipsRecord>().Initialize([new() { Id = 1, CardId = 7, TipsType = MstTipsTypeEnum.Chara, Weight = 1 }], "");
        var tips = new Tips();
        Place(new Canvas { Children = [tips] });
        // The switch is static and must be on while the gauge is set. It goes off before the
        // asserts, so that a failing one doesn't leave it on for other tests.
        Tips.ShowPercent = true;
        tips.SetGauge(0.425f);
        Tips.ShowPercent = false;
        var shown = tips.SceneObject.GetAllBelow<Label>().Where(label => label.SceneObject.IsActive);
        var texts = shown.Select(label => label.Text).ToArray();
        Assert.Contains("Bee", texts);
        Assert.Contains("It stings.", texts);
        Assert.Contains("It likes clover.", texts);
        Assert.Contains("42.5%", texts);
    }

    [Fact]
    public void A_picture_without_words_stands_in_the_middle_of_its_page()
    {
        var tips = new Tips();
        Place(new Canvas { Children = [tips] });
        tips.SetTipsView("Tips_tut_00016");
        Step();
        var page = tips.SceneObject.GetAllBelow<Board>().Single();
        var picture = page.SceneObject.GetAllBelow<Image>().Single(image => image.Sprite == Art.Glade);
        Assert.Equal(MiddleOf(page), MiddleOf(picture), 1f);
        Assert.Empty(page.Title);
    }

    /// <summary>
    /// Goes through world coordinates, since page and picture have different parents. Only X is
    /// compared, so the 0 for Y has no weight.
    /// </summary>
    private static float MiddleOf(Element element) => element.Rect.ToWorld(new(element.Rect.Area.Center, 0)).X;
}
