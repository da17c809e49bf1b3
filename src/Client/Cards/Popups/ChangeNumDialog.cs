using System.Globalization;

namespace Qel.Client.App;

/// <summary>One button for each number of a range, to choose a deck or a level.</summary>
public sealed class ChangeNumDialog : DialogContents
{
    private const int MostColumns = 7;
    private const float AboveProfile = 225;

    private readonly Engine.Grid _buttonRoot = new() { CellSize = new(112, 64), Spacing = new(16), Align = Anchor.MiddleCenter };
    private readonly Label _leagueText = new() { Font = Fonts.Caption, IsShown = false };
    private readonly Label _levelText = new() { Font = Fonts.Strong, IsShown = false };
    private readonly List<DialogButton> _buttons = [];
    private readonly int _from;
    private readonly Action<int, int>? _callback;

    /// <param name="data">The numbers.</param>
    /// <param name="callBack">Gets the current number and the chosen one.</param>
    /// <param name="buttonInit">Gets each button with its number.</param>
    public ChangeNumDialog(NumRangeData data, Action<int, int>? callBack, Action<DialogButtonIcon, int>? buttonInit = null)
    {
        (_from, _callback) = (data.From, callBack);
        _buttonRoot.Columns = Math.Clamp(data.Max - data.Min, 1, MostColumns);
        for (var number = data.Min; number < data.Max; number++)
            _buttons.Add(_buttonRoot.Add(MakeButton(number, data.DispModify, buttonInit)));
        if (data.From >= data.Min && data.From < data.Max)
            _buttons[data.From - data.Min].Button.Interactable = false;
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Center,
            Children = [new Row { Gap = 16, Align = Align.Center, Children = [_leagueText, _levelText] }, _buttonRoot],
        };
    }

    /// <summary>Where the numbers stand, seen from what has asked for them: right there, or above it.</summary>
    public enum OffsetType
    {
        DeckEdit,
        ProfileDialog,
    }

    /// <summary>Takes the numbers out of the window, to what has asked for them.</summary>
    public void PlaceAt(Element asker, OffsetType offsetType = OffsetType.DeckEdit)
    {
        _buttonRoot.IsOutsideLayout = true;
        _buttonRoot.Transform.Position = asker.Transform.Position;
        _buttonRoot.Y += offsetType == OffsetType.ProfileDialog ? AboveProfile : 0;
    }

    /// <summary>Tells up to which level cards count in the player's league.</summary>
    public void InitTexts(string league, string level)
    {
        _leagueText.Text = league;
        _levelText.Text = $"{Words.Of("レベル")} {Message.Get(MstMessageEnum.MinToMax, 1, level)}";
        _leagueText.IsShown = _levelText.IsShown = true;
    }

    public void Decide(int to)
    {
        _callback?.Invoke(_from, to);
        Close();
    }

    private DialogButtonIcon MakeButton(int number, int dispModify, Action<DialogButtonIcon, int>? init)
    {
        var button = new DialogButtonIcon(Art.IconStar);
        button.SetActiveIcon(false);
        button.Button.Look = ButtonLook.Sky;
        button.Button.Clicked += () => Decide(number);
        button.Title.Text = (number + dispModify).ToString("D2", CultureInfo.InvariantCulture);
        init?.Invoke(button, number);
        return button;
    }

    /// <summary>Numbers from Min up to, but without, Max. DispModify is added to what players read.</summary>
    public readonly record struct NumRangeData(int From, int Min, int Max, int DispModify = 0);
}
