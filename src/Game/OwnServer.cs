/*
 * Runs the game's server inside the program, in one of two ways. As a component it starts the host
 * when it is constructed, watches the start from OnUpdate, then connects the game or explains the
 * failure and quits, and stops the host in OnDestroyed. Serve needs no component: it publishes the
 * content, starts the host and blocks until a signal comes. Both ways get their settings from
 * StartAsync, which translates the command line into ServerOptions.
 */
using System.Collections;
using System.CommandLine;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Kit;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Server;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>The server of whoever plays alone: it runs within the game and ends with it.</summary>
internal sealed class OwnServer(ParseResult options) : Component
{
    private static readonly Dictionary<MstItemEnum, int> _gifts = new()
    {
        [MstItemEnum.FREEGOLD] = 1_000_000, [MstItemEnum.FREECRYSTAL] = 10_000, [MstItemEnum.CRYSTAL] = 1000,
        [MstItemEnum.TOWERSTONE] = 1000, [MstItemEnum.BETTICKET] = 100, [MstItemEnum.BETCOIN] = 1000,
        [MstItemEnum.OPENTICKET] = 50, [MstItemEnum.OPENTICKET_SILVER] = 10, [MstItemEnum.OPENTICKET_BRONZE] = 10,
        [MstItemEnum.NCRAFTCARD] = 1000, [MstItemEnum.RCRAFTCARD] = 1000,
        [MstItemEnum.SCRAFTCARD] = 1000, [MstItemEnum.HCRAFTCARD] = 1000,
    };

    /// <summary>Enough for a few levels, and for a look around the shop.</summary>
    private static readonly Dictionary<MstItemEnum, int> _startGifts = new()
    {
        [MstItemEnum.FREEGOLD] = 500, [MstItemEnum.FREECRYSTAL] = 50, [MstItemEnum.BETTICKET] = 5,
    };

    /// <summary>More than can be taken at once.</summary>
    private const int Presents = 25;

    /// <summary>
    /// A bronze one and one with a choice that can be opened, a golden one,
    /// and one that takes more than a day. One place stays free.
    /// </summary>
    private static readonly (long, bool)[] _packs = [(3, true), (8, true), (5, false), (9, false)];

    /// <summary>
    /// PlayersFiles.Take has to run before this object is made, as the refusal is looked at once,
    /// here. It becomes a failed task, so that it goes the same way through Connect and EndGame as
    /// a start that fails, and no host is started on the folder in use.
    /// </summary>
    private readonly Task<ServerHost> _host = PlayersFiles.Refusal is { } refusal
        ? Task.FromException<ServerHost>(refusal)
        : StartAsync(options);
    private bool _isConnected;

    /// <summary>Where the parts of another server are. It has its own accounts and brings its own content.</summary>
    public static Endpoints EndpointsOf(Uri address, string? certificateList)
    {
        var addresses = new ServerAddresses(address);
        return EndpointsOf(addresses) with
        {
            Content = addresses.Content,
            Name = $"Zuv.{address.Authority}",
            CertificateList = certificateList,
        };
    }

    /// <summary>Without one the device's own authorities would go on vouching for every server.</summary>
    public static bool HasCertificate(string certificateList)
    {
        // A file without a certificate raises nothing and leaves the collection empty, hence the
        // count. Missing, unreadable or malformed files raise exceptions, which become false,
        // because the validator of --trust calls this while the line is parsed and needs an answer
        // that it can show.
        try
        {
            var found = new X509Certificate2Collection();
            found.ImportFromPemFile(certificateList);
            return found.Count > 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or CryptographicException)
        {
            return false;
        }
    }

    /// <summary>Runs one for other games, without a window, until somebody ends the program. It also has their content.</summary>
    /// <exception cref="IOException">The port or the data folder is taken.</exception>
    public static void Serve(ParseResult options, Workshop workshop)
    {
        workshop.Open();
        var content = Path.Combine(Folders.Cache, "Published");
        foreach (var language in new[] { LanguageType.Japanese, LanguageType.English })
            workshop.Publish(Path.Combine(content, LoadHandler.GetAssetBundleRootPath(language)));
        // Comes after publishing, so the host gets a folder that already holds both languages.
        // GetResult rethrows the original exception, not an AggregateException around it, for
        // Program to examine.
        var host = StartAsync(options, content).GetAwaiter().GetResult();
        Console.WriteLine($"{host.Addresses.Game} with the certificate in {host.CertificateFile}");
        using var isEnding = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        isEnding.Wait();
        host.DisposeAsync().AsTask().Wait();

        void End(PosixSignalContext signal)
        {
            // Without this the default handling of the signal would end the process before the
            // main thread wakes from Wait and disposes of the host.
            signal.Cancel = true;
            isEnding.Set();
        }
    }

    /// <summary>
    /// A change of scenes would otherwise destroy the component, and OnDestroyed would stop the
    /// server in the middle of the game.
    /// </summary>
    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate()
    {
        // IsCompleted is true for a failed start too; Connect tells the two apart. Asking once per
        // update keeps the game from standing still while the host starts.
        if (!_isConnected && _host.IsCompleted)
            Connect();
    }

    protected override void OnDestroyed()
    {
        // GetResult would throw for a failed start and block for an unfinished one.
        if (_host.IsCompletedSuccessfully)
            _host.GetAwaiter().GetResult().DisposeAsync().AsTask().Wait();
    }

    private static TimeSpan AheadOf(ParseResult options, DateTimeOffset now)
    {
        // The first that is given wins: with --seasonleft 10 and --days 3 the three days are
        // ignored. A 0 counts as given. With none of the three options the clock isn't moved.
        if (options.GetValue(Options.SeasonLeft) is { } minutes)
            return ServerOptions.ToSeasonEnd(TimeSpan.FromMinutes(minutes), now);
        return options.GetValue(Options.RivalDay) is { } day
            ? ServerOptions.ToRivalDay(day, now)
            : TimeSpan.FromDays(options.GetValue(Options.Days) ?? 0);
    }

    /// <summary>
    /// Without --serve the port is 0, by convention the system's cue to pick a free one, so callers
    /// ask the host for its addresses. Tables and NewPlayer run when they are called; the clock's
    /// lead is worked out once, here. For the tutorial --step comes first: --step 7 starts at 7
    /// with EndsTutorial false, --league 3 gives Complete and true, an empty line Init and false.
    /// --trophies puts players in a team even without --team.
    /// </summary>
    private static Task<ServerHost> StartAsync(ParseResult options, string? content = null) => ServerHost.StartAsync(new ServerOptions
    {
        DataFolder = Path.Combine(Folders.Data, "Server"),
        Port = options.GetValue(Options.Serve) ?? 0,
        ClientVersion = LoadHandler.Version,
        ContentFolder = content,
        Tables = () => Records.Unpack<MasterTable[]>(Assets.Find<byte[]>("Master/Tables")) ?? [],
        NewPlayer = () => options.IsForBeginners ? NewPlayer.CreateBeginner() : NewPlayer.Create(ownsFirstLeague: true),
        Service = options.GetValue(Options.Service),
        Ahead = AheadOf(options, TimeProvider.System.GetUtcNow()),
        HasComputers = !options.GetValue(Options.People),
        RehearsalsAfter = TimeSpan.FromSeconds(10), // the game has enough to do while it starts
        StartLeague = options.GetValue(Options.League),
        StartPoints = options.GetValue(Options.Points),
        StartPacks = options.GetValue(Options.Packs) ? _packs : [],
        SheetDay = options.GetValue(Options.Missions),
        StartsInTeam = options.GetValue(Options.Team) || options.GetValue(Options.Trophies) is not null,
        StartTrophyPoints = options.GetValue(Options.Trophies),
        FillsPot = options.GetValue(Options.Pot),
        EndsSeason = options.GetValue(Options.SeasonEnd),
        StartStep = options.GetValue(Options.Step) is { } step ? (TutorialStep)step
            : options.IsForBeginners ? TutorialStep.Init
            : TutorialStep.Complete,
        EndsTutorial = !options.IsForBeginners,
        StartPresents = options.GetValue(Options.Gifts) ? Presents : 0,
        StartGifts = options.GetValue(Options.Gifts) ? _gifts : _startGifts,
        GivesAllLooks = options.GetValue(Options.Gifts),
        Log = Log.Error,
        Tell = options.GetValue(Options.Serve) is null ? null : Console.WriteLine,
    });

    private static Endpoints EndpointsOf(ServerAddresses addresses) =>
        new(addresses.Game) { Pages = addresses.Pages, Icons = addresses.Icons };

    private void Connect()
    {
        // Set before either outcome, so that the next update can't connect again or open a second
        // warning.
        _isConnected = true;
        if (_host.IsCompletedSuccessfully)
        {
            var host = _host.GetAwaiter().GetResult();
            AppBoot.Connect(EndpointsOf(host.Addresses) with { CertificateList = host.CertificateFile });
        }
        else
        {
            // GetBaseException takes off the AggregateException that a task puts around its
            // failure, so that EndGame can test the type. A cancelled task has no exception, and
            // the reason is then null.
            StartRoutine(EndGame(_host.Exception?.GetBaseException()));
        }
    }

    /// <summary>There is no game without a server. The player hears why as soon as the game has its words.</summary>
    private static IEnumerator EndGame(Exception? reason)
    {
        var isOpenAlready = reason is DataFolderInUseException;
        if (!isOpenAlready)
            Log.Error($"The server doesn't start: {(reason is null ? null : DiskTrouble.Find(reason)) ?? $"{reason}"}");
        yield return Wait.Until(() => LoadHandler.LoadMaster);
        Connecting.Instance.SetDispLoadingIcon(false);
        var text = isOpenAlready
            ? "このゲームは もう ひらいています。"
            : "セーブデータを ひらけません。\nディスクに 空きが あるか、\n書きこめるか たしかめてください。";
        var warning = new Dialog.Element(Message.Get(MstMessageEnum.Warning), Words.Of(text))
        { Look = WindowLook.Book, EnableSaturation = false };
        // The routine goes on once the dialog is done; quitting earlier would take the reason off
        // the screen.
        yield return DialogManager.OpenModal(warning.Ok(), DialogManager.DialogType.System);
        Platform.Quit();
    }
}
