namespace Qel.Client.App;

/// <summary>Tells that a draw was broken here.</summary>
public sealed class DrawBreakInfo : QelElement
{
    public DrawBreakInfo()
    {
        Children =
        [
            new Image(Art.NamePlateRed) { Kind = ImageKind.Sliced, Width = 190, Height = 50 },
            new Words("DRAW BREAK") { Font = Fonts.Tag, Alignment = Anchor.MiddleCenter, Y = 3, Width = 190, Height = 40 },
        ];
        SceneObject.Add(new ClipPlayer { Clips = [BannerMotions.Stamp(2)] });
        Speed = SceneObject.Add<AnimationSpeedCtrl>();
    }

    /// <summary>Lets it run in battle time.</summary>
    public AnimationSpeedCtrl Speed { get; }
}
