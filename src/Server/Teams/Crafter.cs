/*
 * Lets one member offer cards to his team's machine and open the pots that it fills. Find makes
 * the object, Check must accept an offer before Craft carries it out, and OpenPot hands out a
 * pot's reward. Two marks in the player's state keep order: LastCraft allows one craft in each
 * period, and LastPot tells up to which pot he has opened them.
 */
using Qel.Shared.Common;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A member at the machine of his team.</summary>
internal sealed class Crafter
{
    private readonly Player _player;
    private readonly TeamMember _member;
    private readonly CraftMachine _machine;
    /// <summary>
    /// Without a league, Check refuses every offer that gets as far as its last test.
    /// </summary>
    private readonly MstLeagueRecord? _league;

    private Crafter(Player player, TeamMember member, Team team)
    {
        _player = player;
        _member = member;
        _machine = new(player.Server, player.Season, team);
        _league = player.Season.Rows<MstLeagueRecord>().FirstOrDefault(row => row.Id == player.Profile.LeagueId);
    }

    private UserData User => _player.User;

    /// <summary>Null for a player without a team.</summary>
    public static Crafter? Find(Player player) =>
        player.Membership is { } member
            ? new(player, member, player.Server.Teams.Find(member.TeamId)!) // the player is in it
            : null;

    /// <summary>Looks through the whole offer. Returns a code of refusal, or 0.</summary>
    public int Check(int[] cards)
    {
        if (_player.State.LastCraft == _machine.Period.UtcTicks)
            return (int)AppResCode.CreateCraftcardNumberLimit;

        // Equal cards are counted together, so that [5, 5, 7] needs two spare copies of card 5 and
        // one of card 7. Tested one by one, a single spare copy would pass twice.
        foreach (var offered in cards.CountBy(id => id))
        {
            if (User.Cards?.FirstOrDefault(own => own.CardId == offered.Key) is not { } card || CopiesOf(offered.Key) is not { } copies)
                return (int)AppResCode.NoHaveCard;
            if (CraftMachineRules.SpareCopies(card.Level, copies.CrntCnt) < offered.Value)
                return (int)AppResCode.NotEnoughCard;
        }

        var rarities = cards
            .Select(id => _player.Season.Rows<MstCardRecord>().FirstOrDefault(card => card.Id == id)?.Rarity ?? 0)
            .Distinct().ToArray();
        // All cards must share one rarity. An empty offer has none and is refused here, and a
        // missing limit makes the comparison false, which refuses too.
        return rarities is [var rarity] && cards.Length <= _league?.MostCards(rarity) ? 0 : Dispatch.Refused;
    }

    /// <summary>Turns an offer that was checked into craft cards and more, and fills the pot.</summary>
    public (List<ItemModel> Items, int Exp) Craft(int[] cards)
    {
        var season = _player.Season;
        var (used, gained, exp) = TeamTool.GetCraftResourceInfo(
            [.. season.Rows<MstCardRecord>()], [.. season.Rows<MstCraftResourceRecord>()],
            _league, _member.UserId, _machine.LuckyCards, cards);
        foreach (var card in used)
        {
            // Check has found an entry for each offered card and enough spare copies. Without that
            // call this could fail on null or take too many.
            var copies = CopiesOf(card.ItemId)!; // checked before
            copies.CrntCnt -= card.ItemCount;
            copies.TotalCnt -= card.ItemCount; // clients would offer them again
        }

        var belongings = new Belongings(season, User);
        _machine.Fill(_member.UserId, CraftMachineRules.PointsOf(gained, season.Rows<MstCraftcardCountCoefficientRecord>()));
        // From here on Check refuses until the next period begins.
        _player.State.LastCraft = _machine.Period.UtcTicks;
        new Growth(_player.Server.MasterData, User).Learn(exp);
        return ([.. gained.SelectMany(item => belongings.Give(item.ItemType, item.ItemId, item.ItemCount, item.Tag))], exp);
    }

    /// <summary>Opens the eldest full pot. Returns a code of refusal if there is none for this member.</summary>
    public AppResCode? OpenPot(out List<ItemModel> got)
    {
        got = [];
        var pot = _machine.PotOf(_member, _player.State);
        // PotOf falls back to the pot that is still filling, so one that isn't full means that
        // nothing is left for him to open.
        if (!pot.IsFull)
        {
            var last = _player.Server.Pots.FindFull(_member.TeamId, after: 0);
            // Any full pot of the team decides the reason. If he joined at 500 and the only one
            // filled at 400, he gets CanNotOpenInkpot; if he has opened one since he joined,
            // AlreadyOpenedInkpot.
            return last is null ? AppResCode.NotExistOpenableInkpot
                : _player.State.LastPot > _member.Since.UtcTicks ? AppResCode.AlreadyOpenedInkpot : AppResCode.CanNotOpenInkpot;
        }

        // The next search begins after this moment, so the same pot can't be opened twice, and
        // full pots come in the order in which they filled.
        _player.State.LastPot = pot.Filled;
        var reward = _player.Season.Rows<MstInkpotRewardRecord>().First(row => row.Id == _machine.KindOf(pot).RewardId);
        got = new PackOpening(_player).Give((MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCount, EnumAddType.InkpotOpen);
        return null;
    }

    public Pot NextPot => _machine.PotOf(_member, _player.State);

    private CardCntDataModel? CopiesOf(long card) => User.CardCnts?.FirstOrDefault(copies => copies.CardId == card);
}
