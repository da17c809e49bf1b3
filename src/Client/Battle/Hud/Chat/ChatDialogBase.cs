/*
 * Builds a dialog from the parts a subclass passes in, with a check-box row below them, and opens
 * and closes it with two clips. Both ways go through Begin, which stops what still runs before a
 * new routine starts. IsOpenDialog tells the direction last asked for, not what is visible: it
 * turns false as soon as closing begins, while the dialog disappears after its clip.
 */
namespace Qel.Client.App;

/// <summary>A dialog with a check box that opens beside the running battle.</summary>
public abstract class ChatDialogBase : QelElement
{
    private readonly Image _icon = new(Art.CheckOff) { Width = 40, Height = 40 };
    private readonly Label _text = new() { Font = Fonts.Body };
    private readonly ClipPlayer _animation;
    private RoutineHandle? _enumerator;

    protected ChatDialogBase(IReadOnlyList<Element> parts)
    {
        (Anchor, X, Y) = (Anchor.LowerRight, -84, 120);
        Layout = new Column
        {
            Back = Art.Window, Padding = new Border(20, 20, 20, 20), Gap = 8,
            Children =
            [
                .. parts,
                new Row
                {
                    Height = 44, Gap = 8, Align = Align.Center, Children = [_icon, _text],
                    With = [new HitArea(), new OvButton(() => OnCheckBox(!EnableChatLog))],
                },
            ],
        };
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Motions.Pop() with { Name = "Battle_Dialog_Chat01_In01" }, Motions.Shrink() with { Name = "Battle_Dialog_Chat01_Out01" }],
        });
    }

    public event Action<bool>? ButtonEvent;

    public bool IsOpenDialog { get; private set; }

    protected bool EnableChatLog { get; private set; } = true;

    public virtual void Init() => SetTextCheckBox(Message.Get(MstMessageEnum.ShowChatLog));

    /// <summary>
    /// Sets the state, tells the listeners and then changes the picture, even if the value is the
    /// same as before. Code that sets the box therefore raises ButtonEvent just as a click does.
    /// </summary>
    public void OnCheckBox(bool value)
    {
        EnableChatLog = value;
        ButtonEvent?.Invoke(value);
        _icon.Sprite = value ? Art.CheckOn : Art.CheckOff;
    }

    public void SetTextCheckBox(string value) => _text.Text = value;

    public void PlayInAnimation()
    {
        Begin(isOpen: true);
        _enumerator = GameManager.StartRoutine(this, Play("Battle_Dialog_Chat01_In01"));
    }

    public void PlayOutAnimation()
    {
        Begin(isOpen: false);
        // Hiding waits for the end of the clip, or nobody would see it.
        _enumerator = GameManager.StartRoutine(this, Play("Battle_Dialog_Chat01_Out01"), () => IsShown = false);
    }

    protected override void OnDisabled() => Stop();

    private void Begin(bool isOpen)
    {
        // Without this, a close still under way would end by hiding the dialog that was just
        // opened again.
        Stop();
        IsOpenDialog = isOpen;
        IsShown = true;
    }

    private void Stop()
    {
        _enumerator?.Stop();
        _enumerator = null;
        _animation.Stop();
    }

    private IEnumerator Play(string clip)
    {
        _animation.Play(clip);
        while (_animation.IsPlaying)
            yield return null;
    }
}

/// <summary>Replays only show or hide the stamps of their spectators.</summary>
public sealed class ChatReplayDialog() : ChatDialogBase([]);
