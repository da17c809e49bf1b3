/*
 * Lays out a pack's picture and name on the left, its cards and other items on the right. One Init
 * serves card packs and the other team trophies; both fill the name and picture, then let
 * InitItems and InitCards add a cell for each entry. LinesOf first shortens the list of rarities
 * so that the card row holds at most MostLines cells. Cells are added without clearing earlier
 * ones, so an instance is meant for a single Init.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A card pack's box beside all that is in it. Every window that tells about a pack shows this.</summary>
public sealed class CardPackContents : QelElement
{
    private const int MostLines = 3;
    /// <summary>
    /// Has to hold the right column: 196 for cards, a gap of 8 and 112 for items make 316.
    /// </summary>
    private const float Tall = 318;

    private readonly Image _packImage = new() { Width = 220, Height = 220, Y = -14, PreserveAspect = true, Enabled = false };
    private readonly Label _nameText = new()
    {
        Stretch = new Border(12, 2, 12, 4), Font = Fonts.Label, Fit = (15, 26), Alignment = Anchor.MiddleCenter,
    };
    private readonly ChoicePackUI _choicePackUI = new() { IsShown = false };
    private readonly Row _rewardRootCard = new()
    {
        Back = Art.Hollow, Height = 196, Grow = 1, Pack = Align.Center, Align = Align.Center,
    };

    private readonly Row _rewardRootResource = new()
    {
        Back = Art.Hollow, Height = 112, Padding = new Border(10, 6), Gap = 32, Pack = Align.Center, Align = Align.Center,
    };

    public CardPackContents()
    {
        Layout = new Row
        {
            Gap = 16, Height = Tall, Align = Align.Stretch,
            Children =
            [
                new Panel
                {
                    Width = 270,
                    Children =
                    [
                        new Image(Art.Glade) { Stretch = 0 }, _packImage,
                        new Image(Art.NightTag) { Anchor = Anchor.UpperCenter, Y = -12, Width = 246, Height = 44, Children = [_nameText] },
                    ],
                },
                new Column
                {
                    Grow = 1, Gap = 8, Align = Align.Stretch,
                    Children =
                    [
                        new Row { Height = 196, Gap = 8, Align = Align.Stretch, Children = [_choicePackUI, _rewardRootCard] },
                        _rewardRootResource,
                    ],
                },
            ],
        };
    }

    /// <param name="data">What the pack holds.</param>
    /// <param name="pack">The player's own, if he has it.</param>
    public void Init(CardPackMstData data, CardPackDataModel? pack = null)
    {
        // Must come before InitCards, which takes its spacing from whether this element is shown.
        _choicePackUI.Init(data, pack);
        var record = MasterdataManager.Get<MstCardpackRecord>(data.PackId);
        _nameText.Text = record?.Name ?? "";
        SpriteManager.Instance.GetItemTreasureIcon(record, isBig: true, _packImage.Reveal);
        // The items recorded in the player's own pack go before those in data, which serve when
        // there is no such pack or it lists none.
        InitItems(pack?.MstData?.InnerItems ?? data.InnerItems);
        InitCards(data.LotteryRarityCardCount);
    }

    /// <summary>The same in a team's trophy.</summary>
    public void Init(CardPackMstData data, MstTrophyRecord trophy)
    {
        _nameText.Text = trophy.DisplayName ?? "";
        // The picture's number is one below the rank, in two digits: rank 3 gives
        // TreasureTrophy02_00. The choice element isn't touched here and stays hidden.
        SpriteManager.GetTeamTrophy($"TreasureTrophy{trophy.TrophyRankId - 1:D2}_00", _packImage.Reveal);
        InitItems(data.InnerItems);
        InitCards(data.LotteryRarityCardCount);
    }

    /// <summary>The cards of a pack in few lines: with many rarities, all but the two highest go together.</summary>
    public static IEnumerable<CardLine> LinesOf(IReadOnlyList<LotteryRarityCardCount> counts)
    {
        // Merging goes by position, so counts must run from the lowest rarity to the highest. With
        // five entries for rarities 1 to 5, merged is 5 - 2 = 3: the first three become one line
        // from 1 to 3 with their Min and Max added up, and 4 and 5 keep lines of their own. Three
        // entries or fewer give 0 and stay as they are.
        var merged = counts.Count > MostLines ? counts.Count - (MostLines - 1) : 0;
        var lines = counts.Skip(merged).Select(count => new CardLine(count.Rarity, count.Rarity, (int)count.Min, (int)count.Max));
        if (merged > 0)
        {
            var low = counts.Take(merged).ToArray();
            lines = lines.Prepend(new(
                low.Min(each => each.Rarity),
                low.Max(each => each.Rarity),
                (int)low.Sum(each => each.Min),
                (int)low.Sum(each => each.Max)));
        }

        // Lines without cards drop out only after merging, so an entry with a Max of 0 still
        // counts towards the limit: four entries are merged even if one of them is empty.
        return lines.Where(line => line.Max > 0);
    }

    private void InitItems(CardPackInnerItem[]? innerItems)
    {
        foreach (var item in innerItems ?? [])
            _rewardRootResource.Add(new CardPackRewardItem()).Set(item.ItemId, item.MinCount, item.MaxCount);
        // With null or an empty array the row is hidden, so that no empty frame is left.
        _rewardRootResource.IsShown = innerItems is { Length: > 0 };
    }

    private void InitCards(LotteryRarityCardCount[]? counts)
    {
        // A shown choice element shares the row's width, so the cells move closer together.
        var room = _choicePackUI.IsShown ? 8 : 24;
        (_rewardRootCard.Gap, _rewardRootCard.Padding) = (room, new Border(room, 6));
        foreach (var line in LinesOf(counts ?? []))
        {
            var cell = _rewardRootCard.Add(new RarityUI());
            // A merged line spans several rarities and needs the overload that takes both ends.
            if (line.From == line.To)
                cell.Set(line.From, line.Min, line.Max);
            else
                cell.Set(line.From, line.To, line.Min, line.Max);
        }
    }

    /// <summary>So many cards of one rarity or of a span.</summary>
    public readonly record struct CardLine(int From, int To, int Min, int Max);
}
