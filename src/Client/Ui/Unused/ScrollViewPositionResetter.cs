namespace Qel.Client.App;

/// <summary>Puts the scroll view on its object to a place when it starts, and again when its content has its size.</summary>
public sealed class ScrollViewPositionResetter : Component
{
    public float VerticalPos { get; init; } = 1;

    public float HorizontalPos { get; init; }

    protected override void OnStart() => StartRoutine(Reset());

    private IEnumerator Reset()
    {
        for (var i = 0; i < 2; i++)
        {
            if (SceneObject.Get<ScrollView>() is { } view)
                (view.VerticalPosition, view.HorizontalPosition) = (VerticalPos, HorizontalPos);
            yield return null;
        }
    }
}
