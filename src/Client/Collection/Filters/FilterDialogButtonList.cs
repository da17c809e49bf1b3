namespace Qel.Client.App;

/// <summary>A question with its answers, of which one is chosen.</summary>
public sealed class FilterDialogButtonList : Element
{
    private const float Tall = 50;

    private readonly List<DialogButtonToggle> _buttons = [];

    /// <param name="texts">The heading, and then the answers that are offered.</param>
    /// <param name="setting">A switch for each answer, which the buttons turn.</param>
    public FilterDialogButtonList(IReadOnlyList<MstMessageEnum> texts, BitArray setting)
    {
        ConditionBuffer = setting;
        foreach (var (option, text) in texts.Skip(1).Index())
            _buttons.Add(MakeButton(Message.Get(text), option));
        Layout = new Row
        {
            Gap = 8, Align = Align.Center,
            Children = [new Label(Message.Get(texts[0])) { Font = Fonts.Strong, Fit = (15, 23), Width = 160 }, .. _buttons],
        };
        ShowButtons();
    }

    public BitArray ConditionBuffer { get; }

    /// <summary>Back to all.</summary>
    public void ResetButtons() => Choose(0);

    private DialogButtonToggle MakeButton(string text, int option)
    {
        var button = new DialogButtonToggle { MinSize = new(148, 0), Height = Tall };
        (button.Title.Text, button.Button.Height) = (text, Tall);
        button.Button.Clicked += () => Choose(option);
        return button;
    }

    private void Choose(int option)
    {
        ConditionBuffer.SetAll(false);
        ConditionBuffer[option] = true;
        ShowButtons();
    }

    private void ShowButtons()
    {
        foreach (var (option, button) in _buttons.Index())
            button.SetToggle(ConditionBuffer[option]);
    }
}
