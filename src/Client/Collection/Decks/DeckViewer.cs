using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>One deck: eight cards and a tower, with its numbers where the layout has places for them.</summary>
public sealed class DeckViewer : UnitFrameList
{
    private const int DeckCardNum = 8;

    private readonly List<OwnUnitFrame> _deckUnitFrameList = [];
    private readonly OwnUnitFrame _deckTower;
    private readonly bool _hideInfo;
    private DeckEditManager? _editManager;

    /// <param name="gap">Space between the cards.</param>
    /// <param name="hideInfo">Bare cards that answer to nothing.</param>
    public DeckViewer(float gap = 16, bool hideInfo = false)
    {
        _hideInfo = hideInfo;
        for (var slot = 0; slot < DeckCardNum; slot++)
            _deckUnitFrameList.Add(MakePlace());
        _deckTower = MakePlace();
        Layout = new Row
        {
            Gap = gap, Pack = Align.Center, Align = Align.Center,
            Children = [.. _deckUnitFrameList, new Panel { Width = gap / 2 }, _deckTower],
        };
    }

    /// <summary>The eight cards in their order.</summary>
    public IReadOnlyList<OwnUnitFrame> DeckUnitFrames => _deckUnitFrameList;

    public Label? DeckName { get; init; }

    public Label? AvgCostText { get; init; }

    public Label? DrawUnitText { get; init; }

    public Label? BondUnitText { get; init; }

    /// <summary>All that tells of bond units; some leagues don't have them.</summary>
    public Element? BondUnitRoot { get; init; }

    /// <summary>Its mode decides how cards are shown, and its page which of them could be taken over.</summary>
    public void SetDeckEditManager(DeckEditManager editManager) => _editManager = editManager;

    public void ChangeDeckName(int page) => DeckName.Write("Deck {0:00}", page + 1);

    /// <param name="data">The deck.</param>
    /// <param name="showLockState">Tells which of the cards the player couldn't use.</param>
    public void SetDeckView(DeckData data, bool showLockState = false)
    {
        SetTowerView(data.Tower);
        foreach (var (slot, card) in (data.Cards ?? []).Take(DeckCardNum).Index())
            SetCardView(slot, card);
        foreach (var frame in _deckUnitFrameList.Append(_deckTower).Where(frame => frame.IsShown))
        {
            frame.StateReset();
            if (showLockState && _editManager.IsAlive())
                ShowLock(frame, _editManager.NowDeck);
        }

        ShowNumbers(data);
    }

    public void SetTowerView(TowerData? card)
    {
        _deckTower.IsShown = card is not null;
        if (card is not null)
            Show(_deckTower, card.TowerId);
    }

    /// <summary>Somebody else's tower, with the stones that he has.</summary>
    public void SetTowerView(TowerData card, int towerStone) => _deckTower.SetCard(card.TowerId, card.Level, 0, towerStone);

    public void SetCardView(int i, CardData card) => Show(_deckUnitFrameList[i], card.CardId);

    /// <summary>Somebody else's card, with the copies that he has had.</summary>
    public void SetCardView(int i, CardData card, CardCntDataModel count) =>
        _deckUnitFrameList[i].SetCard(card.CardId, card.Level, 0, (int)count.TotalCnt);

    public bool Contains(OwnUnitFrame frame) => frame == _deckTower || _deckUnitFrameList.Contains(frame);

    /// <summary>Lifts the card that the player has chosen, and no other.</summary>
    public void ShowPicked(long? id)
    {
        foreach (var frame in _deckUnitFrameList.Append(_deckTower))
            frame.ShowPicked(frame.Id == id);
    }

    private OwnUnitFrame MakePlace()
    {
        var frame = MakeFrame(hasProgress: false);
        if (!_hideInfo)
            return frame;

        frame.HideDetail();
        frame.SetHoldCallback(null);
        frame.SetPreventTouchCallback(true);
        frame.SetPreventReleaseCallback(true);
        frame.SetPreventDeselectCallback(true);
        return frame;
    }

    private void Show(OwnUnitFrame frame, long id)
    {
        SetCard(frame, id, _editManager);
        frame.SetMasteryMode(_editManager.IsAlive() && _editManager.IsMasteryMode);
    }

    /// <summary>What is in the player's deck already can be used all the same.</summary>
    private static void ShowLock(OwnUnitFrame frame, DeckData deck)
    {
        if (MasterdataManager.Get<MstCardRecord>(frame.Id) is not { } card)
            return;

        var state = CardCalcurator.CheckCanUseDeck(card, deck);
        frame.SetLockState(state == CardCalcurator.LockState.InDeck ? CardCalcurator.LockState.UnLock : state);
    }

    private void ShowNumbers(DeckData data)
    {
        AvgCostText.Write(data.GetAverageCost().ToString("0.#", CultureInfo.InvariantCulture));
        var rule = DeckCalcurator.RuleOf(UserDataSingleton.Instance.userData.LeagueId);
        DrawUnitText.Write(Share(data.GetDrawUnitNum(), rule?.DrawcardLimit ?? DeckCardNum));
        BondUnitText.Write(Share(data.GetBondsUnitNum(), rule?.BondscardLimit ?? DeckCardNum));
        BondUnitRoot.Appear(rule is not { BondscardLimit: 0 });
    }

    /// <summary>A full share is red.</summary>
    private static string Share(int count, int limit) => $"<color={(count < limit ? "white" : "red")}>{count}</color>/{limit}";
}
