/*
 * Builds the prologue's book and the timeline that plays it. The constructor puts page, tap cover
 * and director together, and MakeTimeline turns the sentences into sheets and lays them end to end
 * on one clock. Along that clock run the drawing of the pages, the clips that take taps, the page
 * sounds and an object whose being active means that the colours are back. Pictures load
 * separately into a dictionary shared with the page, and are released when the sequence is
 * destroyed.
 */
namespace Qel.Client.App;

public sealed partial class TutorialStorySequence
{
    private const string Folder = "2D/Story/";
    private const float TurnSeconds = 0.7f;
    private const float DrawSeconds = 1.6f;

    /// <summary>
    /// Between two pages, and longer than any frame:
    /// the time of a page that waits never comes into the next one, which would take its taps.
    /// </summary>
    private const double Gap = Time.LongestDelta * 1.1;

    /// <summary>
    /// Each sentence makes one page, and its place gives the picture numbers: the first goes with
    /// 01_Pencil and 01_Color.
    /// </summary>
    private static readonly string[] _sentences =
    [
        "もりの　おくに、ちいさな　げきじょうが　ありました。",
        "えほんの　なかまが、まいばん　しろを　まもって　あそびます。",
        "ところが　あるあさ、いろが　みんな　きえていました。",
        "ペンブルの　えのぐも、ひとつ　のこらず　からっぽです。",
        "のこったのは、ふしぎな　クレヨンが　いっぽんだけ。",
        "きみが　せんを　かけば、いろは　きっと　もどってくる！",
    ];

    private readonly Dictionary<string, Sprite> _pictures = [];
    private readonly List<LoadState<object>> _loads = [];
    private readonly TimelinePlayer _director;
    /// <summary>
    /// Serves as a signal and shows nothing itself: Story waits until it is active, and Skip does
    /// nothing from then on.
    /// </summary>
    private readonly SceneObject _colorTimingObject = new("ColorTiming");
    private readonly Image _tapToNext = new(Art.IconNext)
    {
        X = 530, Y = -292, Width = 56, Height = 56, Color = Inks.Gold, IsShown = false,
        With = [new ClipPlayer { Clips = [Motions.Float(6, 1)] }],
    };

    private readonly OvButton _cover;
    private readonly ProloguePage _page;

    public TutorialStorySequence()
    {
        _page = new ProloguePage { Pictures = _pictures, IsShown = false };
        _cover = new OvButton(OnSkip) { Stretch = 0, With = [new HitArea()] };
        // Does not start by itself, as the pictures and the title come first; Run starts and
        // pauses it.
        _director = new TimelinePlayer { PlaysWhenActivated = false, Timeline = MakeTimeline() };
        SceneObject.Add(_director);
        // Has to be off before the timeline plays, or Story would take the colours for already
        // back.
        _colorTimingObject.SetActive(false);
        var canvas = new Canvas { With = [new OvCanvasScaler()], Children = [_page.Turned, _cover, _tapToNext] };
        foreach (var part in new[] { _page.SceneObject, _colorTimingObject, canvas.SceneObject })
            part.SetParent(SceneObject);
        _stateMachine.SearchAndRegisterRoutine(this);
    }

    public static IEnumerable<SceneObject> Build() => [new TutorialStorySequence().SceneObject];

    private static string Pencil(int page) => $"0{page}_Pencil";

    private static string Colored(int page) => $"0{page}_Color";

    /// <summary>The six pages, then the last one in colour, and the others once more, leafed through.</summary>
    private Timeline MakeTimeline()
    {
        // The first page lies open and needs only its 1.6 seconds of drawing; the others turn
        // first and take 0.7 + 1.6 = 2.3 seconds.
        var pages = _sentences
            .Select((text, i) => new Sheet(Pencil(i + 1), Words.Of(text), i == 0 ? 0 : TurnSeconds, DrawSeconds))
            .ToArray();
        // With six pages, picture 6 is coloured in place for 2.9 seconds, then 5, 4, 3 and 2 pass
        // in 0.55 seconds each, and picture 1 stays for the end. The range starts at 2 and takes 4
        // numbers, which leaves out both the first and the last.
        Sheet[] colored =
        [
            new(Colored(pages.Length), "", 0, 2.4f, 0.5f),
            .. Enumerable.Range(2, pages.Length - 2).Reverse().Select(page => new Sheet(Colored(page), "", 0.45f, 0, 0.1f)),
            new(Colored(1), Words.Of("さあ、げきじょうの　まくが　あがります！"), TurnSeconds, 0, 2),
        ];
        // Holds one entry more than there are sheets: entry i is where sheet i starts, and the
        // last is the end of everything. The second page starts at 1.6 seconds plus one Gap.
        var starts = new List<double> { 0 };
        foreach (var sheet in pages.Concat(colored))
            starts.Add(starts[^1] + sheet.Seconds + Gap);
        // The entry after the pencil pages, at 13.1 seconds plus six Gaps, is where the first
        // coloured sheet starts.
        var color = starts[pages.Length];
        return new()
        {
            Tracks =
            [
                new SkipPlayableTrack
                {
                    // Only pencil pages get these clips, so the coloured part runs through without
                    // waiting for taps. Each clip hands itself to SkipPage, and OnSkip then works
                    // on the one received last.
                    Clips = [.. pages.Select((page, i) => new SkipPlayableClip
                    {
                        Start = starts[i], Duration = page.Seconds, WaitSkip = true, Receiver = SkipPage,
                    })],
                },
                new AnimationTrack
                {
                    Target = _page,
                    Clips = [.. pages.Concat(colored)
                        .Select((sheet, i) => new AnimationClip(starts[i], Motions.Run(part => _page.Show(sheet, part), sheet.Seconds)))],
                },
                new ActivationTrack
                {
                    Target = _colorTimingObject,
                    Clips = [new TrackClip { Start = color, Duration = starts[^1] - color }],
                },
                new QelAudioTrack
                {
                    Clips = [.. Enumerable.Range(pages.Length + 1, colored.Length - 1)
                        .Select(i => new QelAudioClip { FilePath = "se_page_turn_01", Start = starts[i], Duration = 0.3 })],
                },
            ],
        };
    }

    /// <summary>Those that are seen first come first.</summary>
    private void LoadPictures()
    {
        var pages = Enumerable.Range(1, _sentences.Length);
        // Each picture enters the dictionary when its own load is done, so the order of arrival
        // does not matter, and Open can begin with the first one.
        foreach (var name in pages.Select(Pencil).Concat(pages.Select(Colored)))
            _loads.Add(SpriteManager.GetSprite(Folder + name, picture => _pictures[name] = picture));
    }

    /// <summary>They are large, and nobody sees them again.</summary>
    private void ReleasePictures()
    {
        foreach (var load in _loads)
        {
            load.Unload();
            Assets.Forget(load.Address.Path);
        }
    }
}
