/*
 * Shows a trophy that has been won on a canvas of its own until the player reacts. The constructor
 * builds the picture, stars and name, and Play runs as a coroutine that sounds, waits and at last
 * destroys the object. A tap, the back key and Enter all set _isSeen, and Play does nothing but
 * watch that flag. The canvas is entered with BackKey at the start and leaves it on destruction.
 */
namespace Qel.Client.App;

/// <summary>The team has won a trophy. Everybody sees it in its glory before he looks into it.</summary>
public sealed class TrophyCelebration : QelElement
{
    /// <summary>Over the windows of screens and below those of the system.</summary>
    private const int Order = 1600;

    /// <summary>
    /// How long the trophy stays at least, however early the player taps.
    /// </summary>
    private const float LeastSeconds = 0.8f;

    private readonly Canvas _canvas;
    private readonly TapSign _tapToNext = new() { IsShown = false };
    private bool _isSeen;

    public TrophyCelebration(MstTrophyRecord trophy)
    {
        Stretch = 0;
        var cup = new Image { Width = 300, Height = 300, PreserveAspect = true, Enabled = false };
        SpriteManager.GetTeamTrophy($"TreasureTrophy{trophy.TrophyRankId - 1:D2}_00", cup.Reveal);
        // Holds as many stars as the rarity says; a rarity of 0 leaves their row empty.
        var figure = new Column
        {
            Align = Align.Center, Gap = 4,
            Children =
            [
                cup,
                new Row
                {
                    Gap = 8,
                    Children = [.. Enumerable.Range(0, trophy.Rarity).Select(_ => new Image(Art.IconStar) { Width = 72, Height = 72 })],
                },
                new Label($"{trophy.DisplayName} {Message.Get(MstMessageEnum.Message_00221).Trim()}")
                {
                    Font = Fonts.Display, Alignment = Anchor.MiddleCenter,
                },
            ],
        };
        _canvas = Add(new Canvas
        {
            HasOwnOrder = true, SortingOrder = Order, Stretch = 0,
            Children =
            [
                new Celebration(Inks.Gold, Words.Of("トロフィー ゲット！"), figure) { Place = new(0, -42) },
                new OvButton(() => _isSeen = true) { Stretch = 0, With = [new HitArea()] }, _tapToNext,
            ],
        });
    }

    /// <summary>Ends when the player has seen it, and goes.</summary>
    public IEnumerator Play()
    {
        Audio.Se.Play(Audio.SeConstants.se_btl_emblem);
        // Taps and keys set _isSeen during this wait too. It is cleared together with showing the
        // sign, so a hasty tap doesn't end the celebration before it can be seen.
        yield return Wait.Seconds(LeastSeconds);
        (_tapToNext.IsShown, _isSeen) = (true, false);
        yield return Wait.Until(() => _isSeen);

        Audio.Se.Play(Audio.SeConstants.se_tap);
        SceneObject.Destroy();
    }

    protected override void OnStart() => BackKey.Enter(_canvas);

    /// <summary>
    /// The |= keeps a press that was noted in an earlier frame until Play looks at it. Enter counts
    /// only while this canvas is on top, so one meant for something above it isn't taken.
    /// </summary>
    protected override void OnUpdate() =>
        _isSeen |= BackKey.Push(_canvas) || (Input.WentDown(Key.Enter) && BackKey.IsOnTop(_canvas));

    /// <summary>
    /// Pairs with the Enter in OnStart. It stands here and not in Play, so that the canvas also
    /// leaves if the object is destroyed before Play has ended.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BackKey.Leave(_canvas);
    }
}
