/*
 * Sets up a red plate with fixed words and one stamp clip, all in the constructor; its creator can
 * steer the pace through Speed.
 */
namespace Qel.Client.App;

/// <summary>Tells that a draw was broken here.</summary>
public sealed class DrawBreakInfo : QelElement
{
    public DrawBreakInfo()
    {
        (Width, Height) = (190, 50);
        Children =
        [
            new Image(Art.NamePlateRed) { Kind = ImageKind.Sliced, Stretch = 0 },
            new Words("DRAW BREAK") { Font = Fonts.Tag, Alignment = Anchor.MiddleCenter, Y = 3, Width = 190, Height = 40 },
        ];
        SceneObject.Add(new ClipPlayer { Clips = [BannerMotions.Stamp(2)] });
        Speed = SceneObject.Add<AnimationSpeedCtrl>();
        // Needs no counterpart: StarNameManager drops it once it is no longer alive.
        StarNameManager.Instance.GiveWayTo(this);
    }

    /// <summary>Lets it run in battle time.</summary>
    public AnimationSpeedCtrl Speed { get; }
}
