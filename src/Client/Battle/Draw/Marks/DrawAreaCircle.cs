/*
 * Draws the reach of a unit's draw as a floor image, with a ring of teeth over it for the circle
 * and none for the rectangle. In plays the entrance and then the loop, while Out and Cancel each
 * cut in with their own ending. The element is one grid cell in size, so SetScale can take cells
 * directly: a radius of 3 gives a scale of 6, a circle six cells across.
 */
namespace Qel.Client.App;

/// <summary>Shows on the ground how far the player can draw from a unit.</summary>
public class DrawAreaCircle : Element
{
    private readonly ClipPlayer _animation;
    private readonly string _name;

    public DrawAreaCircle() : this("Battle_BG_cmn_Draw_Circle_a_", Art.MarkDrawReach, new Image(Art.MarkDrawReachTeeth) { Stretch = 0 })
    {
    }

    /// <summary>
    /// Without teeth the floor stands alone, and the loop pulses the whole mark instead of spinning
    /// the teeth.
    /// </summary>
    protected DrawAreaCircle(string name, Sprite ground, Image? teeth)
    {
        _name = name;
        (Width, Height) = (Ground.GridSizeX, Ground.GridSizeY);
        var floor = new Image(ground) { Stretch = 0, Kind = ImageKind.Simple, Color = Color.Rgb(0xBFE9FF) };
        Children = teeth.IsAlive() ? [floor, teeth] : [floor];
        // Clips are found by name: the prefix here and the suffixes used in In, Out and Cancel
        // must stay in step.
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(Motions.Grow(0.22f), Motions.FadeIn(0.1f)) with { Name = name + "In01" },
                (teeth.IsAlive() ? Motions.Spin(60).On(teeth) : Motions.Pulse(0.01f)) with { Name = name + "Loop01", Wrap = WrapMode.Loop },
                Motions.FadeOut(0.3f) with { Name = name + "Out01" },
                Motions.Together(Motions.Vanish(0.2f), Motions.FadeOut(0.2f)) with { Name = name + "Out02" },
            ],
        });
    }

    public void In()
    {
        _animation.Stop();
        _animation.Play(_name + "In01");
        // Queued, so the loop begins only when the entrance has ended.
        _animation.PlayQueued(_name + "Loop01");
    }

    public void Out() => Play("Out01");

    /// <summary>The draw was taken back.</summary>
    public void Cancel() => Play("Out02");

    /// <summary>A width above 0 makes a rectangle, else the radius counts. In cells.</summary>
    public void SetScale(float r, float w, float h) => Transform.LocalScale = w > 0 ? new(w, h, 1) : new(2 * r, 2 * r, 1);

    public void UpdateDrawArea(Vector3 pos3) => Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(pos3);

    private void Play(string clip)
    {
        _animation.Stop();
        _animation.Play(_name + clip);
    }
}

/// <summary>The same for draws that are limited by a rectangle.</summary>
public sealed class DrawAreaRect() : DrawAreaCircle("Battle_BG_cmn_Draw_Rect_a_", Art.MarkDrawReachSquare, null);
