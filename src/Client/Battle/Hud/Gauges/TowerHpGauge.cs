/*
 * Keeps a tower's bar, number and team icon in step with its hit points. StartState dresses the
 * gauge for its owner; UpdateState then moves it, takes over the hit points and advances the bar.
 * Both leave owners that are not towers alone. The tower is passed in on each call, and only the
 * offset and the number last written are kept in between.
 */
using System.Globalization;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>Hit points of a tower, as a bar and as a number.</summary>
public sealed partial class TowerHpGauge : HpGaugeBase
{
    /// <summary>Makes room for the score that lies behind the enemy's towers in live battles.</summary>
    private static readonly Vector2 _watchingOffset = new(0, -10);

    private Vector2 _offset;
    /// <summary>
    /// Minus one matches no count from zero up, so the first Set writes the number even for 0.
    /// </summary>
    private int _shownHp = -1;

    protected override Gauge Bar => _hpGauge;

    public override void StartState(BattleObjectBase owner)
    {
        if (owner is not TowerBase tower)
            return;

        var isPlayer = tower.Teamtype == GameManager.Instance.MyTeam;
        MoveToLayer(tower, CanvasLayer.Unit1Layer1, CanvasLayer.Unit2Layer1);
        Transform.LocalScale = Vector3.One;
        Init(isPlayer, tower);
        Set(tower);
        _offset = !isPlayer && GameManager.Instance.GameMode == GAME_MODE.Watching ? _watchingOffset : Vector2.Zero;
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        if (owner is not TowerBase tower)
            return;

        UpdateUiPosition(tower);
        Set(tower);
        _hpGauge.Step(Engine.Time.Delta);
    }

    public override void UpdateUiPosition(BattleObjectBase owner) =>
        Transform.LocalPosition = new Vector3(owner.ScreenPosition + _offset, 0);

    public void Init(bool isPlayer, TowerBase tower)
    {
        // A missing record or an empty name falls back to Icon_Tower01, so an enemy tower then
        // gets Icon_Tower01_02.
        var name = MasterdataManager.Get<MstTowerRecord>((int)tower.TowerId)?.HpGaugeIconName;
        _icon.Sprite = GetSprite(
            AtlasType.AtlasBattleSp01, $"{(string.IsNullOrEmpty(name) ? "Icon_Tower01" : name)}_{(isPlayer ? "01" : "02")}");
        Init(isPlayer);
    }

    public void Set(TowerBase tower)
    {
        // The cast comes before the division, so 600 of 2400 gives 0.25 and not 0; without a
        // maximum the bar is empty.
        Set(tower.MaxHp > 0 ? (float)tower.Hp / tower.MaxHp : 0);
        SceneObject.SetActive(tower.Hp > 0);
        if (tower.Hp == _shownHp)
            return;

        _shownHp = tower.Hp;
        _hp.Text = tower.Hp.ToString(CultureInfo.InvariantCulture);
    }
}
