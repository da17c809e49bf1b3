/*
 * Lets a person try the battle camera by hand: a column of buttons at the right edge starts the
 * movements, and six placed figures give the camera something to look at. The handlers call the
 * shared GameCamera, some of them along with the spotlight or an explosion. They are tied together
 * by _isDrawing: while it is set, OnUpdate feeds the close-up on every frame, and the handlers
 * that take the camera elsewhere clear it before they start their own movement.
 */
using System.Collections;
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Buttons for everything that the camera of a battle does.</summary>
internal sealed class CameraPanel : Canvas
{
    private const int Unit = 1;
    private const float DrawHeight = 0.8f;

    /// <summary>
    /// World position of the first figure in Build and also the aim of the close-up, so both move
    /// together when it changes.
    /// </summary>
    private static readonly Vector3 _unit = new(-7, 0, -2);

    private bool _isDrawing;
    private float _turn;

    public CameraPanel()
    {
        SortingOrder = 100;
        With = [new OvCanvasScaler()];
        Children =
        [
            new Column
            {
                Anchor = Anchor.MiddleRight, X = -12, Y = 20, Width = 168, Gap = 8, Align = Align.Stretch,
                Children =
                [
                    Make(Sample.Of("ちかづく", "Closer"), Approach), Make(Sample.Of("みおろす", "From above"), LookDown),
                    Make(Sample.Of("もどる", "Back"), GoHome), Make(Sample.Of("ゆれる", "Shake"), Shake),
                    Make(Sample.Of("どかん", "Boom"), Explode),
                    Make(Sample.Of("まわる", "Around"), () => StartRoutine(Turn())),
                ],
            },
        ];
    }

    /// <summary>The panel, and somebody to look at.</summary>
    public static IEnumerable<SceneObject> Build() =>
    [
        new CameraPanel().SceneObject,
        Field.Place("Unit_FrogPrince", 0, _unit.X, _unit.Z), Field.Place("Unit_StargazerCat", 0, 1, -3), Field.Place("Unit_MoonRabbit", 0, 8, -2.5f),
        Field.Place("Unit_HoneyLancer", 1, -8, 2.5f), Field.Place("Unit_TinGiant", 1, 0, 2), Field.Place("Unit_MushroomKnight", 1, 7, 2.4f),
    ];

    private static GameCamera Eye => GameCamera.Instance;

    protected override void OnUpdate()
    {
        if (_isDrawing)
            Eye.UpdateDrawCameraEveryTimeCalc2(_unit, Unit);
    }

    private static OvButton Make(string name, Action act) => new(name, ButtonLook.Sky, act) { Height = 54 };

    /// <summary>As while a unit draws: it stays at its place on the screen.</summary>
    private void Approach()
    {
        GameCamera.DrawCamActEnable = _isDrawing = true;
        var place = Eye.GetWorldToScreenPoint(_unit);
        // The light counts from the middle of the screen, so half the screen size is taken off: on
        // 1280 by 720 the point (400, 300) becomes (-240, -60).
        SpotLightManager.Instance.StartSpotLight(new Vector2(place.X, place.Y) - Screen.Size / 2);
        Eye.StartDrawCameraEveryTimeCalc2(0, 0.3f, new(place.X, place.Y), _unit, DrawHeight * Eye.GetStartPos().Y, Unit);
    }

    /// <summary>As when a draw is fired.</summary>
    private void LookDown()
    {
        // Without this, OnUpdate would go on driving the close-up against the movement that starts
        // below.
        _isDrawing = false;
        SpotLightManager.Instance.EndSpotLight();
        Eye.InitDrawCameraLerp(new(0, 70, -36), new(0, 0, 1));
    }

    private void GoHome()
    {
        _isDrawing = false;
        SpotLightManager.Instance.EndSpotLight();
        Eye.InitStartCameraLerp(0);
    }

    private static void Shake() => Eye.ReqCameraShake(MstCameraShakeEnum.DRAW_L);

    private static void Explode()
    {
        BattleEffectManager.Instance.CreateDestroyEffectTower(new Vector3(8, 0, 5), GameManager.EnemyColor);
        Eye.ReqCameraShake(MstCameraShakeEnum.TOWER_BREAK);
    }

    /// <summary>Once around the field, as replays can be watched.</summary>
    private IEnumerator Turn()
    {
        (GameCamera.Enabled3DCamera, _isDrawing) = (true, false);
        // At 90 degrees a second the round takes four seconds, or 1.5 degrees a frame at 60
        // frames. The angle handed over is the whole turn so far, not the step since the last
        // frame.
        for (_turn = 0; _turn < 360; _turn += 90 * Time.Delta)
        {
            Eye.AddRotYFromOriginPos(_turn);
            yield return null;
        }

        GameCamera.Enabled3DCamera = false;
        Eye.ResetCamera();
    }
}
