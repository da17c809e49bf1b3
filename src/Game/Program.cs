using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Kit;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Game;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Help);
    return 1;
}

if (options.Serve is not null)
{
    OwnServer.Serve(options, Workshop.ForUser());
    return 0;
}

Platform.LaunchLink = options.Link;
Quality.Level = options.Quality ?? Quality.Normal;
if (options.Height is { } height)
    Screen.Resize(new(Screen.LargestWidth, height));
// The workshop gathers its recipes while the window opens.
var workshop = new Lazy<Workshop>(Workshop.ForUser);
_ = Task.Run(() => workshop.Value);
Platform.Open("Zuv");
AudioOutput.Open();
Preparation.Run(workshop.Value, isWhole: options.IsGallery || options.Page is not null || options.Battles > 0 || options.Publish is not null);
if (options.Publish is { } folder)
{
    workshop.Value.Publish(folder);
    return 0;
}

if (options.Input is { } input)
    Scenes.Place(new Playback(File.ReadLines(input)).SceneObject);
if (options.IsGallery || options.Page is not null || options.Battles > 0)
    Components.Find<BookTable>()?.Leave();
if (options.IsGallery || options.Page is not null)
{
    var gallery = new Gallery(options.Page);
    Scenes.Place(gallery.SceneObject);
    // Pictures and measurements are of the page alone.
    if (options is { Frames: 0 } or { Input: not null })
    {
        Scenes.Place(new GalleryMenu(gallery).SceneObject);
        Scenes.Place(new OwnServer(options).SceneObject);
    }
}
else if (options.Battles > 0)
{
    // These are about battles alone, so there is no server.
    Startup.Run(NewPlayer.Create(), StartPicture.Build, options.Quality);
    MasterdataManager.Fill(MasterTables.Load().Get);
    Scenes.Load(SceneNames.Home);
}
else
{
    if (options.Server is { } address)
        AppBoot.Endpoints = OwnServer.EndpointsOf(address, options.Trust);
    else
        Scenes.Place(new OwnServer(options).SceneObject);
    Startup.Begin(StartPicture.Build, options.Quality);
}

if (options is { Shot: { } album, Every: > 0 })
    Scenes.Place(new Photographer(album, options.Every).SceneObject);
var player = options.Battles > 0 ? new RandomPlayer(options.Battles, options.Seed) : null;
if (player is not null)
    Scenes.Place(player.SceneObject);
if (options.Frames > 0)
{
    Console.WriteLine(new Measurement(options.Frames));
}
else if (player is not null)
{
    while (!player.IsOver && !Platform.IsEnding)
        Runner.Step();
    Console.WriteLine(player);
}
else
{
    Runner.Run();
}

if (options.Shot is { } file && Device.IsOpen)
    File.WriteAllBytes(file, Pictures.EncodePng(Device.Read(Device.Frame)));
GameLoop.Reset();
AudioOutput.Close();
Platform.Close();
return 0;
