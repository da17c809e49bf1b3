namespace Qel.Client.App;

/// <summary>A stamp in a place for it.</summary>
public sealed class StampIcon : ScrolledContentsBase
{
    private readonly Image _back = new() { Stretch = 8, PreserveAspect = true, Enabled = false };
    private readonly Image _isSelecting = new(Art.IconCheck)
    {
        Anchor = Anchor.UpperRight, X = 6, Y = 6, Width = 40, Height = 40, IsShown = false,
    };
    private readonly OvButton _button;
    private LoadState<object>? _loader;
    private Func<int, string>? _getResourceName;
    private Func<int, bool>? _isAssigned;
    private string _shown = "";

    public StampIcon()
    {
        _button = new OvButton(OnClick) { Se = OvButton.SeType.Tap };
        With = [new Image(Art.Slip) { IsTarget = true }, _button];
        Children = [_back, _isSelecting];
    }

    /// <summary>The picture of a stamp, below the folder of all.</summary>
    public static string PathOf(long stampId) => MasterdataManager.Get<MstStampRecord>(stampId)?.Path ?? "";

    /// <param name="getResourceName">Tells the picture of an item.</param>
    /// <param name="isAssigned">Those for which it answers have a mark.</param>
    public void Initialize(Func<int, string> getResourceName, Func<int, bool>? isAssigned)
    {
        _getResourceName = getResourceName;
        _isAssigned = isAssigned;
    }

    /// <summary>It only shows.</summary>
    public void Disable() => _button.Enabled = false;

    public override void UpdateId(int id)
    {
        base.UpdateId(id);
        if (_getResourceName?.Invoke(id) is not { } path)
            return;

        if (_shown != path)
        {
            (_shown, _back.Enabled) = (path, false);
            _loader?.Cancel();
            _loader = SpriteManager.GetStampIcon(path, _back.Reveal);
        }

        if (_isAssigned is not null)
            _isSelecting.IsShown = _isAssigned(id);
    }
}
