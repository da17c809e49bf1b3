using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What all commands work with.</summary>
internal sealed class GameServer(ServerOptions options, Store store) : IDisposable
{
    public ServerOptions Options => options;

    public Store Store => store;

    /// <summary>Held by the command that runs. There is one at a time.</summary>
    public Lock Turn { get; } = new();

    public Accounts Accounts { get; } = new(store);

    public StoredPlayers Players { get; } = new(store);

    public Teams Teams => Players.Teams;

    public JoinOffers Offers { get; } = new(store);

    public TeamChat Chat { get; } = new(store);

    public Pots Pots { get; } = new(store);

    public Membership Membership => field ??= new(this);

    public TeamTrophies Trophies { get; } = new(store);

    public SupportCalls SupportCalls => field ??= new(this);

    public Company Company => field ??= new(this);

    public Sessions Sessions { get; } = new(options.Time);

    public QuickTaps QuickTaps { get; } = new(options.Time);

    public TypedPasswords TypedPasswords { get; } = new();

    public TransferTries TransferTries { get; } = new(options.Time);

    public MasterData MasterData { get; } = new(options);

    public Orders Orders { get; } = new(store);

    public StoredBattles StoredBattles { get; } = new(store);

    public BattlesUnderway BattlesUnderway { get; } = new(store);

    public Battles Battles => field ??= new(this);

    public Rankings Rankings { get; } = new(store);

    public RivalMembers Rivals { get; } = new(store);

    /// <summary>Made when somebody needs them, as they wait for the master tables.</summary>
    public ComputerPlayers Computers => field ??= new(this);

    public UploadedIcons UploadedIcons { get; } = new(store, options.Time);

    /// <summary>Root of the pictures that players upload; known when the server stands.</summary>
    public Uri IconRoot { get; set; } = new("https://127.0.0.1/icons/");

    public Profiles Profiles => field ??= new(this);

    public Matching Matching => field ??= new(this);

    public Rooms Rooms => field ??= new(this);

    public Rehearsals Rehearsals => field ??= new(this);

    public HeadStart HeadStart => field ??= new(this);

    /// <summary>The only clock that counts.</summary>
    public DateTimeOffset Now => options.Now;

    /// <summary>Anybody, as others see him.</summary>
    public DisplayData ProfileOf(long userId, LanguageType language) =>
        Computers.Find(userId, language) ?? Players.Load(userId, language).User.DisplayData!;

    /// <summary>The same for an id that somebody claims to know.</summary>
    public DisplayData? FindProfile(long userId, LanguageType language) =>
        Computers.Find(userId, language) ?? (Players.Exists(userId) ? Players.Load(userId, language).User.DisplayData : null);

    public void Dispose()
    {
        Rehearsals.Dispose();
        Battles.Dispose();
        TypedPasswords.Dispose();
        lock (Turn)
            store.Dispose();
    }
}
