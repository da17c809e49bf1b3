/*
 * Checks the rules about a card: whether it may enter a deck, what its next level costs, which
 * level its copies give and how many can be kept. The constructor fills the master data with one
 * card and small tables of its own, so that each expected number can be worked out by hand. Own
 * then sets the player's level, copies and league, and the static methods of CardCalcurator read
 * both.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Client.App.CardCalcurator;

namespace Qel.Client.Tests;

/// <summary>How a card stands for the player, and what its levels take.</summary>
public sealed class CardTests : World
{
    private const int Gold = 100;

    /// <summary>
    /// The index is the level that the copies lead to: 1 for level 1, 2 more for level 2, 4 for
    /// level 3 and 10 for level 4, the highest. Each copy costs 100 gold on top, so level 3 takes
    /// 400.
    /// </summary>
    private static readonly int[] _copies = [0, 1, 2, 4, 10];

    private readonly MstCardRecord _card = new() { Id = 7, Rarity = 1, CardType = MstCardTypeEnum.UNIT, ReleaseRank = 3 };

    /// <summary>
    /// Tables are chosen by the name of the record type, and any type not named here gets an empty
    /// table.
    /// </summary>
    public CardTests() => MasterdataManager.Fill(type => type.Name switch
    {
        nameof(MstCardRecord) => [_card],
        nameof(MstCardPossessionLimitRecord) =>
            [new MstCardPossessionLimitRecord { Id = 1, Rarity = 1, ExtraCount = 5 }],
        nameof(MstUnitGrowMaterialRecord) =>
        [
            .. _copies.Select((count, id) =>
                new MstUnitGrowMaterialRecord { Id = id, NCardNum = count, NGoldNum = count * Gold }),
        ],
        _ => [],
    });

    /// <summary>
    /// Times are days from now, and the player's league is 3. A rank of 4 is reported before the
    /// missing copies are. A card released only tomorrow is usable once a copy is owned, but one
    /// whose preview lies ahead stays hidden even then.
    /// </summary>
    [Theory]
    [InlineData(-2, -1, 0, 1, LockState.DontHave, LockState.UnLock)]
    [InlineData(-2, -1, 0, 4, LockState.LowRank, LockState.UnLock)]
    [InlineData(-2, 1, 0, 1, LockState.NotRelease, LockState.UnLock)]
    [InlineData(-2, 1, 1, 1, LockState.UnLock, LockState.UnLock)]
    [InlineData(1, 2, 1, 1, LockState.Hide, LockState.Hide)] // owned, but nobody may know
    public void Card_is_ready_for_a_deck(int preview, int release, int copies, int rank, LockState state, LockState virtualState)
    {
        var now = TimeUtil.ServerTime;
        _card.PreviewTime = now.UtcDateTime.AddDays(preview);
        _card.ReleaseTime = now.UtcDateTime.AddDays(release);
        _card.ReleaseRank = rank;
        Own(level: 1, copies, total: copies, league: 3);
        Assert.Equal((state, virtualState), (CheckCanUseDeck(_card, new()), CheckCanUseVirtualDeck(_card, new())));

        // Being in the deck only replaces UnLock; any other state is still reported as it is.
        var deck = new DeckData { Cards = [new() { CardId = _card.Id }] };
        Assert.Equal(state == LockState.UnLock ? LockState.InDeck : state, CheckCanUseDeck(_card, deck));
    }

    /// <summary>
    /// The two checks are independent: at level 2, three copies are too few though 400 gold is
    /// enough, and four copies are enough though 399 gold is not.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 900, false, true)] // not owned: nothing to raise
    [InlineData(2, 3, 400, false, true)]
    [InlineData(2, 4, 399, true, false)]
    [InlineData(2, 4, 400, true, true)]
    [InlineData(4, 99, 9999, false, false)] // the highest level
    public void Next_level_takes_copies_and_gold(int level, int copies, int gold, bool hasCopies, bool hasGold)
    {
        Own(level, copies, total: 99);
        Assert.Equal((hasCopies, hasGold), (CheckCanLevelUpEnoughCount(_card), CheckCanLevelUpEnoughGold(_card, gold)));
    }

    /// <summary>
    /// The copies used up are total minus left. For 5 left of 8 that is 3 = 1 + 2, so level 2 is
    /// reached and the next takes 4. More left than were ever received gives level 0 and 0 needed,
    /// and beyond the highest level 0 is needed too.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 2)] // the first copy
    [InlineData(5, 8, 2, 4)]
    [InlineData(1, 1, 0, 1)] // none is used up yet
    [InlineData(3, 1, 0, 0)]
    [InlineData(0, 99, 4, 0)]
    public void Level_follows_from_the_copies_used_up(long left, long total, int level, long next)
    {
        _card.GetLevel(left, total, out var found, out var needed);
        Assert.Equal((level, next), (found, needed));
    }

    /// <summary>
    /// At level 4 no copies are needed any more, so the five of ExtraCount are the whole limit.
    /// </summary>
    [Theory]
    [InlineData(3, 14, false)] // ten for the last level, and five more
    [InlineData(3, 15, true)]
    [InlineData(4, 5, true)]
    public void Copies_can_be_kept_up_to_a_limit(int level, int copies, bool isMost)
    {
        Own(level, copies, total: 99);
        Assert.Equal(isMost, IsPossessionMax(_card));
    }

    /// <summary>
    /// Level 0 means that the player has no card, yet the entry with its copies is still there.
    /// </summary>
    private void Own(int level, int copies, int total, int league = 1) => UserDataSingleton.Instance.userData.SetUserData(new()
    {
        DisplayData = new() { MaxLeagueId = league },
        Cards = level > 0 ? [new() { CardId = _card.Id, Level = level }] : [],
        CardCnts = [new CardCntDataModel { CardId = _card.Id, CrntCnt = copies, TotalCnt = total }],
    });
}
