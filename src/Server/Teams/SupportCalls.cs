using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Members of a team who call each other for help, and who has come. Used by one command at a time.</summary>
internal sealed class SupportCalls(GameServer server)
{
    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(15);

    /// <summary>A computer comes if no person has come until then. Those who are there need some time to read the call.</summary>
    private static readonly (TimeSpan Alone, TimeSpan WithOthers) _patience = (TimeSpan.FromSeconds(5), TimeSpan.FromSeconds(30));

    /// <summary>Computers don't ask. They wait so long for somebody.</summary>
    private static readonly TimeSpan _patienceOfComputers = TimeSpan.FromMinutes(10);

    private readonly Random _dice = new();
    private readonly List<SupportCall> _calls = [];

    private MstSupportSettingsRecord Settings => server.MasterData.Rows<MstSupportSettingsRecord>()[0];

    /// <summary>Nobody can be helped more often than so on one day.</summary>
    public void Count(Player player)
    {
        var most = Settings.SupportedMaxNum;
        player.Profile.SupportMaxNum = most;
        player.Profile.SupportNum = Math.Max(0, most - player.State.TodayOf(player.Season).Supports);
    }

    /// <summary>Null for one that is over.</summary>
    public SupportCall? Find(long id)
    {
        _calls.RemoveAll(call => !IsOpen(call));
        return _calls.Find(call => call.Id == id);
    }

    public SupportCall? FindOf(long userId)
    {
        _calls.RemoveAll(call => !IsOpen(call));
        return _calls.Find(call => call.Owner.UserId == userId || call.Helper?.UserId == userId);
    }

    /// <summary>Tells the team.</summary>
    public SupportCall Open(DisplayData owner, long team)
    {
        var request = new SupportData { RequestUserId = owner.UserId, RequestPlayerName = owner.UserName };
        var message = TeamMessage.Of(owner, ChatMsgType.SupportRequest, "", request);
        var call = new SupportCall(server.Chat.Add(team, message, server.Now), owner, team, server.Options.Time.GetTimestamp());
        _calls.Add(call);
        return call;
    }

    /// <summary>The one who has called gives up.</summary>
    public void Close(SupportCall call) => _calls.Remove(call);

    /// <summary>Who isn't in the team any more neither calls it nor comes. Only a battle that runs already goes on.</summary>
    public void Leave(long userId)
    {
        if (FindOf(userId) is not { } call || FindBattle(call) is not null)
            return;
        if (call.Owner.UserId == userId)
            Close(call);
        else
            call.Helper = null;
    }

    /// <summary>The one who calls is still there.</summary>
    public void Hear(SupportCall call, LanguageType language)
    {
        var time = server.Options.Time;
        call.LastAsked = time.GetTimestamp();
        if (call.Helper is null && server.Options.HasComputers && time.GetElapsedTime(call.Since) > PatienceOf(call))
            call.Helper = FindComputer(call.Team, language);
    }

    /// <summary>Whoever goes into battle with help waits for his opponent like everybody else.</summary>
    public void Follow(Player player, bool hasLeft)
    {
        if (FindOf(player.Profile.UserId) is not { IsPrepared: true } call || call.Owner.UserId != player.Profile.UserId)
            return;
        if (hasLeft)
            Close(call);
        else
            call.LastAsked = server.Options.Time.GetTimestamp();
    }

    /// <summary>Gives a side of a league battle the help that it has called for.</summary>
    public Combatant Help(Combatant side)
    {
        if (FindOf(side.UserId) is not { IsPrepared: true, Helper: { } helper } call || call.Owner.UserId != side.UserId)
            return side;

        var limit = Math.Min(Settings.UpperLimitLv, new Season(server.MasterData, server.Now).LevelLimitIn(side.Profile.LeagueId));
        var levels = CardsOf(helper.UserId).ToDictionary(card => card.CardId, card => Math.Min(card.Level, limit));
        var lent = side.Deck.Cards!
            .Where(card => levels.GetValueOrDefault(card.CardId) > card.Level)
            .MaxBy(card => levels[card.CardId] - card.Level);
        var cards = side.Deck.Cards!
            .Select(card => card == lent ? new CardData { CardId = card.CardId, Level = levels[card.CardId] } : card)
            .ToArray();
        return side with { Deck = new() { Cards = cards, Tower = side.Deck.Tower }, Helper = new(helper, lent?.CardId ?? 0, call.Id) };
    }

    /// <summary>The battle in which a player helps, while it runs.</summary>
    public BattlePlan? FindBattleOf(long helper) => FindBattle(side => side.Helper?.Profile.UserId == helper);

    /// <summary>What a player has open: a call, a battle with help, or what helping in one has brought.</summary>
    public SupportInfo? Describe(Player player)
    {
        var userId = player.Profile.UserId;
        if (FindOf(userId) is { } call)
            return Describe(call);

        var battle = server.Battles.FindFor(userId)?.Room.Plan ?? FindBattleOf(userId);
        var side = battle?.Sides.FirstOrDefault(side =>
            side.Helper is not null && (side.UserId == userId || side.Helper.Profile.UserId == userId));
        if (side is { Helper: { } helper })
        {
            return new()
            {
                SupportId = helper.Call, TeamId = side.Profile.TeamId, UserId = side.UserId,
                SupportUserId = helper.Profile.UserId, SupportDisplayData = helper.Profile, PreparateSupport = true,
            };
        }
        return player.State.LastSupport is { IsFetched: false } ? new() { SupportUserId = userId, PreparateSupport = true } : null;
    }

    public static SupportInfo Describe(SupportCall call) => new()
    {
        SupportId = call.Id, TeamId = call.Team, UserId = call.Owner.UserId,
        SupportUserId = call.Helper?.UserId ?? 0, SupportDisplayData = call.Helper, PreparateSupport = call.IsPrepared,
    };

    /// <summary>How a call stands now, for its message in the chat. False if it is over.</summary>
    public bool Describe(MsgData message, SupportData data, LanguageType language)
    {
        if (Find(message.Idx) is not { } call)
            return false;

        data.SupportId = call.Id;
        if (FindBattle(call) is not { } battle)
            return true;

        message.MsgType = (int)ChatMsgType.SupportWatch;
        data.BattleId = battle.Id;
        data.SupportUserId = call.Helper!.UserId;
        data.SupportPlayerName = server.ProfileOf(call.Helper.UserId, language).UserName; // there is one in the battle
        return true;
    }

    /// <summary>Pays who has helped, as often as that is possible on a day.</summary>
    public void Book(BattleResult battle, Combatant side)
    {
        if (side.Helper is not { IsPerson: true } helper)
            return;

        var (user, state) = server.Players.Load(helper.Profile.UserId);
        var season = new Season(server.MasterData, server.Now);
        var isPaid = state.TodayOf(season).SupportRewards++ < Settings.RewardMaxNum;
        battle.Rewards =
        [
            .. from reward in season.Rows<MstSupportRewardRecord>()
               where isPaid && reward.LeagueId == side.Profile.LeagueId
               select Items.Give(user, (MstItemEnum)reward.ItemId, reward.ItemCount, EnumAddType.SupportReward),
        ];
        state.LastSupport = battle;
        server.Players.Save(user, state);
    }

    /// <summary>How often helping still pays today.</summary>
    public int CountRewards(Player player) => Math.Max(0, Settings.RewardMaxNum - player.State.TodayOf(player.Season).SupportRewards);

    private BattlePlan? FindBattle(SupportCall call) => FindBattle(side => side.Helper?.Call == call.Id);

    private BattlePlan? FindBattle(Func<Combatant, bool> takesPart) =>
        server.Battles.Running.Select(room => room.Plan).FirstOrDefault(plan => plan.Sides.Any(takesPart));

    private bool IsOpen(SupportCall call)
    {
        var patience = call.IsOfComputer && call.Helper is null ? _patienceOfComputers : _longestSilence;
        return FindBattle(call) is not null || server.Options.Time.GetElapsedTime(call.LastAsked) <= patience;
    }

    private TimeSpan PatienceOf(SupportCall call)
    {
        var others = server.Teams.MembersOf(call.Team).Where(member => member.UserId != call.Owner.UserId);
        return others.Any(member => member.IsPerson && server.Sessions.IsThere(member.UserId))
            ? _patience.WithOthers : _patience.Alone;
    }

    private DisplayData? FindComputer(long team, LanguageType language)
    {
        var computers = server.Teams.MembersOf(team).Where(member => !member.IsPerson).ToArray();
        return computers.Length == 0 ? null : server.ProfileOf(computers[_dice.Next(computers.Length)].UserId, language);
    }

    private CardData[] CardsOf(long userId) =>
        StoredPlayers.IsPerson(userId) ? server.Players.Load(userId).User.Cards ?? [] : server.Computers.DeckOf(userId)?.Cards ?? [];
}
