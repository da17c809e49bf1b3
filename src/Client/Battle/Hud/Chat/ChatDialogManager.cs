/*
 * Holds both dialogs and passes calls and events on to the one that Init picks. Init must come
 * before the dialog is used, and just once, because it adds handlers: a second call for the same
 * mode would forward one click twice. Whoever subscribes to ButtonEvent after Init misses the
 * value that Init itself sets.
 */
namespace Qel.Client.App;

/// <summary>Chooses the dialog for the kind of battle: to send stamps, or only to see them.</summary>
public sealed class ChatDialogManager : QelElement
{
    private readonly ChatWatchDialog _chatWatchDialog = new();
    private readonly ChatReplayDialog _chatReplayDialog = new();
    private ChatDialogBase _current;

    public ChatDialogManager()
    {
        (Stretch, _current) = (0, _chatWatchDialog);
        Children = [_chatWatchDialog, _chatReplayDialog];
    }

    /// <summary>The check box changed.</summary>
    public event Action<bool>? ButtonEvent;

    /// <summary>A stamp was chosen.</summary>
    public event Action<long>? SendEvent;

    public bool IsOpenDialog => _current.IsOpenDialog;

    public void Init(GAME_MODE gameMode)
    {
        if (gameMode == GAME_MODE.Replay)
        {
            _current = _chatReplayDialog;
        }
        else
        {
            _current = _chatWatchDialog;
            _chatWatchDialog.SendEvent += stamp => SendEvent?.Invoke(stamp);
        }

        var isNormal = gameMode == GAME_MODE.Normal;
        // The dialog's own Init writes its default caption, so the caption for the mode has to
        // follow it. The box starts empty in a normal battle, where it mutes, and ticked
        // elsewhere, where it shows the log.
        _current.Init();
        _current.ButtonEvent += value => ButtonEvent?.Invoke(value);
        _current.OnCheckBox(!isNormal);
        _current.SetTextCheckBox(Message.Get(isNormal ? MstMessageEnum.Mute : MstMessageEnum.ShowChatLog));
    }

    public void SetCheckBox(bool value) => _current.OnCheckBox(value);

    public void PlayToggle()
    {
        if (IsOpenDialog)
            _current.PlayOutAnimation();
        else
            _current.PlayInAnimation();
    }

    /// <summary>An open dialog closes with its animation.</summary>
    public void SetActiveUi(bool value)
    {
        // In the first case this element stays shown; another call with false hides it, since
        // IsOpenDialog is false by then.
        if (!value && IsOpenDialog)
            _current.PlayOutAnimation();
        else
            IsShown = value;
    }

    public void ChangeBattleNowStamp() => _chatWatchDialog.ChangeBattleNowStamp();

    public void ChangeBattleEndStamp() => _chatWatchDialog.ChangeBattleEndStamp();

    protected override void OnCreated()
    {
        _chatWatchDialog.IsShown = false;
        _chatReplayDialog.IsShown = false;
    }
}
