using static Qel.Shared.Protocol.ProtocolCmdAppCardPackOpenRequest;

namespace Qel.Client.App;

/// <summary>Keys open packs at once. Each pack has its own kind, and a gold one opens any.</summary>
public sealed partial class CardPackDialog
{
    private HeldKeys _key = new(MstItemEnum.OPENTICKET);
    private bool _haveKey;

    /// <summary>Of the kind for this pack the player has none, but he has a gold one.</summary>
    private bool CanOpenVip => !_haveKey && UserDataSingleton.Instance.userData.HaveItem(MstItemEnum.OPENTICKET);

    private void InitKeys(long packId)
    {
        _key = new HeldKeys((MstItemEnum)(MasterdataManager.Get<MstCardpackRecord>(packId)?.GetOpenticketId()?.Id ?? (long)MstItemEnum.OPENTICKET));
        _haveKey = _key.Count > 0;
        if (!_haveKey)
            return;

        foreach (var button in (Element[])[_buttonBeginOpen, _buttonOpenNow])
            button.Add(MakeKeyBalloon(_key.Key));
    }

    private static Row MakeKeyBalloon(MstItemEnum key) => new()
    {
        Anchor = Anchor.UpperRight, X = 10, Y = 32, Height = 46, IsOutsideLayout = true,
        Back = Art.Balloon, Padding = new Border(12, 4, 16, 6), Align = Align.Center, Children = [new HeldKeys(key, hasLimit: true)],
    };

    /// <summary>The player takes his key or begins to wait.</summary>
    private IEnumerator ChallengeBeginOpenKey() => Ask(MakeQuestion().InitBeginOpen(Pack!.RestTime)); // only packs of the player have the button

    /// <summary>The player takes his key or pays.</summary>
    private IEnumerator ChallengeOpenKey() => Ask(MakeQuestion().InitOpenNow(Price));

    private void OpenVip() => StartRoutine(ChallengeOpenVip());

    private IEnumerator ChallengeOpenVip()
    {
        var gold = new HeldKeys(MstItemEnum.OPENTICKET);
        var isWanted = false;
        yield return OpenDialogNest(new Dialog.Element(MstMessageEnum.Confirmation, () => new CardPackVipConfirmDialog(Message.Get(MstMessageEnum.OpenTicket), gold)).No().Yes(_ => isWanted = true));
        if (isWanted)
            Open(OpenType.TICKET);
    }

    private CardPackVipConfirmDialog MakeQuestion() => new(Message.Get(MstMessageEnum.OpenTicket2, _key.ItemName), _key);

    private IEnumerator Ask(CardPackVipConfirmDialog question)
    {
        yield return OpenDialogNest(new Dialog.Element(MstMessageEnum.Confirmation, () => question));
        if (question.WithKey)
            Open(OpenType.TICKET);
        else if (question.WithCrystal || (question.Normal && State == PackState.CanOpen))
            Open(OpenType.CRISTAL);
        else if (question.Normal)
            Begin();
    }
}
