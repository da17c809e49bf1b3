/*
 * Takes the program from its command line to its exit code. Help, errors in the line, --serve and
 * exports end it early; otherwise it opens the window, prepares the content, places the components
 * that the options ask for and drives the game until the player, the robot or the measurement is
 * done. A window that can't open and trouble with the disk give exit code 1.
 */
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Game;

var options = Options.Read(args);
if (options.Action is not null)
    return options.Invoke();

if (options.GetValue(Options.Serve) is not null)
{
    try
    {
        OwnServer.Serve(options, Workshop.ForUser());
        return 0;
    }
    catch (Exception e) when (DiskTrouble.Find(e) is { } trouble)
    {
        Console.Error.WriteLine(trouble);
        return 1;
    }
}

Platform.LaunchLink = options.GetValue(Options.Link);
Quality.Level = options.GetValue(Options.Quality) ?? Quality.Normal;
if (options.GetValue(Options.Height) is { } height)
    Screen.Resize(new(Screen.LargestWidth, height));
// The workshop gathers its recipes while the window opens.
var workshop = new Lazy<Workshop>(() => Workshop.ForUser(beginsWithBook: !options.NeedsAll));
// The Lazy runs its factory once, so workshop.Value further down waits for this work instead of
// repeating it. If the factory fails, the same exception comes out again there, inside the try.
_ = Task.Run(() => workshop.Value);
if (Platform.Open("Zuv", offscreen: options.IsUnseen) is { } reason)
{
    Console.Error.WriteLine($"Zuv can't open its window: {reason}.");
    return 1;
}

// A second signal ends the game at once.
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
SoundEngineer.Begin(options.GetValue(Options.Record));
try
{
    Preparation.Run(workshop.Value, isWhole: options.NeedsAll);
}
catch (Exception e) when (DiskTrouble.Find(e) is { } trouble)
{
    Console.Error.WriteLine($"Zuv can't write its pictures and sounds: {trouble}");
    Platform.ShowMessage("Zuv", Platform.Language == "ja"
        ? "えほんをひらけません。\nディスクに空きがあるか、\n書きこめるかたしかめてください。"
        : "The picture book can't be opened.\nIs the disk full, or write-protected?");
    Platform.Close();
    return 1;
}

// Who closes the window this early has no game to leave yet.
if (Platform.IsEnding)
    return Close();

if (Export.Write(options, workshop.Value))
    return 0;

// The constructor reads and sorts the whole file, so a missing file or a malformed line stops the
// program here, not halfway through the playback.
if (options.GetValue(Options.Input) is { } input)
    Scenes.Place(new Playback(File.ReadLines(input)).SceneObject);
FirstScene.Begin(options);
var shot = options.GetValue(Options.Shot);
if (shot is not null && options.GetValue(Options.Every) is { } every)
{
    Scenes.Place(new ScreenRecorder
    {
        Path = Path.ChangeExtension(shot, null) + "-", Every = every,
        SceneObject = { SurvivesSceneLoads = true },
    });
}
if (options.GetValue(Options.Debug))
    Scenes.Place(new DebugDesk().SceneObject);
var player = Robot.AskedForBy(options);
if (player is not null)
    Scenes.Place(player.SceneObject);
if (options.Errand is not null)
    Scenes.Place(new Waits().SceneObject);
var frames = options.GetValue(Options.Frames);
if (frames is not null)
{
    Console.WriteLine(new Measurement(frames.Value));
}
else if (options.HasBattlesAlone)
{
    while (player is { IsOver: false } && !Platform.IsEnding)
        Runner.Step();
}
else
{
    // Without a robot the player is null, which also passes this test, so the game goes on until
    // the platform is ending. A robot is stepped without a pause while it IsAlone, and left to
    // Runner.Run otherwise.
    while (player is not { IsOver: true } && !Platform.IsEnding)
    {
        if (player is { IsAlone: true })
            Runner.Step();
        else
            Runner.Run(until: () => player is { IsOver: true } or { IsAlone: true });
    }

    HomeDataManager.SaveAtExit();
}

if (player is not null && frames is null)
    Console.WriteLine(player);

ScreenRecorder.Save(shot);
return Close();

static int Close()
{
    GameLoop.Reset();
    AudioOutput.Close();
    Platform.Close();
    return 0;
}

// The system asks like this when the player logs out.
static void End(PosixSignalContext signal)
{
    // IsEnding is read before Quit is called: the first signal is cancelled and the loops end by
    // themselves, while a second one finds IsEnding true and is left to the system.
    signal.Cancel = !Platform.IsEnding;
    Platform.Quit();
}
