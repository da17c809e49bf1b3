namespace Qel.Client.App;

/// <summary>
/// A figure that is drawn together with all of its kind. It has no renderer: while it is enabled, it is listed with the manager,
/// and clips choose its pose.
/// </summary>
public sealed class BakedAnimation(
    BakedAnimationContainer container, Transform meshParent, int maxCount = BakedAnimation.MaxCount)
    : QelBehaviour, IPosed
{
    private const int MaxCount = 400;

    public BakedAnimationContainer Container => container;

    /// <summary>Its place is that of the figure.</summary>
    public Transform Root => meshParent;

    public float Frame
    {
        get;
        set
        {
            field = value;
            meshParent.LocalPosition = container.PivotAt(value);
        }
    }

    /// <summary>All of the figure wears it in place of its own; null for these.</summary>
    public Material? ReplaceMaterial { get; private set; }

    /// <summary>Multiplied with the colours.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Added to the colours.</summary>
    public Color AddColor { get; set; } = Color.Black;

    public void Replace(Material mat)
    {
        if (ReplaceMaterial == mat)
            return;

        if (InstancingManager.Exists)
            InstancingManager.Instance.Remove(this, container);
        ReplaceMaterial = mat;
        if (IsRunning)
            InstancingManager.Get().Add(this, container, maxCount);
    }

    protected override void OnEnabled() => InstancingManager.Get().Add(this, container, maxCount);

    protected override void OnDisabled()
    {
        if (InstancingManager.Exists)
            InstancingManager.Instance.Remove(this, container);
    }
}
