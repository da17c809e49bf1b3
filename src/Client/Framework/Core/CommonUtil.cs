using System.Security.Cryptography;

namespace Qel.Client;

public static class CommonUtil
{
    /// <summary>Destroys the object if it exists; the variable is empty afterwards.</summary>
    public static void SafeDestroy<T>(ref T? subject) where T : class, IDestroyable
    {
        if (subject.IsAlive())
            subject.Destroy();
        subject = null;
    }

    /// <summary>The same for the scene object that a component stands on.</summary>
    public static void SafeDestroySceneObject<T>(ref T? component) where T : Component
    {
        if (component.IsAlive())
            component.SceneObject.Destroy();
        component = null;
    }

    public static void MemoryCopy(byte[] source, byte[] destination) => source.CopyTo(destination, 0);

    public static byte[] GetHash<T>(byte[] data) where T : HashAlgorithm, new()
    {
        using var algorithm = new T();
        return algorithm.ComputeHash(data);
    }

    /// <summary>The digest as upper-case hexadecimal digits.</summary>
    public static string GetHashString<T>(byte[] data) where T : HashAlgorithm, new() =>
        Convert.ToHexString(GetHash<T>(data));
}
