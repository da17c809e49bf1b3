/*
 * Runs the workshop page. Init(topData) stores the data and enters the state Init, whose routine
 * fills the page, tells of a changed machine level and goes on to Idle; Idle waits for the next
 * period and starts over with fresh data. Crafting and opening the pot run as routines beside
 * these states: they show the cover, ask the server and bring the page up to date. While the cover
 * is shown IsBusy holds back touches, the back key and the change of period, so each way out of
 * such a routine must take it off. Failures end in Fail, which closes the page.
 */
using Qel.Shared.Constants.Common;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>
/// The workshop of a team. Tovrin eats cards that nobody needs and makes craft cards of them; what he drips fills the team's pot,
/// which everybody may open once it is full.
/// </summary>
public sealed partial class TeamCraftManager : QelElement, IStateOwner<TeamCraftManager.State>
{
    private const int MostShown = 99999;

    private readonly StateMachine<State> _fsm = new(State.Awake);
    private TeamTopData _topData = new();
    /// <summary>
    /// Empty means that nothing is chosen. Take fills it, InitializeInfos empties it, and a craft
    /// sends what is in it.
    /// </summary>
    private TeamCraftCardSelector.SelectCardData[] _selectCards = [];

    public enum State
    {
        Awake,
        Init,
        LevelUp,
        Idle,
    }

    /// <summary>
    /// The events hand their subscribers straight to the buttons, so the page's own handlers from
    /// OnCreated and those from outside hang on the same click.
    /// </summary>
    public event Action? CloseButtonEvent { add => _closeButton.Clicked += value; remove => _closeButton.Clicked -= value; }

    public event Action? CraftBoxButtonEvent
    {
        add => _craftBoxInfo.BoxButton.Clicked += value;
        remove => _craftBoxInfo.BoxButton.Clicked -= value;
    }

    public event Action? OpenButtonEvent
    {
        add => _craftBoxInfo.OpenButton.Clicked += value;
        remove => _craftBoxInfo.OpenButton.Clicked -= value;
    }

    public event Action? LevelInfoButtonEvent
    {
        add => _craftBoxInfo.LevelInfoButton.Clicked += value;
        remove => _craftBoxInfo.LevelInfoButton.Clicked -= value;
    }

    public event Action? CardSelectButtonEvent
    {
        add => _cardCraftInfo.SelectButton.Clicked += value;
        remove => _cardCraftInfo.SelectButton.Clicked -= value;
    }

    public event Action? CardCreateButtonEvent
    {
        add => _cardCraftInfo.CreateButton.Clicked += value;
        remove => _cardCraftInfo.CreateButton.Clicked -= value;
    }

    public event Action? RuleInfoButtonEvent
    {
        add => _cardCraftInfo.RuleInfoButton.Clicked += value;
        remove => _cardCraftInfo.RuleInfoButton.Clicked -= value;
    }

    /// <summary>Something happens, and nothing can be touched until it is over.</summary>
    public bool IsBusy => _cover.IsShown;

    private static TeamSceneParameters Team => TeamSceneParameters.Instance;

    /// <param name="callback">The page has begun to come in.</param>
    public void Show(Action? callback = null)
    {
        IsShown = true;
        // Leave and OnDestroyed give back all references of this page, however many calls of Show
        // have added.
        BackKey.Bans.AddReference(this);
        StartRoutine(ShowRoutine());

        IEnumerator ShowRoutine()
        {
            Play(AnimState.In);
            yield return null;
            callback?.Invoke();
        }
    }

    public void Init(TeamTopData topData)
    {
        _topData = topData;
        _fsm.Next(State.Init);
    }

    public void Hide()
    {
        StartRoutine(HideRoutine());

        IEnumerator HideRoutine()
        {
            Play(AnimState.Out);
            // Without this frame NormalizedTime could still speak of the motion before, and the
            // page would vanish at once.
            yield return null;
            yield return Wait.Until(() => _topAnimator.NormalizedTime >= 1);
            Leave();
        }
    }

    public void HideImmediate()
    {
        // Starts Out at its end. Play sets _isLeaving and Leave clears it, so Leave has to come
        // second.
        Play(AnimState.Out, 1);
        Leave();
    }

    protected override void OnCreated()
    {
        // The private routines Init and Idle are called nowhere by name; they are reached through
        // this registration, by the states they are named after.
        _fsm.SearchAndRegisterRoutine(this);
        CloseButtonEvent += Hide;
        OpenButtonEvent += () => StartRoutine(ObtainCraftBoxReward());
        LevelInfoButtonEvent += OpenLevelInfo;
        CardSelectButtonEvent += OpenCardSelector;
        CardCreateButtonEvent += CardCreate;
        RuleInfoButtonEvent += () => this.OpenTeamWindow(new Dialog.Element<TeamDialogCraftExchangeRule>(
            MstMessageEnum.CraftRuleInformationTitle, () => new TeamDialogCraftExchangeRule())
        { ContentsInit = rule => rule.Initialize() });
    }

    protected override void OnUpdate()
    {
        _fsm.Update();
        // Goes through the close button, so everything that hangs on its click runs, not Hide
        // alone. BackKey is asked last and only when the page may close.
        if (!_isLeaving && !IsBusy && BackKey.Push())
            _closeButton.Click();
    }

    protected override void OnDestroyed()
    {
        BackKey.Bans.RemoveReferenceAll(this);
        base.OnDestroyed();
    }

    private void Leave()
    {
        (_isLeaving, _cover.IsShown, IsShown) = (false, false, false);
        BackKey.Bans.RemoveReferenceAll(this);
    }

    private IEnumerator Init()
    {
        InitializeInfos();
        var team = _topData.BasicData!; // whoever shows the page has it
        var level = MasterdataManager.Get<MstCraftmachineRecord>(team.Craftmachine?.Id ?? 0)?.Lv ?? 0;
        yield return Team.GetCatLevelStatus(team.TeamId, level) switch
        {
            TeamSceneParameters.PurrwickLevelStatus.Upped =>
                Tell(MstMessageEnum.CraftTopTovrinLevelUpTitle, Audio.SeConstants.se_stagerank_up),
            TeamSceneParameters.PurrwickLevelStatus.Downed =>
                Tell(MstMessageEnum.CraftTopTovrinLevelDownTitle, Audio.SeConstants.se_stagerank_down),
            _ => null,
        };
        // Comes after the comparison above, so that the next Init compares with this level.
        Team.UpdateConfigCatLevel(team.TeamId, level);
        yield return null;
        _fsm.Next(State.Idle);
    }

    /// <summary>With each period of the machine the page begins anew. What was chosen for it would bring something else now.</summary>
    private IEnumerator Idle()
    {
        // A craft, the way out and open dialogs are let finish first. A dialog can therefore
        // outlive its period, which is why CardCreate's Create asks for the period again.
        yield return Wait.Until(() => !Team.IsOfThisPeriod && !IsBusy && !_isLeaving && !DialogManager.IsOpen());
        _cover.IsShown = true;
        yield return Refresh(() =>
        {
            _cover.IsShown = false;
            ModelessManager.ShowMessage(Words.Of("ラッキーカードが かわりました！"));
            _fsm.Next(State.Init);
        });
    }

    /// <summary>Each title's message follows it.</summary>
    private IEnumerator Tell(MstMessageEnum title, Audio.SeConstants sound)
    {
        // Not an iterator: the sound plays as soon as Tell is called, and what comes back is the
        // window's routine to wait for.
        Audio.Se.Play(sound);
        return this.ShowTeamWindow(new Dialog.Element(title, title + 1).Ok());
    }

    /// <summary>
    /// Overwrites Pot and drops the chosen cards, so whoever still needs either must take it
    /// before.
    /// </summary>
    private void InitializeInfos()
    {
        _craftBoxInfo.Initialize(_topData);
        _cardCraftInfo.Initialize(_topData);
        _selectCards = [];
        _craftBoxInfo.Tovrin.Now = _topData.BasicData is { CraftcardCreateCnt: > 0 } ? TovrinView.Mood.Full : TovrinView.Mood.Calm;
        ShowPossessions();
    }

    private void ShowPossessions()
    {
        // The kinds count from 1, so label 0 shows kind 1. A negative number shows as 0, and
        // 123456 as 99999.
        for (var i = 0; i < _craftCardPossessions.Length; i++)
            _craftCardPossessions[i].Text = Digits(Math.Clamp(UserDataSingleton.Instance.userData.GetCraftCard(i + 1), 0, MostShown));
    }

    private void OpenCardSelector()
    {
        var question = new Dialog.Element<TeamCraftCardSelector>(MstMessageEnum.SelectCard, () => new TeamCraftCardSelector())
        {
            ContentsInit = selector => selector.Initialize(_selectCards, _topData.BasicData?.LuckyCardIds ?? []),
        };
        // Shown is read only when OK is pressed. After a cancel the earlier choice stays.
        this.OpenTeamWindow(question.Cancel().Ok(_ => Take(question.Shown.GetSelectData()), seName: "se_fix_01"));
    }

    /// <summary>
    /// An empty selection is taken too and puts desk and Tovrin back to State01 and Calm.
    /// </summary>
    private bool Take(TeamCraftCardSelector.SelectData selection)
    {
        _selectCards = selection.SelectCards;
        _cardCraftInfo.SetupCardSelectArea(_selectCards, selection.PageRarity, _topData);
        _cardCraftInfo.PlayCraftAnimation(_selectCards.Length > 0 ? CardCraftInfo.AnimState.State02 : CardCraftInfo.AnimState.State01, 1);
        _craftBoxInfo.Tovrin.Now = _selectCards.Length > 0 ? TovrinView.Mood.Hungry : TovrinView.Mood.Calm;
        return true;
    }

    private void OpenLevelInfo() => this.OpenTeamWindow(new Dialog.Element<TeamDialogCraftLevelInfo>(
        MstMessageEnum.TovrinLvInfoTitle, () => new TeamDialogCraftLevelInfo())
    { ContentsInit = info => info.Initialize(_topData) });

    private void CardCreate()
    {
        // Nothing is sent without a choice. If cards were already made, the message gives the time
        // to the next reset, else it asks for a choice.
        if (_selectCards.Length == 0)
        {
            Audio.Se.Play(Audio.SeConstants.se_cannot);
            var now = TimeUtil.ServerTime;
            ModelessManager.ShowMessage(_topData.BasicData is { CraftcardCreateCnt: > 0 }
                ? TeamUtility.WriteWait(AppTimeUtil.GetNextCraftMachineResetTime(now) - now)
                : Message.Get(MstMessageEnum.CraftCreatePleaseSelectMessage));
            return;
        }

        Audio.Se.Play(Audio.SeConstants.se_tap);
        var question = new Dialog.Element(
            MstMessageEnum.CraftCreateConfirmTitle, MstMessageEnum.CraftCreateConfirmMessage);
        this.OpenTeamWindow(question.Cancel().Ok(Create, "se_fix_01"));

        bool Create(Dialog _)
        {
            if (Team.IsOfThisPeriod && _selectCards.Length > 0) // else the page begins anew, or just has
                StartRoutine(CardCreateExecute());
            return true;
        }
    }

    /// <summary>The cards fly while the server counts. What they bring is what it says.</summary>
    private IEnumerator CardCreateExecute()
    {
        _cover.IsShown = true;
        // Runs beside the requests, so each failure has to stop it before Fail.
        var feeding = StartRoutine(_cardCraftInfo.Feed(_craftBoxInfo.Tovrin));
        // A card with Id 7 and Count 3 is sent as 7, 7, 7.
        var cards = _selectCards.SelectMany(card => Enumerable.Repeat((int)card.Id, card.Count));
        var craft = DataManager.Instance.SendTeamCreateCraftCardRequest([.. cards]);
        yield return craft;
        if (craft.IsRefused)
        {
            StopRoutine(feeding);
            yield return Fail(craft.Reply);
            yield break;
        }

        ProtocolCmdAppGetTeamDataResponse? response = null;
        yield return Team.SendGetTeamData(reply => response = reply, isForce: true);
        if (response?.IsSucceededResponse() != true)
        {
            StopRoutine(feeding);
            yield return Fail(response);
            yield break;
        }

        // The replies may be faster than the cards. A feeding that is null counts as over.
        yield return Wait.Until(() => feeding is not { IsOver: false });
        var earned = craft.Reply!.EarnedItems ?? []; // it isn't refused
        yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
        {
            ItemList = Merge(earned), Title = Message.Get(MstMessageEnum.ItemGet), EffectFlag = true,
        });
        var points = CraftMachineRules.PointsOf(earned, MasterdataManager.All<MstCraftcardCountCoefficientRecord>());
        // Must be taken before InitializeInfos replaces it, as FillPot counts up from it.
        var before = _craftBoxInfo.Pot;
        _topData = Team.TopData!; // it was just brought
        InitializeInfos();
        if (points > 0)
            yield return _craftBoxInfo.FillPot(before, points);
        if (craft.Reply.IsPlayerLevelUp)
            yield return SpecialPerformanceManager.Instance.PlayerLvUpPerformanceAsync(0);
        _cover.IsShown = false;
        // Init runs once more, and with it the check whether the machine changed its level.
        _fsm.Next(State.Init);
    }

    /// <summary>Things that come several times are shown once.</summary>
    private static List<ItemModel> Merge(IEnumerable<ItemModel> items) =>
    [
        .. from item in items
           group item by (item.ItemType, item.ItemId, Sold: item.AutoSaleTargetItemId()) into same
           let first = same.First()
           select new ItemModel
           {
               // 2 and 3 of one item become one entry of 5; the other values come from the first.
               // Items with different auto-sale targets stay apart.
               ItemType = first.ItemType, ItemId = first.ItemId, ItemCount = same.Sum(item => item.ItemCount),
               Tag = first.Tag, SubParamDic = first.SubParamDic,
           },
    ];

    private IEnumerator ObtainCraftBoxReward()
    {
        _cover.IsShown = true;
        var request = DataManager.Instance.SendTeamInkPotOpenRequest();
        yield return request;
        if (request.IsRefused)
        {
            yield return Fail(request.Reply);
            yield break;
        }

        var manager = CardPackOpenManager.Instance;
        // All three values are set before PlayScene. The path takes its type from the pot that was
        // opened, as Refresh has not yet brought newer data.
        manager.Items = request.Reply?.RewardItems ?? [];
        manager.OpenType = CardPackOpenManager.OpenTypeEnum.CraftBox;
        manager.TreasureModelPath = $"3D/TreasureBox/TreasureCtaft{_craftBoxInfo.Pot.Type:00}_01";
        yield return manager.PlayScene();
        if (!Team.IsOfThisPeriod)
        {
            _cover.IsShown = false; // the page begins anew now
            yield break;
        }

        // Only the pot and the purse are filled anew, so the chosen cards stay.
        yield return Refresh(() =>
        {
            _craftBoxInfo.Initialize(_topData);
            ShowPossessions();
            _cover.IsShown = false;
        });
    }

    /// <summary>Asks again for what the page shows.</summary>
    private IEnumerator Refresh(Action refreshed)
    {
        ProtocolCmdAppGetTeamDataResponse? response = null;
        // If no reply arrives, response stays null and counts as a failure.
        yield return Team.SendGetTeamData(reply => response = reply, isForce: true);
        if (response?.IsSucceededResponse() != true)
        {
            yield return Fail(response);
            yield break;
        }

        _topData = Team.TopData!; // it was just brought
        // Runs only after success and once _topData is new, as the callers read it. On failure
        // Fail takes off the cover in their stead.
        refreshed();
    }

    /// <summary>The page closes, as nobody knows how things stand.</summary>
    private IEnumerator Fail(ProtocolCmdAppResponse? response)
    {
        yield return TeamUtility.ShowErrorDialog(response);
        _cover.IsShown = false;
        _closeButton.Click();
    }
}
