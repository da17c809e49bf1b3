/*
 * Runs the choice between two candidate cards, from showing them to handing on the drawn items.
 * Play fills both sides and waits until the button handlers have set _selectCardId and _confirm;
 * Send then passes the id to the server and puts the reply's items into CardPackOpenManager.
 * IsMade stays false when there was nothing to choose or the server refused, so it tells the
 * outcome once Play has ended.
 */
namespace Qel.Client.App;

/// <summary>
/// Offers two cards before a pack opens: the player takes one of them. The server then draws the rest of the pack.
/// </summary>
public sealed partial class ChoicePackSelectView : QelElement
{
    private bool _confirm;
    private long _selectCardId;
    private long _cardId1;
    private long _cardId2;

    /// <summary>What is in the pack has been handed on. Otherwise the choice is still open.</summary>
    public bool IsMade { get; private set; }

    /// <summary>Ends when the view has gone.</summary>
    public IEnumerator Play()
    {
        // Without a user, choice data or at least two ids the routine ends here; ids beyond the
        // second are ignored.
        if (DataManager.Instance.User?.ChoiceData is not { CardIdList: [var first, var second, ..] } data)
            yield break;

        SnsButtonManager.Covers.AddReference(this);
        Audio.Se.Play(Audio.SeConstants.se_choice);
        Audio.Voice.Play(Audio.VoiceConstants.voice_choice);
        (_cardId1, _cardId2) = (first, second);
        _confirmButton.SetEnable(false);
        SetUi(_left, data, first);
        SetUi(_right, data, second);
        yield return Wait.Until(() => _confirm);
        yield return Send();
        // The animation that OnConfirmButton began runs during the request, so the slower of the
        // two decides when the view goes. A refusal comes through here too.
        yield return Wait.Until(() => _animator.State == End);
        SceneObject.Destroy();
    }

    public void OnSelectLeft() => Select(_cardId1, "Left01");

    public void OnSelectRight() => Select(_cardId2, "Right02");

    public void OnConfirmButton()
    {
        // An id of 0 means that no card is selected yet.
        if (_confirm || _selectCardId == 0)
            return;

        _animator.Play(_selectCardId == _cardId1 ? "LeftGet01" : "RightGet01");
        _confirmButton.SetEnable(false);
        _confirm = true;
    }

    private void Select(long cardId, string state)
    {
        // Send reads the id only after Play has resumed, so it must not change once confirmed.
        if (_confirm)
            return;

        _animator.Play(state);
        _selectCardId = cardId;
        _confirmButton.SetEnable(true);
    }

    private static void SetUi(Candidate candidate, ChoiceData data, long cardId)
    {
        if (ShopDataSingleton.GetCardPackData(data.CardpackId) is not { } pack
            || MasterdataManager.Get<MstCardRecord>(cardId) is not { } card)
        {
            return;
        }

        var (level, total) = (Math.Max(1, HomeDataManager.GetCardLevel(cardId)), CardCalcurator.GetCardCountTotal(cardId));
        var count = ChoicePackUI.GetChoiceCardCount(pack, card.Rarity);
        candidate.Cell.SetChoice(card, new() { ItemId = -1, GetCount = count, PrevTotalCount = total, Level = level });
        candidate.Cell.NeedUpdateGauge();
        candidate.Whole.Set(card, level, count, total);
        candidate.Ground.Color = ColorManager.Instance.GetColor("Rarity", card.Rarity);
    }

    /// <summary>Only what the server has really drawn is shown.</summary>
    private IEnumerator Send()
    {
        var choice = DataManager.Instance.SendRequestCardPackChoice(_selectCardId);
        yield return choice;
        if (choice.IsRefused)
        {
            yield return choice.TellRefusal();
            yield break;
        }

        // Set before IsMade, so whoever sees the flag finds the items. A reply without items gives
        // an empty list and still counts as made.
        CardPackOpenManager.Instance.Items = choice.Reply?.LottedItems ?? [];
        IsMade = true;
    }
}
