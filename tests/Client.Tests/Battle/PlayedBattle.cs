/*
 * Sets up the client for battle tests and turns pointer input into frames. The constructor starts
 * the client, hands it the master tables and adds itself as a load selector, so that scene
 * templates come back as bare objects. Tests derive from it, get screen points from the card
 * helpers or OnScreen, and pass them to Tap or Drag, which feed the events and step the frames
 * between them.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Battle;

/// <summary>The whole scene of a battle, with empty models, played by mouse.</summary>
public abstract class PlayedBattle : World, AssetManager.ILoadSelector, IBattleTables
{
    private static readonly MasterTables _master = MasterTables.Load();

    protected PlayedBattle()
    {
        Startup.Run(NewPlayer.Create());
        BattleMaster.Tables = this;
        AssetManager.Instance.LoadSelectors.Add(this);
    }

    IMasterRecord[] IBattleTables.Get(Type recordType) => _master.Get(recordType);

    IAssetLoader? AssetManager.ILoadSelector.Select<T>(IAssetAddress address) =>
        typeof(T) == typeof(SceneTemplate) ? new EmptyModels() : null;

    protected static Vector2 OnScreen(Camera camera, Vector3 place)
    {
        var screen = camera.WorldToScreen(place);
        return new(screen.X, screen.Y);
    }

    /// <summary>A place may still wait for its next card.</summary>
    protected static Vector2 CheapestCard()
    {
        var cards = BattleLogicManager.Instance.GetCards(GameManager.Instance.MyPlayerType).Take(4).ToList();
        // Waiting places stay in the list, so the index is still the place in the hand: costs of
        // none, 5, 3 and 4 give place 2.
        return CardAt(cards.IndexOf(cards.Where(card => card.MstCardRecord is not null).MinBy(card => card.MstCardRecord!.Cost)!));
    }

    protected static Vector2 CardAt(int place) =>
        OnScreen(BattleUiManager.Instance.GetCamera(), PlayerManager.Instance.GetCardPosition(GameManager.Instance.MyPlayerType, place));

    protected static void Tap(Vector2 place, PointerButton button = PointerButton.Left)
    {
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place, Button = button });
        Step(2);
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = place, Button = button });
        Step(2);
    }

    protected static void Drag(Vector2 from, Vector2 to)
    {
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = from });
        // Each move follows a frame of its own after the press, at a fifth of the way and so on up
        // to the target itself.
        for (var step = 1; step <= 5; step++)
        {
            Step();
            Input.Feed(new InputEvent(InputKind.PointerMove) { Position = Vector2.Lerp(from, to, step / 5f) });
        }

        Step(2);
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = to });
        Step(2);
    }

    private sealed class EmptyModels : AssetLoader
    {
        /// <summary>
        /// The object bears the last part of the path; without a slash LastIndexOf gives -1 and the
        /// whole path stays.
        /// </summary>
        public override object Result => new SceneTemplate(() => new SceneObject(Path[(Path.LastIndexOf('/') + 1)..]));

        public override void Load(string path) => (Path, Status) = (path, LoadStatus.Complete);

        public override void LoadAsync(ILoadState state)
        {
            Load(state.Address.Path);
            CompleteLoad();
        }
    }
}
