namespace Qel.Engine;

// What components fill in to hear of the pointer. Each event goes to the nearest object, from the one that was hit
// upwards, with a running component that handles it; an empty handler keeps the event from those above.

public interface IPointerEnterHandler
{
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExitHandler
{
    void OnPointerExit(PointerEvent pointer);
}

public interface IPointerDownHandler
{
    void OnPointerDown(PointerEvent pointer);
}

public interface IPointerUpHandler
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same object, without a drag between.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>The pointer went down on something that can be dragged.</summary>
public interface IPotentialDragHandler
{
    void OnPotentialDrag(PointerEvent pointer);
}

public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>The pointer moves while it drags this. Only components with this handler can be dragged.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEvent pointer);
}

public interface IEndDragHandler
{
    void OnEndDrag(PointerEvent pointer);
}

public interface IScrollHandler
{
    void OnScroll(PointerEvent pointer);
}

public interface ISelectHandler
{
    void OnSelect();
}

public interface IDeselectHandler
{
    void OnDeselect();
}

/// <summary>Enter was pressed while this is selected.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}

/// <summary>An arrow key was pressed while this is selected.</summary>
public interface IMoveHandler
{
    void OnMove(System.Numerics.Vector2 way);
}

/// <summary>Gets keys and texts while it is selected, before they move the selection.</summary>
public interface IKeyHandler
{
    /// <summary>Answers whether the key was for this.</summary>
    bool OnKey(in InputEvent pressed);
}
