using System.Collections.Immutable;

namespace Qel.Content.Figures;

/// <summary>
/// The paths of a figure's bones. Most figures agree; those whose parts the game looks up have names of their own.
/// </summary>
public sealed class BoneNames
{
    private readonly ImmutableDictionary<Bone, string> _paths;

    private BoneNames(ImmutableDictionary<Bone, string> paths) => _paths = paths;

    public static BoneNames Usual { get; } = new(new Dictionary<Bone, string>
    {
        [Bone.Root] = "C_Pelvis",
        [Bone.Body] = "C_Pelvis/C_Spine",
        [Bone.Head] = "C_Pelvis/C_Spine/C_Head",
        [Bone.ArmR] = "C_Pelvis/C_Spine/R_Arm",
        [Bone.ArmL] = "C_Pelvis/C_Spine/L_Arm",
        [Bone.LegR] = "C_Pelvis/R_Leg",
        [Bone.LegL] = "C_Pelvis/L_Leg",
        [Bone.Tail] = "C_Pelvis/C_Spine/C_Tail",
        [Bone.WingR] = "C_Pelvis/C_Spine/R_Wing",
        [Bone.WingL] = "C_Pelvis/C_Spine/L_Wing",
        [Bone.Aim] = "C_Pelvis/C_Wide",
        [Bone.Extra] = "C_Pelvis/C_Spine/C_Extra",
    }.ToImmutableDictionary());

    /// <summary>The game hangs a shield on the left hand of these.</summary>
    public static BoneNames ShieldBearer { get; } = Usual
        .With(Bone.Body, "C_Pelvis/C_Spine_A/C_Spine_B")
        .With(Bone.ArmL, "C_Pelvis/C_Spine_A/C_Spine_B/L_Shoulder/L_Arm_A");

    public string PathOf(Bone bone) => _paths[bone];

    /// <summary>The last part of a bone's path, by which clips find it.</summary>
    public string NameOf(Bone bone) => _paths[bone][(_paths[bone].LastIndexOf('/') + 1)..];

    /// <summary>The same names with a bone elsewhere; what hangs on it follows.</summary>
    public BoneNames With(Bone bone, string path)
    {
        var old = _paths[bone];
        return new BoneNames(_paths.ToImmutableDictionary(
            each => each.Key,
            each => each.Value == old || each.Value.StartsWith(old + "/", StringComparison.Ordinal)
                ? path + each.Value[old.Length..]
                : each.Value));
    }

    public override string ToString() => string.Join(' ', Enum.GetValues<Bone>().Select(NameOf));
}
