/*
 * Draws one side of a finished battle: name and place in a PlayerHead, below it the tower and
 * eight cards. The cells are made once, and each Set refills them from the replay's lists at index
 * i, which also tells the side. Result is built and filled here, but LeagueReplayItem puts it in
 * its middle column, apart from the viewer.
 */
using System.Globalization;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>One side of a finished battle: the player with tower and cards, and how many towers that side has taken.</summary>
internal sealed class ReplayDataViewer : Element
{
    private const int CardsOfDeck = 8;

    private readonly Label _point = new() { Font = Fonts.Head };
    private readonly Image _crown = new(Art.IconCrown) { Width = 30, Height = 30 };
    private readonly CardUI _tower = MakeCard();
    private readonly CardUI[] _units = [.. Enumerable.Range(0, CardsOfDeck).Select(_ => MakeCard())];
    private readonly PlayerHead _head;

    public ReplayDataViewer(bool isHome, Action pushName)
    {
        var name = new PlainLabel { Font = Fonts.Strong, Width = 204, Fit = (15, 19), Alignment = Anchor.MiddleCenter };
        // The label is the button's face and also goes to PlayerHead, which has the name written
        // into it.
        NameButton = new OvButton(ButtonLook.Milk, pushName) { Width = 236, Height = 42, Contents = name };
        _head = new PlayerHead(isHome, NameButton, name);
        Result = new Row { Gap = 4, Align = Align.Center, Children = isHome ? [_crown, _point] : [_point, _crown] };
        Layout = new Column
        {
            Gap = 8, Align = Align.Stretch,
            Children = [_head, new Row { Gap = 2, Pack = isHome ? Align.Start : Align.End, Children = [_tower, .. _units] }],
        };
    }

    public OvButton NameButton { get; }

    /// <summary>Stands beside that of the other side.</summary>
    public Element Result { get; }

    /// <param name="replay">The battle.</param>
    /// <param name="i">The player's place in its lists.</param>
    public void Set(ReplayInfo replay, int i)
    {
        _head.Show(replay.ConvertUserData(i), replay.RankingOrders.At(i));
        // A side has taken the towers the other has lost. With HomeDeadTower 1 and
        // VisitorDeadTower 3, home shows 3 and the crown, the visitor 1 without it; at 2 to 2
        // neither side has a crown.
        var (taken, lost) = i < (int)PlayerType.PType_Visitor01
            ? (replay.VisitorDeadTower, replay.HomeDeadTower)
            : (replay.HomeDeadTower, replay.VisitorDeadTower);
        _point.Text = taken.ToString(CultureInfo.InvariantCulture);
        _crown.IsShown = taken > lost;
        ShowDeck(replay.Decks.At(i));
    }

    /// <summary>
    /// Without a deck each id is null, so the tower and all eight cells go blank instead of keeping
    /// an earlier battle's cards.
    /// </summary>
    private void ShowDeck(DeckData? deck)
    {
        Show(_tower, deck?.Tower?.TowerId, deck?.Tower?.Level);
        for (var k = 0; k < _units.Length; k++)
            Show(_units[k], deck?.Cards.At(k)?.CardId, deck?.Cards.At(k)?.Level);
    }

    private static void Show(CardUI cell, long? card, long? level)
    {
        cell.Alpha = card is null ? 0 : 1;
        if (card is not null)
            cell.Set(card.Value, (int)(level ?? 0), 0, 0);
    }

    private static CardUI MakeCard()
    {
        var icon = new Image { Stretch = new Border(3, 2, 3, 5), Enabled = false };
        var frame = new Image(Art.CardFrameN) { Stretch = 0 };
        var level = new Label
        {
            Font = Fonts.Tiny, Anchor = Anchor.LowerCenter, Y = -3,
            Width = 40, Height = 22, Alignment = Anchor.MiddleCenter,
        };
        // The three parts are given twice: by name for CardUI to work with, and as children to be
        // shown.
        return new() { Width = 42, Height = 50, Icon = icon, Frame = frame, Level = level, Children = [icon, frame, level] };
    }
}
