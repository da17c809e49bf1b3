using System.Globalization;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>Here the player types his name, or what his profile says. The window stays until the server has taken it.</summary>
public sealed partial class ProfileDialogUpdateString : DialogContents<ProfileDialogUpdateString.State>
{
    private readonly OvInputField _text;
    private readonly Label _longest = new() { Font = Fonts.Caption };
    private StrType _type;
    private string _initStr = "";
    private string _prevStr = "";
    private int _minLength;
    private int _maxLength;
    private Action? _responseCallback;
    private bool _first;

    public ProfileDialogUpdateString()
    {
        _text = new OvInputField { Width = 480, OnEndEdit = _ => OnEndEdit(), OnConfirm = ExceptionalOk };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 24, Align = Align.Center, Pack = Align.Center,
            Children = [Message, new Column { Gap = 8, Align = Align.Center, Children = [_text, _longest] }],
        };
    }

    public enum StrType
    {
        UserName,
        Message,
    }

    public enum State
    {
        Input,
        Process,
    }

    /// <summary>Asks for the text.</summary>
    public Label Message { get; } = new() { Font = Fonts.Lead, Wraps = true };

    /// <param name="type">What is written.</param>
    /// <param name="initStr">It begins with this.</param>
    /// <param name="minLength">In signs, like the next.</param>
    /// <param name="maxLength">What is longer is cut.</param>
    /// <param name="responseCallback">Called when the server has taken a new text.</param>
    /// <param name="first">Also a text that wasn't changed is new.</param>
    public void Init(StrType type, string initStr, int minLength, int maxLength, Action? responseCallback, bool first = false)
    {
        _type = type;
        _initStr = initStr;
        _prevStr = initStr;
        _first = first;
        _minLength = minLength;
        _maxLength = maxLength;
        _responseCallback = responseCallback;
        // A name can be changed only a few times, so it mustn't be cut only after it was sent.
        (_text.Limit, _text.Text) = (maxLength, initStr);
        UIUtil.InitInputFieldValidate(_text, maxLength);
        Message.IsShown = Message.Text.Length > 0;
        var most = maxLength.ToString(CultureInfo.InvariantCulture);
        _longest.Text = Words.Of("{0}文字まで").Replace("{0}", most, StringComparison.Ordinal);
        TellKept();
        Selection.Select(_text.SceneObject);
    }

    public override bool OnPushOk()
    {
        Next(State.Process);
        return false;
    }

    /// <summary>Nobody can be without a name.</summary>
    public void OnEndEdit()
    {
        _text.Text = _text.Text.Trim();
        if (_text.Text.Length == 0)
            _text.Text = _type == StrType.UserName ? _prevStr : _initStr;
        if (_text.Text.Length > _maxLength)
            _text.Text = _text.Text[.._maxLength];
        _prevStr = _text.Text;
        TellKept();
    }

    /// <summary>Where there is no name, the field says which one OK would leave.</summary>
    private void TellKept() =>
        _text.Hint = _type == StrType.UserName ? Words.Of("空なら「{0}」のまま").Replace("{0}", _prevStr, StringComparison.Ordinal) : "";

    private static IEnumerator Input()
    {
        yield return null;
    }

    private IEnumerator Process()
    {
        OnEndEdit();
        if (_text.Text.Length < _minLength)
        {
            yield return Refuse(MstMessageEnum.Message_00094, App.Message.Get(MstMessageEnum.Message_00095, _minLength));
        }
        else if (!_first && _text.Text == _initStr)
        {
            Close();
        }
        else if (UIUtil.IsExistMultiChar(_text.Text))
        {
            yield return Refuse(MstMessageEnum.Error, App.Message.Get(MstMessageEnum.Message_00024));
        }
        else
        {
            yield return _type == StrType.UserName
                ? Send(DataManager.Instance.SendSetUserName(_text.Text))
                : Send(DataManager.Instance.SendSetUserProfile(ProfileType.Message, _text.Text));
        }
        Next(State.Input);
    }

    private IEnumerator Send<TReply>(ServerCall<TReply> call) where TReply : class, IProtocolCommonResponse
    {
        yield return call;
        if (call.IsRefused)
        {
            yield return Refuse(
                _type == StrType.UserName ? MstMessageEnum.Message_00097 : MstMessageEnum.Message_00099,
                call.ResCode == Refused ? App.Message.Get(MstMessageEnum.NgWord) : call.Refusal);
            _text.Text = _initStr;
            yield break;
        }

        yield return DataManager.Instance.SendGetUserData();
        _responseCallback?.Invoke();
        UserDataSingleton.Instance.Recreate();
        Close();
    }

    private IEnumerator Refuse(MstMessageEnum title, string reason) =>
        OpenDialogNest(new Dialog.Element(App.Message.Get(title), reason).Ok(), DialogManager.DialogType.System);
}
