namespace Qel.Client.App;

/// <summary>Keeps signs out of a field that not every device can show, all that would be too much, and blanks around the text.</summary>
public sealed class InputFieldValidate : Component
{
    private int _endEditCutTextNum = 10;
    private InputField? _inputField;

    /// <summary>Looks after the field on the same object. Without a length the one of before holds.</summary>
    public void Init(int endEditCutTextNum = 0)
    {
        _inputField = SceneObject.Get<InputField>();
        if (_inputField.IsAlive())
        {
            _inputField.Validator ??= CallbackValidateInput;
            _inputField.EditEnded -= CallbackEndEdit;
            _inputField.EditEnded += CallbackEndEdit;
        }

        SetEndEditCutTextNum(endEditCutTextNum);
    }

    public void SetEndEditCutTextNum(int num)
    {
        _endEditCutTextNum = num > 0 ? num : _endEditCutTextNum;
        if (_inputField.IsAlive())
            _inputField.Limit = _endEditCutTextNum;
    }

    public bool IsExistMultiChar() => _inputField.IsAlive() && UIUtil.IsExistMultiChar(_inputField.Text);

    protected override void OnStart() => Init();

    private static char CallbackValidateInput(string text, int charIndex, char addedChar) =>
        char.IsSurrogate(addedChar) || UIUtil.IsSVS(addedChar) || UIUtil.IsFVS(addedChar) || UIUtil.IsSpaceCharacter(addedChar)
            ? '\0'
            : addedChar;

    private void CallbackEndEdit(string text)
    {
        if (_inputField.IsAlive())
            _inputField.Text = UIUtil.CutText(text, _endEditCutTextNum).Trim();
    }
}
