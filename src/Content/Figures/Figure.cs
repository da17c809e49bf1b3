using System.Runtime.CompilerServices;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>Somebody or something that can be modelled: its shape and how it moves. Its name is that of the shape.</summary>
public sealed record Figure(Action<Clay> Shape, Gait Gait, Strike Strike, [CallerArgumentExpression(nameof(Shape))] string Name = "")
{
    /// <summary>Fineness of the light mesh for the field, of one that is seen from near, and of the one for portraits.</summary>
    public const float FieldDetail = 1;
    public const float NearDetail = 2;
    public const float PortraitDetail = 2.6f;

    /// <summary>Begins the name of the model: figures that fight are units.</summary>
    public string Kind { get; init; } = "Unit";

    public string ModelName => $"{Kind}_{Name}";

    /// <summary>The clip in which it has its picture taken, and when.</summary>
    public (string Clip, float Time) Pose { get; init; } = ("Attack", 0.16f);

    /// <summary>For those who hide their faces when they strike.</summary>
    public static readonly (string Clip, float Time) Calm = ("Idle_lp", 0.3f);

    /// <summary>What its blows sound like: one of the sounds "se_btl_attack_*".</summary>
    public string Weapon { get; init; } = Moves.WeaponOf(Strike);

    /// <summary>What is heard when it does something else.</summary>
    public (string Clip, string Sound)? Cry { get; init; }

    /// <summary>Comes out of towers or houses too, so it has no clip of its own for its arrival.</summary>
    public bool ComesOut { get; init; }

    public BoneNames Bones { get; init; } = BoneNames.Usual;

    /// <summary>Shields and missiles have no clips: others carry them.</summary>
    public bool IsThing { get; init; }

    /// <summary>Who doesn't fight has motions of its own.</summary>
    public IReadOnlyList<Clip> Clips { get => field ?? (IsThing ? [] : Moves.Of(this)); init; }

    public static Figure Thing(Action<Clay> shape, [CallerArgumentExpression(nameof(shape))] string name = "") =>
        new(shape, Gait.Still, Strike.Fire, name) { IsThing = true };

    /// <summary>Builds it with its clips.</summary>
    public Model Build(float detail = FieldDetail)
    {
        var clay = new Clay(detail, Bones);
        Shape(clay);
        var model = clay.Finish(ModelName);
        return new Model(model.Mesh, model.Nodes) { Clips = Clips };
    }
}
