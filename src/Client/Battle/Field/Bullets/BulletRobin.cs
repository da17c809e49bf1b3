/*
 * Surrounds one real shot with decorative arrows. InitEtc gives each its own landing point, and
 * UpdatePlayLocalState measures how far the bullet has come over the ground and passes that share
 * to the arrows, so they keep pace with it without a clock of their own. They are removed when the
 * death routine is requested, before the base's fade.
 */
namespace Qel.Client.App;

/// <summary>A volley: three more arrows fly beside the real one and land scattered around the target.</summary>
public sealed class BulletRobin : BulletBase
{
    private const int MaxEffectArrow = 3;

    private readonly List<EffectArrow> _arrows = [];

    protected override void InitEtc(in BulletWork work)
    {
        // Seeded with the bullet's number, so the same number scatters its arrows in the same way.
        var dice = new Random(BulletNo);
        // Each arrow falls into its own sector of the circle around the target.
        for (var i = 0; i < MaxEffectArrow; i++)
        {
            // With three arrows, the second (i = 1) and a roll of 0.5 give 1.5 / 3 of a turn,
            // which is 180 degrees; its sector runs from 120 to 240.
            var angle = (i + dice.NextSingle()) / MaxEffectArrow * MathF.Tau;
            _arrows.Add(new(this, angle, Master.Size * float.Lerp(0.6f, 0.8f, dice.NextSingle()), work.range));
        }
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        var length = OnGround(GetTargetVector()).Length();
        // A target straight above or below the start has no ground distance to divide by, so the
        // arrows then stay as they are.
        if (length <= 0 || !IsPlay())
            return;

        var part = OnGround(Transform.Position - StartPos).Length() / length;
        foreach (var arrow in _arrows)
            arrow.Update(part);
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        foreach (var arrow in _arrows)
            arrow.Destroy();
        return base.DeadLocalStateRoutine();
    }

    private sealed class EffectArrow
    {
        private readonly Vector3 _startPos;
        private readonly Vector3 _endPos;
        private readonly float _heightOffset;
        private readonly BattleEffect? _goArrow;

        public EffectArrow(BulletRobin bullet, float angle, float distance, float range)
        {
            var (sin, cos) = MathF.SinCos(angle);
            (_startPos, _endPos) = (bullet.StartPos, bullet.EndPos + new Vector3(cos, 0, sin) * distance);
            _heightOffset = Bow.RiseOf(bullet.Master.Height, Vector3.Distance(_startPos, _endPos), range);
            _goArrow = BattleEffect.CreateEffect(bullet.Master.Effect ?? "", _startPos, Angles.Look(_endPos - _startPos));
            if (_goArrow.IsAlive())
                _goArrow.SceneObject.SetActive(false);
        }

        public void Update(float part)
        {
            // Until the bullet has left its start the arrow stays hidden, as its constructor left
            // it.
            if (!_goArrow.IsAlive() || part <= 0)
                return;

            _goArrow.SceneObject.SetActive(true);
            var place = Vector3.Lerp(_startPos, _endPos, part) with { Y = Bow.HeightAt(part, _startPos.Y, _endPos.Y, _heightOffset) };
            // Aimed before it is moved: the direction from the old place to the new one is the
            // tangent of the arc. After the move the two would coincide.
            _goArrow.Transform.LookAt(place);
            _goArrow.Transform.Position = place;
        }

        public void Destroy()
        {
            if (!_goArrow.IsAlive())
                return;

            _goArrow.SceneObject.SetActive(true); // an inactive effect wouldn't return to its pool
            _goArrow.Destroy();
        }
    }
}
