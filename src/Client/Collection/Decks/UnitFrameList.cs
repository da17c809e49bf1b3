namespace Qel.Client.App;

/// <summary>Cards side by side. One listener hears how any of them is touched.</summary>
public abstract class UnitFrameList : QelElement
{
    private readonly Dictionary<UnitFrame.TouchState, Action<UnitFrame>> _callBacks = [];
    private Action<OwnUnitFrame>? _holdCallBack;

    public void SetTouchCallback(Action<UnitFrame> callback) => _callBacks[UnitFrame.TouchState.Touch] = callback;

    public void SetReleaseCallback(Action<UnitFrame> callback) => _callBacks[UnitFrame.TouchState.Release] = callback;

    public void SetClickCallback(Action<UnitFrame> callback) => _callBacks[UnitFrame.TouchState.Click] = callback;

    public void SetDeselectCallback(Action<UnitFrame> callback) => _callBacks[UnitFrame.TouchState.Deselect] = callback;

    /// <summary>The player wants to know more about a card.</summary>
    public void SetHoldCallback(Action<OwnUnitFrame> callback) => _holdCallBack = callback;

    /// <summary>Shows a card at the player's own level, or at that of lent ones where the editor lends them.</summary>
    protected static void SetCard(OwnUnitFrame frame, long id, DeckEditManager? editor)
    {
        if (editor.IsAlive() && editor.Unlimited)
        {
            frame.IsVertual = true;
            frame.SetCard(id, editor.VirtualLevel);
        }
        else
        {
            frame.IsVertual = false;
            frame.SetCard(id);
        }
    }

    protected OwnUnitFrame MakeFrame(bool hasProgress)
    {
        var frame = new OwnUnitFrame(hasProgress);
        foreach (var state in Enum.GetValues<UnitFrame.TouchState>())
            frame.AddButtonCallback(touched => _callBacks.GetValueOrDefault(state)?.Invoke(touched), state);
        frame.SetHoldCallback(touched => _holdCallBack?.Invoke(touched));
        frame.SceneObject.Get<UnitFrameAnimator>()!.IsSelectable = true; // a frame has one
        return frame;
    }
}
