using System.Collections;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests.Home;

/// <summary>The whole game against a real server, with a player who has just logged in.</summary>
public abstract class HomeWorld : World
{
    private static readonly MasterTables _tables = MasterTables.Load();

    /// <param name="ownsFirstLeague">The player has more cards than those of his decks.</param>
    /// <param name="options">Changes what the server does.</param>
    private protected HomeWorld(bool ownsFirstLeague = false, Func<ServerOptions, ServerOptions>? options = null)
    {
        Wire.Options = Wire.Options with { NewPlayer = () => NewPlayer.Create(ownsFirstLeague: ownsFirstLeague) };
        Wire.Options = options?.Invoke(Wire.Options) ?? Wire.Options;
        Folders.Data = Directory.CreateTempSubdirectory("zuv-data-").FullName;
        NetworkManager.ClearIds();
        Wire.StartServer();
        Endpoints.Current = new Endpoints(Wire.Root) { Pages = new(Wire.Root, "web/"), Icons = new(Wire.Root, "icons/") };
        MasterdataManager.Fill(_tables.Get);
        Start();
        Run(LogIn());
        Run(ReadNews());
    }

    private protected Wire Wire { get; } = new();

    /// <summary>Titles of the windows that were there, in order.</summary>
    protected List<string> Seen { get; } = [];

    protected static DataManager Data => DataManager.Instance;

    private protected static HomeMultiSceneManager Pages => HomeMultiSceneManager.Instance;

    /// <summary>Keys and touches wait for whatever the server is still asked.</summary>
    protected static bool IsAsking => Connecting.Instance is { DispLoadingIcon: true } or { IsTouchBlocking: true };

    public override void Dispose()
    {
        base.Dispose();
        Endpoints.Current = null;
        NetworkManager.ServerUri = null;
        GdprManager.LegalsRoot = null;
        NetworkManager.SaveEnvName = "Default";
        Wire.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The player closes the game, wherever he is, and comes back.</summary>
    protected static void StartAgain()
    {
        GameLoop.Reset();
        Start();
        Run(LogIn(isNew: false));
    }

    protected static void Run(IEnumerator routine)
    {
        var run = Data.StartRoutine(routine);
        StepUntil(() => run is not { IsOver: false });
    }

    /// <summary>Goes home, listens to what is told on the way and closes all that opens, as soon as that is possible.</summary>
    protected void GoHome()
    {
        SequenceManager.Instance.LoadHome();
        StepUntil(() => !HomeSequence.Exists || !HomeSequence.IsStateMain());
        StepUntil(() =>
        {
            CloseAll();
            SkipPack();
            if (DramaManager.Exists && DramaManager.Instance.Controller is { IsPlaying: true })
                Hand.ClickAt(new(640, 300));
            return HomeSequence.IsStateMain();
        });
        StepUntil(() =>
        {
            CloseAll(); // something may have opened just now
            return Title is null && !IsAsking;
        });
        Step(40); // the last window goes, and what lies on the page comes to rest
    }

    /// <summary>The title of the window that opened first.</summary>
    protected static string? Title => Components.Find<OvDialog>()?.SceneObject.GetBelow<TitleRibbon>()?.Text;

    /// <summary>All of a kind that are in the scene and not hidden.</summary>
    protected static IEnumerable<T> Shown<T>() where T : Component =>
        Components.All<T>().Cast<T>().Where(part => part.SceneObject.IsActive);

    /// <summary>The player knows already what is new.</summary>
    protected static IEnumerator ReadNews()
    {
        yield return Data.GetNotification();
        foreach (var notice in Data.NotificationInfos ?? [])
            Config.Prefs.SetBool($"App.NotificationId.{notice.NotificationId}", true);
    }

    protected static IEnumerator LogIn(bool isNew = true)
    {
        if (isNew)
            yield return Register();
        yield return Data.Login();
        yield return Data.SendGetUserData();
        Data.InitSettingId();
    }

    /// <summary>Opens the card pack that lies before the player.</summary>
    /// <returns>Whether there is one.</returns>
    protected static bool SkipPack()
    {
        var opening = Components.Find<CardPackSequence>();
        if (!opening.IsAlive())
            return false;

        opening.SkipAll();
        opening.Skip();
        return true;
    }

    /// <summary>Notes what is open and answers it.</summary>
    protected void CloseAll()
    {
        if (Components.Find<WebViewWindow>() is not null)
            Hand.Press(Key.Escape);
        if (Title is not { } title)
            return;

        if (Seen.LastOrDefault() != title)
            Seen.Add(title);
        Components.Find<OvDialog>()!.RequestForceClose();
    }

    private static void Start()
    {
        Startup.Run(new UserData());
        Scenes.Register(SceneNames.Title, () => [new SceneObject("Title")]);
        Step();
    }

    private static IEnumerator Register()
    {
        var account = Data.Send(() => new ProtocolCmdRegisterUserRequest());
        yield return account;
        NetworkManager.SaveIds(account.Reply!.AccountId!, account.Reply.Uuid!, account.Reply.TransferId!);
    }
}
