/*
 * Shows one notice in the upper right corner and removes it by itself. Open fills in the texts and
 * starts the animator, and OnUpdate watches for its "End" state and then destroys the whole
 * object. A notice is therefore used once, and ModelessManager creates a new one for each piece of
 * news.
 */
namespace Qel.Client.App;

/// <summary>News with a title and a picture. It is gone when it has closed.</summary>
public sealed class ModelessInfo : Element
{
    private readonly Animator _anim = new() { States = PopupStates.Usual };
    private readonly Image _icon = new() { Width = 72, Height = 72, PreserveAspect = true };
    private readonly Label _title = new() { Font = Fonts.Strong };
    private readonly Label _message = new() { Font = Fonts.Caption, Wraps = true };

    public ModelessInfo()
    {
        (Anchor, X, Y) = (Anchor.UpperRight, -28, -100);
        (Width, Height) = (460, 116);
        With = [new Image(Art.Balloon) { IsTarget = true }, _anim];
        Layout = new Row
        {
            Padding = new Border(20, 14, 20, 14), Gap = 16, Align = Align.Center,
            Children = [_icon, new Column { Gap = 2, Grow = 1, Align = Align.Stretch, Pack = Align.Center, Children = [_title, _message] }],
        };
    }

    public bool IsOpen { get; private set; }

    public void Open(string title, string message, string? icon)
    {
        Audio.Se.Play(Audio.SeConstants.se_info_03);
        (_title.Text, _message.Text) = (title, message);
        _icon.IsShown = !string.IsNullOrEmpty(icon);
        if (!string.IsNullOrEmpty(icon))
            LoadIcon(icon);
        // Lets the animator go on to its closing motion unasked; OnUpdate relies on reaching "End"
        // that way.
        _anim.SetBool("Close", true);
        _anim.SetTrigger("Open");
        IsOpen = true;
    }

    /// <summary>
    /// Destroys at once; called from outside before the end, it skips the closing motion.
    /// </summary>
    public void Close() => SceneObject.Destroy();

    protected override void OnUpdate()
    {
        if (_anim.State == "End")
            Close();
    }

    private void LoadIcon(string path)
    {
        // The image stays off until the sprite has been fetched, so no empty picture shows
        // meanwhile; Reveal is handed over to receive it.
        _icon.Enabled = false;
        SpriteManager.GetSprite(path, _icon.Reveal);
    }
}
