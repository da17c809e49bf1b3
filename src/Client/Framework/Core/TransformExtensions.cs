/*
 * Offers shorthands that change a Transform's position, local position, local scale or local
 * angles, plus two helpers that reset it or clear its children. Set methods replace values and Add
 * methods add to them. The single-axis Add methods pass zeros for the other axes to their
 * three-axis namesake, while the single-axis Set methods write back a copy with one axis changed.
 */
namespace Qel.Client;

/// <summary>Writes single axes; angles are in degrees.</summary>
public static class TransformExtensions
{
    public static void SetPosition(this Transform self, float x, float y, float z) => self.Position = new(x, y, z);
    /// <summary>
    /// The with expression makes a changed copy, and assigning it is what moves the object. From
    /// (1, 2, 3), x = 5 gives (5, 2, 3).
    /// </summary>
    public static void SetPositionX(this Transform self, float x) => self.Position = self.Position with { X = x };
    public static void SetPositionY(this Transform self, float y) => self.Position = self.Position with { Y = y };
    public static void SetPositionZ(this Transform self, float z) => self.Position = self.Position with { Z = z };
    /// <summary>
    /// Reads Position, adds the offset and writes the sum back: (1, 2, 3) plus (0, 4, 0) gives (1,
    /// 6, 3).
    /// </summary>
    public static void AddPosition(this Transform self, float x, float y, float z) => self.Position += new Vector3(x, y, z);
    public static void AddPositionX(this Transform self, float x) => self.AddPosition(x, 0, 0);
    public static void AddPositionY(this Transform self, float y) => self.AddPosition(0, y, 0);
    public static void AddPositionZ(this Transform self, float z) => self.AddPosition(0, 0, z);

    /// <summary>
    /// From here to AddLocalPositionZ the values go to LocalPosition, which counts from the
    /// parent's place; the group above writes Position.
    /// </summary>
    public static void SetLocalPosition(this Transform self, float x, float y, float z) => self.LocalPosition = new(x, y, z);
    public static void SetLocalPositionX(this Transform self, float x) => self.LocalPosition = self.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Transform self, float y) => self.LocalPosition = self.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Transform self, float z) => self.LocalPosition = self.LocalPosition with { Z = z };
    public static void AddLocalPosition(this Transform self, float x, float y, float z) => self.LocalPosition += new Vector3(x, y, z);
    public static void AddLocalPositionX(this Transform self, float x) => self.AddLocalPosition(x, 0, 0);
    public static void AddLocalPositionY(this Transform self, float y) => self.AddLocalPosition(0, y, 0);
    public static void AddLocalPositionZ(this Transform self, float z) => self.AddLocalPosition(0, 0, z);

    public static void SetLocalScale(this Transform self, float x, float y, float z) => self.LocalScale = new(x, y, z);
    public static void SetLocalScaleX(this Transform self, float x) => self.LocalScale = self.LocalScale with { X = x };
    public static void SetLocalScaleY(this Transform self, float y) => self.LocalScale = self.LocalScale with { Y = y };
    public static void SetLocalScaleZ(this Transform self, float z) => self.LocalScale = self.LocalScale with { Z = z };
    /// <summary>
    /// Adds to the scale and doesn't multiply it: a scale of 2 with 0.5 added becomes 2.5, not 1.
    /// Zeros leave it unchanged.
    /// </summary>
    public static void AddLocalScale(this Transform self, float x, float y, float z) => self.LocalScale += new Vector3(x, y, z);
    public static void AddLocalScaleX(this Transform self, float x) => self.AddLocalScale(x, 0, 0);
    public static void AddLocalScaleY(this Transform self, float y) => self.AddLocalScale(0, y, 0);
    public static void AddLocalScaleZ(this Transform self, float z) => self.AddLocalScale(0, 0, z);

    public static void SetLocalEulerAngles(this Transform self, float x, float y, float z) => self.LocalEulerAngles = new(x, y, z);
    /// <summary>
    /// Reads all three angles back from LocalEulerAngles and replaces one, so the other two are
    /// whatever the property returns at that moment.
    /// </summary>
    public static void SetLocalEulerAnglesX(this Transform self, float x) => self.LocalEulerAngles = self.LocalEulerAngles with { X = x };
    public static void SetLocalEulerAnglesY(this Transform self, float y) => self.LocalEulerAngles = self.LocalEulerAngles with { Y = y };
    public static void SetLocalEulerAnglesZ(this Transform self, float z) => self.LocalEulerAngles = self.LocalEulerAngles with { Z = z };
    /// <summary>
    /// Adds angle by angle to what LocalEulerAngles returns; it doesn't combine two rotations.
    /// </summary>
    public static void AddLocalEulerAngles(this Transform self, float x, float y, float z) => self.LocalEulerAngles += new Vector3(x, y, z);
    public static void AddLocalEulerAnglesX(this Transform self, float x) => self.AddLocalEulerAngles(x, 0, 0);
    public static void AddLocalEulerAnglesY(this Transform self, float y) => self.AddLocalEulerAngles(0, y, 0);
    public static void AddLocalEulerAnglesZ(this Transform self, float z) => self.AddLocalEulerAngles(0, 0, z);

    /// <summary>Puts it back to its parent's place, unturned and in full size.</summary>
    public static void Identity(this Transform self) =>
        (self.LocalPosition, self.LocalRotation, self.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>
    /// Destroys the scene objects directly below this one and keeps the root itself. Without
    /// children it does nothing.
    /// </summary>
    public static void RemoveAllChildren(this Transform root)
    {
        foreach (var child in root.SceneObject.Children)
            child.Destroy();
    }
}
