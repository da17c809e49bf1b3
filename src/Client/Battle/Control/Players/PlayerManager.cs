namespace Qel.Client.App;

/// <summary>The players of the battle by their slots. Slots without a player take every call and show nothing.</summary>
public sealed class PlayerManager : SingletonBehaviour<PlayerManager>
{
    private const int FirstHand = 5;

    private readonly Dictionary<PlayerType, PlayerBase> _playerList = [];
    private bool _isSuspend;

    /// <summary>Makes the players of a battle of that kind.</summary>
    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState)
    {
        _playerList.Clear();
        var (own, other) = GameManager.Instance.MyTeam == TeamType.TType_Home
            ? (PlayerType.PType_Home01, PlayerType.PType_Visitor01)
            : (PlayerType.PType_Visitor01, PlayerType.PType_Home01);
        var pairs = battleMode == BATTLE_MODE.Battle_1vs1 ? 1 : 2;
        for (var i = 0; i < pairs; i++)
        {
            var (ownSlot, otherSlot) = ((PlayerType)((int)own + i), (PlayerType)((int)other + i));
            Add(CreateOwn(gameMode, ownSlot, isFirst: i == 0), ownSlot);
            Add(CreateOther(gameMode, vsState), otherSlot);
        }
    }

    public void SetUserInfo(PlayerType pt, UserData userData) =>
        Find(pt)?.SetUserInfo(GameManager.Instance.MyTeam == GameManager.GetTeamType(pt), userData);

    public void SetCards(PlayerType pt, IReadOnlyList<CardBase.Data> cards) => Find(pt)?.SetCards(cards);

    public void SetActiveUi(PlayerType pt, bool value) => Find(pt)?.SetActiveUi(value);

    /// <summary>Where a card of the hand lies in the HUD's world.</summary>
    public Vector3 GetCardPosition(PlayerType pt, int index) => Find(pt)?.GetCardPosition(index) ?? Vector3.Zero;

    public void SetEnableCard(PlayerType pt, int index, bool value) => Find(pt)?.SetEnableCard(index, value);

    /// <summary>The cards of the hand lie in their places at once.</summary>
    public void InitCardAnimation(PlayerType pt) => Find(pt)?.InitCardAnimation();

    public void SetActiveCost(PlayerType pt, bool value) => Find(pt)?.SetActiveCost(value);

    public void SetMp(PlayerType pt, float mp) => Find(pt)?.SetMp(mp);

    /// <summary>The MP as shown.</summary>
    public float GetMp(PlayerType pt) => Find(pt)?.GetMp() ?? 0;

    /// <summary>MP of placements that the simulation hasn't carried out yet.</summary>
    public int GetUseMp(PlayerType pt) => Find(pt)?.UseMP ?? 0;

    /// <summary>Somebody here has a card in his hand.</summary>
    public bool IsCardSelect() => _playerList.Values.Any(player => player.IsCardSelect());

    /// <summary>Notes a card that a player has placed.</summary>
    public void AddUseCard(PlayerType pt, MstCardEnum value) => Find(pt)?.AddUseCard(value);

    /// <summary>The cards that a player has placed so far, each once, the first one first.</summary>
    public MstCardEnum[] GetUseCards(PlayerType pt) => Find(pt)?.GetUseCards() ?? [];

    public void SetInputFilter(PlayerType pt, PlayerInputFilter value) => Find(pt)?.SetInputFilter(value);

    public void RemoveInputFilter(PlayerType pt) => Find(pt)?.RemoveInputFilter();

    /// <summary>Puts back all cards that a player has taken up.</summary>
    public void ReleaseInputData(PlayerType pt) => Find(pt)?.ReleaseInputData();

    /// <summary>The simulation has no room for a card that was placed.</summary>
    public void RefuseDeploy(PlayerType pt, MstCardEnum card) => Find(pt)?.RefuseDeploy(card);

    /// <summary>Once a frame, with battle seconds.</summary>
    public void UpdateBattle(float deltaTime)
    {
        foreach (var player in _playerList.Values)
            player.UpdateBattle(deltaTime);
    }

    /// <summary>The simulation has run anew: what was asked of it must be shown afresh.</summary>
    public void ResetBattleObject()
    {
        foreach (var player in _playerList.Values)
            player.ResetBattleObject();
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        foreach (var player in _playerList.Values)
            player.OnFocus(hasFocus);
    }

    protected override void OnPaused(bool isPaused)
    {
        if (_isSuspend == isPaused)
            return;

        _isSuspend = isPaused;
        foreach (var player in _playerList.Values)
        {
            if (isPaused)
                player.OnSuspend();
            else
                player.OnResume();
        }
    }

    protected override void OnSingletonDestroy()
    {
        foreach (var player in _playerList.Values)
            player.OnDestroy();
    }

    private static PlayerBase CreateOwn(GAME_MODE gameMode, PlayerType slot, bool isFirst)
    {
        const PlayerBase.PlayerPosition place = PlayerBase.PlayerPosition.Front1;
        return gameMode == GAME_MODE.Normal && isFirst && !IsPlayedByFriend(slot) ? new PlayerLocal(place) : new PlayerNetwork(place);
    }

    private static PlayerBase CreateOther(GAME_MODE gameMode, VS_STATE vsState)
    {
        const PlayerBase.PlayerPosition place = PlayerBase.PlayerPosition.Back1;
        var isComputer = gameMode == GAME_MODE.Normal && vsState is VS_STATE.Vs_Pvc or VS_STATE.Vs_Gvc;
        return isComputer ? new PlayerCpu(place) : new PlayerNetwork(place);
    }

    /// <summary>The local user only helps in that slot.</summary>
    private static bool IsPlayedByFriend(PlayerType slot) =>
        ServerMediator.Current.GetSupportData(slot)?.DisplayData is { } helper
        && helper.UserId == DataManager.Instance.User?.DisplayData?.UserId;

    private void Add(PlayerBase player, PlayerType slot)
    {
        player.Init(slot);
        _playerList.Add(slot, player);
        player.SetCards([.. ServerMediator.Current.GetCardList(slot).Take(FirstHand)
            .Select(card => new CardBase.Data((MstCardEnum)card.CardId, (int)card.Level))]);
    }

    private PlayerBase? Find(PlayerType pt) => _playerList.GetValueOrDefault(pt);
}
