/*
 * Shows the area of a draw at the end of its line. CreateLineEndObject makes a hidden circle of
 * the draw's type and scales it once; UpdateLineEndObject then fades it in or out and moves it
 * while the draw can attack. If the record or the circle is missing, updates do nothing.
 */
namespace Qel.Client.App;

/// <summary>The area that the draw will cover.</summary>
public sealed class DrawLineEndArea : DrawLineEndBase
{
    private AreaCircleBase? _circle;
    private MstDrawRecord _draw = new();
    private bool _isShown;

    public required MstUnitEnum UnitId { get; init; }

    public override void CreateLineEndObject(MstDrawEnum did)
    {
        // A second call changes nothing while the first object lives.
        if (LineEnd.IsAlive() || MasterdataManager.Get<MstDrawRecord>((int)did) is not { } draw)
            return;

        _draw = draw;
        _circle = CastCircleManager.Instance.CreateAreaCircle((MstAreaCircleTypeEnum)draw.AreaCircleType);
        if (!_circle.IsAlive())
            return;

        LineEnd = _circle.SceneObject;
        SetScale(_circle);
        LineEnd.SetActive(false);
    }

    public override void UpdateLineEndObject(bool canattack, Vector3 spos, Vector3 epos)
    {
        if (!_circle.IsAlive())
            return;

        // Only a change starts In or Out, so they aren't started anew each frame.
        if (canattack != _isShown)
            Show(_circle, canattack);
        // While it goes out, the circle keeps its last place, as the places given then may be mere
        // defaults.
        if (canattack)
            Place(_circle.Transform, spos, epos);
    }

    protected override void Place(Transform lineEnd, Vector3 spos, Vector3 epos)
    {
        _circle!.UpdatePosition(spos, epos); // callers check that there is one
        _circle.UpdateRotation(spos, epos);
        _circle.SetAttackArea(_draw);
    }

    private void Show(AreaCircleBase circle, bool isShown)
    {
        _isShown = isShown;
        if (isShown)
        {
            circle.IsShown = true;
            circle.In();
        }
        else
        {
            circle.Out();
        }
    }

    /// <summary>
    /// As large as what the draw does there, which may be the size of its bullet;
    /// rings as large as the unit's own attack.
    /// </summary>
    private void SetScale(AreaCircleBase circle)
    {
        if (circle is not AreaCircleDonutAttack rings)
        {
            // The second bullet goes before the first. With an effect radius of 0 and a bullet of
            // size 2 the scale is 2; without a bullet it is 1.
            var bullet = MasterdataManager.Get<MstBulletRecord>(_draw.Bullet2Id > 0 ? _draw.Bullet2Id : _draw.BulletId);
            circle.SetScale(_draw.EffectRadius > 0 ? _draw.EffectRadius : bullet?.Size ?? 1, _draw);
            return;
        }

        // Without the records of unit and attack, the rings get neither scale nor attack.
        if (MasterdataManager.Get<MstUnitRecord>((int)UnitId) is not { } unit
            || MasterdataManager.Get<MstAttackRecord>(unit.AttackId) is not { } attack)
        {
            return;
        }

        // A reach of 3 with an offset of 1 gives an outer range of 4; the ignored range is passed
        // on unchanged.
        rings.SetScale(attack.ReachRange + unit.AtkOffsetRange, attack.IgnoreRange);
        rings.AttackId = (MstAttackEnum)unit.AttackId;
    }
}
