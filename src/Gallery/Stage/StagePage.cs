/*
 * Lists the gallery pages that need a battle stage and assembles that stage from services, camera,
 * ground and HUD. Each page holds a function, so nothing is built until the page asks for it.
 * Build prepares the toolkit, the player and the master tables, then returns the scene objects,
 * the last of which is a Show. When that starts, its routine initialises mediator, camera, ground
 * and battle UI in turn, and only then runs the page's own routine, if it has one.
 */
using System.Collections;
using System.Numerics;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>The stage of a real battle, built from the master data, without anybody on it.</summary>
internal static class StagePage
{
    /// <summary>
    /// In the pages that combine lists, Build comes first and is evaluated first, so the toolkit
    /// and the tables are ready when a panel or parade is constructed.
    /// </summary>
    public static IEnumerable<Page> All =>
    [
        new("Stage", () => Build(MstStageEnum.normal04, 1, SweepLight)),
        new("Stages", StageTour.Build),
        new("Opening", () => Build(MstStageEnum.normal04, 1, Open)),
        new("Camera", () => [.. Build(MstStageEnum.normal04, 1), .. CameraPanel.Build()]),
        new("Towers", () => [.. Build(MstStageEnum.normal04, 1), new TowerParade().SceneObject]),
        new("Specialists", () => [.. Build(MstStageEnum.normal04, 1), new UnitParade(isForAll: false).SceneObject]),
        new("Units", () => [.. Build(MstStageEnum.normal04, 1), new UnitParade(isForAll: true).SceneObject]),
        new("Shots", () => [.. Build(MstStageEnum.normal04, 1), new ShotParade().SceneObject]),
        new("StageForest", () => Build(MstStageEnum.Bush14, 5, ShowGimmicks)),
        new("StageCampfire", () => Build(MstStageEnum.normal08, 9, ShowGimmicks)),
        new("StageSandpit", () => Build(MstStageEnum.Desert12, 13, ShowGimmicks)),
        new("StageVisitor", () =>
        [
            .. Build(MstStageEnum.Desert14, 5, ShowGimmicks, PlayerType.PType_Visitor01),
            new TowerParade().SceneObject,
        ]),
    ];

    private static IEnumerable<SceneObject> Build(
        MstStageEnum stage, int league, Func<IEnumerator>? show = null, PlayerType viewer = PlayerType.PType_Home01)
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league);
        // Loaded once and kept for later pages; StageTour fills the same field if it is opened
        // first.
        BattleMaster.Tables ??= new Tables();
        var camera = BattleStage.CreateCamera();
        return
        [
            new SceneObject("Services")
            {
                With =
                [
                    new GameManager(), new ServerMediator(), new GameErrorManager(), new BattleLogicManager(), new PlayerManager(),
                    new GameColorManager(), new AttackRangeManager(), new CastCircleManager(),
                ],
            },
            camera.SceneObject,
            .. BattleStage.Build(),
            .. Qel.Client.App.BattleHud.Build(camera),
            new Show(stage, show, viewer).SceneObject,
        ];
    }

    /// <summary>
    /// Ends after a single step. It relies on Run having finished Ground.Init, as the other
    /// routines for a stage do.
    /// </summary>
    private static IEnumerator Open()
    {
        GameCamera.Instance.EnableUpdate = false;
        Ground.Instance.PlayBattleWaitAnimation();
        yield break;
    }

    /// <summary>They come, are named, and go.</summary>
    private static IEnumerator ShowGimmicks()
    {
        while (true)
        {
            Ground.Instance.ShowGimmick();
            Ground.Instance.ShowArrowGimmick();
            yield return Wait.Seconds(8);
            Ground.Instance.HideGimmick();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Each place is lit for two seconds and dark for two, so the three places take twelve seconds
    /// before the first comes round again.
    /// </summary>
    private static IEnumerator SweepLight()
    {
        Vector2[] places = [new(-330, -60), new(120, 40), new(300, -180)];
        for (var i = 0; ; i++)
        {
            SpotLightManager.Instance.StartSpotLight(places[i % places.Length]);
            yield return Wait.Seconds(2);
            SpotLightManager.Instance.EndSpotLight();
            yield return Wait.Seconds(2);
        }
    }

    /// <summary>
    /// Carries the viewer and the page's routine into the scene, because the setup has to wait over
    /// several frames and so needs a component to run it.
    /// </summary>
    private sealed class Show(MstStageEnum stage, Func<IEnumerator>? show, PlayerType viewer) : Component
    {
        protected override void OnStart()
        {
            // Both managers keep the player type, and both must have it before Run starts, which
            // reads MyTeam for the camera and the ground.
            GameManager.Instance.SetMyPlayerType(viewer);
            BattleLogicManager.Instance.SetMyPlayerType(viewer);
            StartRoutine(Run());
        }

        private IEnumerator Run()
        {
            var mediator = ServerMediator.Instance.Create(GAME_MODE.Normal, VS_STATE.Vs_Pvc, BattleType.Masters);
            yield return mediator.Init();
            GameCamera.Instance.SetStartCameraPlayer(GAME_MODE.Normal, GameManager.Instance.MyTeam);
            // Waited for, since the battle UI and the page's routine come after it and the
            // routines act on Ground.Instance at once.
            yield return Ground.Instance.Init(GameManager.Instance.MyTeam, (long)stage);
            BattleUiManager.Instance.Init((long)stage);
            // Pages without a routine end here and leave the stage as it is.
            if (show is not null)
                yield return show();
        }
    }

    /// <summary>The master data as they were written.</summary>
    internal sealed class Tables : IBattleTables
    {
        private readonly MasterTables _tables = MasterTables.Load();

        public IMasterRecord[] Get(Type recordType) => _tables.Get(recordType);
    }
}
