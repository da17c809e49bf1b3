/*
 * Checks the battle camera: where it stands for each side, how it follows a drawn unit, how it
 * travels and shakes, and how it fits the screen. The constructor sets the static camera switches,
 * lays a flat collider on the ground layer and places the camera. The tests then start a movement,
 * let frames pass with Step and compare positions, often through the ground point under a finger
 * on the screen.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

public sealed class CameraTests : World
{
    private const float Close = 0.02f;

    private readonly GameCamera _camera;

    public CameraTests()
    {
        (GameCamera.Enabled3DCamera, GameSetting.EnableDrawCamera) = (false, true);
        Place(new FlatCollider { SceneObject = { Layer = Layers.Find(Ground.LayerName) } });
        _camera = Place(BattleStage.CreateCamera()).SceneObject.Get<GameCamera>()!;
        Step();
    }

    [Theory]
    [InlineData(TeamType.TType_Home, -70, 0)]
    [InlineData(TeamType.TType_Visitor, 70, 180)]
    public void Each_side_looks_over_its_own_towers(TeamType team, float z, float yaw)
    {
        _camera.SetStartCameraPlayer(GAME_MODE.Normal, team);
        Assert.Equal(z, _camera.Transform.Position.Z, Close);
        Assert.Equal(yaw, _camera.Transform.EulerAngles.Y, Close);

        // What is to the right of that player is heard there.
        var right = new Vector3(team == TeamType.TType_Home ? 6 : -6, 0, 0);
        // The visitor looks the other way, so its right is at negative X: -6 must sound for it as
        // +6 does for the home side.
        Assert.InRange(_camera.GetPan(right).X, 0.6f, 0.95f);
        // At 120 units to the side the pan must have reached 1 exactly.
        Assert.Equal(new Vector2(1, 1), _camera.GetPan(right * 20));
    }

    [Fact]
    public void The_drawing_unit_stays_under_the_finger_until_the_camera_goes_home()
    {
        var (finger, unit) = (new Vector2(500, 300), new Vector3(-2, 0, -3));
        var home = _camera.Transform.Position;
        // The ground point under the finger before anything moves; from here on it is expected to
        // shift just as the unit does.
        var touched = _camera.GetGroundPosFromScreenPoint(finger);
        _camera.StartDrawCameraEveryTimeCalc2(0, 0.2f, finger, unit, 0.8f * home.Y, unitno: 7);
        _camera.StartDrawCameraEveryTimeCalc2(0, 0.2f, finger, unit, 20, unitno: 8); // too late

        // Unit and expected point move on together by 0.1 a round. The reports for unit 8, at the
        // origin, must have no effect, because unit 7 holds the camera.
        for (var i = 0; i < 10; i++, unit.X += 0.1f, touched.X += 0.1f)
        {
            _camera.UpdateDrawCameraEveryTimeCalc2(unit, 7);
            _camera.UpdateDrawCameraEveryTimeCalc2(Vector3.Zero, 8);
            Assert.True(Vector3.Distance(touched, _camera.GetGroundPosFromScreenPoint(finger)) < Close);
            Step();
        }

        Assert.Equal(0.8f * home.Y, _camera.Transform.Position.Y, 0.1f);
        Assert.True(_camera.IsReservedDrawCamera(7));
        _camera.InitStartCameraLerp(0);
        Step(3);
        _camera.InitStartCameraLerp(5); // it is on its way already
        Step(6);
        Assert.True(Vector3.Distance(home, _camera.Transform.Position) < Close);
        Assert.True(_camera.IsFreeDrawCamera(7) && !_camera.CameraMoving);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_looked_at_slides_under_the_finger(bool isFollowed)
    {
        var (finger, thing) = (new Vector2(500, 300), new Vector3(-2, 0, -3));
        // The followed way starts with the unit at the origin and learns its real place from the
        // updates. The other way gets the place at once and advances with each call of
        // LerpPosFromScreenPoint, which returns false at the end.
        if (isFollowed)
            _camera.StartDrawCameraEveryTimeCalc(0, 0.2f, finger, Vector3.Zero, 40);
        else
            _camera.SetLerpPosFromScreenPoint(0.2f, 40, _camera.Transform.Rotation, finger, thing);
        do
        {
            Step();
            if (isFollowed)
                _camera.UpdateDrawCameraEveryTimeCalc(thing);
        }
        while (isFollowed ? !_camera.IsLerpEnd : _camera.LerpPosFromScreenPoint());
        Assert.True(Vector3.Distance(thing, _camera.GetGroundPosFromScreenPoint(finger)) < Close);
        // One more step shows that the height holds after the way has ended.
        Step();
        Assert.Equal(40, _camera.Transform.Position.Y, Close);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_that_a_wide_view_has_softened_comes_back(bool isBattleOver)
    {
        Audio.Initialize();
        GameCamera.Enabled3DCamera = true;
        _camera.ResetCamera();
        _camera.AddFov(9);
        Step();
        Assert.InRange(Audio.Bgm.Volume, 0.7f, 0.95f);

        // The volume has to come back by either road: when the camera is destroyed, or when it is
        // reset with the 3D camera off.
        if (isBattleOver)
        {
            _camera.SceneObject.Destroy();
        }
        else
        {
            GameCamera.Enabled3DCamera = false;
            _camera.ResetCamera();
        }

        Step();
        // Put back before the assertion, so that a failure there does not leave the static switch
        // on for other tests.
        GameCamera.Enabled3DCamera = false;
        Assert.Equal(1, Audio.Bgm.Volume);
    }

    [Fact]
    public void A_shake_moves_the_picture_and_leaves_it_where_it_was()
    {
        var home = _camera.Transform.Position;
        _camera.ReqShake(0.2f, 0.5f);
        Step();
        // The first step shifts the camera by the full 0.5. Once the shake is over the position is
        // compared without tolerance, so no remainder may be left.
        Assert.Equal(0.5f, Vector3.Distance(home, _camera.Transform.Position), Close);
        Step(8);
        Assert.Equal(home, _camera.Transform.Position);

        _camera.ReqShake(1, 0.5f);
        Step();
        _camera.ReqShake(0, 0.5f); // takes the place of the other one, and is over
        Step();
        Assert.Equal(home, _camera.Transform.Position);
    }

    [Theory]
    [InlineData(GameCamera.AccType.ConstInTime)]
    [InlineData(GameCamera.AccType.DrawAnimation)]
    public void A_way_takes_its_time_after_its_wait(GameCamera.AccType type)
    {
        var (home, goal) = (_camera.Transform.Position, new Vector3(0, 60, -50));
        _camera.InitCameraLerp(goal, Vector3.Zero, 0.5f, waitsec: 0.2f, type);
        // The bounds fit steps of a thirtieth of a second: after 5 the wait of 0.2 is not yet
        // over, after 13 about 0.23 of the 0.5 seconds have passed, and after 23 the way is done.
        Step(5);
        Assert.Equal(home, _camera.Transform.Position);
        Step(8);
        Assert.InRange(Vector3.Distance(home, _camera.Transform.Position) / Vector3.Distance(home, goal), 0.4f, 0.7f);
        Step(10);
        Assert.True(Vector3.Distance(goal, _camera.Transform.Position) < Close);
    }

    /// <summary>
    /// The half height follows from a fixed half width of 640: 640 * 720 / 960 = 480 and 640 * 720
    /// / 1600 = 288. The angle grows on the narrow screen, 9 * 4 / 3 = 12, but does not shrink on
    /// the wide one.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 360, 9)]
    [InlineData(960, 720, 480, 12)] // narrow screens see the same width
    [InlineData(1600, 720, 288, 9)]
    public void Cameras_fit_the_screen(int width, int height, float halfHeight, float fov)
    {
        var camera = new Camera { FieldOfView = 9 };
        camera.SceneObject.Add(new CameraSizeController());
        camera.SceneObject.Add(new ResolveFov());
        Place(camera);
        // This size differs from that of each case, so that 1280 by 720 also arrives as a change.
        Screen.Resize(new(1280, 1000));
        Screen.Resize(new(width, height));
        // Read before the screen is put back and checked afterwards, so that a failing case still
        // leaves 1280 by 720 behind.
        var seen = (camera.HalfHeight, camera.FieldOfView, _camera.Camera.FieldOfView, _camera.GetFov());
        Screen.Resize(new(1280, 720));
        Assert.Equal(halfHeight, seen.HalfHeight, Close);
        Assert.All([seen.Item2, seen.Item3, seen.Item4], angle => Assert.Equal(fov, angle, Close));
    }
}
