/*
 * Holds still poses of the shopkeeper as clips. Each property gives Stand a set of angles, and
 * Stand puts them on a puppet with her bones. Reading a property makes a new clip each time, so
 * keep the result if it is needed again.
 */
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>How somebody stands who has something to tell, for pictures of stories.</summary>
internal static class Moods
{
    public static Clip Friendly => Stand(static puppet =>
    {
        puppet[Bone.ArmR].Turn(-20, 0, 78);
        puppet[Bone.ArmL].Turn(-8, 0, -18);
        puppet[Bone.Head].Turn(-3, 0, 9);
        puppet[Bone.Body].Turn(z: -3);
    });

    /// <summary>All of her draws back.</summary>
    public static Clip Worried => Stand(static puppet =>
    {
        puppet.Arms(-62, -26);
        puppet[Bone.Body].Turn(-9, 0, 5);
        puppet[Bone.Head].Turn(8, 12, -10);
        puppet[Bone.Tail].Turn(-24);
        puppet.Wings(-34);
    });

    /// <summary>Both paws before her mouth.</summary>
    public static Clip Embarrassed => Stand(static puppet =>
    {
        puppet.Arms(-70, -62);
        puppet[Bone.Head].Turn(10, 14, 14);
        puppet[Bone.Body].Turn(0, 10, 5);
        puppet.Wings(-16);
    });

    /// <summary>Towards what she is talking about, beside her.</summary>
    public static Clip Pointing => Stand(static puppet =>
    {
        puppet[Bone.ArmL].Turn(-20, 0, -72);
        puppet[Bone.ArmR].Turn(-20, 0, -22);
        puppet[Bone.Head].Turn(-7, -14, -7);
        puppet[Bone.Body].Turn(3, -8, -6);
        puppet[Bone.Tail].Turn(20, 20);
        puppet.Wings(12);
    });

    /// <summary>
    /// The time is ignored, so any moment of the one second shows the same pose. Eyes comes first
    /// because her lids rest shut; without it she would stand there with closed eyes.
    /// </summary>
    private static Clip Stand(Action<Puppet> hold) => new(
        (pose, _) =>
        {
            var puppet = new Puppet(pose, Shopkeepers.PembleBones);
            Greetings.Eyes(puppet, closed: 0);
            hold(puppet);
        },
        1)
    { Name = nameof(Moods) };
}
