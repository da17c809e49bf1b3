namespace Qel.Client.App;

public sealed partial class TutorialStorySequence
{
    private const string Folder = "2D/Story/";
    private const float TurnSeconds = 0.7f;
    private const float DrawSeconds = 1.6f;

    /// <summary>Between two pages, so that each moment belongs to one.</summary>
    private const double Gap = 0.05;

    private static readonly string[] _sentences =
    [
        "もりの おくに、ちいさな げきじょうが ありました。",
        "えほんの なかまが、まいばん しろを まもって あそびます。",
        "ところが あるあさ、いろが みんな きえていました。",
        "ペンブルの えのぐも、ひとつ のこらず からっぽです。",
        "のこったのは、ふしぎな クレヨンが いっぽんだけ。",
        "きみが せんを かけば、いろは きっと もどってくる！",
    ];

    private readonly Dictionary<string, Sprite> _pictures = [];
    private readonly List<LoadState<object>> _loads = [];
    private readonly TimelinePlayer _director;
    private readonly SceneObject _colorTimingObject = new("ColorTiming");
    private readonly Image _tapToNext = new(Art.IconNext)
    {
        Anchor = Anchor.LowerCenter, X = 520, Y = 40, Width = 56, Height = 56, Color = Inks.Gold, IsShown = false, With = [new ClipPlayer { Clips = [Motions.Float(6, 1)] }],
    };

    private readonly OvButton _cover;
    private readonly ProloguePage _page;

    public TutorialStorySequence()
    {
        _page = new ProloguePage { Pictures = _pictures, IsShown = false };
        _cover = new OvButton(OnSkip) { Stretch = 0, With = [new HitArea()] };
        _director = new TimelinePlayer { PlaysWhenActivated = false, Timeline = MakeTimeline() };
        SceneObject.Add(_director);
        _colorTimingObject.SetActive(false);
        foreach (var part in new[] { _page.SceneObject, _colorTimingObject, new Canvas { With = [new OvCanvasScaler()], Children = [_page.Turned, _cover, _tapToNext] }.SceneObject })
            part.SetParent(SceneObject);
        _stateMachine.SearchAndRegisterRoutine(this);
    }

    public static IEnumerable<SceneObject> Build() => [new TutorialStorySequence().SceneObject];

    /// <summary>The six pages, then the last one in colour, and the others once more, leafed through.</summary>
    private Timeline MakeTimeline()
    {
        var pages = _sentences.Select((text, i) => new Sheet($"0{i + 1}_Pencil", Words.Of(text), i == 0 ? 0 : TurnSeconds, DrawSeconds)).ToArray();
        Sheet[] colored =
        [
            new("06_Color", "", 0, 2.4f, 0.5f),
            .. new[] { "05", "04", "03", "02" }.Select(page => new Sheet(page + "_Color", "", 0.45f, 0, 0.1f)),
            new("01_Color", Words.Of("さあ、げきじょうの まくが あがります！"), TurnSeconds, 0, 2),
        ];
        var starts = new List<double> { 0 };
        foreach (var sheet in pages.Concat(colored))
            starts.Add(starts[^1] + sheet.Seconds + Gap);
        var color = starts[pages.Length];
        return new()
        {
            Tracks =
            [
                new SkipPlayableTrack { Clips = [.. pages.Select((page, i) => new SkipPlayableClip { Start = starts[i], Duration = page.Seconds, WaitSkip = true, Receiver = SkipPage })] },
                new AnimationTrack { Target = _page, Clips = [.. pages.Concat(colored).Select((sheet, i) => new AnimationClip(starts[i], Motions.Run(part => _page.Show(sheet, part), sheet.Seconds)))] },
                new ActivationTrack { Target = _colorTimingObject, Clips = [new TrackClip { Start = color, Duration = starts[^1] - color }] },
                new QelAudioTrack { Clips = [.. Enumerable.Range(pages.Length + 1, colored.Length - 1).Select(i => new QelAudioClip { FilePath = "se_page_turn_01", Start = starts[i], Duration = 0.3 })] },
            ],
        };
    }

    /// <summary>Those that are seen first come first.</summary>
    private void LoadPictures()
    {
        foreach (var name in new[] { "_Pencil", "_Color" }.SelectMany(kind => _sentences.Select((_, i) => $"0{i + 1}{kind}")))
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
