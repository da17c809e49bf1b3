using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Where the program begins: in the gallery, with battles alone, or like for every player.</summary>
internal static class FirstScene
{
    public static void Begin(Options options)
    {
        if (options.IsGallery || options.HasBattlesAlone)
            Components.Find<BookTable>()?.Leave();
        if (options.IsGallery)
            OpenGallery(options);
        else if (options.HasBattlesAlone)
            OpenBattles(options);
        else
            OpenGame(options);
    }

    private static void OpenGallery(Options options)
    {
        var gallery = new Gallery(options.Page);
        Scenes.Place(gallery.SceneObject);
        // Pictures and measurements are of the page alone.
        if (options is { Frames: > 0, Input: null } or { Sheet: not null })
            return;

        Scenes.Place(new GalleryMenu(gallery).SceneObject);
        Scenes.Place(new OwnServer(options).SceneObject);
    }

    /// <summary>These are about battles alone, so there is no server.</summary>
    private static void OpenBattles(Options options)
    {
        Startup.Run(NewPlayer.Create(), Gallery.BuildHome, options.Quality);
        MasterdataManager.Fill(MasterTables.Load().Get);
        Scenes.Load(SceneNames.Home);
    }

    private static void OpenGame(Options options)
    {
        if (options.Server is { } address)
            Endpoints.Current = OwnServer.EndpointsOf(address, options.Trust);
        else
            Scenes.Place(new OwnServer(options).SceneObject);
        if (options.Errand is { } errand)
            Scenes.Place(new Messenger(errand).SceneObject);
        Startup.Begin(options.Quality);
    }
}
