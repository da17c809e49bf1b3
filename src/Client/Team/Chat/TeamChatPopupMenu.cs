/*
 * Builds a balloon with up to three offers side by side and passes clicks on to whoever opened it.
 * The owner sets the three actions and shows or hides each offer on its own; the menu itself knows
 * nothing of the message or the user. A click without an action does nothing.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Opens above somebody's message: the way to him, a report, or the places for a copy of his deck.</summary>
public sealed class TeamChatPopupMenu : QelElement
{
    private const int MostPages = 5;

    private readonly OvButton _profileButton;
    private readonly OvButton _banButton;
    private readonly Column _deckCopyMenu;

    public TeamChatPopupMenu()
    {
        _profileButton = new OvButton(Words.Of("プロフィール"), ButtonLook.Sky, ClickProfileButton) { Width = 180, Height = 52 };
        _banButton = new OvButton(Message.Get(MstMessageEnum.Report), ButtonLook.Berry, ClickBanButton) { Width = 150, Height = 52 };
        _deckCopyMenu = new Column
        {
            Gap = 4, Align = Align.Center,
            Children =
            [
                new Words("どの デッキに コピーする？") { Font = Fonts.Caption },
                new Row { Gap = 8, Children = [.. Enumerable.Range(0, MostPages).Select(MakeCopyButton)] },
            ],
        };
        // The tail stays outside the row, or it would take a place beside the buttons. Its upper
        // edge hangs at the balloon's lower edge, 3 units inside it.
        var tail = new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, IsOutsideLayout = true };
        tail.SetNativeSize();
        (tail.Rect.Pivot, tail.Y) = (new(0.5f, 1), 3);
        // The pivot is at the middle of the lower edge, so the menu grows upwards and to both
        // sides from where it is put.
        Rect.Pivot = new(0.5f, 0);
        Layout = new Row
        {
            Padding = new Border(18, 14, 18, 18), Gap = 8, Align = Align.Center, Pack = Align.Center,
            With = [new Image(Art.Balloon) { IsTarget = true }],
            Children = [_profileButton, _banButton, _deckCopyMenu, tail],
        };
    }

    public Action? OnClickProfileButton { get; set; }

    public Action? OnClickBanButton { get; set; }

    /// <summary>Gets the deck's page, from 0.</summary>
    public Action<int>? OnClickDeckCopyButton { get; set; }

    public void SetEnableProfile(bool enable) => _profileButton.IsShown = enable;

    public void SetEnableBan(bool enable) => _banButton.IsShown = enable;

    public void SetEnableDeckCopy(bool enable) => _deckCopyMenu.IsShown = enable;

    public void ClickProfileButton() => OnClickProfileButton?.Invoke();

    public void ClickBanButton() => OnClickBanButton?.Invoke();

    /// <summary>
    /// The label counts from 1 and the action from 0: the button "1" gives page 0, and "5" gives
    /// page 4. The action is looked up at the click, so it can be set after the menu is built.
    /// </summary>
    private OvButton MakeCopyButton(int page) =>
        new((page + 1).ToString(CultureInfo.InvariantCulture), ButtonLook.Leaf, () => OnClickDeckCopyButton?.Invoke(page))
        {
            Width = 62, Height = 56,
        };
}
