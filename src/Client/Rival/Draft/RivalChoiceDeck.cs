using System.Globalization;

namespace Qel.Client.App;

/// <summary>Builds a deck out of what is on offer, one card after another. A complete one can only be looked at.</summary>
public sealed partial class RivalChoiceDeck : QelElement
{
    private const int TotalDeckNum = 9;
    private const int MaxChoiceNum = 3;

    private readonly RivalDeckOrganization _deckOrganizer = new();
    private int _curSelectUnitIdx;
    private RivalChoiceDeckUnitItem? _curChoice;
    private int _fixLevel = 1;
    private int _totalCost;
    private int _totalDeckNum;
    private Action? _editEndCallback;

    /// <summary>Names the rule that tells at which level all cards are.</summary>
    public void Init(int deckRuleId) =>
        _fixLevel =
            MasterdataManager.Get<MstRivalDeckRuleRecord>(deckRuleId) is { Type: MstRivalDeckRuleTypeEnum.CHICE } rule
            && MasterdataManager.Get<MstDeckRuleRecord>(rule.MstDeckRuleId) is { } deckRule
                ? Math.Max(1, deckRule.CardLevelFixed)
                : 1;

    public void StartChoiceDeckSelect(Action finish)
    {
        _editEndCallback = finish;
        _deckOrganizer.Initialize();
        ShowDeck();
        _choiceDeckRoot.IsShown = !_deckOrganizer.IsChoiceComplete;
        _okButton.SetEnable(_deckOrganizer.IsChoiceComplete);
        if (!_deckOrganizer.IsChoiceComplete)
        {
            for (var i = 0; i < MaxChoiceNum; i++)
                _choiceDeck[i].Init(RivalChoiceDeckUnitItem.ItemType.ChoiceDeck, i, OnTouchChoiceDeck);
            StartSelectNextDeck();
        }

        StartRoutine(PlayAnimation("Rival_ChoiceDeck_in01", done: null));
    }

    public void OnTouchChoiceDeck(RivalChoiceDeckUnitItem item)
    {
        if (_curChoice == item)
            return;

        _curChoice.IfAlive()?.DeselectCurChoice();
        Audio.Se.Play(Audio.SeConstants.se_tap);
        (_curChoice, _deckOrganizer.CurrentSelection) = (item, item.CardId);
        _myDeck[_curSelectUnitIdx].SetUnit(item.CardId, _fixLevel);
        UpdateDeckInfo();
        _okButton.SetEnable(true);
    }

    public void OnTouchUnit(RivalChoiceDeckUnitItem item) => Audio.Se.Play(Audio.SeConstants.se_tap);

    /// <summary>There is nothing to confirm in a complete deck.</summary>
    public void OnTouchOK()
    {
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        if (_deckOrganizer.IsChoiceComplete)
        {
            FinishChoiceDeck();
            return;
        }

        if (!_curChoice.IsAlive())
            return;

        var cost = _curChoice.Cost;
        _curChoice.DeselectCurChoice();
        _curChoice = null;
        _touchBlock.IsShown = true;
        StartRoutine(Send(cost));
    }

    /// <summary>Whoever leaves the page is back at the last pick that he has confirmed.</summary>
    protected override void OnDisabled() => (_curChoice, _editEndCallback, _touchBlock.IsShown) = (null, null, false);

    private void ShowDeck()
    {
        (_totalCost, _totalDeckNum, _curChoice) = (0, 0, null);
        for (var i = 0; i < TotalDeckNum; i++)
            _myDeck[i].Init(RivalChoiceDeckUnitItem.ItemType.MyDeck, i, OnTouchUnit);
        if (_deckOrganizer.GetChosenTowerData() is { } tower)
            _myDeck[0].SetTower(tower);
        for (var i = 1; i < TotalDeckNum; i++)
        {
            if (_deckOrganizer.GetChosenCardData(i - 1) is not { } card)
                continue;

            _myDeck[i].SetCard(card);
            (_totalCost, _totalDeckNum) = (_totalCost + _myDeck[i].Cost, _totalDeckNum + 1);
        }

        UpdateDeckInfo();
    }

    /// <summary>What the cards cost on average, with the one that lies there to be confirmed.</summary>
    private void UpdateDeckInfo()
    {
        var added = _curChoice.IfAlive()?.Cost ?? 0;
        var (count, cost) = (_totalDeckNum + (added > 0 ? 1 : 0), _totalCost + added);
        var average = count < 1 ? 0 : MathF.Round((float)cost / count * 10 + 0.1f) / 10;
        _txtCostAvg.Text = average.ToString("#.#", CultureInfo.InvariantCulture);
    }

    private void StartSelectNextDeck()
    {
        var unit = _deckOrganizer.CurrentChoiceUnit!; // the deck isn't complete
        (_curChoice, _curSelectUnitIdx) = (null, unit.Index);
        _pick.Text = TellPick(unit.Tag);
        _myDeck[_curSelectUnitIdx].SetSelectingEffect(true);
        for (var i = 0; i < MaxChoiceNum; i++)
        {
            _choiceDeck[i].IsShown = _choiceArrow[i].IsShown = i < unit.CardId.Count;
            if (i < unit.CardId.Count)
                _choiceDeck[i].SetUnit(unit.CardId[i], _fixLevel);
        }

        _okButton.SetEnable(false);
    }

    private IEnumerator Send(int cost)
    {
        var (place, wasRefused) = (_curSelectUnitIdx, RivalManager.Instance.ChoiceDeckData);
        yield return _deckOrganizer.GetDataFromServer();
        _touchBlock.IsShown = false;
        if (ReferenceEquals(wasRefused, RivalManager.Instance.ChoiceDeckData))
        {
            ShowDeck();
            StartSelectNextDeck();
            yield break;
        }

        if (cost > 0)
            (_totalCost, _totalDeckNum) = (_totalCost + cost, _totalDeckNum + 1);
        _myDeck[place].SetSelectingEffect(false, withEmptyFrame: true);
        if (_deckOrganizer.IsChoiceComplete)
            FinishChoiceDeck();
        else
            StartSelectNextDeck();
        yield return null;
    }

    private void FinishChoiceDeck() => StartRoutine(PlayAnimation("Rival_ChoiceDeck_out01", _editEndCallback));

    private IEnumerator PlayAnimation(string state, Action? done)
    {
        _touchBlock.IsShown = true;
        _anim.Play(state, 0);
        yield return null;
        yield return Wait.Until(() => RivalUtil.IsEndAnim(_anim, state));
        _touchBlock.IsShown = false;
        done?.Invoke();
    }
}
