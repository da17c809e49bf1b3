/*
 * Lists pages that each set up a battle stage for one stage and league. Build makes sure that
 * master tables are set, then creates the services, the camera, the stage, the battle display and
 * a Show. When Show starts, its Run creates a mediator, loads the ground in steps and then either
 * plays the opening or lets a spotlight wander without end. Tables supplies the master data if no
 * other page has set them before.
 */
using System.Collections;
using System.Numerics;
using Qel.Client;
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
    /// Each read makes new pages, but a stage is built only when a page's function is called.
    /// "Camera" appends its panel after everything that Build returns.
    /// </summary>
    public static IEnumerable<Page> All =>
    [
        new("Stage", () => Build(MstStageEnum.normal04, 1)),
        new("Opening", () => Build(MstStageEnum.normal04, 1, hasOpening: true)),
        new("Camera", () => [.. Build(MstStageEnum.normal04, 1), new CameraPanel().SceneObject]),
        new("StageForest", () => Build(MstStageEnum.Bush14, 2)),
        new("StageCampfire", () => Build(MstStageEnum.normal08, 3)),
        new("StageSandpit", () => Build(MstStageEnum.Desert12, 4)),
    ];

    private static IEnumerable<SceneObject> Build(MstStageEnum stage, int league, bool hasOpening = false)
    {
        // Comes first, so that the tables are there for all that is created below. Tables that are
        // already set are kept.
        BattleMaster.Tables ??= new Tables();
        var camera = BattleStage.CreateCamera();
        return
        [
            new SceneObject("Services")
            {
                // These are created before BattleStage.Build and the battle display are called, as
                // the elements of the list are evaluated in order. Keep them ahead of what may
                // look for their instances.
                With =
                [
                    new AssetManager(), new DataManager { User = NewPlayer.Create(league) }, new GameManager(),
                    new ServerMediator(), new GameErrorManager(), new BattleLogicManager(), new PlayerManager(), new GameColorManager(), new AttackRangeManager(),
                ],
            },
            camera.SceneObject,
            .. BattleStage.Build(),
            .. Qel.Client.App.BattleHud.Build(camera),
            new Show(stage, hasOpening).SceneObject,
        ];
    }

    private sealed class Show(MstStageEnum stage, bool hasOpening) : Component
    {
        private static readonly Vector2[] _places = [new(-330, -60), new(120, 40), new(300, -180)];

        protected override void OnStart()
        {
            Audio.Initialize();
            StartRoutine(Run());
        }

        private IEnumerator Run()
        {
            var mediator = ServerMediator.Instance.Create(GAME_MODE.Normal, VS_STATE.Vs_Pvc, BattleType.Masters);
            // The selectors are added before the mediator and the ground begin to load, so that
            // they are in place for those loads.
            AssetManager.Instance.LoadSelectors.AddRange([new CueLoadSelector(), new UnitTemplates()]);
            yield return mediator.Init();
            yield return Ground.Instance.Init(TeamType.TType_Home, (long)stage);
            BattleUiManager.Instance.Init((long)stage);
            // With an opening the routine ends here: the camera's own update is off, and neither
            // gimmicks nor spotlights follow.
            if (hasOpening)
            {
                GameCamera.Instance.EnableUpdate = false;
                Ground.Instance.PlayBattleWaitAnimation();
                yield break;
            }

            Ground.Instance.ShowGimmick();
            Ground.Instance.ShowArrowGimmick();
            // Has no end of its own. Each place takes 4 seconds, 2 dark and 2 lit, so the three
            // places repeat after 12.
            for (var i = 0; ; i++)
            {
                yield return Wait.Seconds(2);
                SpotLightManager.Instance.StartSpotLight(_places[i % _places.Length]);
                yield return Wait.Seconds(2);
                SpotLightManager.Instance.EndSpotLight();
            }
        }
    }

    /// <summary>The master data as they were written.</summary>
    internal sealed class Tables : IBattleTables
    {
        /// <summary>
        /// Loaded as soon as the object is created, which Build does only when no tables are set.
        /// </summary>
        private readonly MasterTables _tables = MasterTables.Load();

        public IMasterRecord[] Get(Type recordType) => _tables.Get(recordType);
    }
}
