/*
 * Puts a ground circle and an effect on a unit for one second of battle time, then asks the owner
 * to drop this object. The first UpdateState creates both; later ones move the circle along and
 * count down. When time is up, Close lets the circle go out by itself and raises RemoveRequest,
 * whereas DestroyState removes at once whatever is still held.
 */
namespace Qel.Client.App;

/// <summary>Marks for a second a unit whose draw has been given back.</summary>
public sealed class UnitObjectDrawRecover : UnitObjectBase
{
    private const float Seconds = 1;
    private const float CloseSeconds = 2;
    private const float Size = 3;

    private float _lifeTime = Seconds;
    private bool _isCreated;
    private AreaCircleBase? _goArea;
    private BattleEffect? _eff;

    /// <summary>
    /// Counts battle time: nothing passes while the game or the logic is stopped, and at a
    /// TimeScale of 2 the second is over after half a real one. Without a logic manager, plain
    /// frame time counts.
    /// </summary>
    private static float BattleDelta
    {
        get
        {
            if (!BattleLogicManager.Exists)
                return Time.Delta;

            var logic = BattleLogicManager.Instance;
            return GameManager.Instance.Pause || logic.Pause || logic.InternalStop ? 0 : logic.TimeScale * Time.Delta;
        }
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        if (owner is not UnitBase unit)
            return;

        if (!_isCreated)
            Create(unit);
        if (_goArea.IsAlive())
            _goArea.Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(unit.Transform.Position);
        _lifeTime -= BattleDelta;
        if (_lifeTime < 0)
            Close();
    }

    public override void DestroyState(BattleObjectBase owner)
    {
        _goArea.IfAlive()?.SceneObject.Destroy();
        _eff.IfAlive()?.Destroy();
    }

    private void Create(UnitBase unit)
    {
        // Set before anything can fail, so that a missing manager or record is not tried again
        // every frame.
        _isCreated = true;
        const MstAreaCircleTypeEnum kind = MstAreaCircleTypeEnum.DRAWRECOVER_CIRCLE;
        _goArea = CastCircleManager.Exists ? CastCircleManager.Instance.CreateAreaCircle(kind) : null;
        if (_goArea.IsAlive())
        {
            _goArea.Transform.LocalScale = new Vector3(Size, Size, 1);
            _goArea.SetTeamColor(GameManager.Instance.GetColor(unit.Playertype));
            _goArea.SetIn();
        }

        if (MasterdataManager.Get<MstAreaCircleTypeRecord>((int)kind) is not { } type)
            return;

        var height = unit.UnitYPos + unit.UnitHeight / 2;
        _eff = AreaOpening.Show(
            type, unit.Transform.Position,
            name => BattleEffect.CreateEffect(name, unit.SceneObject, new(0, height, 0), Size));
    }

    /// <summary>The mark closes by itself when this is gone.</summary>
    private void Close()
    {
        if (_goArea.IsAlive())
        {
            _goArea.SetOut();
            _goArea.SceneObject.DestroyAfter(CloseSeconds);
        }

        // The fields are emptied after this, so that DestroyState cannot cut short the circle's
        // way out.
        _eff.IfAlive()?.Destroy();
        (_goArea, _eff, RemoveRequest) = (null, null, true);
    }
}
