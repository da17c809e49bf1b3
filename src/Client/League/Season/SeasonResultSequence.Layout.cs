/*
 * Builds the picture and the timetable of a season's end: points from 0 to 9 seconds, the ranking
 * from 9 to 18, the next season from 18 to 22. Fields make the parts; the constructor joins them
 * into skies and boards on one canvas, then gives each player its timeline. _mainPlayerDirector
 * holds the main timetable and drives _pointItems and _rankingItems, so the rewards follow its
 * clock. None of the three starts on activation. Pictures, sounds and the arrow for the next tap
 * share these constants, so a change to one time must be checked against the others.
 */
namespace Qel.Client.App;

/// <summary>How a season's end looks, and second by second what happens.</summary>
public sealed partial class SeasonResultSequence
{
    private const int TitleFontSize = 40;
    /// <summary>
    /// Counts the reward slots and their sounds alike, so the two stay paired.
    /// </summary>
    private const int Slots = 4;

    /// <summary>Seconds at which the points, and the place, have run to their end.</summary>
    private const float PointHighScore = 2.4f;

    private const float RankingHighScore = 11.6f;

    // When each part comes.
    private const double Ranking = 9;
    private const double Next = 18;
    private const double End = 22;

    /// <summary>A title for the place stands beside it.</summary>
    private const double TitleStart = Ranking + 3;
    /// <summary>
    /// With TitleStart at 9 + 3 = 12, the title stands for 5.6 seconds; its vanishing starts at
    /// 17.3 and takes the last 0.3 of them.
    /// </summary>
    private const double TitleEnd = 17.6;

    /// <summary>
    /// The name of the star track in MakeMain; the one below names its only clip, which is
    /// Motions.Still.
    /// </summary>
    private const string Stars = "Home_AchieveStar_Animator";
    private const string FirstStars = "Home_AchieveStar_01_in01";

    /// <summary>
    /// Counted from the start of a part, not of the whole: the first reward comes at 4.6 for the
    /// points and at 9 + 4.6 = 13.6 for the ranking.
    /// </summary>
    private const double ItemsDelay = 4.6;
    /// <summary>
    /// The four slots start at 4.6, 4.85, 5.1 and 5.35 of their part.
    /// </summary>
    private const double ItemApart = 0.25;

    /// <summary>
    /// Spans in which the arrow for the next tap is shown, in order and without overlap. They are
    /// fitted between the steps: the second opens at 5.4, just after the last reward starts at
    /// 5.35, and closes at 8.6, before the points' board has gone at 9; the third ends at 13.6,
    /// when the first ranking reward comes.
    /// </summary>
    private static readonly (double Start, double Finish)[] _skips =
    [
        (PointHighScore, 4.4), (5.4, 8.6), (RankingHighScore, 13.6), (14.6, 17.6), (Next, 21.6),
    ];

    /// <summary>The place's number goes out from itself like a ring.</summary>
    private static readonly Clip _echo = new(
        (pose, t) =>
        {
            pose.Scale(1 + 0.3f * Ease.Out(t));
            // Reaches 0 at t = 1, so the jump from 1.3 back to the first size, when the loop
            // starts again, isn't seen.
            pose.Fade(0.5f * (1 - t));
        },
        1.4f)
    {
        Wrap = WrapMode.Loop,
    };

    private readonly TimelinePlayer _mainPlayerDirector = new() { Name = "All", PlaysWhenActivated = false, EndMode = EndMode.Hold };
    /// <summary>
    /// Driven by a ControlTrack of the main timeline, so it must not start by itself.
    /// </summary>
    private readonly TimelinePlayer _pointItems = new() { Name = "Point03", PlaysWhenActivated = false };
    private readonly TimelinePlayer _rankingItems = new() { Name = "Rank03", PlaysWhenActivated = false };
    private readonly Canvas _canvas;
    private readonly OvButton _skipButton;
    private readonly Image _tapToNext = new(Art.IconDown)
    {
        Anchor = Anchor.LowerCenter, Y = 6, Width = 56, Height = 56,
        With = [new Animator { States = new() { Start = "Hop", ["Hop"] = Motions.Float(8, 0.9f) } }],
    };

    private readonly Label _pointTitle = MakeTitle();
    private readonly Label _pointText = MakePoints();
    private readonly Image _pointEmblem = MakePicture();
    private readonly Image _pointEmblemBase = MakePicture();
    private readonly LeagueInfoItem[] _pointRewardList = MakeSlots();
    private readonly Panel _pointHighScore = MakeHighScore();
    private readonly Panel _pointBase;
    private readonly Celebration _pointSky;

    private readonly Label _rankingTitle = MakeTitle();
    private readonly SeasonResultRankingOrder[] _rankingOrderList = MakeOrders(150);
    /// <summary>
    /// Made with the same font and size as _rankingOrderList, so that an echo starts out as large
    /// as its number.
    /// </summary>
    private readonly SeasonResultRankingOrder[] _rankingOrderEffectList = MakeOrders(150);
    private readonly LeagueInfoItem[] _rankingRewardList = MakeSlots();
    private readonly Panel _rankingHighScore = MakeHighScore(x: -320, y: -6, tilt: 8);
    private readonly Panel _rankingBase;
    private readonly Celebration _rankingSky;

    private readonly AchieveGet _achieveGet = new() { X = 420, Y = 100, Transform = { LocalScale = new(0.85f) } };

    private readonly Label _nextTitle = MakeTitle();
    private readonly Label _nextText = MakePoints();
    private readonly Image _nextEmblem = MakePicture();
    private readonly Panel _nextBase;
    private readonly Celebration _nextSky;

    public SeasonResultSequence()
    {
        // Hidden until the main timeline shows it; the same holds for the other two skies.
        _pointSky = new Celebration(Inks.Gold, Words.Of("シーズンの 結果"), MakeFigure(_pointEmblemBase, _pointEmblem)) { IsShown = false };
        _pointBase = MakePart(_pointTitle, [MakeScore(_pointText), .. _pointRewardList], _pointHighScore);
        var places = MakeFigure([.. _rankingOrderEffectList, .. _rankingOrderList, _rankingHighScore]);
        _rankingSky = new Celebration(Inks.Berry, Words.Of("ランキング"), places) { IsShown = false };
        _rankingBase = MakePart(_rankingTitle, _rankingRewardList);
        _nextSky = new Celebration(Inks.Sky, Words.Of("つぎの シーズン"), MakeFigure(_nextEmblem)) { IsShown = false };
        _nextBase = MakePart(_nextTitle, [MakeScore(_nextText)]);
        // The animator loops _echo on its own, with no track for it in the timelines.
        foreach (var echo in _rankingOrderEffectList)
            echo.SceneObject.Add(new Animator { States = new() { Start = "Echo", ["Echo"] = _echo } });
        // Covers the canvas without insets, so the player needn't aim at the small arrow.
        _skipButton = new OvButton(OnSkip) { Stretch = 0, With = [new HitArea()] };
        _canvas = SceneObject.Add(new Canvas
        {
            SortingOrder = 1500, With = [new OvCanvasScaler()],
            Children = [_pointSky, _rankingSky, _nextSky, _pointBase, _rankingBase, _nextBase, _achieveGet, _skipButton, _tapToNext],
        });
        // Built last, because MakeMain reads the skies and boards that the lines above have just
        // made.
        var timelines = new[]
        {
            (_pointItems, MakeItems(_pointRewardList)),
            (_rankingItems, MakeItems(_rankingRewardList)),
            (_mainPlayerDirector, MakeMain()),
        };
        foreach (var (player, timeline) in timelines)
        {
            player.SceneObject.SetParent(SceneObject);
            player.Timeline = timeline;
        }
    }

    public static IEnumerable<SceneObject> Build() => [new SeasonResultSequence().SceneObject];

    private static Label MakeTitle() => new() { Font = Fonts.Head with { Size = TitleFontSize }, Height = 54 };

    /// <summary>
    /// Long numbers shrink to fit the 300 of width, from 84 down to 40.
    /// </summary>
    private static Label MakePoints() =>
        new() { Font = Fonts.Display with { Size = 84, Color = Inks.Gold }, Width = 300, Fit = (40, 84), Alignment = Anchor.MiddleRight };

    private static Image MakePicture() => new() { Stretch = 0, PreserveAspect = true, Enabled = false };

    /// <summary>
    /// The lambda makes a new item for each slot, since each has its own place in the row and its
    /// own track.
    /// </summary>
    private static LeagueInfoItem[] MakeSlots() => [.. Enumerable.Range(0, Slots).Select(_ => new LeagueInfoItem(84))];

    private static SeasonResultRankingOrder[] MakeOrders(float size) =>
        [.. Enumerable.Range(0, 3)
            .Select(_ => new SeasonResultRankingOrder(Fonts.Display with { Size = size, Color = Inks.Gold })
            {
                Width = 480, Height = size,
            })];

    private static Panel MakeHighScore(float x = 30, float y = 30, float tilt = -8) => new()
    {
        Anchor = Anchor.UpperRight, X = x, Y = y, Width = 190, Height = 64, Transform = { LocalEulerAngles = new(0, 0, tilt) },
        Children =
        [
            new Image(Art.Balloon) { Stretch = 0, Color = Inks.Gold },
            new Label(Words.Of("新記録！"))
            {
                Stretch = new Border(8, 4), Font = Fonts.Strong, Fit = (15, 23),
                Alignment = Anchor.MiddleCenter, Wraps = true,
            },
        ],
    };

    private static Panel MakeFigure(params Element[] parts) => new() { Width = 214, Height = 214, Children = parts };

    /// <summary>A board at the foot of the sky: the season, and beside the points what they have brought.</summary>
    private static Panel MakePart(Label title, Element[] contents, params Element[] highScore) => new()
    {
        Y = -172, Width = 900, Height = 236,
        Children =
        [
            new Column
            {
                // The badge in highScore stands beside this column, not in it, so its own anchor
                // places it and the row isn't pushed aside.
                Back = Art.Window, Stretch = 0, Padding = new Border(36, 24, 36, 28), Gap = 8, Align = Align.Center, Pack = Align.Center,
                Children = [title, new Row { Height = 116, Gap = 24, Align = Align.Center, Pack = Align.Center, Children = contents }],
            },
            .. highScore,
        ],
    };

    private static Row MakeScore(Label points) => new()
    {
        Gap = 16, Align = Align.Center, Children = [points, new Label(Words.Of("ポイント")) { Font = Fonts.Head }],
    };

    /// <summary>The rewards come one after another, some time after their part.</summary>
    private static Timeline MakeItems(LeagueInfoItem[] slots) => new()
    {
        LeastDuration = 9,
        Tracks = [.. slots.Select((slot, place) => new AnimationTrack
        {
            Name = $"Item0{place + 1}", Target = slot,
            Clips = [new AnimationClip(0, Motions.Hidden), new AnimationClip(ItemsDelay + ItemApart * place, Motions.Grow(0.35f))],
        })],
    };

    /// <summary>
    /// Hidden from 0, so the part can't be seen before its start. The vanishing begins at end and
    /// takes 0.3 more: 17.65 gives 17.95, still inside the ranking's 18.
    /// </summary>
    private static AnimationTrack Stay(string name, Element part, double start, double end) => new()
    {
        Name = name, Target = part,
        Clips =
        [
            new AnimationClip(0, Motions.Hidden),
            new AnimationClip(start, Motions.Grow(0.4f)),
            new AnimationClip(end, Motions.Vanish(0.3f)),
        ],
    };

    private static AnimationTrack Leave(string name, Element part, double start) => Tracks.Move(name, part, start, Motions.Vanish(0.3f));

    /// <summary>
    /// The start must be the one given to Drive for the same rewards, or sound and picture come
    /// apart: place 2 of the ranking sounds at 9 + 4.6 + 0.5 = 14.1.
    /// </summary>
    private static IEnumerable<Track> ItemSounds(string name, double start) =>
        Enumerable.Range(0, Slots)
            .Select(place => Tracks.Sound(name + place, Audio.SeConstants.se_get_item, start + ItemsDelay + ItemApart * place));

    /// <summary>
    /// Takes an end and not a length: from 9 to 17.65 the clip lasts 8.65. The rewards' timelines
    /// last at least 9, so neither runs out before its clip does.
    /// </summary>
    private static ControlTrack Drive(string name, TimelinePlayer player, double start, double end) =>
        new()
        {
            Name = name,
            Clips = [new ControlClip { Name = name, Start = start, Duration = end - start, Source = player.SceneObject }],
        };

    /// <summary>
    /// Lays the three parts end to end. Each sky stays until the next takes over, while its board
    /// leaves a little earlier: the next season's goes from 21.65 to 21.95. The ranking's board
    /// comes late, at 9 + 4.6 - 0.6 = 13, which is 0.6 before its first reward and after the place
    /// has run to its end at 11.6. LeastDuration keeps the timeline at 22 seconds or more, though
    /// the last clips may be over sooner.
    /// </summary>
    private Timeline MakeMain() => new()
    {
        LeastDuration = End,
        Tracks =
        [
            Tracks.Show("SeasonEnd_Point_Sky", _pointSky, 0, Ranking),
            Tracks.Show("SeasonEnd_Rank_Sky", _rankingSky, Ranking, Next),
            Tracks.Show("NextRank_Sky", _nextSky, Next, End),
            Tracks.Move("SeasonEnd_Point01", _pointBase, 0, Motions.Grow(0.4f)),
            new AnimationTrack
            {
                Name = "SeasonEnd_Point_HighScore", Target = _pointHighScore,
                Clips = [new AnimationClip(0, Motions.Hidden), new AnimationClip(PointHighScore, Motions.Grow(0.4f))],
            },
            Tracks.Sound("SeasonEnd_Point_HighScore_Audio", Audio.SeConstants.se_good, PointHighScore),
            Drive("SeasonEnd_Point03", _pointItems, 0, 8.7), .. ItemSounds("SeasonEnd_Point03_Item_Audio_", 0),
            Leave("SeasonEnd_Point04", _pointBase, 8.7), Leave("SeasonEnd_Point04_NoRank", _pointBase, 8.3),

            Stay("SeasonEnd_Rank01", _rankingBase, Ranking + ItemsDelay - 0.6, 17.65),
            new AnimationTrack
            {
                Name = "SeasonEnd_Rank_HighScore", Target = _rankingHighScore,
                Clips = [new AnimationClip(0, Motions.Hidden), new AnimationClip(RankingHighScore, Motions.Grow(0.4f))],
            },
            Tracks.Sound("SeasonEnd_Rank_HighScore_Audio", Audio.SeConstants.se_good, RankingHighScore),
            Drive("SeasonEnd_Rank03", _rankingItems, Ranking, 17.65), .. ItemSounds("SeasonEnd_Rank03_Item_Audio_", Ranking),

            new ActivationTrack
            {
                Name = "Home_Achieve", Target = _achieveGet,
                Clips = [new TrackClip { Start = TitleStart, Duration = TitleEnd - TitleStart }],
            },
            new AnimationTrack
            {
                Name = "Home_Achieve_Animator", Target = _achieveGet.RootAnimator,
                Clips = [new AnimationClip(TitleStart, Motions.Grow(0.45f)), new AnimationClip(TitleEnd - 0.3, Motions.Vanish(0.3f))],
            },
            new AnimationTrack
            {
                Name = Stars, Target = _achieveGet.StarAnimator,
                Clips = [new AnimationClip(TitleStart, Motions.Still with { Name = FirstStars }) { Duration = TitleEnd - TitleStart }],
            },

            Stay("NextRank01", _nextBase, Next, 21.65),
            new ActivationTrack
            {
                Name = "TapToNext", Target = _tapToNext,
                Clips = [.. _skips.Select(skip => new TrackClip { Start = skip.Start, Duration = skip.Finish - skip.Start })],
            },
        ],
    };
}
