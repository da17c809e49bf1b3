/*
 * Pairs a picture with a button that reports its place when tapped. Init sets place and picture
 * and can be called again to show another record; a tap then runs OnClick, which hands the latest
 * place to the callback that AttachButton stored. A place below 0 is an empty slot: it has no
 * picture, and both the button and OnClick refuse it.
 */
namespace Qel.Client.App;

/// <summary>A picture that the player can choose to be known by.</summary>
public sealed class ProfileDialogUserIcon : QelElement
{
    private readonly Image _icon = new() { Stretch = 6, PreserveAspect = true };
    private readonly OvButton _btn;
    private Action<long>? _onClick;
    private LoadState<object>? _loader;
    private long _seqId = -1;

    public ProfileDialogUserIcon()
    {
        _btn = new OvButton(OnClick) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] };
        Children = [_icon, _btn];
    }

    /// <param name="seqId">Its place among all; below 0 it stays empty.</param>
    /// <param name="record">The picture.</param>
    public void Init(int seqId, MstProfileiconRecord? record)
    {
        _seqId = seqId;
        _btn.Interactable = seqId >= 0;
        // Clear until the loader's callback sets sprite and white together, so the former picture
        // doesn't show meanwhile.
        _icon.Color = Color.Clear;
        // A load for the former record could otherwise finish late and replace the new picture.
        _loader?.Cancel();
        if (seqId < 0 || record is null)
            return;

        _loader = SpriteManager.GetProfileIcon(record.Image ?? "", picture => (_icon.Sprite, _icon.Color) = (picture, Color.White));
    }

    public void AttachButton(Action<long> callback, TouchEventTriggerManager? touchEvent = null)
    {
        _onClick = callback;
        if (touchEvent.IsAlive())
            _btn.SceneObject.Add(new BypassTouchEventTriggerManager { TouchEvent = touchEvent });
    }

    public void OnClick()
    {
        if (_seqId >= 0)
            _onClick?.Invoke(_seqId);
    }
}
