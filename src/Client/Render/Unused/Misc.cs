namespace Qel.Client;

public static class Misc
{
    /// <summary>Does nothing for what isn't there; everything else goes at the end of the frame.</summary>
    public static void DestroyImmediate(IDestroyable? obj)
    {
        if (obj.IsAlive())
            obj.Destroy();
    }
}
