/*
 * Shows one stamp, as a text or as a picture, and plays it in one of two ways. Set fills the
 * balloon and must come first; Play or PlayPlayer then starts Run. In the log the balloon stays
 * until its list destroys it, while beside a player it goes after its out clip or at a tap. A
 * player's balloon serves for many stamps, so a new start first stops the run before it.
 */
namespace Qel.Client.App;

/// <summary>A stamp in a balloon, with its sender.</summary>
public sealed class ChatLogContent : QelElement
{
    private const float Seconds = 2;
    private const float IconHeight = 96;
    private const float TextHeight = 56;

    private readonly PlainLabel _name = new() { Font = Fonts.Tag, Anchor = Anchor.UpperLeft, X = 12, Y = 16, Width = 220, Height = 28 };
    private readonly Image _stampIcon = new() { Width = 84, Height = 84, Y = 2 };
    private readonly Label _text = new() { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Stretch = 12, Wraps = true };
    private readonly ClipPlayer _animation;
    private readonly UserDataViewController _userDataViewController;
    private RoutineHandle? _enumerator;
    private bool _isPlayerContent;

    public ChatLogContent()
    {
        (Width, Height) = (250, IconHeight);
        Children = [new Image(Art.Balloon) { Kind = ImageKind.Sliced, Stretch = 0 }, _stampIcon, _text, _name];
        _userDataViewController = new() { Name = _name };
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Pop() with { Name = "Battle_Chat_Balloon_In01" },
                Motions.Grow().Then(Motions.Hop()) with { Name = "Battle_Chat_Balloon_Player_In01" },
                Motions.Vanish() with { Name = "Battle_Chat_Balloon_Player_Out01" },
            ],
        });
    }

    /// <summary>
    /// ChatLogList reads it to work out heights, so Set has to run before the list is measured.
    /// </summary>
    public MstStampTypeEnum MstStampTypeEnum { get; private set; }

    public long StampId { get; private set; }

    /// <summary>An unknown stamp changes nothing.</summary>
    public void Set(UserData userData, long stampId)
    {
        _userDataViewController.SetUserData(userData, checkIsChange: true);
        // Sender and id are taken before the lookup and change even for an unknown stamp; type,
        // size, text and picture then stay as they were.
        StampId = stampId;
        if (MasterdataManager.Get<MstStampRecord>(stampId) is not { } stamp)
            return;

        MstStampTypeEnum = stamp.Type;
        var isText = stamp.Type == MstStampTypeEnum.Text;
        (Width, Height) = isText ? (250, TextHeight) : (150, IconHeight);
        _text.Text = isText ? stamp.Comment : "";
        // The old picture is hidden at once, because the new one arrives through a callback.
        _stampIcon.IsShown = false;
        if (!isText)
            SpriteManager.GetStampIcon(stamp.Path ?? "", ShowPicture);
    }

    /// <summary>Appears in the log and stays.</summary>
    public void Play(Action? callback = null) => Play(isPlayer: false, callback);

    /// <summary>Appears beside its player for a moment.</summary>
    public void PlayPlayer(Action? callback = null) => Play(isPlayer: true, callback);

    protected override void OnUpdate()
    {
        // A tap dismisses it.
        if (_isPlayerContent && Input.IsPressed
            && Rect.FromScreen(Input.PointerPosition, BattleUiManager.Instance.GetCamera()) is { } place && Rect.Area.Contains(place))
        {
            IsShown = false;
        }
    }

    protected override void OnDisabled() => Stop();

    private void ShowPicture(Sprite? sprite)
    {
        // The list may have destroyed this balloon before its picture arrived.
        if (!_stampIcon.IsAlive())
            return;

        _stampIcon.Sprite = sprite;
        _stampIcon.IsShown = sprite is not null;
    }

    private void Play(bool isPlayer, Action? callback)
    {
        // Otherwise the wait of the previous stamp would run out and hide the new one too early.
        Stop();
        IsShown = true;
        _enumerator = GameManager.StartRoutine(this, Run(isPlayer), callback);
    }

    private void Stop()
    {
        _enumerator?.Stop();
        _enumerator = null;
        _animation.Stop();
    }

    private IEnumerator Run(bool isPlayer)
    {
        _isPlayerContent = isPlayer;
        _animation.Play(isPlayer ? "Battle_Chat_Balloon_Player_In01" : "Battle_Chat_Balloon_In01");
        // Counted from the start of the in clip, so the clip's own length is part of the 2
        // seconds.
        yield return new TimedWait(Seconds);
        if (!isPlayer)
            yield break;

        yield return GameManager.PlayAnimation(_animation, "Battle_Chat_Balloon_Player_Out01", internalStop: false);
        IsShown = false;
    }
}
