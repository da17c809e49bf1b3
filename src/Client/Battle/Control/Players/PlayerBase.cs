namespace Qel.Client.App;

/// <summary>Ties a slot of the battle to its parts of the HUD. What happens is up to the simulation.</summary>
public abstract class PlayerBase(PlayerBase.PlayerRole role, PlayerBase.PlayerPosition position)
{
    private UserInfo _userInfo = null!; // bound by Init
    private UserInfo _supportUserInfo = null!; // bound by Init

    public enum PlayerRole
    {
        /// <summary>Plays here.</summary>
        Local,

        /// <summary>Plays elsewhere, or has played.</summary>
        Network,
        Cpu,
        None,
    }

    public enum PlayerPosition
    {
        Front1,
        Front2,
        Back1,
        Back2,
    }

    public PlayerRole Playerrole => role;

    public PlayerPosition Playerposition => position;

    public PlayerType Playertype { get; private set; }

    public int UseMP => MpGaugeBase.UseMp;

    protected DeckBase Deck { get; private set; } = null!; // bound by Init

    protected MpGaugeBase MpGaugeBase { get; private set; } = null!; // bound by Init

    /// <summary>Binds the slot's parts of the HUD.</summary>
    public virtual void Init(PlayerType playerType)
    {
        Playertype = playerType;
        _userInfo = UserInfoManager.Instance.GetUserInfo(playerType);
        _supportUserInfo = UserInfoManager.Instance.GetSupportUserInfo(playerType);
        Deck = DeckManager.Instance.GetDeck(playerType);
        MpGaugeBase = MpGaugeManager.Instance.GetMpGauge(playerType);
        MpGaugeBase.Init(playerType == GameManager.Instance.MyPlayerType);
        if (MpGaugeBase is MpGauge gauge)
            ListenTo(gauge);
    }

    public virtual void OnFocus(bool hasFocus) { }

    public virtual void OnSuspend() { }

    public virtual void OnResume() { }

    public virtual void OnDestroy() { }

    public virtual bool IsCardSelect() => false;

    public virtual void SetInputFilter(PlayerInputFilter value) { }

    public virtual void RemoveInputFilter() { }

    public virtual void ReleaseInputData() { }

    public virtual void RefuseDeploy(MstCardEnum card) { }

    /// <summary>Once a frame, with battle seconds.</summary>
    public virtual void UpdateBattle(float deltaTime) => Deck.UpdateBattle(deltaTime, GetMp());

    /// <summary>The simulation has run anew.</summary>
    public virtual void ResetBattleObject() => Deck.ResetBattleObject();

    public void SetUserInfo(bool isPlayer, UserData userData) => _userInfo.Init(isPlayer, userData);

    public void SetCards(IReadOnlyList<CardBase.Data> cards) => Deck.SetCard(cards);

    public void SetMp(float mp) => MpGaugeBase.SetMp(mp);

    public float GetMp() => MpGaugeBase.GetMp();

    public void AddUseCard(MstCardEnum value) => Deck.AddUseCard(value);

    public MstCardEnum[] GetUseCards() => Deck.GetUseCards();

    public void SetActiveUi(bool value)
    {
        _userInfo.IsShown = value;
        _supportUserInfo.IsShown = value;
        Deck.SetActiveUi(value);
        MpGaugeBase.SetActiveUi(value);
    }

    /// <summary>Where a card of a hand that is seen lies in the HUD's world.</summary>
    public Vector3 GetCardPosition(int index) => HandCard(index) is var card && card.IsAlive() ? card.Transform.Position : Vector3.Zero;

    public virtual void SetEnableCard(int index, bool value)
    {
        if (HandCard(index) is var card && card.IsAlive())
            card.EnableDrag = value;
    }

    public void InitCardAnimation()
    {
        if (Deck is PlayerDeck hand)
            hand.InitCardAnimation();
    }

    public void SetActiveCost(bool value)
    {
        if (Deck is not PlayerDeck hand)
            return;

        foreach (var card in hand.GetHandCardList())
            card.SetActiveCost(value);
        hand.GetNextCard().SetActiveCost(value);
    }

    private static void PlayRecovery() => Audio.Se.Play(Audio.SeConstants.se_btl_mp_recovery);

    private static void PlayRecoveryMax() => Audio.Se.Play(Audio.SeConstants.se_btl_mp_recovery_max);

    private void ListenTo(MpGauge gauge)
    {
        gauge.GaugeRecoverytEvent += PlayRecovery;
        gauge.GaugeMaxStartEvent += PlayRecoveryMax;
        if (Deck is not PlayerDeck hand)
            return;

        gauge.GaugeMaxStartEvent += hand.PlayMpGaugeMaxAnimation;
        gauge.GaugeMaxEndEvent += hand.StopMpGaugeMaxAnimation;
    }

    private CardBase? HandCard(int index) => Deck is PlayerDeck hand ? hand.GetHandCardList().ElementAtOrDefault(index) : null;
}

/// <summary>A slot that is played elsewhere, or that was played before.</summary>
public sealed class PlayerNetwork(PlayerBase.PlayerPosition position) : PlayerBase(PlayerRole.Network, position);

/// <summary>The computer. Its hand isn't shown, so there is nothing to keep up to date.</summary>
public sealed class PlayerCpu(PlayerBase.PlayerPosition position) : PlayerBase(PlayerRole.Cpu, position)
{
    public override void UpdateBattle(float deltaTime) { }
}
