namespace Qel.Client.App;

/// <summary>Lets a player place cards on a part of the map only; 0 is no limit.</summary>
public sealed class GroundInputFilter
{
    public int LimitMapSizeX { get; set; }

    public int LimitMapSizeY { get; set; }

    public void Clear() => (LimitMapSizeX, LimitMapSizeY) = (0, 0);
}
