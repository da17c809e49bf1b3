using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Whoever sent a request, logged in or not.</summary>
internal class Caller(GameServer server, IncomingMessage? message)
{
    public GameServer Server => server;

    public string? ClientVersion => message?.ClientVersion;

    public TransferPassword? TypedPassword => message?.Password;
}

/// <summary>A player who is logged in. What a command changes here is kept if it succeeds.</summary>
internal sealed class Player(
    GameServer server, Session session, Account account, UserData user, PlayerState state,
    IncomingMessage? message = null) : Caller(server, message)
{
    public Account Account => account;

    public LanguageType Language => session.Language;

    /// <summary>What the client knows of the player too. Replies carry it as a whole.</summary>
    public UserData User => user;

    public DisplayData Profile => user.DisplayData!;

    /// <summary>What only the server knows.</summary>
    public PlayerState State => state;

    /// <summary>Null for who isn't in a team.</summary>
    public TeamMember? Membership => Server.Teams.FindMember(Profile.UserId);

    /// <summary>That of the moment when the command came.</summary>
    public Season Season => field ??= new(Server.MasterData, Server.Now);

    /// <summary>False once a new day has begun. What that brings waits until he logs in again, as clients have him do.</summary>
    public bool IsFromToday => session.IsOf(Season.Day);

    public Presents Presents => field ??= new(Season, user, state);

    /// <summary>What counts here is told by replies that have a place for it.</summary>
    public Missions Missions => field ??= new(Season, user, state);

    public TeamOrders TeamOrders => field ??= new(Season, state);

    /// <summary>Counts the player's years anew, if he has told when he was born.</summary>
    public void CountYears()
    {
        if (state.Birthday is not { } birthday)
            return;

        var years = Server.Now.Year - birthday.Year;
        user.UserAge = new() { Age = birthday.AddYears(years) > Server.Now ? years - 1 : years };
    }

    /// <summary>Leaves the user's record out of the reply, where it would undo what the client shows already.</summary>
    public bool KeepsUserBack { get; set; }
}

[Record]
internal sealed partial class PlayerState
{
    private const int VisitsRemembered = 30;

    public TutorialStep Tutorial { get; set; }

    /// <summary>Lessons wait for him. Who was there before they were has passed them all.</summary>
    public bool TakesLessons { get; set; }

    /// <summary>A first name of the player's own is no renaming.</summary>
    public bool HasOwnName { get; set; }

    public DateTimeOffset? Birthday { get; set; }

    public GameSettingModel? Settings { get; set; }

    public BattleResult? LastBattle { get; set; }

    /// <summary>With which deck the player has fought last, from 0.</summary>
    public int LastDeck { get; set; }

    /// <summary>That of somebody whom the player has helped.</summary>
    public BattleResult? LastSupport { get; set; }

    public int LossesInRow { get; set; }

    public int WinsInRow { get; set; }

    public DailyCounts? Today { get; set; }

    /// <summary>The season that the player plays in; 0 before the first login.</summary>
    public long SeasonId { get; set; }

    /// <summary>Those that were closed for him lately.</summary>
    public List<ClosedSeason>? ClosedSeasons { get; set; }

    /// <summary>How far the player has got in any season that is over.</summary>
    public long BestSeasonPoint { get; set; }

    /// <summary>0 for none.</summary>
    public long BestSeasonPlace { get; set; }

    public OpenBet? Bet { get; set; }

    /// <summary>Wins on the way to the next pack for three of them.</summary>
    public int ThreeWins { get; set; }

    /// <summary>Why the player gets what is in the pack from which he still has to choose.</summary>
    public EnumAddType ChoiceReason { get; set; }

    public List<BoughtOffer>? Bought { get; set; }

    public List<MissionProgress>? Missions { get; set; }

    public List<NicePlayData>? NicePlays { get; set; }

    /// <summary>Ticks of the day on which the player's sheet of missions began; 0 for none yet.</summary>
    public long SheetStart { get; set; }

    /// <summary>The same of the sheets before.</summary>
    public List<long>? FormerSheets { get; set; }

    public List<StoredPresent>? Presents { get; set; }

    /// <summary>No two presents of a player have the same id.</summary>
    public long LastPresentId { get; set; }

    /// <summary>Those that are stamped at logins, unlike the one with missions.</summary>
    public List<StampSheet>? Sheets { get; set; }

    /// <summary>One for each event of the tri-arena.</summary>
    public List<TriArenaProgress>? TriArenas { get; set; }

    /// <summary>What has counted on the day before today, or on the one from which the clock was set back.</summary>
    public DailyCounts? Before { get; set; }

    /// <summary>On how many days the player has come.</summary>
    public int Visits { get; set; }

    public long LastVisit { get; set; }

    /// <summary>Ticks of the period in which the player has crafted last, in whatever team he was.</summary>
    public long LastCraft { get; set; }

    /// <summary>When the last pot was full that he has opened.</summary>
    public long LastPot { get; set; }

    /// <summary>The last team that the player was in, unless he knows that he isn't any more; 0 for none.</summary>
    public long KnownTeam { get; set; }

    /// <summary>Missions of teams that the player has taken on.</summary>
    public List<TeamOrder>? TeamOrders { get; set; }

    /// <summary>The last league of which his team has heard.</summary>
    public long ToldLeague { get; set; }

    /// <summary>The last day on which the player got a gift for others.</summary>
    public long GiftDay { get; set; }

    /// <summary>Messages of the chat that have brought him theirs.</summary>
    public List<long>? OpenedGifts { get; set; }

    /// <summary>The team whose computers have greeted him.</summary>
    public long GreetedBy { get; set; }

    /// <summary>The last day on which they have seen him.</summary>
    public long LastGreeting { get; set; }

    /// <summary>The last day on which they had something for him.</summary>
    public long CompanyDay { get; set; }

    /// <summary>The last period of the craft machine in which they have wished for a card.</summary>
    public long LastWish { get; set; }

    /// <summary>Begins anew with each day.</summary>
    public DailyCounts TodayOf(Season season)
    {
        var day = season.Day.Ticks;
        if (Today?.Day != day)
            (Today, Before) = (Before?.Day == day ? Before : new() { Day = day }, Today);
        return Today!; // that of the day
    }

    public void CountVisit(Season season)
    {
        if (LastVisit != season.Day.Ticks)
            (LastVisit, Visits) = (season.Day.Ticks, Visits + 1);
    }

    /// <summary>
    /// Tells whether something can go that was of use at a visit for the last time. The clock that says that its time is over
    /// may be wrong, so it is kept while the player comes on many more days.
    /// </summary>
    public bool Forgets(int visit) => Visits - visit > VisitsRemembered;
}

/// <summary>What of the things that are limited each day the player has had.</summary>
[Record]
internal sealed partial class DailyCounts
{
    public long Day { get; set; }

    /// <summary>Calls for help that somebody has answered.</summary>
    public int Supports { get; set; }

    /// <summary>Battles in which the player has helped.</summary>
    public int SupportRewards { get; set; }

    /// <summary>For wins in the league.</summary>
    public int Gold { get; set; }

    /// <summary>Packs for losses in the league.</summary>
    public int LossPacks { get; set; }

    /// <summary>Losses that weren't counted.</summary>
    public int InvalidLosses { get; set; }

    /// <summary>Battles that have brought mastery.</summary>
    public int Masteries { get; set; }

    /// <summary>Packs for three wins.</summary>
    public int ThreeWinPacks { get; set; }

    /// <summary>Those that have brought their gifts.</summary>
    public List<long>? Passes { get; set; }

    /// <summary>How far the player had got when the day's shelf was filled.</summary>
    public long ShelfLeague { get; set; }
}
