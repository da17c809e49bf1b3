namespace Qel.Client.App;

/// <summary>Shows something while a list is empty.</summary>
public sealed class NoContentsWarning : Component
{
    public required SceneObject Warning { get; init; }

    /// <summary>The list; without one the active children of this object count.</summary>
    public EndlessGrid? EndlessGrid { get; init; }

    public bool CheckIfActive { get; init; }

    public void Check() =>
        Warning.SetActive((EndlessGrid.IsAlive() ? EndlessGrid.MaxItemCount : ActiveChildCount()) == 0);

    public int ActiveChildCount() => SceneObject.Children.Count(child => child.IsSelfActive);

    protected override void OnEnabled()
    {
        if (CheckIfActive)
            Check();
    }

    protected override void OnRectChanged() => Check();
}
