namespace Qel.Client.App;

/// <summary>Shows the hit points of the unit or tower that it follows.</summary>
public abstract partial class HpGaugeBase : UnitObjectBase
{
    private float _lastValue = 1;

    /// <summary>It belongs to the local team.</summary>
    protected bool IsPlayer { get; private set; }

    protected abstract Gauge Bar { get; }

    public virtual void Init(bool isPlayer)
    {
        SceneObject.SetActive(true);
        IsPlayer = isPlayer;
        Bar.SetColor(isPlayer);
    }

    /// <summary>Shows a part from 0 to 1.</summary>
    public void Set(float value, bool isAnimation = true)
    {
        Bar.SetValue(value);
        if (value < _lastValue && isAnimation)
            PlayHitAnimation();
        _lastValue = value;
    }

    /// <summary>Shows for a moment what the last hit has taken.</summary>
    public void PlayHitAnimation() => Bar.KeepLost(_lastValue);

    public override void DestroyState(BattleObjectBase owner) => SceneObject.SetActive(false);

    /// <summary>Own things lie below those of the enemy.</summary>
    protected void MoveToLayer(BattleObjectBase owner, BattleUiManager.CanvasLayer own, BattleUiManager.CanvasLayer enemy) =>
        SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(owner.Teamtype == GameManager.Instance.MyTeam ? own : enemy));
}
