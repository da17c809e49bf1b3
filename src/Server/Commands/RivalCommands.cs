/*
 * Runs the rival league: its page, the drafting of decks, entry to battles, results and the sale
 * of more battles. The calendar gives the phase and day for the season's time, and FindToday turns
 * them into the player's member entry and day, or a refusal, for Pick, Enter and Reset.
 * FindOrEnter puts a player into an arena on his first visit during the battles. Member entries
 * are kept by the server's rivals, and changes to them, such as a pick, have to be saved there.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;

namespace Qel.Server.Commands;

/// <summary>The league of rivals: eight players, five days, three battles on each.</summary>
internal static class RivalCommands
{
    /// <summary>All that its page shows. Whoever looks at it while there are battles takes part.</summary>
    public static ProtocolCmdAppRivalGetDataResponse Get(Player player, ProtocolCmdAppRivalGetDataRequest request)
    {
        var (rivals, moment, userId) = (player.Server.Rivals, MomentOf(player), player.User.DisplayData!.UserId);
        // Checked before the phase, so a locked player gets the same refusal at any time.
        if (!IsUnlocked(player))
            return new() { ResCode = (int)AppResCode.RivalCannotJoin };

        switch (moment.Phase)
        {
            case RivalPhase.Entry:
                return new() { RivalSeasonId = moment.Season, IsEntryComplete = rivals.Find(moment.Season, userId) is not null };
            case RivalPhase.Grouping:
                return new() { ResCode = (int)AppResCode.RivalNowGroupingCalc };
            // Looking is enough to join: FindOrEnter creates and saves the member if there is
            // none.
            case RivalPhase.Battles:
                return Describe(player, FindOrEnter(player, moment), moment.Day);
            case RivalPhase.Counting:
                return new() { ResCode = (int)AppResCode.RivalNowRankingCalc };
            // Any other phase shows the past season, as it stood on its last battle day. A member
            // with a score of 0 is answered as if he hadn't joined.
            default:
                return rivals.Find(moment.Season, userId) is { Score: > 0 } member
                    ? Describe(player, member, RivalRules.BattleDays)
                    : new() { ResCode = (int)AppResCode.RivalNotJoinPastSeason };
        }
    }

    public static ProtocolCmdAppRivalChoiceDeckCardResponse Pick(Player player, ProtocolCmdAppRivalChoiceDeckCardRequest request)
    {
        if (FindToday(player, out var member, out var day) is { } refusal)
            return new() { ResCode = (int)refusal };
        // Null means that there is no draft to pick for, so the request is refused.
        if (day!.FindOrBeginDraft() is not { } draft)
            return new() { ResCode = Dispatch.Refused };
        if (draft.IsChoiceComplete)
            return new() { ResCode = (int)AppResCode.RivalAlreadyChoiceDeck };
        if (!draft.NextChoiceCards!.Contains(request.CardId))
            return new() { ResCode = (int)AppResCode.RivalChoiceNotExistListCard };

        // The new draft has to be put on the member before saving, as Save gets only the member.
        member!.Draft = day.Drafting.Pick(draft, request.CardId);
        player.Server.Rivals.Save(member);
        return new() { ChoiceDeck = member.Draft };
    }

    public static ProtocolCmdAppRivalBattleEntryResponse Enter(Player player, ProtocolCmdAppRivalBattleEntryRequest request)
    {
        if (FindToday(player, out var member, out var day) is { } refusal)
            return new() { ResCode = (int)refusal };
        if (request.CurrentDeckId < 1 || request.CurrentDeckId > player.User.Deckes!.Length)
            return new() { ResCode = Dispatch.Refused };
        if (day!.IsFull)
            return new() { ResCode = (int)AppResCode.RivalLimitBattlePerDay };
        // A day without a draft gives null, which doesn't match the pattern; the player's own deck
        // is then checked below.
        if (day.FindOrBeginDraft() is { IsChoiceComplete: false })
            return new() { ResCode = (int)AppResCode.RivalNotDeckComplete };
        if (!day.IsDrafted && !DeckRules.Allow(player, player.User.Deckes[request.CurrentDeckId - 1]))
            return new() { ResCode = (int)AppResCode.MastersDeckInvalid };

        // The contest goes along with the entry, so matching has the member and the day of this
        // battle at hand.
        var contest = new RivalContest(player.Server, member!, day, player.Language);
        return new() { ResCode = player.Server.Matching.TryEnter(player, request.CurrentDeckId, contest) ? 0 : Dispatch.Refused };
    }

    public static ProtocolCmdAppRivalGetMatchingResponse Ask(Player player, ProtocolCmdAppRivalGetMatchingRequest request) =>
        player.Server.Matching.Answer<ProtocolCmdAppRivalGetMatchingResponse>(player, BattleType.Rival, request);

    public static ProtocolCmdAppRivalGetBattleResultResponse GetResult(Player player, ProtocolCmdAppRivalGetBattleResultRequest request)
    {
        var reply = BattleResults.Tell(player, BattleType.Rival, new ProtocolCmdAppRivalGetBattleResultResponse());
        // The reply gets the day's record and score as they were stored with the battle that is
        // told.
        if (reply.IsValid && player.State.LastBattle is { } told)
            (reply.BattleRecord, reply.BattleResultDetail) = (told.RivalDay, told.RivalScore);
        return reply;
    }

    /// <summary>Sells three more battles. What the day has brought already stays.</summary>
    public static ProtocolCmdAppRivalResetBattleResponse Reset(Player player, ProtocolCmdAppRivalResetBattleRequest request)
    {
        if (FindToday(player, out var member, out var day) is { } refusal)
            return new() { ResCode = (int)refusal };
        // More battles are sold only when the day's are used up, and only in an arena that has a
        // price.
        if (!day!.IsFull
            || player.Season.Rows<MstRivalBattleResetRecord>().FirstOrDefault(row => row.Id == member!.ArenaId) is not { } price)
        {
            return new() { ResCode = (int)AppResCode.RivalCannotBattleReset };
        }
        if (request.ItemId != price.ItemId)
            return new() { ResCode = (int)AppResCode.RivalCannotBattleResetThatItem };
        // Paying is the last step that can refuse. From here on the reset has to go through, or
        // the player would have paid for nothing.
        if (Purse.Pay(player.User, (MstItemEnum)price.ItemId, price.ItemVal) is null)
            return new() { ResCode = (int)AppResCode.RivalCannotBattleResetNotEnoughItem };

        // Only this day's score details are emptied; the day itself stays on the member.
        member!.DayOf(day.Number).SumScoreDetail = [];
        // The draft starts anew before saving, so that the emptied day and the new draft are
        // stored together and the reply can show it.
        day.BeginDraft();
        player.Server.Rivals.Save(member);
        return new() { ChoiceDeck = member.Draft };
    }

    private static RivalMoment MomentOf(Player player) => RivalCalendar.At(player.Season.Time.UtcDateTime);

    /// <summary>
    /// Goes by MaxLeagueId and not by the present league, so a player who drops to a lower one
    /// keeps his access.
    /// </summary>
    private static bool IsUnlocked(Player player) =>
        player.User.DisplayData!.MaxLeagueId >= player.Season.UnlockLeagueOf(MstContentsUnlockEnum.RIVAL_LEAGUE);

    /// <summary>Today's battles, or why there are none for the player.</summary>
    private static AppResCode? FindToday(Player player, out RivalMember? member, out RivalDay? day)
    {
        // Both out values are set exactly when the result is null, which is why callers may use
        // them with ! after that check.
        var moment = MomentOf(player);
        (member, day) = (null, null);
        if (!IsUnlocked(player))
            return AppResCode.RivalCannotJoin;
        // Before the battles the player is told that the period hasn't come; in other phases
        // without battles, that the league is closed.
        if (!moment.IsOpen)
            return moment.Phase == RivalPhase.Entry ? AppResCode.RivalNowCheckActivePeriod : AppResCode.RivalClosed;

        member = FindOrEnter(player, moment);
        day = new(player.Season, member, moment.Day);
        return null;
    }

    private static RivalMember FindOrEnter(Player player, RivalMoment moment)
    {
        var (server, userId) = (player.Server, player.User.DisplayData!.UserId);
        var member = server.Rivals.Find(moment.Season, userId) ?? new() { SeasonId = moment.Season, UserId = userId };
        // An ArenaId of 0 means that the member has no group yet. Once he has one this is skipped,
        // so later changes of his rank don't move him.
        if (member.ArenaId == 0)
        {
            var place = server.Rankings.PlaceOf(userId, player.Season.Current?.Id ?? 0, server.Computers);
            var arenas = player.Season.Rows<MstRivalGroupRecord>();
            // The first row that holds the place wins, and a negative MlOrderTo leaves the range
            // open. With rows 1 to 100 and 101 to -1, place 250 gets the second. A place that no
            // row holds gets the last row.
            var arena = Array.Find(
                arenas, row => row.MlOrderFrom <= place && (place <= row.MlOrderTo || row.MlOrderTo < 0));
            RivalGroup.Join(server, member, (arena ?? arenas[^1]).Id);
            server.Rivals.Save(member);
        }
        return member;
    }

    private static ProtocolCmdAppRivalGetDataResponse Describe(Player player, RivalMember member, int day)
    {
        var today = new RivalDay(player.Season, member, day);
        // The former draft must be read first, because FindOrBeginDraft may put a new one on the
        // member. Comparing the two tells whether there is anything to save.
        var (former, draft) = (member.Draft, today.FindOrBeginDraft());
        if (draft != former)
            player.Server.Rivals.Save(member);
        return new()
        {
            RivalSeasonId = member.SeasonId, IsEntryComplete = true, ChoiceDeck = draft, DeckRuletype = today.DeckRule.Type,
            Data = new()
            {
                ArenaId = member.ArenaId, GroupId = member.GroupId, DayIdx = day, RecordList = [.. member.Days ?? []],
                UserList = new RivalGroup(player.Server, member.SeasonId, member.ArenaId, member.GroupId).Describe(player.Language),
            },
        };
    }
}
