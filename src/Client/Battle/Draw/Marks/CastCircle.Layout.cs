/*
 * Builds the images and clips of the circle and changes its look for the states of CastCircle. Set
 * calls Dress once, the states call ChangeColor and the two play methods, and UpdateState calls
 * ShowReady after the state has been updated. ChangeColor looks at _glow.IsShown, which ShowReady
 * sets, so a change of glow reaches the star and the band only with the next ChangeColor.
 */
namespace Qel.Client.App;

public sealed partial class CastCircle
{
    private const float Size = 124;
    private const float ReadySize = 176;
    private const string Clip = "Battle_BG_CastCircle_";
    private const string ClipIn = Clip + "In01";
    private const string ClipLoop = Clip + "Loop01";
    private const string ClipDrawIn = Clip + "DrawIn01";
    private const string ClipDrawLoop = Clip + "DrawLoop01";
    private const string ClipDrawOut = Clip + "DrawOut01";
    private const string ClipBreak = Clip + "DrawBreak01";
    private const string ClipBreakIn = Clip + "DrawBreakIn01";

    private const float GlowStrength = 0.75f;

    private static readonly Color _summonColor = Color.Rgb(0xFFFFFF, 0.8f);
    private static readonly Color _disableColor = Color.Rgb(0xC9D3E6, 0.45f);
    private static readonly Color _attackColor = Color.Rgb(0xFFD64A);
    private static readonly Color _gaugeColor = Color.Rgb(0x5CE0FF);

    private readonly Image _star = new(Art.MarkCast) { Stretch = 0 };
    private readonly Image _band = new(Art.MarkCastBand) { Stretch = -5 };
    private readonly Image _gauge =
        new(Art.MarkCastGauge) { Stretch = -14, Kind = ImageKind.Filled, Filling = Filling.Clock with { Amount = 0 } };
    private readonly Image _circleFlash = new(Art.MarkFlash) { Stretch = -16, Color = Color.Rgb(0xFFE98A, 0.5f) };
    private readonly Image _goTouch = new(Art.MarkDisc) { Stretch = 0, Color = Color.Rgb(0xFFD64A, 0.35f) };
    private readonly Image _broken = new(Art.MarkCastBroken) { Stretch = 0, Color = Color.Rgb(0xFF5C6C) };

    /// <summary>The unit can draw.</summary>
    private readonly Image _glow = new(Art.MarkDisc) { Stretch = -4, IsShown = false };

    /// <summary>
    /// Belongs to the star and the band, whose way of blending ChangeColor switches.
    /// </summary>
    private readonly VexoUIDecorator[] _ring;
    private readonly ClipPlayer _animation;
    /// <summary>
    /// The colour of a circle that can be drawn from. Dress replaces it for the other side.
    /// </summary>
    private Color _defaultColor = Color.Rgb(0x5CE0FF);

    public CastCircle()
    {
        Children = [_glow, _goTouch, _circleFlash, _star, _band, _gauge, _broken];
        (Rect.SizeDelta, Name) = (new(Size, Size), "CastCircle");
        foreach (var part in new[] { _goTouch, _circleFlash, _broken })
            part.IsShown = false;
        _ring = [.. new[] { _star, _band }.Select(image => image.SceneObject.Add(new VexoUIDecorator()))];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(Motions.Grow(0.35f), Motions.FadeIn(0.15f)) with { Name = ClipIn },
                Motions.Spin(30).On(_band) with { Name = ClipLoop, Wrap = WrapMode.Loop },
                Motions.Pop(0.3f) with { Name = ClipDrawIn },
                Motions.Together(Motions.Spin(5).On(_band), Motions.Pulse(0.05f, 5).On(_star))
                    with { Name = ClipDrawLoop, Wrap = WrapMode.Loop },
                Motions.Pop(0.35f) with { Name = ClipDrawOut },
                Motions.Shake(8, 0.4f).On(_star) with { Name = ClipBreak },
                Motions.Pop(0.25f) with { Name = ClipBreakIn },
            ],
        });
    }

    /// <summary>The other side has no gauge, and a colour of its own.</summary>
    private void Dress(bool isEnemy)
    {
        // Being no enemy doesn't make a unit the player's own: a team mate keeps the usual colour
        // but has no gauge. _isMine must be set before this runs, and the name must exist already
        // to get its colour.
        if (isEnemy)
            _defaultColor = Color.Rgb(0xFF7A88);
        _gauge.IsShown = _isMine;
        _gauge.Color = _gaugeColor;
        ChangeColor(_defaultColor);
    }

    /// <summary>A circle shines, unless nothing can be drawn from it.</summary>
    private void ChangeColor(Color color)
    {
        // The pale look hangs on an exact match, so callers must pass _disableColor itself;
        // another pale colour would still be added to the ground.
        foreach (var part in _ring)
            part.BlendControl = color == _disableColor ? BlendControl.Normal : BlendControl.Add;
        // While the glow is shown it carries the colour, and the star and band turn white but keep
        // the alpha. For _disableColor they get 0.45 and the glow 0.45 * 0.75 = 0.3375.
        _star.Color = _band.Color = _glow.IsShown ? Color.White with { A = color.A } : color;
        _glow.Color = color with { A = color.A * GlowStrength };
        // A pale circle is easily seen, a pale name isn't read.
        if (_name.IsAlive())
            _name.Color = color.A < 1 ? Color.White : color;
    }

    private void ShowReady(bool isReady)
    {
        // Called on each update, so the size is touched only on a change. The glow itself
        // remembers the last answer.
        if (_glow.IsShown == isReady)
            return;

        _glow.IsShown = isReady;
        Rect.SizeDelta = new(isReady ? ReadySize : Size);
    }

    private void Play(string clip, string? next = null)
    {
        _animation.Stop();
        _animation.Play(clip);
        if (next is not null)
            _animation.PlayQueued(next);
    }

    /// <summary>After what plays now. A loop gives way at once.</summary>
    private void PlayQueued(string clip, string? next = null)
    {
        // The two loops never end by themselves, so a clip queued behind one would never be
        // played. They are cut off instead, and an idle player starts at once. A single clip such
        // as ClipBreakIn is played to its end first.
        if (_animation[ClipLoop] is { IsPlaying: true } || _animation[ClipDrawLoop] is { IsPlaying: true } || !_animation.IsPlaying)
        {
            Play(clip, next);
            return;
        }

        _animation.PlayQueued(clip);
        if (next is not null)
            _animation.PlayQueued(next);
    }
}
