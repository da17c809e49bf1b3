/*
 * Builds a live battle's row: home side, visitor, and between them the live sign and a line of
 * text above the watch button. The routines in the other half drive it, playing the states of
 * _signs by name and writing _waitText, while OnUpdate enables and hides the button.
 */
namespace Qel.Client.App;

public sealed partial class LeagueWatchingItem
{
    /// <summary>The sign of a running battle beats faster towards its end.</summary>
    private static readonly AnimatorStates _signs = new()
    {
        Start = "Wait",
        ["Wait"] = Motions.Hidden,
        ["WaitToPlay01"] = Motions.Pop(),
        ["Play01"] = Motions.Pulse(seconds: 1.6f),
        ["Play01ToPlay02"] = Motions.Hop(),
        ["Play02"] = Motions.Pulse(seconds: 0.8f),
        ["Play02ToEnd"] = Motions.Shrink(),
        ["End"] = Motions.Hidden,
    };

    private readonly WatchingData _home = new(isHome: true) { Grow = 1 };
    private readonly WatchingData _visitor = new(isHome: false) { Grow = 1 };
    private readonly Label _waitText = new()
    {
        Font = Fonts.Strong, Width = 168, Height = 26, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };
    /// <summary>
    /// The routines registered in OnCreated call these states by name, so a key renamed in _signs
    /// must be renamed there too.
    /// </summary>
    private readonly Animator _animator = new() { States = _signs };
    private readonly OvButton _watchButton;

    public LeagueWatchingItem()
    {
        (Height, Back) = (136, Art.Slip);
        // Can't be pressed until OnUpdate finds the battle at SecondWait or later.
        _watchButton = new OvButton(Words.Of("見る"), ButtonLook.Gold, OnTapWatching) { Width = 156, Height = 56, Interactable = false };
        Layout = new Row
        {
            Padding = new Border(16, 8), Gap = 16, Align = Align.Center,
            Children =
            [
                _home,
                new Column
                {
                    Width = 168, Align = Align.Center, Pack = Align.Center, Gap = 2,
                    Children =
                    [
                        new Panel
                        {
                            // Sign and text share this panel. Text is written only in states where
                            // the sign is hidden, and emptied while the sign plays.
                            Width = 168, Height = 40,
                            Children = [new Image(Art.IconLive) { Width = 40, Height = 40, With = [_animator] }, _waitText],
                        },
                        _watchButton,
                    ],
                },
                _visitor,
            ],
        };
    }
}
