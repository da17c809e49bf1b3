/*
 * Wraps a button that carries a small count: Init sets what a click does and empties the count, so
 * Set has to come after it.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Calls the team for help, as often as that is still possible today.</summary>
public sealed class TeamChatSupportButton : QelElement
{
    private readonly OvButton _button = new(Words.Of("助けをよぶ"), ButtonLook.Gold) { Icon = Art.IconHeart };
    private readonly Label _numText = new() { Font = Fonts.Tag, Width = 44, Alignment = Anchor.MiddleCenter };

    public TeamChatSupportButton()
    {
        Height = 60;
        _button.Add(_numText);
        Layout = _button;
    }

    public void Init(Action buttonCallback)
    {
        UIUtil.InitButton(_button, enable: true, buttonCallback);
        _numText.Text = "";
    }

    /// <summary>
    /// Set(2, 3) writes "2/3" and Set(0, 3) "0/3"; a negative rest or a total below 1 writes "0/0".
    /// </summary>
    public void Set(int remainNum, int totalNum) =>
        _numText.Text = remainNum < 0 || totalNum < 1 ? "0/0" : string.Create(CultureInfo.InvariantCulture, $"{remainNum}/{totalNum}");
}
