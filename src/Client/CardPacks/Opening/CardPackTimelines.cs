namespace Qel.Client.App;

/// <summary>How an opening is played, second by second. Sounds are made so that their beat meets what is seen.</summary>
internal static class CardPackTimelines
{
    /// <summary>The box touches the ground.</summary>
    private const double Landing = 0.4;

    /// <summary>Then it waits for a tap, and stirs each time.</summary>
    private const double Waiting = 1;

    private const double WaitingSeconds = 1.4;

    /// <summary>The lid flies up.</summary>
    private const double Burst = 0.22;

    /// <summary>From one thing to the next.</summary>
    private const double ItemSeconds = 1;

    private const float FlySeconds = 0.45f;

    /// <summary>Way to the middle of the screen and back, for cards that are worth it.</summary>
    private const float WaySeconds = 0.26f;

    /// <summary>By rarity: the rarer a card, the longer it lets wait, and the more happens when it turns over.</summary>
    private static readonly Style[] _styles =
    [
        new(Audio.SeConstants.se_gacha_get_card_n, Wait: 0.08f, Stay: 0.16f),
        new(Audio.SeConstants.se_gacha_get_card_r, Wait: 0.24f, Stay: 0.24f, Shake: 6),
        new(Audio.SeConstants.se_gacha_get_card_sr, Wait: 0.8f, Stay: 0.55f, Shake: 14, Flash: 0.5f, Size: 1.7f),
        new(Audio.SeConstants.se_gacha_get_card_hr, Wait: 1.5f, Stay: 1, Shake: 24, Flash: 0.85f, Size: 2),
    ];

    /// <param name="Sound">Sounds as the card turns over.</param>
    /// <param name="Wait">Seconds until then.</param>
    /// <param name="Stay">Seconds for a look at it.</param>
    /// <param name="Shake">How far the screen jumps.</param>
    /// <param name="Flash">How bright.</param>
    /// <param name="Size">Above 1 the card comes to the middle of the screen and grows so much.</param>
    private sealed record Style(Audio.SeConstants Sound, float Wait, float Stay, float Shake = 0, float Flash = 0, float Size = 1)
    {
        public bool IsInMiddle => Size > 1;
    }

    /// <summary>The box falls from the sky.</summary>
    public static Timeline Start(CardPackView view) => new()
    {
        Tracks =
        [
            new LegacyPlayableTrack
            {
                Name = "Box",
                Clips =
                [
                    new LegacyPlayableClip { Clip = "Fall", Start = 0.1, Duration = 0.9, CrossFade = false },
                    new LegacyPlayableClip { Clip = "Wait", Start = Waiting, Duration = WaitingSeconds, CrossFade = false },
                ],
            },
            Tracks.Sound("Landing", Audio.SeConstants.se_gacha_set, Landing - 0.1),
            Tracks.Move("Ground", view.Scenery, Landing, Quake(12)),
            Tracks.Show("TapToNext", view.TapToNext, Waiting - 0.2, Waiting + WaitingSeconds),
            new LoopTrack
            {
                Clips =
                [
                    new LoopClip { Kind = LoopClip.Type.LoopStart, Start = Waiting },
                    new LoopClip { Kind = LoopClip.Type.LoopEnd, Start = Waiting + WaitingSeconds - 0.02, Duration = 0.02 },
                ],
            },
        ],
    };

    /// <summary>It bursts open.</summary>
    public static Timeline Open(CardPackView view) => new()
    {
        LeastDuration = 1.2,
        Tracks =
        [
            new LegacyPlayableTrack { Name = "Box", Clips = [new LegacyPlayableClip { Clip = "Open", Duration = 1.1, CrossFade = false }] },
            Tracks.Show("Sparks", view.Sparks, Burst, 1.2),
            Tracks.Show("Light", view.Light, Burst, 1.2),
            Tracks.Move("Shine", view.Light, Burst, Motions.Scale(0.2f, 1, 0.4f)),
            .. Flash(view.Flash, Burst, 0.6f),
            Tracks.Move("Ground", view.Scenery, Burst, Quake(16)),
        ],
    };

    /// <summary>What isn't a card comes first, one thing after the other.</summary>
    /// <param name="view">Shows them.</param>
    /// <param name="skipEmpty">Is asked before each further place.</param>
    /// <param name="skipTouched">Learns which stretch a tap ends.</param>
    public static Timeline Items(CardPackView view, Action<SkipPlayableBehaviour> skipEmpty, Action<SkipPlayableBehaviour> skipTouched)
    {
        var end = ItemSeconds * view.Items.Count + 0.1;
        return new()
        {
            LeastDuration = end,
            Tracks =
            [
                new SkipPlayableTrack
                {
                    Clips =
                    [
                        .. Enumerable.Range(1, view.Items.Count - 1)
                            .Select(place => new SkipPlayableClip
                            {
                                Receiver = skipEmpty, IntParameter = place,
                                Start = ItemSeconds * place + 0.04, Duration = end - ItemSeconds * place - 0.04,
                            }),
                        .. view.Items.Select((_, place) => new SkipPlayableClip
                        {
                            Receiver = skipTouched, Start = ItemSeconds * place + 0.06, Duration = ItemSeconds - 0.26,
                        }),
                    ],
                },
                .. view.Items.Select((item, place) => Tracks.Move($"Item{place}", item, 0, Present(view, place))),
                .. view.ResultItems.Select((item, i) => Tracks.Move($"ResultItem{i}", item, 0, PopAfter(i))),
                .. view.Items.Select((_, place) => Tracks.Sound(
                    $"ItemSound{place}", Audio.SeConstants.se_gacha_get_resource, ItemSeconds * place + 0.14)),
            ],
        };
    }

    /// <summary>A thing's small picture comes when the large one goes.</summary>
    private static Clip PopAfter(int place)
    {
        var wait = (float)(ItemSeconds * (place + 1) - 0.06);
        return Motions.Pop().Delay(wait).Unseen(wait);
    }

    /// <summary>The cards fly to their places, and the box has done its work.</summary>
    public static Timeline Deal(CardPackView view) => new()
    {
        LeastDuration = 0.95,
        Tracks =
        [
            .. Enumerable.Range(0, RevealedRewards.MostCards)
                .Select(place => Tracks.Move($"Card0{place + 1}", null, 0, FlyFrom(view.Box, 0.1f + 0.07f * place))),
            Tracks.Move("BoxLeaves", view.Box, 0.3, Motions.Vanish(0.25f)),
            // The box has left: its stage needn't be drawn any more.
            new ActivationTrack { Name = "Stage", Target = view.Stage, Clips = [new() { Duration = 0.55 }] },
            Tracks.Show("Light", view.Light, 0, 0.3),
            Tracks.Show("Backdrop", view.Backdrop, 0, 0.9), // the comic covers it
        ],
    };

    public static IEnumerable<Timeline> Reveals(CardPackView view) => _styles.Select(style => Reveal(view, style));

    private static Timeline Reveal(CardPackView view, Style style)
    {
        var back = style.Wait + style.Stay;
        var end = back + (style.IsInMiddle ? WaySeconds : 0) + 0.2f;
        return new()
        {
            LeastDuration = end,
            Tracks =
            [
                Tracks.Move("Card", null, 0, Turn(view, style, end)),
                Tracks.Move("Status", null, 0, CardPackCardUI.Tell.Delay(end - 0.2f)),
                Tracks.Show("New", null, style.Wait + 0.25, end),
                Tracks.Move("NewAnime", null, style.Wait + 0.25, Motions.Grow(0.2f)),
                Tracks.Sound("Sound", style.Sound, style.Wait),
                Tracks.Move("Canvas01", null, style.Wait, Quake(style.Shake)),
                Tracks.Move("Canvas02", null, style.Wait, Quake(style.Shake * 0.5f)),
                new AnimationTrack { Name = "BGComic01", Clips = [new AnimationClip(style.Wait, CardPackBgCommic.Draw)] },
                Tracks.Move("BGComic02", null, style.Wait, new Clip((pose, t) => pose.Scale(1 + 0.06f * Ease.Hop(t)), 0.3f)),
                .. style.Flash > 0 ? Flash(null, style.Wait, style.Flash) : [],
                .. style.IsInMiddle ? Glory(style, end) : [],
            ],
        };
    }

    /// <summary>For the best of them.</summary>
    private static IEnumerable<Track> Glory(Style style, float end) =>
    [
        Tracks.Sound("Glow", Audio.SeConstants.se_shine, 0.05),
        new ControlTrack
        {
            Name = "Effect",
            Clips = [new ControlClip { Name = "Eff_SpeedLine", Start = 0.12, Duration = style.Wait + style.Stay - 0.12 }],
        },
        .. style == _styles[^1]
            ? (Track[])[Tracks.Sound("GlowAgain", Audio.SeConstants.se_shine_02, 0.75), Tracks.Show("BGComic03", null, style.Wait, end)]
            : [],
    ];

    private static IEnumerable<Track> Flash(Element? flash, double start, float strength) =>
    [
        Tracks.Show("Flash", flash, start, start + 0.28),
        Tracks.Move("FlashAnime", flash, start, new Clip((pose, t) => pose.Fade(strength * (1 - t)), 0.28f)),
    ];

    /// <summary>Up and down, and soon over.</summary>
    private static Clip Quake(float height) => new((pose, t) => pose.Move(y: height * (1 - t) * MathF.Sin(t * 4 * MathF.Tau)), 0.34f);

    /// <summary>Invisible for so long.</summary>
    private static Clip Unseen(this Clip clip, float seconds) => clip with
    {
        Motion = (pose, t) =>
        {
            clip.Motion(pose, t);
            if (t * clip.Length < seconds)
                pose.Scale(0);
        },
    };

    /// <summary>Jumps out of the box, is looked at, and flies to its place among all that was in it.</summary>
    private static Clip Present(CardPackView view, int place)
    {
        var length = (float)(ItemSeconds * (place + 1));
        return new(
            (pose, t) =>
            {
                var second = t * length - (float)ItemSeconds * place;
                var (rise, leave) = (Ease.Spring(Ease.Within(second, 0.06f, 0.36f)), Ease.In(Ease.Within(second, 0.76f, 1)));
                pose.Move(y: -180 * (1 - rise));
                var way = pose.WayTo(view.ResultItems[place]);
                pose.Move(way.X * leave, way.Y * leave);
                pose.Scale(second >= 1 ? 0 : MathF.Max(0, rise) * (1 - 0.75f * leave));
            },
            length);
    }

    private static Clip FlyFrom(Component box, float delay) => new(
        (pose, t) =>
        {
            var seconds = t * (delay + FlySeconds);
            var fly = Ease.Within(seconds, delay, delay + FlySeconds);
            var (way, left) = (pose.WayTo(box), 1 - Ease.Out(fly));
            pose.Move(way.X * left, way.Y * left + 150 * Ease.Hop(fly));
            pose.Turn(z: 300 * left);
            pose.Scale(fly == 0 ? 0 : 1 - 0.7f * left);
        },
        delay + FlySeconds);

    /// <summary>The card trembles, turns over, and goes back to its place.</summary>
    private static Clip Turn(CardPackView view, Style style, float end) => new(
        (pose, t) =>
        {
            var seconds = t * end;
            var back = style.Wait + style.Stay;
            if (style.IsInMiddle)
            {
                var way = pose.WayTo(view);
                var there = Ease.InOut(Ease.Within(seconds, 0, WaySeconds))
                    * (1 - Ease.InOut(Ease.Within(seconds, back, back + WaySeconds)));
                pose.Move(way.X * there, way.Y * there);
                pose.Scale(1 + (style.Size - 1) * there);
            }

            if (seconds < style.Wait)
                pose.Turn(z: 5 * Ease.In(seconds / style.Wait) * MathF.Sin(seconds * 60));
            pose.Scale(1 + 0.22f * Ease.Hop(Ease.Within(seconds, style.Wait, style.Wait + 0.3f)));
            CardPackCardUI.TurnOver.Motion(pose, Ease.Within(seconds, style.Wait, style.Wait + CardPackCardUI.TurnOver.Length));
        },
        end);
}
