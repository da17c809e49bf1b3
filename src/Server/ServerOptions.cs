using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What the game hands to its server, and how the server behaves.</summary>
public sealed record ServerOptions
{
    /// <summary>Where accounts and the certificate are kept. One server at a time can use it.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Makes the master tables. Called once, on a thread of its own.</summary>
    public required Func<MasterTable[]> Tables { get; init; }

    /// <summary>Makes the collection of a new account.</summary>
    public required Func<UserData> NewPlayer { get; init; }

    /// <summary>Published bundles, or null while clients bring their own.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Clients of another version are asked to update; null lets all in.</summary>
    public string? ClientVersion { get; init; }

    public ServiceState Service { get; init; }

    /// <summary>How far the server's clock is ahead of the machine's.</summary>
    public TimeSpan Ahead { get; init; }

    internal DateTimeOffset Now => Time.GetUtcNow() + Ahead;

    /// <summary>How far a clock has to be ahead for the season to end so soon.</summary>
    public static TimeSpan ToSeasonEnd(TimeSpan left, DateTimeOffset now) =>
        SeasonCalendar.StartOf(SeasonCalendar.NumberAt(now.UtcDateTime) + 1) - left - now.UtcDateTime;

    /// <summary>How far a clock has to be ahead for this day, from 1, of the two weeks in which rivals and tri-arena take turns.</summary>
    public static TimeSpan ToRivalDay(int day, DateTimeOffset now) =>
        TimeSpan.FromDays((day - RivalCalendar.DayAt(now.UtcDateTime) + RivalCalendar.Days) % RivalCalendar.Days);

    /// <summary>How far new accounts have come with the tutorial.</summary>
    public TutorialStep StartStep { get; init; } = TutorialStep.Complete;

    /// <summary>All players have tutorial and lessons behind them when they come in, however far they were.</summary>
    public bool EndsTutorial { get; init; }

    /// <summary>What a player gets when the tutorial is finished.</summary>
    public IReadOnlyDictionary<MstItemEnum, int> StartGifts { get; init; } = new Dictionary<MstItemEnum, int>();

    /// <summary>All titles, pictures and stamps are everybody's.</summary>
    public bool GivesAllLooks { get; init; }

    /// <summary>Who finds nobody to fight gets the computer.</summary>
    public bool HasComputers { get; init; } = true;

    /// <summary>So long after the start computers begin to play among themselves, so that there are replays; null for never.</summary>
    public TimeSpan? RehearsalsAfter { get; init; }

    /// <summary>Where in the league all players begin with this run.</summary>
    public long? StartLeague { get; init; }

    /// <summary>The same in points, which go before.</summary>
    public long? StartPoints { get; init; }

    /// <summary>
    /// What players have in their places for packs, if anything, and which of it is ready.
    /// Three wins are theirs too then.
    /// </summary>
    public IReadOnlyList<(long PackId, bool IsReady)> StartPacks { get; init; } = [];

    /// <summary>How many more presents wait for players. Some are too large to be carried together.</summary>
    public int StartPresents { get; init; }

    /// <summary>
    /// The day of the sheet of missions on which all players begin with this run.
    /// They have done a few things for their missions then.
    /// </summary>
    public int? SheetDay { get; init; }

    /// <summary>All players are in one team when they come in, with two computers.</summary>
    public bool StartsInTeam { get; init; }

    /// <summary>So many points for trophies does each of them bring it, and he has just done one of its missions.</summary>
    public int? StartTrophyPoints { get; init; }

    /// <summary>The machine of their team waits for cards, and its pot is full.</summary>
    public bool FillsPot { get; init; }

    /// <summary>A season has ended for all players since they were last here.</summary>
    public bool EndsSeason { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Takes a line for each fault of the server's own.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>Takes a line for each battle that has ended, about how it went.</summary>
    public Action<string>? Tell { get; init; }
}

/// <summary>How the server receives its players.</summary>
public enum ServiceState
{
    Open,
    /// <summary>Every command gets the maintenance notice.</summary>
    Maintenance,
    /// <summary>Every client is told to update.</summary>
    UpdateNeeded,
    /// <summary>The game is over; players see what they still own.</summary>
    Ended,
}
