/*
 * Adds to the watchers' page one button that turns a permission on and off. SetActiveSelect keeps
 * the flag, the two marks and the title's colour in step, for a press as well as for the value
 * given at the start.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>The room's owner may send all watchers away.</summary>
public sealed class WatchOwnerDialog : WatchDialog
{
    private static readonly Color _allowedColor = Color.Rgb(0x137FDB);

    private readonly Label _watchEnableTitle;
    private readonly Image _watchEnableImage;
    private readonly Image _watchDisenableImage;

    public WatchOwnerDialog(bool watchEnable, int watchCount)
        : base(watchCount, new OvButton(ButtonLook.Milk) { Width = 360, Height = 76 })
    {
        // No field can be set while the base call's arguments are made, so the button is looked up
        // afterwards. This relies on it being the only OvButton on the page.
        var watchEnableButton = SceneObject.GetBelow<OvButton>()!; // made above
        watchEnableButton.Clicked += () => SetActiveSelect(!IsSelect);
        watchEnableButton.Add(new Panel
        {
            Width = 48, Height = 48,
            Children =
            [
                _watchEnableImage = new Image(Art.IconCheck) { Stretch = 0 },
                _watchDisenableImage = new Image(Art.IconCross) { Stretch = 0 },
            ],
        });
        watchEnableButton.Add(_watchEnableTitle = new Label(Message.Get(MstMessageEnum.Message_00165)));
        // Comes last because it writes to both marks and the title.
        SetActiveSelect(watchEnable);
    }

    public bool IsSelect { get; private set; } = true;

    public void SetActiveSelect(bool isAllowed)
    {
        IsSelect = isAllowed;
        (_watchEnableImage.IsShown, _watchDisenableImage.IsShown) = (isAllowed, !isAllowed);
        _watchEnableTitle.Font = Fonts.Label.In(isAllowed ? _allowedColor : Color.White);
    }
}
