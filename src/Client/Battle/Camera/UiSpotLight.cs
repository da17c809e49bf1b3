/*
 * Hangs a beam image under a panel and turns and stretches that panel, so that the beam runs from
 * the panel's place to a given point. On aims first, then starts a routine that plays the entry
 * clip and goes over to the looping flicker. Off starts one that plays the fade and then
 * deactivates the object. Both routines pass through Start, which keeps the running one in
 * _routine, so the latest call wins.
 */
namespace Qel.Client.App;

/// <summary>A beam that aims at a place and reaches just there.</summary>
public sealed class UiSpotLight : QelBehaviour
{
    private const string Clip = "Battle_Eff_DrawSpotLightSet_";
    /// <summary>
    /// Height of the image and divisor of the scale: a target 256 away gives 0.5.
    /// </summary>
    private const float BeamLength = 512;

    private readonly ClipPlayer _anim;
    private RoutineHandle? _routine;

    /// <summary>A beam that hangs at a place of its canvas.</summary>
    public UiSpotLight(Vector2 place)
    {
        var beam = new Image(Art.SpotBeam) { Anchor = Anchor.UpperCenter, Width = 140, Height = BeamLength };
        var hook = new Panel { Name = "Spotlight", Children = [beam] };
        hook.Rect.AnchoredPosition = place;
        hook.SceneObject.Add(this);
        _anim = hook.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                new Clip(Swing, 0.3f).On(beam) with { Name = Clip + "In01" },
                new Clip(Flicker, 1.6f).On(beam) with { Name = Clip + "Loop", Wrap = WrapMode.Loop },
                Motions.FadeOut(0.25f).On(beam) with { Name = Clip + "Out01" },
            ],
        });
        hook.IsShown = false;
    }

    /// <summary>Where it hangs, from the middle of its canvas.</summary>
    public Vector2 GetScreenPos() => ((Rect)Transform).AnchoredPosition;

    public void On(Vector2 pos)
    {
        CalcRotationScale(pos);
        _anim.Stop();
        Start(Appear());
    }

    public void Off()
    {
        StopRoutine(_routine);
        if (SceneObject.IsActive)
            Start(Disappear());
    }

    public void CalcRotationScale(Vector2 pos2d)
    {
        var way = pos2d - GetScreenPos();
        // Unturned, the beam hangs straight down, so the angle is measured from there: down gives
        // 0, a target to the right gives 90.
        Transform.LocalEulerAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)));
        Transform.LocalScale = new(1, way.Length() / BeamLength, 1);
    }

    /// <summary>
    /// Runs from 1 down to 0.8 and back to 1, so neither the loop nor the change from the entry
    /// clip jumps.
    /// </summary>
    private static void Flicker(Pose pose, float part) => pose.Fade(0.9f + 0.1f * MathF.Cos(part * MathF.Tau));

    /// <summary>
    /// Turns the image, not the panel, so the aim of CalcRotationScale stays untouched.
    /// </summary>
    private static void Swing(Pose pose, float part)
    {
        pose.Turn(z: 24 * (1 - Ease.Out(part)));
        pose.Fade(part);
    }

    /// <summary>One at a time: a beam that comes back doesn't go out with its old routine.</summary>
    private void Start(IEnumerator routine)
    {
        StopRoutine(_routine);
        _routine = StartRoutine(routine);
    }

    private IEnumerator Appear()
    {
        _anim.Play(Clip + "In01");
        while (_anim.IsPlaying)
            yield return null;
        _anim.Play(Clip + "Loop");
    }

    private IEnumerator Disappear()
    {
        _anim.Play(Clip + "Out01");
        while (_anim.IsPlaying)
            yield return null;
        SceneObject.SetActive(false);
    }
}
