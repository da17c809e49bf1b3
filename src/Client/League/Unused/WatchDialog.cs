/*
 * Lays out a page with the number of watchers on top, one WatchContent below it, and then the
 * elements that a derived dialog hands to the constructor. The count is written once, at
 * construction.
 */
using System.Globalization;

namespace Qel.Client.App.RoomMatch;

/// <summary>Who watches a room.</summary>
public abstract class WatchDialog : DialogContents
{
    private readonly Label _watchCount = new() { Font = Fonts.Head };

    private protected WatchDialog(int watchCount, params Element[] more)
    {
        _watchCount.Text = watchCount.ToString(CultureInfo.InvariantCulture);
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Center,
            Children =
            [
                new Row
                {
                    Gap = 16, Align = Align.Center,
                    Children =
                    [
                        new Image(Art.IconLive) { Width = 44, Height = 44 },
                        new Words("観戦している人") { Font = Fonts.Body },
                        _watchCount,
                    ],
                },
                Content, .. more,
            ],
        };
    }

    /// <summary>
    /// Its initializer runs before the constructor's body, so the layout there can already take it
    /// in.
    /// </summary>
    public WatchContent Content { get; } = new();
}

/// <summary>
/// Hands over no further elements, so its page ends with Content.
/// </summary>
public sealed class WatchGuestDialog(int watchCount) : WatchDialog(watchCount);
