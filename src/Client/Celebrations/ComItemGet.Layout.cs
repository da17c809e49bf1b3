/*
 * Builds the popup's elements and the timeline that drives them. The constructor makes all parts
 * once, but leaves the rewards and the info box without a parent, as ItemInit puts them into the
 * contents. Tracks for icons have only names at first; AddIcon binds an animator to each one that
 * is used, and then ItemInit starts the director. The skip clips hand their behaviour to
 * CheckSkip, and Next changes the latest one on a tap. When the director stops, the popup hides,
 * and so is destroyed.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class ComItemGet
{
    /// <summary>More than are shown, as sold ones stand in the same list.</summary>
    private const int Places = 15;

    private const float Entrance = 0.3f;
    /// <summary>
    /// Place 0 starts after 0.12 seconds and is in at 0.42. From place 4 on the delay stays at 0.6,
    /// so the last icons are in at 0.9, before AllIn.
    /// </summary>
    private const float Apart = 0.12f;
    private const double AllIn = 1.2;
    /// <summary>
    /// The gap of 0.05 keeps the skip clip of the entrance apart from the one that waits for a tap.
    /// </summary>
    private const double Wait = AllIn + 0.05;
    /// <summary>
    /// The contents begin to fade out here, so the waiting clip has to end earlier.
    /// </summary>
    private const double End = 1.5;

    /// <summary>Over the windows of screens and below those of the system.</summary>
    private const int Order = 1600;

    private readonly Canvas _canvas;
    /// <summary>
    /// It mustn't start by itself: ItemInit first mutes the sounds that don't apply and binds the
    /// icons.
    /// </summary>
    private readonly TimelinePlayer _director = new() { PlaysWhenActivated = false };
    private readonly Row _itemRoot = new() { Gap = 24, Pack = Align.Center, Align = Align.Center, Height = 170 };
    private readonly LeagueEmblem _emblem = new(150) { IsShown = false };
    private readonly Label _infoBoxTitle = new() { Font = Fonts.Head, Alignment = Anchor.MiddleCenter, Wraps = true };
    private readonly Label _message = new() { Font = Fonts.Body, Alignment = Anchor.MiddleCenter, Wraps = true };
    private readonly Column _rewards;
    private readonly Column _infoBox;
    private readonly Panel _contents = new() { Stretch = 0 };
    private readonly TapSign _tapToNext = new() { IsShown = false };

    public ComItemGet()
    {
        Stretch = 0;
        _rewards = new Column { Gap = 16, Align = Align.Center, Children = [_emblem, _itemRoot] };
        _infoBox = new Column
        {
            Anchor = Anchor.LowerCenter, Y = 76, Back = Art.Paper, Padding = new(28, 20), Gap = 8,
            Width = 640, Align = Align.Stretch, IsShown = false,
            Children = [_infoBoxTitle, _message],
        };
        _canvas = Add(new Canvas
        {
            HasOwnOrder = true, SortingOrder = Order, Stretch = 0,
            Children = [_contents, new OvButton(Next) { Stretch = 0, With = [new HitArea()] }, _tapToNext],
        });
        With = [_director];
        _director.Timeline = MakeTimeline();
        // Hiding leads to OnDisabled, which destroys the object, so an instance plays only once.
        _director.Stopped += _ => IsShown = false;
    }

    /// <summary>
    /// Place 0 gives "Item01". MakeTimeline and AddIcon both get the names from here, as a binding
    /// finds its track by name.
    /// </summary>
    private static string TrackOf(int place) => string.Format(CultureInfo.InvariantCulture, "Item{0:00}", place + 1);

    /// <summary>Everything comes in one after another, waits for a tap, and goes.</summary>
    private Timeline MakeTimeline() => new()
    {
        Tracks =
        [
            new AnimationTrack
            {
                // The contents exist before the timeline is made, so this track can have its
                // target at once, unlike those of the icons.
                Target = _contents,
                Clips = [new AnimationClip(0, Motions.FadeIn()), new AnimationClip(End, Motions.FadeOut())],
            },
            .. Enumerable.Range(0, Places).Select(place => new AnimationTrack
            {
                Name = TrackOf(place), Clips = [new AnimationClip(0, Motions.Grow(Entrance).Delay(Apart * Math.Min(place + 1, MostShown)))],
            }),
            Tracks.Show("TapToNext", _tapToNext, AllIn, End),
            Tracks.Sound("Get", Audio.SeConstants.se_get_item, 0),
            Tracks.Sound("Item01_Audio_Emblem", Audio.SeConstants.se_btl_emblem, 0.2),
            Tracks.Sound("VipSe", Audio.SeConstants.se_good, 0.3),
            Tracks.Sound("ReflectExp", Audio.SeConstants.se_reflect_exp, 0.3),
            new SkipPlayableTrack
            {
                Clips =
                [
                    new SkipPlayableClip { Start = 0, Duration = AllIn, Receiver = CheckSkip },
                    // It waits so long before the end that not even the longest frame runs past it.
                    new SkipPlayableClip { Start = Wait, Duration = End - Time.LongestDelta - Wait, Receiver = CheckSkip, WaitSkip = true },
                ],
            },
        ],
    };
}
