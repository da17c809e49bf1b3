namespace Qel.Client.App;

/// <summary>The opening on this stage.</summary>
public sealed partial class Ground
{
    /// <summary>Shows the stage while the players wait for the start.</summary>
    public void PlayBattleWaitAnimation(
        Action? callback = null, FieldAnimation.AnimationType animationType = FieldAnimation.AnimationType.Default)
    {
        OnSide(side => side.SetActiveStartOn(true));
        OnSide(side => side.SetActiveArOff(true));
        var isHome = _teamType == TeamType.TType_Home;
        FieldAnimation.Instance.PlayWaitAnimation(
            new(
                _teamType, _field.IsAlive() ? _field.StageMapId : 0,
                SpTowerOf(isHome ? PlayerType.PType_Home01 : PlayerType.PType_Visitor01),
                SpTowerOf(isHome ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01),
                [_playerTowerPositionList, _enemyTowerPositionList], [_playerCannonPositionList, _enemyCannonPositionList]),
            callback, animationType);
    }

    /// <summary>Brings the camera to its place; the battle has begun.</summary>
    public void PlayBattleStartAnimation(bool isSkip = false, Action? callback = null) =>
        FieldAnimation.Instance.PlayStartAnimation(isSkip, () =>
        {
            OnSide(side => side.SetActiveStartOn(false));
            callback?.Invoke();
        });

    public void ForceSkipBattleStartWaitAnimation() => FieldAnimation.Instance.ForceSkipWaitAnimation();

    /// <summary>For the event of towers that appear: what stood in for them goes.</summary>
    public void DestructBattleStartAnimation(BattleObjectBase? battleObject = null)
    {
        if (FieldAnimation.Exists)
            FieldAnimation.Instance.Destruct();
    }

    private static FieldAnimation.SpTowerData SpTowerOf(PlayerType player) =>
        new(ServerMediator.Current.GetTowerData(player).TowerId, ServerMediator.Current.GetTowerLandId(player));
}
