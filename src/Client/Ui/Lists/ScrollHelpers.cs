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

/// <summary>Keeps drags and the wheel from the scroll view around its object.</summary>
public sealed class PreventScrollEvent : Component,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    public void OnPotentialDrag(PointerEvent pointer)
    {
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer)
    {
    }

    public void OnEndDrag(PointerEvent pointer)
    {
    }

    public void OnScroll(PointerEvent pointer)
    {
    }
}
