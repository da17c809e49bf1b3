/// <summary>Tells about a stage.</summary>
public sealed class MapInfoDialog : DialogContents
{
    private readonly Image _map = new() { Width = 220, Height = 280, PreserveAspect = true };
    private readonly Label _message = new() { Font = Fonts.Body, Width = 480, Wraps = true };

    public MapInfoDialog()
    {
        Layout = new Row { Padding = WindowLook.PageWithButtons, Gap = 24, Align = Align.Center, Children = [_map, _message] };
    }

    public void Init(string description, Sprite? icon = null)
    {
        _message.Text = description;
        SetIcon(icon);
    }

    /// <summary>
    /// An unknown stage gives an empty text. No icon is passed, so the picture has to come through
    /// SetIcon, before or after this call.
    /// </summary>
    public void Init(long stageId) => Init(MasterdataManager.Get<MstStageRecord>(stageId)?.Description ?? "");

    public void SetIcon(Sprite? icon)
    {
        // Null keeps the picture that is there, so setting a new text doesn't wipe it.
        if (icon is not null)
            _map.Sprite = icon;
    }
}
