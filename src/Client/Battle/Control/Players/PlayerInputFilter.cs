namespace Qel.Client.App;

/// <summary>Lets a tutorial choose the cell on which the player places his card, and watch him do it.</summary>
public sealed class PlayerInputFilter
{
    public event Action? TouchStartEvent;

    public event Action? TouchDownEvent;

    public event Action? TouchUpEvent;

    /// <summary>True while the card is over the cell.</summary>
    public event Action<bool>? DragEvent;

    /// <summary>Tells whether the card was placed.</summary>
    public event Action<bool>? DeployEvent;

    public int DeployPosX { get; set; }

    public int DeployPosZ { get; set; }

    /// <summary>How many cells beside it count too.</summary>
    public int DeployPosAddRange { get; set; }

    /// <summary>Misses in a row.</summary>
    public int DeployErrorCount { get; private set; }

    public void TouchStart() => TouchStartEvent?.Invoke();

    public void TouchDown() => TouchDownEvent?.Invoke();

    public void TouchUp() => TouchUpEvent?.Invoke();

    public void Drag(bool value) => DragEvent?.Invoke(value);

    public void Deploy(bool value)
    {
        DeployErrorCount = value ? 0 : DeployErrorCount + 1;
        DeployEvent?.Invoke(value);
    }

    public bool IsDeploy(int x, int y) =>
        Math.Abs(x - DeployPosX) <= DeployPosAddRange && Math.Abs(y - DeployPosZ) <= DeployPosAddRange;
}
