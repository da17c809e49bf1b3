/*
 * Plays a picture book whose pages are clips on one looping timeline. For each page the timeline
 * types out the text, pops the picture, plays a sound and reports a skippable part to Open. Open
 * remembers that part in _part, Turn changes its flags at a tap, and IsWritten reads it to decide
 * whether the arrow shows. Timeline, pages and parts share the same page length, so they must
 * change together.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Two pages of a picture book. A tap skips the writing, the next one turns the page.</summary>
internal sealed class Story : Element
{
    /// <summary>
    /// Length of a page. Writing and the skippable part take 2.9 of it, which leaves 0.1 before the
    /// next page starts.
    /// </summary>
    private const float Seconds = 3;

    /// <summary>
    /// Writing, sound and skippable parts follow this list by themselves, but the picture's pops
    /// are listed by hand for two pages, so a third page needs one more.
    /// </summary>
    private readonly (string Figure, string Text)[] _pages =
    [
        ("FrogPrince", Sample.Of("もりの おくに、けんの じょうずな かえるの おうじが いました。", "Deep in the forest lived a frog prince who was good with his sword.")),
        ("StargazerCat", Sample.Of("ともだちは ほしを よむのが とくいな ねこでした。", "His friend was a cat who could read the stars.")),
    ];

    private readonly Image _picture = new() { Anchor = Anchor.MiddleLeft, X = 12, Width = 120, Height = 144 };
    private readonly Label _text = new()
    {
        Stretch = new Border(150, 20, 24, 20), Font = Fonts.Body, Alignment = Anchor.MiddleLeft, Wraps = true,
    };
    private readonly Image _next = new(Art.IconNext)
    {
        Anchor = Anchor.LowerRight, X = -14, Y = 12, Width = 34, Height = 34,
        With = [new ClipPlayer { Clips = [Motions.Float(4, 1)] }],
    };
    private readonly TimelinePlayer _player;
    /// <summary>
    /// The part reported last; null until the timeline enters the first one, and until then a tap
    /// does nothing.
    /// </summary>
    private SkipPlayableBehaviour? _part;

    public Story()
    {
        (Width, Height) = (480, 180);
        With =
        [
            new Image(Art.Paper) { IsTarget = true },
            new OvButton(Turn),
            _player = new TimelinePlayer
            {
                EndMode = EndMode.Loop,
                Timeline = new()
                {
                    Tracks =
                    [
                        new AnimationTrack
                        {
                            // Write sets the picture and the label through their fields, so this
                            // clip also changes the text, though its target is the picture.
                            Target = _picture,
                            Clips = [.. _pages.Select((page, i) => new AnimationClip(
                                i * Seconds, Motions.Run(t => Write(page, t), Seconds - 0.1f)))],
                        },
                        new AnimationTrack
                        {
                            Target = _picture,
                            Clips = [new AnimationClip(0, Motions.Pop()), new AnimationClip(Seconds, Motions.Pop())],
                        },
                        new QelAudioTrack
                        {
                            Clips = [.. _pages.Select((_, i) => new QelAudioClip
                            {
                                FilePath = "se_page_turn_01", Start = i * Seconds, Duration = 0.5,
                            })],
                        },
                        new SkipPlayableTrack
                        {
                            Clips = [.. _pages.Select((_, i) => new SkipPlayableClip
                            {
                                Start = i * Seconds, Duration = Seconds - 0.1, Receiver = Open,
                            })],
                        },
                    ],
                },
            },
        ];
        Children = [_picture, _text, _next];
    }

    /// <summary>
    /// True once the time has reached the end of the current part while that part still waits. Turn
    /// clears WaitSkip, which makes this false and hides the arrow at the next update.
    /// </summary>
    private bool IsWritten => _part is { WaitSkip: true } && _player.Time >= _part.End;

    protected override void OnUpdate() => _next.IsShown = IsWritten;

    private void Turn()
    {
        if (IsWritten)
            _part!.WaitSkip = false; // asked just before
        else if (_part is not null)
            _part.Skip = true;
    }

    /// <summary>The book begins anew after its last page, with all its pages unread.</summary>
    private void Open(SkipPlayableBehaviour part)
    {
        // A part that is reported again keeps its flags, or a tap would be undone. A different
        // part is reset even if it was read in an earlier round, so the book needs at least two
        // pages for the flags to become fresh again.
        if (part == _part)
            return;

        (part.WaitSkip, part.Skip, part.Skipped) = (true, false, false);
        _part = part;
    }

    /// <summary>
    /// Shows the share of the text that matches the progress, rounded down: at 0.5, 25 letters show
    /// 12. The progress must stay within 0 and 1, since a longer range than the text throws.
    /// </summary>
    private void Write((string Figure, string Text) page, float part)
    {
        _picture.Sprite = Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + page.Figure);
        _text.Text = page.Text[..(int)(page.Text.Length * part)];
    }
}
