using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>The rules of a day of battles, and what they make of a member's deck.</summary>
internal sealed class RivalDay(Season season, RivalMember member, int day)
{
    public int Number => day;

    public MstRivalBattlesRuleDaysRecord Rule { get; } = (
        from rivals in season.Rows<MstRivalSeasonBaseRecord>()
        where rivals.Id == member.SeasonId
        from row in season.Rows<MstRivalBattlesRuleDaysRecord>()
        where row.Days == day && row.RivalBattlesRuleId == rivals.RivalBattlesRuleId
        select row).First();

    public MstRivalDeckRuleRecord DeckRule => season.Rows<MstRivalDeckRuleRecord>().First(row => row.Id == Rule.DeckRuleId);

    public bool IsDrafted => DeckRule.Type == MstRivalDeckRuleTypeEnum.CHICE;

    public bool IsFull => member.DayOf(day).SumScoreDetail is { Length: >= RivalRules.BattlesOfDay };

    public RivalDraft Drafting => new(season, DeckRule, new Random());

    /// <summary>Each day begins with a new one; null where players bring their own deck.</summary>
    public RivalLeagueChoiceDeckData? FindOrBeginDraft()
    {
        if (member.DraftDay != day)
            BeginDraft();
        return member.Draft;
    }

    public void BeginDraft() => (member.Draft, member.DraftDay) = (IsDrafted ? Drafting.Begin() : null, day);
}
