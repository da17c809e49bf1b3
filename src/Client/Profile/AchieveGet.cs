/*
 * Shows a won title as an enlarged plate with up to five stars above it. One animator grows and
 * hides the whole panel, the other plays the star clip that fits how often the title was won
 * before. PlayIn sets the plate, starts the stars and then the panel; PlayOut hides the panel.
 * Both go through Play, whose routine watches the panel's animator and then calls back.
 */
namespace Qel.Client.App;

/// <summary>Celebrates a title that the player has won. Stars tell how often he has won it again.</summary>
public sealed class AchieveGet : QelElement
{
    private const string In = "in01";
    private const string Loop = "loop01";
    private const string Out = "out01";
    private const string Rest = "wait01";
    private const string Stars = "Home_AchieveStar_";
    private const int MostStars = 5;
    private const float StarSize = 64;
    private const float StarGap = 4;

    private readonly AchieveIcon[] _icons = [new() { Width = AchieveIcon.PlateWidth * 1.5f, Height = AchieveIcon.PlateHeight * 1.5f }];
    private readonly Image[] _stars = [.. Enumerable.Range(0, MostStars)
        .Select(_ => new Image(Art.IconStar) { Width = StarSize, Height = StarSize })];
    private readonly Animator _starAnimator;
    private readonly Animator _rootAnimator = new()
    {
        States = new()
        {
            Start = Rest, [Rest] = Motions.Hidden, [In] = Motions.Grow(0.45f), [Loop] = Motions.Still, [Out] = Motions.Vanish(0.3f),
            Transitions = [Transition.After(In, Loop), Transition.After(Out, Rest)],
        },
    };

    public AchieveGet()
    {
        (Width, Height) = (460, 180);
        // Built here because the clips come from instance methods that read _stars, which a field
        // initializer can't call. There is an entrance for 1 to 5 stars, and the shine.
        _starAnimator = new Animator
        {
            States = new()
            {
                Start = Rest,
                [Rest] = Motions.Together([.. _stars.Select(star => Motions.Hidden.On(star))]),
                Clips = [.. Enumerable.Range(1, MostStars).Select(Come), Shine()],
            },
        };
        Children =
        [
            new Panel
            {
                Stretch = 0, With = [_rootAnimator],
                Children = [new Column
                {
                    Stretch = 0, Gap = 8, Align = Align.Center, Pack = Align.Center,
                    Children = [new Row { Height = StarSize, Gap = StarGap, With = [_starAnimator], Children = _stars }, .. _icons],
                }],
            },
        ];
    }

    /// <summary>For timelines that move it themselves.</summary>
    public Animator RootAnimator => _rootAnimator;

    public Animator StarAnimator => _starAnimator;

    public void Init(MstAchieveRecord title)
    {
        foreach (var icon in _icons)
            icon.Init(0, title.Id, acquired: true);
    }

    /// <summary>The stars for a title that was won again so often; none for the first time.</summary>
    public Clip? GetAnimationClip(long againCount) => _starAnimator.States.Clips.FirstOrDefault(clip => clip.Name == NameOf(againCount));

    /// <param name="title">Has been won.</param>
    /// <param name="againCount">How often before.</param>
    /// <param name="callback">Called when all stands.</param>
    public void PlayIn(MstAchieveRecord title, long againCount, Action? callback = null)
    {
        Init(title);
        _starAnimator.Play(againCount > 0 ? NameOf(againCount) : Rest, 0);
        // The callback waits for the panel to reach Loop; the stars run by their own animator and
        // are not waited for.
        Play(In, Loop, callback);
    }

    public void PlayOut(Action? callback = null) => Play(Out, Rest, callback);

    /// <summary>
    /// Clips are named and looked up through this method, so both sides agree. 3 gives
    /// Home_AchieveStar_03_in01; 6 and more share Home_AchieveStar_05_loop01.
    /// </summary>
    private static string NameOf(long againCount) => againCount switch
    {
        < 1 => "",
        <= MostStars => $"{Stars}{againCount:D2}_in01",
        _ => $"{Stars}{MostStars:D2}_loop01",
    };

    private void Play(string state, string end, Action? callback)
    {
        // The routine is started only on an active object. Otherwise nothing moves and the
        // callback comes at once, so that the caller still goes on.
        if (SceneObject.IsActive)
            StartRoutine(PlayTo(state, end, callback));
        else
            callback?.Invoke();
    }

    private IEnumerator PlayTo(string state, string end, Action? callback)
    {
        _rootAnimator.Play(state, 0);
        // Ends only if transitions lead from state to end, as from In to Loop and from Out to
        // Rest.
        while (_rootAnimator.State != end)
            yield return null;
        callback?.Invoke();
    }

    /// <summary>One star after the other.</summary>
    private Clip Come(int count)
    {
        var stars = _stars.Select((star, place) =>
            (place < count ? Motions.Grow(0.35f).Delay(0.3f + 0.15f * place) : Motions.Hidden).On(star));
        var toMiddle = _stars.Select(star => Middle(count).On(star));
        return Motions.Together([.. stars, .. toMiddle]) with { Name = NameOf(count) };
    }

    /// <summary>
    /// Centres the shown stars in a row laid out for five. With 3 stars the shift is 2 * 68 / 2 =
    /// 68, with 5 it is 0.
    /// </summary>
    private static Clip Middle(int count) => new((pose, _) => pose.Move((MostStars - count) * (StarSize + StarGap) / 2));

    /// <summary>
    /// MostStars + 1 reaches the last arm of NameOf, which gives the loop's name.
    /// </summary>
    private Clip Shine() =>
        Motions.Together([.. _stars.Select(star => Motions.Pulse(0.08f).On(star))]) with { Name = NameOf(MostStars + 1) };
}
