using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>Who the players are, and the MP that they show.</summary>
public sealed partial class PlayerManager
{
    private readonly Dictionary<PlayerType, UserInfo> _userInfos = [];
    private readonly float[] _mp = new float[(int)PlayerType.PType_Max];

    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState)
    {
        for (var slot = PlayerType.PType_Home01; slot < PlayerType.PType_Max; slot++)
            _userInfos[slot] = UserInfoManager.Instance.GetUserInfo(slot);
    }

    public void SetUserInfo(PlayerType player, UserData userData) =>
        _userInfos[player].Init(GameManager.GetTeamType(player) == GameManager.Instance.MyTeam, userData);

    public void SetActiveUi(PlayerType player, bool value) => _userInfos[player].SceneObject.SetActive(value);

    public float GetMp(PlayerType player) => _mp[(int)player];

    public void SetMp(PlayerType player, float value) => _mp[(int)player] = value;

    /// <summary>MP for placements that the simulation doesn't know yet.</summary>
    public float GetUseMp(PlayerType player) => 0;

    /// <summary>Nobody holds a card while there are no hands.</summary>
    public bool IsCardSelect() => false;

    public void ReleaseInputData(PlayerType player) { }

    public void SetCards(PlayerType player, IReadOnlyList<CardBase.Data> cards) { }

    public void UpdateBattle(float dt) { }
}
