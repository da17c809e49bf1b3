/*
 * Draws one place of the desk and switches it between four looks: a card, free, locked with a
 * league's name, or locked without one. The methods for these states go through Show, which sets
 * the visibility of card, lock and text together, so a new state replaces the former one whatever
 * it was. MakeCard also supplies the card pictures for TeamCraftCardFrame and for the desk's lucky
 * cards.
 */
namespace Qel.Client.App;

/// <summary>A place for a card that is offered: taken, free, or locked until a league or for good.</summary>
public sealed class TeamCraftCardIcon : QelElement
{
    public const float PlaceWidth = 100;
    public const float PlaceHeight = 104;

    private const float CardScale = 0.72f;

    private readonly CardUI _cardIcon = MakeCard();
    private readonly Image _lockRoot = new(Art.IconLock) { Width = 46, Height = 46, Y = 8, IsShown = false };
    private readonly Label _leagueText = new()
    {
        Anchor = Anchor.LowerCenter, Y = 5, Width = PlaceWidth - 8, Height = 36, Font = Fonts.Caption,
        Fit = (15, 18), Alignment = Anchor.MiddleCenter, Wraps = true, IsShown = false,
    };

    public TeamCraftCardIcon()
    {
        (Width, Height) = (PlaceWidth, PlaceHeight);
        Children = [new Image(Art.Hollow) { Stretch = 2 }, _lockRoot, _leagueText, _cardIcon];
    }

    /// <summary>What flies to the machine.</summary>
    internal Element Card => _cardIcon;

    public static CardUI MakeCard()
    {
        var icon = new Image { Y = 5, Width = 96, Height = 112 };
        var frame = new Image(Art.CardFrameN) { Width = CardUI.CardWidth, Height = CardUI.CardHeight };
        // Starts hidden and at this class's scale; TeamCraftCardFrame and the lucky row set both
        // again for their own use.
        return new()
        {
            Width = CardUI.CardWidth, Height = CardUI.CardHeight, IsShown = false,
            Icon = icon, Frame = frame, Children = [icon, frame],
            Transform = { LocalScale = new(CardScale) },
        };
    }

    public void Unselected() => Show();

    public void Selected(long cardId)
    {
        Show(isCard: true);
        _cardIcon.Set(cardId, 1, 1, 1);
    }

    public void BlockLeague(long leagueId)
    {
        Show(isLocked: true, isNamed: true);
        // If the league has no record, the null name adds nothing and just the general league word
        // remains.
        _leagueText.Text = MasterdataManager.Get<MstLeagueIdRecord>(leagueId)?.GetName() + Message.Get(MstMessageEnum.League);
    }

    public void BlockParmanent() => Show(isLocked: true);

    private void Show(bool isCard = false, bool isLocked = false, bool isNamed = false)
    {
        _cardIcon.IsShown = isCard;
        _lockRoot.IsShown = isLocked;
        _leagueText.IsShown = isNamed;
        // The lock moves up to leave room for the name below it.
        _lockRoot.Y = isNamed ? 16 : 0;
    }
}
