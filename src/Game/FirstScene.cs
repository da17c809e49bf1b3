/*
 * Chooses one of three beginnings from the options: the gallery, which wins if battles alone are
 * asked for too, then battles alone, and otherwise the whole game. The first two work without the
 * book table, so it leaves before they open. The whole game settles which server it talks to
 * before Startup.Begin.
 */
using System.CommandLine;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Where the program begins: in the gallery, with battles alone, or like for every player.</summary>
internal static class FirstScene
{
    public static void Begin(ParseResult options)
    {
        PlayersFiles.Take();
        if (options.HasGallery || options.IsAlone)
            Components.Find<BookTable>()?.Leave();
        if (options.HasGallery)
            OpenGallery(options);
        else if (options.IsAlone)
            OpenBattles(options);
        else
            OpenGame(options);
    }

    private static void OpenGallery(ParseResult options)
    {
        var gallery = new Gallery(options.GetValue(Options.Page));
        Scenes.Place(gallery.SceneObject);
        // Pictures and measurements are of the page alone.
        if (options.GetValue(Options.Frames) is not null && options.GetValue(Options.Input) is null)
            return;

        Scenes.Place(new GalleryMenu(gallery).SceneObject);
        Scenes.Place(new OwnServer(options).SceneObject);
    }

    /// <summary>These are about battles alone, so there is no server.</summary>
    private static void OpenBattles(ParseResult options)
    {
        Startup.Run(NewPlayer.Create(), Gallery.BuildHome, options.GetValue(Options.Quality));
        MasterdataManager.Fill(MasterTables.Load().Get);
        TutorialManager.BattleTutorialIndex = (MstBtltutInitparamEnum)(options.GetValue(Options.Lesson) ?? 0);
        // Without a lesson the index is 0. Every value from GYM_01 upwards counts as gym, so this
        // rests on the order of the enum.
        TutorialManager.IsGym = TutorialManager.BattleTutorialIndex >= MstBtltutInitparamEnum.GYM_01;
        if (options.GetValue(Options.Battles) is null)
            Scenes.Place(new LessonRepetition().SceneObject);
        Scenes.Load(SceneNames.Home);
    }

    private static void OpenGame(ParseResult options)
    {
        // A given address counts only if PlayersFiles has no refusal; otherwise the program's own
        // server is placed. The address gets exactly one slash at its end, because a Uri drops the
        // last segment of its base when a relative path is joined to it and that slash is missing.
        if (PlayersFiles.Refusal is null && options.GetValue(Options.Server) is { } address)
            Endpoints.Current = OwnServer.EndpointsOf(new Uri(address.TrimEnd('/') + "/"), options.GetValue(Options.Trust));
        else
            Scenes.Place(new OwnServer(options).SceneObject);
        if (options.Errand is { } errand)
            Scenes.Place(new Messenger(errand).SceneObject);
        Startup.Begin(options.GetValue(Options.Quality));
        // An unseen run knows the tutorial already, unless a beginner is to play it; with an
        // errand it is known in any case.
        if ((options.IsUnseen && options.GetValue(Options.Beginner) is null) || options.Errand is not null)
            TutorialManager.KnowAll();
    }
}
