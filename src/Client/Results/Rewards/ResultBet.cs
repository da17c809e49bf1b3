/*
 * Shows what a bet has brought on one board that holds the items and all possible words. Init
 * picks from them by the server's list: a ticket means a tie, an empty list a wrong guess, and
 * shown coins bring the title.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What a bet has brought.</summary>
public sealed class ResultBet : QelElement
{
    private readonly ResultItem[] _items = [new(), new(), new()];
    private readonly Words _title = new("よそうの ごほうび") { Font = Fonts.Head, Fit = (16, 28), Width = 270, Height = 38 };
    private readonly Words _tie = new("勝ち負けなし。ベットチケットが もどったよ！") { Font = Fonts.Head };
    private readonly Words _nothing = new("よそうが はずれた。つぎは 当てよう！") { Font = Fonts.Head };
    private readonly Words _bonus = new("ボーナスつき！") { Font = Fonts.Head, Width = 180, Alignment = Anchor.MiddleCenter, Wraps = true };

    public ResultBet()
    {
        Y = ResultBoard.Place;
        (Width, Height) = (ResultBoard.Wide, ResultBoard.Tall);
        Children = [new ResultBoard { Children = [_title, _tie, .. _items, _bonus, _nothing] }];
    }

    /// <summary>Each thing keeps its place, also beside one that isn't shown.</summary>
    public void Init(ProtocolCmdAppGetBetResultResponse? betResult)
    {
        // No result counts as an empty list here, but _nothing asks the result itself, so null
        // shows no words at all.
        var won = betResult?.UpdateItemList ?? [];
        for (var i = 0; i < _items.Length; i++)
        {
            // The index is checked before the entry is read, as there may be fewer than three.
            _items[i].IsShown = i < won.Count && won[i] is { ItemId: > 0, Tag: EnumAddType.BetCoin };
            if (_items[i].IsShown)
                _items[i].SetCount(won[i]);
        }

        // Counts all entries, also those not shown: two are enough.
        _bonus.IsShown = won.Count > 1;
        var hasTicket = won.Exists(static item => item.ItemId == (int)MstItemEnum.BETTICKET);
        _tie.IsShown = hasTicket;
        // The title gives way to the words for a tie.
        _title.IsShown = !hasTicket && Array.Exists(_items, static item => item.IsShown);
        _nothing.IsShown = betResult?.UpdateItemList is { Count: 0 };
    }
}
