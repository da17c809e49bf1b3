namespace Qel.Client.App;

/// <summary>The windows that open over the decks.</summary>
public sealed partial class DeckEditManager
{
    /// <summary>Its first button only puts the switches back: the window stays.</summary>
    public void FilterDialog() =>
        DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.Message_00061, () => new FilterDialog(Filter))
            .Cancel(Message.Get(MstMessageEnum.Message_00062), _ => false)
            .Ok(Message.Get(MstMessageEnum.Decide), seName: "se_fix_01"));

    public void CopyDialog() =>
        DialogManager.OpenModeless(new("", () => new DeckCopyDialog(NowDeckPage, CopyDeck, NowDeck)) { ShowCloseButton = false });

    /// <summary>Copies one page over another.</summary>
    public void CopyDeck(int from, int to)
    {
        var isDone = HomeDataManager.Instance.CopyDeck(to, DeckData[from], out var message);
        ModelessManager.ShowMessage(isDone ? Message.Get(MstMessageEnum.Copied, to + 1) : message);
        Audio.Se.Play(isDone ? Audio.SeConstants.se_info_01 : Audio.SeConstants.se_cannot);
        if (!isDone)
            Reload();
    }

    /// <summary>Cards that needn't be owned can't be raised either.</summary>
    private void ShowInfo(OwnUnitFrame frame)
    {
        if (HidesInfo)
            return;

        HomeDialogManager.Instance.ShowUnitInfoDialog(
            frame.Id, enableLevelUp: !Unlimited,
            closeCallback: () => OnCloseUnitInfo?.Invoke(), setLevel: Unlimited ? VirtualLevel : -1);
    }
}
