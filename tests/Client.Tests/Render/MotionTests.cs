/*
 * Checks components that change something with time: transforms, texture offsets, material
 * numbers, particles and animator states. A test places the component, steps a number of frames
 * and compares with a value worked out by hand; thirty steps make a second. Curves reach a
 * component's field through Play, whose clip needs one second and then holds its last value, so
 * those tests step a little longer than that. Some results, such as the awnings of the stands,
 * change without a step.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class MotionTests : World
{
    [Fact]
    public void Things_swing_and_move_in_their_time()
    {
        var swing = Place(new SimpleRotateSin { Sec = 90, Rotate = new(0, 30, 0) });
        var way = Place(new SimpleXform { Wait = 1, Sec = 2, Offset = new(0, 0, 3), Transform = { LocalEulerAngles = new(0, 90, 0) } });
        Step(30);
        // After one second the sine is at its peak, as 90 degrees a second bring it there, so the
        // swing shows its full 30 degrees.
        Assert.Equal(30, swing.Transform.LocalEulerAngles.Y, 0.1f);
        Assert.Equal(0, way.Transform.LocalPosition.X);
        Step(90);
        // The offset is a speed: 3 a second for 2 seconds gives 6. Turned by 90 degrees about Y,
        // its Z axis points along X. Four seconds have passed, so the last one added nothing.
        Assert.Equal(6, way.Transform.LocalPosition.X, 0.2f); // along its own axis, for two seconds
    }

    /// <summary>
    /// At eight pictures a second, 17 frames give 17 / 30 * 8 = 4.5, so index 4: column 0 of row 1,
    /// and up falls from 1 by half. 70 frames give index 18, which after two rounds of eight is 2,
    /// at 2 / 4 = 0.5 across.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(17, 0, 0.5f)] // the fifth picture: the first one of the second row
    [InlineData(70, 0.5f, 1)] // it stops after two seconds
    public void A_sheet_shows_its_pictures_row_by_row(int frames, float across, float up)
    {
        var sheet = Place(new MeshRenderer { Material = new Material("Flat") });
        sheet.SceneObject.Add(new UVSheet { Locate = (4, 2), Speed = 8, PlayTime = 2.3f });
        Step(frames + 1);
        Assert.Equal(new Vector4(0.25f, 0.5f, across, up), sheet.Material!.GetVector("_MainTex_ST"));
    }

    [Fact]
    public void A_scrolling_texture_waits_and_begins_anew_when_it_is_switched_on()
    {
        var river = Place(new MeshRenderer { Material = new Material("Flat") });
        var scroll = river.SceneObject.Add(new UVAnimation3 { ScrollSpeedU = 0.5f, DelayTime = 0.5f, OffsetU = 0.1f });
        Step(14);
        Assert.Equal(0.1f, Offset(), 0.001f);
        Step(32);
        // 46 steps are 1.53 seconds, of which 0.5 were waited. The rest at 0.5 a second adds about
        // 0.52 to the first 0.1.
        Assert.Equal(0.6f, Offset(), 0.03f);
        (scroll.Enabled, scroll.Enabled) = (false, true);
        // Switching on again starts the delay anew as well, so the offset is back at its first
        // value and stays there for now.
        Step();
        Assert.Equal(0.1f, Offset(), 0.001f);

        float Offset() => river.Material!.GetVector("_MainTex_ST").Z;
    }

    [Fact]
    public void Curves_write_colours_and_thresholds_into_a_thing_s_own_material()
    {
        var shared = new Material("MaskThreshold");
        var (thing, other) = (Place(new MeshRenderer { Material = shared }), Place(new MeshRenderer { Material = shared }));
        thing.SceneObject.Add(new Material_Mask_Threshold());
        // The field is found by this text, type before member, so renaming either must be followed
        // here; the compiler won't tell.
        thing.SceneObject.Add(Play("Material_Mask_Threshold.Threshold"));
        Step(40);
        Assert.Equal(0.8f, thing.Material!.GetNumber("_Thres"), 0.001f);
        // Both renderers were given the same material. It stays at 0 because the threshold is
        // written into a material of the thing's own.
        Assert.Equal(0, other.Material!.GetNumber("_Thres"));
    }

    [Fact]
    public void Code_colours_a_thing_as_a_curve_does()
    {
        var line = Place(new MeshRenderer { Material = new Material("Flat") });
        var color = line.SceneObject.Add(new OvLineRenderer());
        // Lets the component run once with its first colour, so that the next step has to notice
        // the change.
        Step();
        color.Color = Color.Black;
        Step();
        Assert.Equal(Color.Black, line.Material!.GetColor("_Color"));
    }

    [Fact]
    public void Curves_take_the_colours_out_of_an_image_and_let_bright_places_shine()
    {
        var camera = Place(new Camera()).SceneObject;
        var effects = camera.Add(new PictureEffects());
        camera.Add(new BloomAnimation());
        camera.Add(Play("BloomAnimation.Intensity"));
        var image = Place(new Image(Color.White));
        image.SceneObject.Add(new SaturationAnimator());
        image.SceneObject.Add(Play("SaturationAnimator.Saturation"));
        Step(33);
        Assert.Equal((0.8f, 0.8f), (effects.Bloom.Intensity, image.Material.GetNumber("_Saturation")));
    }

    [Fact]
    public void A_sign_turns_its_nearer_side_to_the_camera()
    {
        Place(new Camera { Transform = { LocalPosition = new(5, 9, -10) } });
        var sign = Place(new CustomBillboard
        {
            RotationX = false, EnableParentCenter = false,
            Transform = { LocalPosition = new(0, 1, 0) },
        });
        Step(2);
        // Without the turn about X the difference in height is left out, so just 5 across and -10
        // in depth count.
        var way = Vector3.Normalize(new(5, 0, -10));
        Assert.True(Vector3.Distance(-way, sign.Transform.Forward) < 1e-3f); // its back, as it looks the camera's way
    }

    [Fact]
    public void A_monitor_shows_what_a_camera_sees()
    {
        var target = Place(new RenderTarget { Cameras = [Place(new Camera())], Width = 8, Height = 8 });
        var screen = Place(new MeshRenderer { Material = new Material("Flat") });
        target.SceneObject.Add(new Terrain()).SetRenderer(screen);
        Step(2);
        Assert.Same(target.RenderTexture, screen.Material!.GetTexture("_MainTex"));
    }

    [Fact]
    public void The_crowd_stays_at_home_at_the_lightest_quality()
    {
        var stands = Place(new StadiumAudience(container: null, awnings: null));
        // The stands make this renderer themselves, as no awnings were handed in. It shows in
        // place of the crowd and follows the quality at once, in both directions.
        var awnings = stands.SceneObject.GetBelow<MeshRenderer>()!;
        Assert.False(awnings.Enabled);
        Quality.Level = Quality.Lightest;
        Assert.True(awnings.Enabled);
        Quality.Level = Quality.Normal;
        Assert.False(awnings.Enabled);
    }

    [Fact]
    public void Particles_melt_into_a_point_while_their_template_gives_them_off()
    {
        var emitter = Place(new Emitter { Rate = 60, Lifetime = 5, Source = Sources.Disc(2, isEdge: true), IsLocal = true });
        emitter.SceneObject.Add(new ParticleAbsorb { Goal = Vector3.UnitY, StartTime = 0.5f, Curve = _ => 0.5f });
        var valve = emitter.SceneObject.Add(new ParticleEmitController());
        Step(12);
        // 12 steps are 0.4 seconds, before the pull starts at 0.5, so the particles are still out
        // by the edge of the disc.
        Assert.All(emitter.Particles.ToArray(), particle => Assert.InRange(Vector3.Distance(particle.Position, Vector3.UnitY), 2, 3));
        // Shut before the pull is measured, since fresh particles would begin at the edge again.
        // Those already out live for 5 seconds and stay.
        valve.On = false;
        Step(20);
        // Assert.All passes on an empty list, so this makes sure that there are particles to look
        // at.
        Assert.NotEqual(0, emitter.Particles.Length);
        Assert.All(emitter.Particles.ToArray(), particle => Assert.InRange(Vector3.Distance(particle.Position, Vector3.UnitY), 0, 0.01f));
    }

    [Fact]
    public void States_call_operations_and_forget_triggers()
    {
        var still = Motions.Still with { Length = 0.2f };
        var animator = new Animator
        {
            States = new()
            {
                Start = "Wait", ["Wait"] = still, ["Next"] = still, ["Last"] = still,
                Transitions = [new("Wait", "Next") { AtEnd = true }, new("Next", "Last") { Trigger = "Tap" }],
                Scripts =
                [
                    new("Wait", () => new InvokeEventDuringAnimation("ClearLoopEffect")),
                    new("Wait", () => new ResetTriggerInNewState("Tap")),
                ],
            },
        };
        // Sits on the animator's own object, where the script of the first state reaches it by the
        // name ClearLoopEffect; this removes the emitter played below.
        var playable = animator.SceneObject.Add(new PlayableEvent());
        Place(animator);
        playable.PlayEffect(new SceneTemplate(() => new Emitter { Rate = 5 }.SceneObject));
        animator.SetTrigger("Tap"); // too early
        Step(2);
        Assert.Null(Components.Find<Emitter>());
        Step(20);
        // 22 steps are longer than both 0.2 second states together. A trigger that was still
        // remembered would have led on to Last.
        Assert.Equal("Next", animator.State);
    }

    /// <summary>Takes a field from 0 to 0.8 within a second.</summary>
    private static ClipPlayer Play(string field) => new()
    {
        Clips = [Clip.Of("Rise", new CurveOf("", Aspect.Field, Curve.Through((0, 0), (1, 0.8f)), field)) with { Wrap = WrapMode.Hold }],
    };
}
