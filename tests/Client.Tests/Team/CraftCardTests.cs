/*
 * Taps cards in the craft card selector and checks three rules: the league caps the copies, a
 * choice holds a single rarity, and the record handed in stays as it was. The constructor sets up
 * the league, the master data and the card counts, on which the test then rests.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

/// <summary>What players may give to the craft machine.</summary>
public sealed class CraftCardTests : World
{
    private const int League = 5;

    public CraftCardTests()
    {
        Startup.Run(NewPlayer.Create(League, ownsFirstLeague: true));
        MasterdataManager.Fill(MasterTables.Load().Get);
        DataManager.Instance.InitSettingId();
        // Thirty copies are more than the 22 the test could reach, 2 from before and 20 taps, so
        // the stock isn't what stops him.
        foreach (var count in DataManager.Instance.User!.CardCnts!)
            (count.CrntCnt, count.TotalCnt) = (30, 500);
    }

    [Fact]
    public void A_choice_keeps_to_the_league_and_to_one_rarity()
    {
        var former = new TeamCraftCardSelector.SelectCardData { Id = (long)MstCardEnum.MOUSE, Count = 2 };
        var selector = Place(new TeamCraftCardSelector());
        Step();
        selector.Initialize([former], []);
        var mouse = selector.SceneObject.GetAllBelow<TeamCraftCardFrame>().First(cell => cell.Record?.Id == former.Id);
        for (var tap = 0; tap < 20; tap++)
            mouse.SceneObject.GetBelow<OvButton>()!.Click();

        var chosen = selector.GetSelectData();
        var most = MasterdataManager.All<MstLeagueRecord>().First(league => league.LeagueId == League).NDisposal;
        Assert.Equal(
            (former.Id, most, TeamConstants.Rarity.N),
            (chosen.SelectCards.Single().Id, chosen.SelectCards[0].Count, chosen.PageRarity));
        Assert.Equal(2, former.Count); // who cancels keeps what he had

        // The change of tab only asks at first. The choice is still there while the window is
        // open, and its second button empties it and turns the page to R.
        selector.OnChangeTab(1);
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [_, { Button.IsEnable: true }] });
        Assert.NotEmpty(selector.GetSelectData().SelectCards);
        Step(20);
        Components.Find<OvDialog>()!.Buttons[1].Button.Click();
        StepUntil(() => selector.GetSelectData() is { SelectCards: [], PageRarity: TeamConstants.Rarity.R });
    }
}
