/*
 * Builds the signs around one of the player's cards: lock, heart, level-up mark, days until
 * release and info button. They all start hidden, and SetCard, ShowLevelInfo, ShowLock and
 * OnUpdate switch them on as the card's state asks.
 */
namespace Qel.Client.App;

public sealed partial class OwnUnitFrame
{
    /// <summary>
    /// ShowLock squeezes the lock text to 8 less than this: a text 160 wide is scaled by 112 / 160
    /// = 0.7.
    /// </summary>
    private const float LockWidth = 120;

    private static readonly Color _dark = new(0.56f, 0.48f, 0.72f);

    private readonly OwnUnitFrameColorChanger _ownUnitFrameColorChanger;
    private readonly bool _hasProgress;
    private readonly Label _lockText = new() { Height = 30, Font = Fonts.Caption with { Size = 22, Color = Color.White } };
    private readonly Label _notReleaseText = new() { Font = Fonts.Tag };
    private readonly Image _lockImage = new(Art.IconLock) { Y = 22, Width = 52, Height = 52, IsShown = false };
    private readonly Image _lockBase;
    private readonly Row _notRelease;
    private readonly Image _teamUnitIconBase = new(Art.IconHeart)
    {
        Anchor = Anchor.UpperLeft, X = -8, Y = -30, Width = 36, Height = 36, IsShown = false,
    };
    private readonly Image _canLvUpBalloonBase;

    /// <param name="hasProgress">Off leaves out what stands below the card.</param>
    public OwnUnitFrame(bool hasProgress = true) : base(CardUI.MakeCell(hasProgress))
    {
        _hasProgress = hasProgress;
        // Needs the labels of Card, which the base constructor receives, so a field initializer
        // couldn't make it.
        _ownUnitFrameColorChanger = new(Card.Level, Card.NextExp, Card.MaxExp);
        // Where there is no progress below the card, the mark moves up and inwards.
        _canLvUpBalloonBase = new(Art.IconLevel)
        {
            Anchor = Anchor.LowerLeft, X = hasProgress ? -16 : 4, Y = hasProgress ? -3 : 16, Width = 30, Height = 30, IsShown = false,
        };
        _lockBase = new Image(Art.NightTag)
        {
            Anchor = Anchor.LowerCenter, Width = LockWidth, Height = 30, IsShown = false, Children = [_lockText],
        };
        _notRelease = new Row
        {
            Anchor = Anchor.UpperRight, X = -6, Y = -6, Height = 34, Align = Align.Center, IsShown = false,
            Children = [new Image(Art.IconClock) { Width = 30, Height = 30 }, _notReleaseText],
        };
        // The lambda reads _callBackHold at the tap, so a callback set after construction still
        // works. OnUpdate shows the button only while there is one and the card is picked, hovered
        // or pressed, or the button itself is selected.
        InfoButton = new OvButton(Art.IconInfo, ButtonLook.RoundSky, () => _callBackHold?.Invoke(this))
        {
            Anchor = Anchor.UpperRight, X = 2, Y = 5, Width = 42, Height = 42, IsShown = false,
        };
        Children = [_teamUnitIconBase, _lockImage, _lockBase, _canLvUpBalloonBase, _notRelease, InfoButton, Whole];
    }

    /// <summary>Tells more about the card and leaves it where it is.</summary>
    public OvButton InfoButton { get; }

    /// <summary>The room of the card with all that stands out of it: its price, its stars and the button.</summary>
    public Panel Whole { get; } = new() { Stretch = new Border(-16, -8, -12, -12) };
}
