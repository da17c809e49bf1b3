using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>A figure in the hands of a motion: its bones, whatever they are called in this figure.</summary>
internal readonly struct Puppet(Pose pose, BoneNames names)
{
    public Pose this[Bone bone] => pose[names.NameOf(bone)];

    /// <summary>The figure with its shadow, if it has one.</summary>
    public Pose Whole => pose;

    /// <summary>Wide when low and tall when high: above 0 it stretches, below it is squashed.</summary>
    public void Stretch(float by) => this[Bone.Root].Scale(1 - by * 0.6f, 1 + by);

    /// <summary>Both arms, or whatever there is in pairs, mirrored.</summary>
    public void Arms(float x = 0, float z = 0)
    {
        this[Bone.ArmR].Turn(x, 0, z);
        this[Bone.ArmL].Turn(x, 0, -z);
    }

    public void Legs(float x)
    {
        this[Bone.LegR].Turn(x);
        this[Bone.LegL].Turn(-x);
    }

    public void Wings(float z)
    {
        this[Bone.WingR].Turn(z: z);
        this[Bone.WingL].Turn(z: -z);
    }
}
