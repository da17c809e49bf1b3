/*
 * Writes two pages of text letter by letter beside a portrait, over and over in one looping
 * timeline. The animation tracks pass their progress to Write, while the track of skippable clips
 * hands its clip to _part through Receiver. Turn, run by the button, changes the flags of that
 * clip, and OnUpdate shows the arrow by the same flags.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Two pages of a picture book. A tap skips the writing, the next one turns the page.</summary>
internal sealed class Story : Element
{
    private static readonly (string Figure, string Text)[] _pages =
    [
        ("FrogPrince", "むかしむかし、もりの おくに かえるの おうじが いました。"),
        ("StargazerCat", "ともだちは ほしを よむのが とくいな ねこでした。"),
    ];

    private readonly Image _picture = new() { Anchor = Anchor.MiddleLeft, X = 12, Width = 120, Height = 144 };
    private readonly Label _text = new() { Stretch = new Border(150, 20, 24, 20), Font = Fonts.Body, Alignment = Anchor.MiddleLeft };
    private readonly Image _next = new(Art.IconNext) { Anchor = Anchor.LowerRight, X = -14, Y = 12, Width = 34, Height = 34, With = [new ClipPlayer { Clips = [Motions.Float(4, 1)] }] };
    /// <summary>
    /// Null until a clip has been handed over, so both OnUpdate and Turn test for it.
    /// </summary>
    private SkipPlayableClip? _part;

    public Story()
    {
        (Width, Height) = (480, 180);
        // Page i starts at i * 4 and writes for 3: 0 to 3, then 4 to 7. The pop clips have these
        // two starts written out, so a third page needs a third one at 8.
        With =
        [
            new Image(Art.Paper),
            new OvButton(Turn),
            new TimelinePlayer
            {
                EndMode = EndMode.Loop,
                Timeline = new()
                {
                    Tracks =
                    [
                        new AnimationTrack { Target = _picture, Clips = [.. _pages.Select((page, i) => new AnimationClip(i * 4, Motions.Run(t => Write(page, t), 3)))] },
                        new AnimationTrack { Target = _picture, Clips = [new AnimationClip(0, Motions.Pop()), new AnimationClip(4, Motions.Pop())] },
                        new SkipPlayableTrack
                        {
                            Clips = [.. _pages.Select((_, i) => new SkipPlayableClip { Start = i * 4, Duration = 3, WaitSkip = true, Receiver = part => _part = part })],
                        },
                    ],
                },
            },
        ];
        Children = [_picture, _text, _next];
    }

    protected override void OnUpdate() => _next.SceneObject.SetActive(_part is { Skipped: true, WaitSkip: true });

    private void Turn()
    {
        // Skipped is asked first: before it is set a tap asks for the skip, afterwards a tap ends
        // the wait.
        if (_part is { Skipped: true })
            _part.WaitSkip = false;
        else if (_part is not null)
            _part.Skip = true;
    }

    private void Write((string Figure, string Text) page, float part)
    {
        _picture.Sprite = Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + page.Figure);
        // Rounds down: of 20 characters, a part of 0.52 shows 10. The part has to stay within 0
        // and 1, or the range can leave the text and throw.
        _text.Text = page.Text[..(int)(page.Text.Length * part)];
    }
}
