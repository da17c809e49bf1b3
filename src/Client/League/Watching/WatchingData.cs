/*
 * Shows one player as a head beside a card icon with the card's level. The constructor lays the
 * parts out once, mirrored by side, and Set fills them and may be called again for another battle
 * or player. Set asks FindFocusCard for an icon path and a level, then starts loading the icon,
 * which stays hidden until it is there.
 */
using System.Globalization;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A player of a running battle, with the card that makes the deck what it is.</summary>
internal sealed class WatchingData : Element
{
    private readonly Label _leaguePt = new() { Font = Fonts.Caption };
    private readonly Image _focusUnit = new() { Stretch = new Border(6, 5, 6, 7), Enabled = false };
    private readonly Label _focusUnitLv = new()
    {
        Font = Fonts.Tiny, Anchor = Anchor.LowerCenter, Y = 2, Width = 70, Height = 24, Alignment = Anchor.MiddleCenter,
    };
    private readonly PlayerHead _head;
    /// <summary>
    /// The icon load started last, kept so that the next Set can cancel it; null before the first
    /// Set and when there was no path.
    /// </summary>
    private LoadState<object>? _loader;

    public WatchingData(bool isHome)
    {
        var name = new PlainLabel
        {
            Font = Fonts.Strong, Width = 230, Height = 32, Fit = (15, 23),
            Alignment = isHome ? Anchor.MiddleLeft : Anchor.MiddleRight,
        };
        _head = new PlayerHead(isHome, name, name, _leaguePt) { Grow = 1 };
        var card = new Panel { Width = 74, Height = 88, Children = [_focusUnit, new Image(Art.CardFrameN) { Stretch = 0 }, _focusUnitLv] };
        Layout = new Row { Gap = 8, Align = Align.Center, Children = isHome ? [_head, card] : [card, _head] };
    }

    /// <summary>The first card that draws, or else the last one.</summary>
    public static void FindFocusCard(DeckData? deck, out string path, out int level)
    {
        // A missing deck or card list gives an empty array, and empty places in the list are
        // dropped, so the last card below is a real one.
        var cards = (deck?.Cards ?? []).OfType<CardData>().ToArray();
        // Only a card's first unit counts here, while IsDraw looks at all of them. With cards A, B
        // and C, B is taken if its first unit draws and A's doesn't; if none draws, C is taken.
        var focus = cards.FirstOrDefault(card => UnitOf(card) is { DrawId: not 0 }) ?? cards.LastOrDefault();
        path = focus is null ? "" : MasterdataManager.Get<MstCardRecord>(focus.CardId)?.ImageName ?? "";
        level = (int)(focus?.Level ?? 0);
    }

    /// <param name="info">The battle.</param>
    /// <param name="index">The player's place in its lists.</param>
    public void Set(ViewBattleInfo info, int index)
    {
        _head.Show(info.ConvertUserData(index), info.RankingOrders.At(index));
        _leaguePt.Text = $"{info.RankPoints.At(index)}Pt";
        FindFocusCard(info.Decks.At(index), out var path, out var level);
        _focusUnitLv.Text = level > 0 ? level.ToString(CultureInfo.InvariantCulture) : "";
        // Without this, an icon still on its way from an earlier call could turn up over the new
        // player's card.
        _loader?.Cancel();
        // Hidden before the new load starts, so that the old icon doesn't stand beside the new
        // level, and stays hidden if there is no path.
        _focusUnit.Enabled = false;
        _loader = path.Length > 0 ? SpriteManager.GetCardIcon(path, MstCardTypeEnum.UNIT, _focusUnit.Reveal) : null;
    }

    private static MstUnitRecord? UnitOf(CardData card) => MasterdataManager.Get<MstCardRecord>(card.CardId)?.GetFirstUnit();
}
