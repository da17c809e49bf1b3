/*
 * Shows the render texture of a ModelStudio in an image and passes touches on that image to the
 * studio. The studio is handed in or made here, which decides who destroys it.
 */
namespace Qel.Client.App;

/// <summary>A card's models in a large picture. Dragged sideways they turn; dragged up and down they go and come.</summary>
public sealed class ModelStudioDialog : DialogContents
{
    private const float Side = 560;

    private readonly RawImage _rawImage = new() { Width = Side, Height = Side, IsTarget = true };
    private readonly TouchEventTriggerManager _touchEvent = new() { CanSimpleDrag = true };
    private readonly ModelStudio _modelStudio;
    private readonly bool _instantiate;
    private Vector2 _beforeTouch;
    private Vector2 _anchorTouch;

    /// <param name="cardId">Is shown by a studio of its own, unless there is one already.</param>
    /// <param name="modelStudio">Stays with whoever made it.</param>
    public ModelStudioDialog(long cardId, ModelStudio? modelStudio = null)
    {
        // Kept for OnDestroyed. A studio that was already destroyed counts as none, so a new one
        // is made.
        _instantiate = !modelStudio.IsAlive();
        _modelStudio = modelStudio.IsAlive() ? modelStudio : ModelStudioManager.CreateStudio();
        // A studio that was handed in keeps what it shows; the card's id is not used then.
        if (_instantiate)
            _modelStudio.LoadAsync(cardId, 0);
        _rawImage.Picture = _modelStudio.GetRenderTarget().RenderTexture;
        _rawImage.SceneObject.Add(_touchEvent);
        Layout = new Column
        {
            Padding = new Border(30, 30, 30, 40), Align = Align.Center,
            Children = [new Panel { Width = Side + 60, Height = Side, Children = [new Image(Art.Glade) { Stretch = 0 }, _rawImage] }],
        };

        _touchEvent.AddButtonCallback(DragStart, TouchMode.PointerDown);
        _touchEvent.AddButtonCallback(DragCharacter, TouchMode.Drag);
        _touchEvent.AddButtonCallback(DragCamera, TouchMode.VerticalDrag);
        foreach (var end in (TouchMode[])[TouchMode.PointerUp, TouchMode.EndVerticalDrag, TouchMode.EndHorizontalDrag])
            _touchEvent.AddButtonCallback(_ => _modelStudio.EndDragCamera(), end);
    }

    protected override void OnDestroyed()
    {
        if (_instantiate && _modelStudio.IsAlive())
            _modelStudio.SceneObject.Destroy();
    }

    /// <summary>
    /// Both points start at the press, or the first drag would jump from where the last one ended.
    /// </summary>
    private void DragStart(PointerEvent pointer) => _anchorTouch = _beforeTouch = pointer.Position;

    private void DragCharacter(PointerEvent pointer)
    {
        // Only the way since the last event, as the studio adds each step to its angle.
        _modelStudio.DragCharacter(pointer.Position - _beforeTouch);
        _beforeTouch = pointer.Position;
    }

    /// <summary>
    /// The whole way since the press, as the studio works out its distance anew each time: 10 units
    /// aim at a rate of 1.5, and one event moves it from 1 to 1.1.
    /// </summary>
    private void DragCamera(PointerEvent pointer) => _modelStudio.DragCamera(pointer.Position.Y - _anchorTouch.Y);
}
