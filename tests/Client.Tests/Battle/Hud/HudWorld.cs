using Qel.Client.App;
using Qel.Client.App.Sequence.Game.UI.Score;
using Qel.Engine;

namespace Qel.Client.Tests.Battle.Hud;

/// <summary>A battle against the computer with its HUD over it.</summary>
public abstract class HudWorld : BattleWorld
{
    private const long Stage = 10301;

    /// <summary>The game's own scene, but for the sequence, which would begin a battle of its own.</summary>
    protected HudWorld()
    {
        Audio.Initialize();
        Place(new UserIconManager());
        Place(new DialogManager());
        // The scene has its own camera and panels for the players.
        Component[] managers =
            [GameCamera.Instance, UserInfoManager.Instance, DeckManager.Instance, MpGaugeManager.Instance];
        foreach (var manager in managers)
            manager.SceneObject.DestroyNow();
        foreach (var root in GameScene.Build())
        {
            if (root.Get<GameSequence>() is { } sequence)
                sequence.Enabled = false;
            Scenes.Place(root);
        }
    }

    protected static BattleUiManager Hud => BattleUiManager.Instance;

    protected static LimitTimeManager Clock => LimitTimeManager.Instance;

    protected static ScoreManager Score => ScoreManager.Instance;

    /// <summary>Enters both players and shows the HUD.</summary>
    protected void Enter(int seed = 1)
    {
        Begin(seed);
        Ground.Instance.StartRoutine(Ground.Instance.Init(Game.MyTeam, Stage));
        Step(5);
        Hud.Init(Stage);
        Hud.EnterBattle();
    }

    /// <summary>Runs a frame of the battle and its HUD.</summary>
    protected void HudFrame() => Hud.UpdateBattleUi(Frame());

    /// <summary>All texts that show below a part of the HUD.</summary>
    protected static string[] TextsOf(Component part) =>
        [.. part.SceneObject.GetAllBelow<TextElement>().Where(text => text.SceneObject.IsActive).Select(text => text.Text)];
}
