namespace Qel.Client.App;

/// <summary>Steers the draws of one unit. The local player's units have one that takes his input.</summary>
public class UnitDrawCtrl : QelBehaviour
{
    /// <summary>Registration of the local player's last accepted draw.</summary>
    public static int DrawRegistID { get; set; } = 1;

    /// <summary>A battle begins.</summary>
    public static void InitStaticParam() => DrawRegistID = 1;

    /// <summary>The draw that was asked for has been refused.</summary>
    public virtual void DrawRequestFailed() { }
}
