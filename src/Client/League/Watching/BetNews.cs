using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Tells what has come of a bet if the player hasn't seen the battle's end.</summary>
internal static class BetNews
{
    /// <summary>Says nothing without a bet, or as long as the battle runs.</summary>
    public static IEnumerator Tell()
    {
        var bet = DataManager.Instance.SendGetBetResult();
        yield return DataManager.Instance.StartRoutine(bet); // the answer comes only once, also if this screen goes
        if (bet.IsRefused || bet.Reply is not { Status: not ProtocolCmdAppGetBetResultResponse.NotSettled, UpdateItemList: { } won })
            yield break;

        var title = Words.Of("ベットの 結果");
        if (won.Count == 0)
        {
            yield return DialogManager.OpenModal(new Dialog.Element(title, Words.Of("よそうが はずれた。つぎは 当てよう！")).Ok());
            yield break;
        }

        var hasWinner = won.TrueForAll(static item => item.ItemId != (int)MstItemEnum.BETTICKET);
        yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
        {
            ItemList = won, Title = title,
            Message = Words.Of(hasWinner ? "よそうが 当たったよ！" : "勝ち負けなし。ベットチケットが もどったよ！"),
        });
    }
}
