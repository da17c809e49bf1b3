namespace Qel.Client.App;

/// <summary>Makes a rectangle as high as the rows of a grid need.</summary>
public sealed class ContentSizeFitGrid : Component
{
    public required Element Rect { get; init; }

    public required Engine.Grid FitTarget { get; init; }

    public float RowHeight { get; init; }

    protected override void OnStart() => Fit();

    protected override void OnChildrenChanged() => Fit();

    private void Fit()
    {
        var count = FitTarget.SceneObject.Children.Count(child => child.IsSelfActive);
        var columns = Math.Max(1, FitTarget.Columns);
        Rect.Height = RowHeight * ((count + columns - 1) / columns);
    }
}
