using Qel.Client.App;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Game;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Help);
    return 1;
}

if (options.Trust is { } list && !OwnServer.HasCertificate(list))
{
    Console.Error.WriteLine($"{list} holds no certificate, so nothing could vouch for the server.");
    return 1;
}

if (options.Serve is not null)
{
    try
    {
        OwnServer.Serve(options, Workshop.ForUser());
        return 0;
    }
    catch (IOException e)
    {
        Console.Error.WriteLine(e.Message);
        return 1;
    }
}

Platform.LaunchLink = options.Link;
Quality.Level = options.Quality ?? Quality.Normal;
if (options.Height is { } height)
    Screen.Resize(new(Screen.LargestWidth, height));
// The workshop gathers its recipes while the window opens.
var workshop = new Lazy<Workshop>(Workshop.ForUser);
_ = Task.Run(() => workshop.Value);
Platform.Open("Zuv");
SoundEngineer.Begin(options.Record);
Preparation.Run(workshop.Value, isWhole: options.IsGallery || options.HasBattlesAlone || options.Publish is not null);
if (options.Publish is { } folder)
{
    workshop.Value.Publish(folder);
    return 0;
}

if (options.Input is { } input)
    Scenes.Place(new Playback(File.ReadLines(input)).SceneObject);
FirstScene.Begin(options);
if (options is { Shot: { } album, Every: > 0 })
    Scenes.Place(new Photographer(album, options.Every).SceneObject);
var player = options.Battles > 0 ? new RandomPlayer(options.Battles, options.Seed, options.Errand) : null;
if (player is not null)
    Scenes.Place(player.SceneObject);
if (options.Errand is not null)
    Scenes.Place(new Waits().SceneObject);
if (options.Sheet is { } sheet)
{
    File.WriteAllBytes(sheet, Pictures.EncodePng(Sheet.Take(Components.Find<Gallery>()!)));
}
else if (options.Frames > 0)
{
    Console.WriteLine(new Measurement(options.Frames));
}
else if (options.HasBattlesAlone)
{
    while (player is { IsOver: false } && !Platform.IsEnding)
        Runner.Step();
}
else
{
    while (player is not { IsOver: true } && !Platform.IsEnding)
    {
        if (player is { IsFightingAlone: true })
            Runner.Step();
        else
            Runner.Run(until: () => player is { IsOver: true } or { IsFightingAlone: true });
    }

    HomeDataManager.SaveAtExit();
}

if (player is not null && options.Frames == 0)
    Console.WriteLine(player);

Photographer.Take(options.Shot);
GameLoop.Reset();
AudioOutput.Close();
Platform.Close();
return 0;
