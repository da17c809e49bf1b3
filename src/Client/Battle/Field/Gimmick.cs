/*
 * Two views for features of a stage: a picture that grows in, pulses and fades out, and a label
 * with an icon that drops in, floats and vanishes. Both build their clips in the constructor and
 * leave them idle until a play method is called. Such a call ends the routine under way, shows the
 * element and starts a new routine, which waits frame by frame for the clip player. The routine's
 * handle is kept so that a later call, or disabling the element, can end it.
 */
namespace Qel.Client.App;

/// <summary>Something on the ground of a stage that does something to those who stand on it.</summary>
public sealed class Gimmick : Element
{
    /// <summary>
    /// Goes before In01, Loop01 and Out01, both where the clips are made and where Play looks them
    /// up, so the two must agree.
    /// </summary>
    private const string Clip = "Battle_BG_Map002_gi_bush_";
    private const string Prefix = "Gimmick";

    private readonly ClipPlayer _animation;
    private RoutineHandle? _enumerator;

    public Gimmick(Sprite look)
    {
        Name = look.Name;
        var picture = new Image(look);
        picture.SetNativeSize();
        Children = [picture];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(Motions.Grow(0.4f), Motions.FadeIn()).On(picture) with { Name = Clip + "In01" },
                Motions.Pulse(0.02f, 1).On(picture) with { Name = Clip + "Loop01" },
                Motions.FadeOut(0.3f).On(picture) with { Name = Clip + "Out01" },
            ],
        });
    }

    /// <summary>The first look that has this in its name; null if none has.</summary>
    public static Sprite? FindLook(string bg) =>
        Assets.Find<SpriteSheet>("2D/Interface/StageFeatures")?.Sprites
            .Where(sprite => sprite.Name.StartsWith(Prefix, StringComparison.Ordinal))
            .FirstOrDefault(sprite => sprite.Name.Contains(bg, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// The second clip begins only when the first has ended.
    /// </summary>
    public void PlayInAnimation() => Start(Play("In01", "Loop01"));

    /// <summary>It stays there, faded away.</summary>
    public void PlayOutAnimation() => Start(Play("Out01"));

    /// <summary>
    /// Ends only the routine, so no further clip follows; the clip player itself is not stopped
    /// here.
    /// </summary>
    public void StopAnimation()
    {
        StopRoutine(_enumerator);
        _enumerator = null;
    }

    protected override void OnDisabled() => StopAnimation();

    /// <summary>
    /// The old routine must end first, or two of them would drive the same clip player, for
    /// instance when the fade comes during the entrance.
    /// </summary>
    private void Start(IEnumerator routine)
    {
        StopAnimation();
        IsShown = true;
        _enumerator = StartRoutine(routine);
    }

    private IEnumerator Play(params string[] clips)
    {
        foreach (var clip in clips)
        {
            _animation.Stop();
            // With Once the clip comes to an end, which the wait below relies on. Loop01 therefore
            // also plays a single time.
            _animation[Clip + clip]!.Wrap = WrapMode.Once; // all of them were made above
            _animation.Play(Clip + clip);
            while (_animation.IsPlaying)
                yield return null;
        }
    }
}

/// <summary>Names a gimmick when the battle begins, and then disappears.</summary>
public sealed class ArrowGimmick : Element
{
    private static readonly Color _ink = Color.Rgb(0x3A2154);

    private readonly Image _icon = new(Art.IconGimmickBush) { Width = 52, Height = 52, Anchor = Anchor.MiddleCenter, Y = 74 };
    private readonly Label _name = new("")
    {
        Font = new(Typefaces.Heading, 30) { Outline = 5, OutlineColor = _ink },
        Anchor = Anchor.MiddleCenter, Y = 32, Height = 36,
    };
    private readonly ClipPlayer _animation;
    private RoutineHandle? _enumerator;

    public ArrowGimmick()
    {
        Children = [_icon, _name];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Motions.Drop().Then(Motions.Float(6, 1.4f)).Then(Motions.Vanish())],
        });
        // Hands over both parts, so this needs the star name manager to be there already.
        StarNameManager.Instance.GiveWayTo(_icon, _name);
    }

    /// <summary>Names it in its colour; the icon is one of the interface's.</summary>
    public void Init(string? gimmickName, Color gimmickNameColor, string? iconPath)
    {
        (_name.Text, _name.Color) = (gimmickName ?? "", gimmickNameColor.Mix(Color.White, 0.5f));
        // Measured from the text, so it has to follow the line that sets it.
        _name.Width = _name.PreferredWidth;
        _icon.Sprite = Assets.Find<SpriteSheet>("2D/Interface/StageFeatures")?.Find(iconPath ?? "");
    }

    public void PlayAnimation()
    {
        // A second call during a run starts the clip sequence over instead of letting the earlier
        // run hide the label too soon.
        StopAnimation();
        IsShown = true;
        // Even a shown label can be inactive, for instance under an inactive parent. No routine is
        // started then, and the label is hidden again, as Run would not be there to do it.
        if (SceneObject.IsActive)
            _enumerator = StartRoutine(Run());
        else
            IsShown = false;
    }

    public void StopAnimation()
    {
        StopRoutine(_enumerator);
        _enumerator = null;
    }

    protected override void OnDisabled() => StopAnimation();

    private IEnumerator Run()
    {
        _animation.Play();
        while (_animation.IsPlaying)
            yield return null;
        IsShown = false;
    }
}
