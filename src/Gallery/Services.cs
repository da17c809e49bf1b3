/*
 * Sets up what the rest of the game reaches through static instances: data, assets, sequences,
 * dialogs, fades and sound. Start places these objects one after another, then loads the settings
 * and registers scenes by name. The order matters, as later steps use what earlier ones have
 * placed.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Content.Master;
using Qel.Engine;

namespace Qel.Game;

/// <summary>What lives as long as the game does.</summary>
public static class Services
{
    /// <param name="quality">Graphics to use in place of the player's own choice.</param>
    public static void Start(int? quality = null)
    {
        DataManager.Initialize();
        var services = new SceneObject("Services") { With = [new AssetManager(), new SequenceManager(), new DataManager { User = NewPlayer.Create() }] };
        Scenes.Place(services);
        // Only now can Instance be used, since the asset manager was placed with the services just
        // above.
        AssetManager.Instance.LoadSelectors.AddRange([new CueLoadSelector(), new UnitTemplates()]);
        Scenes.Place(new SceneObject("Overlays") { SurvivesSceneLoads = true, With = [new ReferenceCounterManager(), new DrawLayerManager()] });
        Scenes.Place(new NowLoading().SceneObject);
        Scenes.Place(new LoadHandler().SceneObject);
        Scenes.Place(new Connecting().SceneObject);
        Scenes.Place(new FadeManager().SceneObject);
        Scenes.Place(new DialogManager().SceneObject);
        Scenes.Place(new ModelessManager().SceneObject);
        Scenes.Place(new BalloonManager().SceneObject);
        Scenes.Place(new CommonPopupWindowManager().SceneObject);
        Audio.Initialize();
        GameSetting.Load();
        // Comes after the settings are loaded, so that a given quality wins over the stored one;
        // null keeps the level as it is.
        Quality.Level = quality ?? Quality.Level;
        // Only the builders are handed over here; neither scene is built by this call.
        Scenes.Register(GameScene.Name, GameScene.Build);
        Scenes.Register("HomeManager", StartPicture.Build);
    }
}
