/*
 * Builds pages that show a league's stadium, and one for the dialog that chooses how battles are
 * watched. For a stadium, Build sets a new player of that league, yields the two managers and last
 * a Visit, which switches the stadium on when it starts. The dialog page uses a Moment in the same
 * way, to open its dialog without a press.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The stadiums behind home's pages, each with a deck, and what goes with their cameras.</summary>
internal static class StadiumPage
{
    public static readonly (string Name, Action Open)[] Windows = [("Way to watch", OpenDialog)];

    public static IEnumerable<Page> All =>
    [
        new("StadiumAcorn", () => Build(1)),
        new("StadiumMushroom", () => Build(5)),
        new("StadiumHoney", () => Build(9)),
        new("StadiumStar", () => Build(13)),
        new("CameraMode", BuildDialog),
    ];

    /// <summary>The stadium of a league as home shows it.</summary>
    internal static IEnumerable<SceneObject> Build(int league)
    {
        Toolkit.Start();
        // The user is set before the managers are made, so whatever they read belongs to this
        // league.
        DataManager.Instance.User = NewPlayer.Create(league);
        yield return new ArenaModelManager().SceneObject;
        yield return new HomeCameraActiveManager().SceneObject;
        // Visit comes last because its start reaches for ArenaModelManager.Instance.
        yield return new Visit(league).SceneObject;
    }

    private static IEnumerable<SceneObject> BuildDialog()
    {
        Toolkit.Start();
        // Unlike Build this is no iterator: the toolkit starts and both objects are made as soon
        // as it is called.
        return
        [
            Toolkit.MakePage("CameraMode", new OvButton(Words.Of("バトルの 見かた"), ButtonLook.Gold, OpenDialog) { Width = 420 }),
            new Moment(OpenDialog).SceneObject,
        ];
    }

    private static void OpenDialog() =>
        DialogManager.OpenModeless(new Dialog.Element(Words.Of("バトルの 見かた"), () => new HomeCameraModeDialog()).Ok());

    /// <summary>Does something once the page stands.</summary>
    private sealed class Moment(Action act) : Component
    {
        protected override void OnStart() => act();
    }

    /// <summary>Does what a page of home does.</summary>
    private sealed class Visit(int league) : Component
    {
        protected override void OnStart()
        {
            ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.League, league, MstRivalGroupEnum.INVALID);
            ArenaModelManager.Instance.SetActive(true);
        }
    }
}
