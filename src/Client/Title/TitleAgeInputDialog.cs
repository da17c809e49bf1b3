namespace Qel.Client.App;

/// <summary>Asks how old the player is. There is no going on without an answer.</summary>
public sealed class TitleAgeInputDialog : DialogContents
{
    /// <summary>The age that the first choice stands for; each further one is a year more.</summary>
    private const int Youngest = 10;

    private const int None = -1;

    private static readonly string[] _ageList = ["Below 10", "11", "12", "13", "14", "15", "16", "17", "18", "19", "20 or above"];

    private readonly OvDropdown _age = new() { Width = 360, Options = _ageList, Value = None };

    public TitleAgeInputDialog()
    {
        _age.SetDefaultCaption("(Tap here to select)");
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Height = 330,
            Children = [new Label("How old are you?") { Font = Fonts.Lead, Wraps = true }, _age],
        };
    }

    public override bool OnPushOk()
    {
        if (_age.Value == None)
            return false;

        GdprManager.UserInputAge = Youngest + _age.Value;
        GdprManager.Instance.UpdateConsentPtn();
        _age.TouchEnable = false;
        return true;
    }

    public override void UpdateInStandby() => EnableButtons(_age.Value != None);

    protected override void OnAwake() => EnableButtons(false);
}
