using Qel.Content.Master;
using Qel.Content.Master.Pieces;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>What the stars leave on the field when they fall: whatever they had in their hands.</summary>
internal static class DroppedWeapons
{
    private const string End = "_drop";

    /// <summary>It doesn't lean towards the camera as figures do.</summary>
    private static readonly BoneNames _bones = BoneNames.Usual.With(Bone.Root, "Weapon");

    private static readonly IReadOnlyList<Clip> _clips =
        [new((pose, t) => Fall(new(pose, _bones), t), 0.7f) { Name = "Drop", Wrap = WrapMode.Hold }];

    /// <summary>Nothing for those whose hands are empty.</summary>
    public static IEnumerable<Figure> Of(IEnumerable<Figure> figures)
    {
        var stars = Units.Rows.Where(unit => unit.Draw > 0).Select(unit => Cast.Of(unit.Id).ModelName).ToHashSet();
        return
            from figure in figures
            where stars.Contains(figure.ModelName) && Clay.IsCarrying(figure)
            select Figure.Thing(clay => Drop(clay, figure), figure.Name + End) with { Bones = _bones, Clips = _clips };
    }

    /// <summary>The model that a figure drops, or null.</summary>
    public static string? NameOf(string modelName) => FigureList.Find(modelName + End)?.ModelName;

    private static void Drop(Clay clay, Figure figure)
    {
        figure.Shape(clay);
        clay.Drop();
    }

    /// <summary>Out of a hand, once up again, and still.</summary>
    private static void Fall(Puppet weapon, float t)
    {
        const float Ground = 0.45f;
        var inAir = 1 - Ease.In(Ease.Within(t, 0, Ground));
        var hop = Ease.Hop(Ease.Within(t, Ground, 0.85f));
        weapon[Bone.Root].Move(y: 0.8f * inAir + 0.16f * hop);
        weapon[Bone.Root].Turn(-70 * inAir, -50 * (1 - Ease.Out(t)), 9 * hop);
    }
}
