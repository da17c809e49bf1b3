/*
 * Shows one watcher as a row of icon and name, both filled from outside through properties.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Somebody who watches.</summary>
public sealed class WatchContent : QelElement
{
    private readonly PlainLabel _userName = new() { Font = Fonts.Strong, Width = 300, Height = 34, Fit = (15, 23) };
    private readonly Image _userIcon = new() { Width = 56, Height = 56 };

    public WatchContent() =>
        Layout = new Row
        {
            Back = Art.Paper, Padding = new Border(20, 10),
            Gap = 16, Align = Align.Center, Children = [_userIcon, _userName],
        };

    /// <summary>
    /// The label holds the only copy of the name, so reading it gives back what was last put there.
    /// </summary>
    public string UserName { get => _userName.Text; set => _userName.Text = value; }

    public Sprite? UserIcon { set => _userIcon.Sprite = value; }
}
