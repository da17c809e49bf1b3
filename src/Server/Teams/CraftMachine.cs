using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.UserTeam;

namespace Qel.Server;

/// <summary>The machine of a team. The stronger the team, the better the pots that it fills.</summary>
internal sealed class CraftMachine(GameServer server, Season season, Team team)
{
    /// <summary>Everybody in a team has these cards or can get them soon.</summary>
    private const long LuckyLeague = 2;

    private static readonly MstRarityEnum[] _luckyRarities = [MstRarityEnum.N, MstRarityEnum.N, MstRarityEnum.R];

    private readonly Pots _pots = server.Pots;
    private readonly Random _dice = new();

    /// <summary>Since when everybody can craft once more.</summary>
    public DateTimeOffset Period => CraftMachineRules.PeriodOf(season.Time);

    /// <summary>Cards that are worth more in this period. Each team has its own.</summary>
    public int[] LuckyCards
    {
        get
        {
            var dice = new Random((int)((ulong)(Period.UtcTicks / TimeSpan.TicksPerHour * 1_000_003 + team.Id) * 0x9E3779B97F4A7C15 >> 33));
            var cards = season.Rows<MstCardRecord>()
                .Where(card => PackDraw.IsDrawn(card, LuckyLeague, season.Time))
                .OrderBy(card => card.Id)
                .ToLookup(card => (MstRarityEnum)card.Rarity, card => (int)card.Id);
            return [.. _luckyRarities.GroupBy(rarity => rarity).SelectMany(rarity => Draw([.. cards[rarity.Key]], rarity.Count()))];

            IEnumerable<int> Draw(int[] all, int count)
            {
                dice.Shuffle(all);
                return all.Take(count);
            }
        }
    }

    /// <summary>The one that fills. If there is none, a new one begins.</summary>
    public Pot OpenPot => _pots.FindOpen(team.Id) ?? _pots.Begin(team.Id, DrawPot());

    public MstCraftmachineRecord Level => season.Rows<MstCraftmachineRecord>()
        .Where(level => level.PowerLimit <= Math.Max(0, team.Power))
        .MaxBy(level => level.Lv)!; // the first one asks for nothing

    public MstInkpotRecord KindOf(Pot pot) => season.Rows<MstInkpotRecord>().First(kind => kind.Id == pot.Kind);

    /// <summary>The eldest full pot that a member hasn't opened; else the one that fills. What was full before he came isn't his.</summary>
    public Pot PotOf(TeamMember member, PlayerState state) =>
        _pots.FindFull(team.Id, Math.Max(member.Since.UtcTicks, state.LastPot)) ?? OpenPot;

    /// <summary>What doesn't fit into a pot any more goes into the next one.</summary>
    public void Fill(long userId, int points)
    {
        _pots.Credit(team.Id, userId, points);
        while (points > 0)
        {
            var pot = OpenPot;
            var part = Math.Min(points, KindOf(pot).OpenCnt - pot.Points);
            points -= part;
            pot = pot with { Points = pot.Points + part };
            _pots.Save(pot.Points < KindOf(pot).OpenCnt ? pot : pot with { Filled = _pots.NextMoment(team.Id, season.Time) });
        }
    }

    /// <summary>Who has crafted waits for the next period, in whatever team.</summary>
    public bool IsReadyFor(PlayerState state) => state.LastCraft != Period.UtcTicks;

    public static InkpotData Describe(Pot pot) =>
        new() { Id = pot.Kind, CraftcardCnt = pot.Points, DischargeableFlag = (sbyte)(pot.IsFull ? 1 : 0) };

    private long DrawPot()
    {
        var lots = season.Rows<MstInkpotLotteryRecord>().Where(lot => lot.Id == Level.InkpotLotteryId && lot.Rate > 0).ToArray();
        var draw = _dice.Next(lots.Sum(lot => lot.Rate));
        return lots.First(lot => (draw -= lot.Rate) < 0).InkpotId;
    }
}
