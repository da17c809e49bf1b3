/// <summary>Keeps the effect behind dialogs right below the top one that wants it.</summary>
public sealed class DisplaySaturationManager(DialogBackEffect backEffect) : Component
{
    /// <summary>Numbers of open dialogs that leave the colours alone.</summary>
    private readonly List<int> _disableSaturation = [];

    /// <summary>Switching it on removes the effect for good.</summary>
    public bool Disable
    {
        get;
        set
        {
            field = value;
            if (value && backEffect.IsAlive())
                backEffect.SceneObject.Destroy();
        }
    }

    protected override void OnStart()
    {
        DialogManager.Instance.OnUpdateDialogNum.AddListener(UpdateSaturation);
        DialogManager.Instance.OnDialogNoSaturation.AddListener(DisableSaturationNowNumber);
        backEffect.Colorization();
    }

    private void DisableSaturationNowNumber(int num)
    {
        if (num > 0)
            _disableSaturation.Add(num);
    }

    private void UpdateSaturation(DialogManager.DialogType type, int num)
    {
        if (!Disable && backEffect.IsAlive())
            Show(type, _disableSaturation.Contains(num) ? num - 1 : num);
        _disableSaturation.RemoveAll(each => each > num);
    }

    private void Show(DialogManager.DialogType type, int num)
    {
        if (num >= 1)
            backEffect.ChangeOrder(OrderBehind(num));
        if (num < 1 && backEffect.NowState)
            backEffect.Colorization();
        else if (num >= 1 && !backEffect.NowState)
            backEffect.Monochromization(DialogManager.BackColor[type]);
    }

    /// <summary>Right below a window, counted from the lowest one.</summary>
    private static int OrderBehind(int num)
    {
        var below = DialogManager.Instance.NowOpenAppDialogNum;
        var (type, place) = num > below ? (DialogManager.DialogType.System, num - below) : (DialogManager.DialogType.App, num);
        return DialogManager.MinSortOrder[type] + 2 * place - 1;
    }
}
