using System.Globalization;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>All about a card: how strong it is, what it draws and who it is. Here the player raises it.</summary>
public sealed partial class UnitInfoDialog : DialogContents<UnitInfoDialog.State>
{
    private MstCardRecord _card = new();
    private Opener _opener;
    private int _cardLevel = 1;
    private int _firstPage;
    private bool _canLvUp;
    private bool _noGold;
    private bool _isLevelUpDisabled;

    public enum State
    {
        Init,
        Load,
        Wait,
        DrawInfo,
        Feature,
        NicePlay,
        LevelUp,
        LevelChange,
    }

    public enum TabList
    {
        Top,
        Draw,
        Feature,
        Niceplay,
    }

    /// <summary>Who shows the card, and what for.</summary>
    public enum Opener
    {
        Collection,

        /// <summary>It can be bought.</summary>
        Shop,

        /// <summary>A league brings it; the player may not have it.</summary>
        League,

        /// <summary>One of a deck that can be chosen.</summary>
        Choice,

        /// <summary>A unit of the player's team.</summary>
        Bonds,
    }

    /// <summary>After every level-up.</summary>
    public Action? LevelUpAction { get; set; }

    /// <summary>Raises the card in place of the server, as the tutorial does.</summary>
    public Action<MstCardRecord>? StagedLevelUp { get; set; }

    public bool IsShopUnitDialog => _opener == Opener.Shop;

    /// <summary>A level-up is on its way.</summary>
    public bool IsBlockClose { get; private set; }

    public OvButton ButtonLevelUp => _lvUpButton;

    public StatusList UnitStatusRoot => _unitStatusRoot;

    private int OwnLevel => CardCalcurator.GetLevel(_card);

    /// <summary>Shows a card at the player's own level. The window closes for cards that nobody may know of yet.</summary>
    public void Init(long id, Opener opener = Opener.Collection, int firstPage = 0)
    {
        if (HomeDataManager.Instance.GetCardData(id) is null && opener != Opener.League)
            Close();
        else
            Init(id, HomeDataManager.GetCardLevel(id), opener, firstPage);
    }

    /// <summary>Shows a card at any level. It can be raised only at the player's own.</summary>
    public void Init(long id, int level, Opener opener = Opener.Collection, int firstPage = 0)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is not { } card)
        {
            Close();
            return;
        }

        (_card, _opener, _firstPage) = (card, opener, firstPage);
        _tabListManager.LockTab = true;
        ShowLevel(level);
        Next(State.Load);
    }

    /// <summary>Shows a unit of the player's team.</summary>
    public void Init(TeamUnitData teamUnitData, int firstPage = 0) =>
        Init(
            teamUnitData.UnitId,
            HomeDataManager.Instance.GetCardData(teamUnitData.UnitId)?.Level ?? teamUnitData.Lv,
            Opener.Bonds, firstPage);

    /// <summary>The card is only looked at, also after a look at other levels.</summary>
    public void DisableLevelUp()
    {
        (_isLevelUpDisabled, _canLvUp) = (true, false);
        ShowLevelUp();
    }

    public void SetShopButtonInfo(MstItemEnum paymentType, int price, bool isEnough) =>
        _purchase.Show(ShopUtil.GetPurchaseButtonText((long)paymentType), paymentType, price, isEnough);

    public void SetReinforceBondsUnitButtonInfo(bool canLvUp, int possessionEnergy, int requireEnergy)
    {
        if (canLvUp)
        {
            _purchase.Show(
                Message.Get(MstMessageEnum.ConfirmLevelUpTitle), MstItemEnum.BONDSUNITBAIT,
                requireEnergy, possessionEnergy >= requireEnergy);
        }
    }

    public void ClearStatus() => _unitStatusRoot.Clear();

    public override bool OnPushClose() => !IsBlockClose;

    /// <summary>The card is there as soon as the window comes.</summary>
    public override void UpdateInOpen() => StepStates();

    public void OnTapLevelUp() => Begin(State.LevelUp);

    public void OnTapLevelChange() => Begin(State.LevelChange);

    public void OpenModelStudioDialog() => ModelStudioManager.OpenDialog(_card.Id);

    protected override void OnAwake() => _tabListManager.OnChangeTab.AddListener(OnChangeTab);

    private void OpenWeb() => WebViewManager.Show(Message.Get(MstMessageEnum.WebUrl) + _card.WebUrl);

    private void OnChangeTab(int tab)
    {
        if (CurrentState != State.Init)
        {
            Next((TabList)tab switch
            {
                TabList.Draw => State.DrawInfo,
                TabList.Feature => State.Feature,
                TabList.Niceplay => State.NicePlay,
                _ => State.Wait,
            });
        }
    }

    /// <summary>Nothing else can begin until it has ended.</summary>
    private void Begin(State state)
    {
        if (CurrentState != State.Wait)
            return;

        _tabListManager.LockTab = true;
        Next(state);
    }

    private void ShowLevel(int level)
    {
        HomeDataManager.Instance.CheckLevelUp(_card.Id, out _noGold, out _canLvUp);
        _cardLevel = Math.Max(1, level);
        _canLvUp &= _opener is Opener.Collection && level == OwnLevel && !_isLevelUpDisabled;
        ShowViews();
        ShowLevelUp();
    }

    private void ShowViews()
    {
        var isTower = _card.IsTower();
        _tabListManager.SetActiveTab((int)TabList.Draw, _card.IsDraw());
        _tabListManager.SetActiveTab((int)TabList.Niceplay, _opener == Opener.Collection && !isTower && UnitInfoDialogNicePlay.IsOpen);
        _towerResourceRoot.IsShown = isTower && _opener != Opener.Choice;
        _enableLevelSelectButton.IsShown = _opener == Opener.Collection;
        _webButton.IsShown = TutorialManager.IsFinished() && !_card.WebUrl.IsNullOrEmpty();
    }

    /// <summary>The level-up has three forms: possible, too dear, and not yet.</summary>
    private void ShowLevelUp()
    {
        var hasNext = !_isLevelUpDisabled && _cardLevel == OwnLevel && !_card.IsLevelMax(_cardLevel);
        var isOffered = _opener == Opener.Collection && hasNext;
        _lvUpButton.IsShown = isOffered && _canLvUp && !_noGold;
        _lvUpButtonNoGold.IsShown = isOffered && _canLvUp && _noGold;
        _lvUpButtonCant.IsShown = isOffered && !_canLvUp;
        _cardExpRoot.IsShown = CardCalcurator.IsOwned(_card) && _opener != Opener.Choice && (hasNext || _opener == Opener.Shop);
    }

    private IEnumerator Load()
    {
        ShowData();
        _portrait.Show(_card);
        _tabListManager.LockTab = false;
        _tabListManager.ChangeTab(_firstPage);
        yield return null;
    }

    private void ShowData()
    {
        _name.Text = _card.Name ?? "";
        _level.Text = Words.Of("レベル") + " " + Write(_cardLevel);
        _cardUi.Set(
            _card, _cardLevel, 0,
            _card.IsTower() ? CardCalcurator.GetLowTowerStoneNum() : CardCalcurator.GetCardCountTotal(_card.Id));
        _towerResource.Text = "x" + Write(CardCalcurator.GetLowTowerStoneNum());
        HomeDataManager.GetCardLvUpData(_card.Id, _cardLevel, out _, out _, out var gold);
        foreach (var price in _lvUpGold)
            price.Show(gold, _canLvUp ? MasterdataManager.Get<MstExpCardGrowRecord>(_cardLevel + 1)?.Exp ?? 0 : 0);
    }

    private IEnumerator Wait()
    {
        if (_unitStatusRoot.IsEmpty)
            ShowStatus();
        _tabListManager.LockTab = false;
        yield return null;
    }

    private void ShowStatus() => _unitStatusRoot.Fill(rows => UnitStatusCollector.ShowAllStatus(rows, _card.Id, _cardLevel, _canLvUp));

    private IEnumerator DrawInfo()
    {
        _drawInfo.Init(_card.Id);
        _drawInfo.InitStatus(_card.Id, _cardLevel, _canLvUp);
        Next(State.Wait);
        yield break;
    }

    private IEnumerator Feature()
    {
        _featureInfo.Init(_card.Id);
        Next(State.Wait);
        yield break;
    }

    private IEnumerator NicePlay()
    {
        _nicePlay.Init(_card);
        Next(State.Wait);
        yield break;
    }

    private static string Write(float number) => number.ToString(CultureInfo.InvariantCulture);
}
