/*
 * Shows one player as a plate: a line with level, name, supporter and points, and under it the
 * deck and the tower. The constructor builds every icon once, and Init fills them with data, so it
 * has to follow. The deck appears only when the list holds exactly eight cards. In a watched
 * battle SeenCard lets through just the cards already played, and Show turns the others face down.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A player in the battle's menu: name, points, and the cards as far as they may be known.</summary>
public sealed class MenuUserInfo : QelElement
{
    /// <summary>
    /// Sets the number of icons and is the only length of card list that Init accepts.
    /// </summary>
    private const int DeckSize = 8;

    private readonly PlainLabel _name = new() { Font = Fonts.Label, Fit = (15, 26), Width = 250, Height = 36 };
    private readonly Label _pointText = new() { Font = Fonts.Tag };
    private readonly Label _levelText = new() { Font = Fonts.Tag };
    private readonly PlainLabel _supportText = new() { Font = Fonts.Tag };
    private readonly IconDataManager[] _unitCards = [.. Enumerable.Range(0, DeckSize).Select(_ => new IconDataManager())];
    private readonly IconDataManager _towerCard = new();
    private readonly Row _cards;
    private readonly UserDataViewController _userDataViewController;

    public MenuUserInfo(bool isPlayer, float cardScale)
    {
        // The controller gets these two labels to fill, which is why Init sets no text on them
        // itself.
        _userDataViewController = new() { Name = _name, Rank = _levelText };
        _cards = new Row { Gap = 8, Children = [.. _unitCards.Select(card => Small(card, cardScale))] };
        Layout = new Column
        {
            Back = isPlayer ? Art.ClothBlue : Art.ClothRed, Padding = new Border(20, 10, 20, 14), Gap = 8,
            Children =
            [
                new Row
                {
                    Gap = 8, Align = Align.Center,
                    Children = [new Image(Art.IconStar) { Width = 32, Height = 32 }, _levelText, _name, _supportText, _pointText],
                },
                new Row { Gap = 16, Children = [_cards, Small(_towerCard, cardScale)] },
            ],
        };
    }

    public void Init(
        GAME_MODE gameMode, UserData userData, IReadOnlyList<CardData> cardList, IReadOnlyList<MstCardEnum> useCards,
        TowerData towerData, UserData? supportUserData)
    {
        _userDataViewController.SetUserData(userData, checkIsChange: false);
        _pointText.Text = string.Create(CultureInfo.InvariantCulture, $"{userData.DisplayData?.Point ?? 0}pt");
        // No supporter, or one whose id isn't above 0, leaves the text empty.
        _supportText.Text = supportUserData is { DisplayData.UserId: > 0 } ? "+ " + supportUserData.DisplayData.UserName : "";
        // A list of any other length hides the row; the same test in the loop below keeps it from
        // reading past the end of a shorter list.
        _cards.IsShown = cardList.Count == DeckSize;
        // Spectators see the cards in the order of play, not of the deck: after three different
        // deck cards, places 0 to 2 are open and 3 to 7 face down. A played card that isn't in the
        // deck counts as unknown.
        for (var i = 0; i < DeckSize && cardList.Count == DeckSize; i++)
            Show(_unitCards[i], gameMode == GAME_MODE.Watching ? SeenCard(i, cardList, useCards) : cardList[i].CardId);

        // A tower without a record leaves the icon as it was.
        if (MasterdataManager.Get<MstCardRecord>(towerData.TowerId) is { } tower)
            _towerCard.ChangeUnitData(tower);
        _towerCard.SetActiveCost(false);
    }

    /// <summary>Spectators know a card when it has been played.</summary>
    private static long SeenCard(int place, IReadOnlyList<CardData> cardList, IReadOnlyList<MstCardEnum> useCards) =>
        place < useCards.Count && cardList.Any(card => card.CardId == (long)useCards[place]) ? (long)useCards[place] : 0;

    private static void Show(IconDataManager icon, long cardId)
    {
        // SeenCard's 0 relies on this lookup finding no record for it, as a missing record is what
        // turns the card face down.
        var card = MasterdataManager.Get<MstCardRecord>(cardId);
        // Set in both cases, so a card that was face down opens when Init runs again with a known
        // one.
        icon.SetActiveUnknown(card is null);
        if (card is not null)
            icon.ChangeUnitData(card);
    }

    /// <summary>The card at its size in a place of the size that it takes here.</summary>
    private static Panel Small(IconDataManager icon, float scale)
    {
        // The scale leaves the icon's own Width and Height alone, so the panel around it carries
        // the shrunken size for the row.
        icon.Transform.LocalScale = new Vector3(scale);
        return new() { Width = CardUI.CardWidth * scale, Height = CardUI.CardHeight * scale, Children = [icon] };
    }
}
