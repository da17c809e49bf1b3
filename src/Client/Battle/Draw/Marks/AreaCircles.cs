/*
 * Gives each shape of area its own mark on the ground. A class hands its images to AreaCircleBase,
 * which tints and animates them, and overrides only what differs: size, place, turning, or the
 * AttackArea passed to Mark. SetAttackArea uses what SetScale and UpdatePosition have stored, so
 * both must have run before it. AreaCircleRage also moves a clock between given times, and
 * AreaCircleDonutAttack works through two separate rings instead of images of its own.
 */
using static Qel.Client.App.GameManager;
using TargetType = Qel.Client.App.GameManager.TargetType;

namespace Qel.Client.App;

/// <summary>A round area with a sign that tells what happens there.</summary>
public class AreaCircleAttack : AreaCircleBase
{
    private const string Family = "Battle_BG_cmn_AreaCircle_Attack";

    public AreaCircleAttack(Sprite sign, Color color) : this(
        new(Art.MarkAreaGround) { Stretch = 0 },
        new(Art.MarkAreaRing) { Stretch = 0 },
        new(sign) { Stretch = 12, Color = color })
    {
    }

    /// <summary>
    /// The images come in as parameters because the base constructor and Children need the same
    /// instances: the ring turns and is tinted with the ground, while the sign keeps its own
    /// colour.
    /// </summary>
    private AreaCircleAttack(Image ground, Image ring, Image sign) : base(Family, ring, ground, ring) => Children = [ground, ring, sign];
}

/// <summary>Where lightning will strike.</summary>
public sealed class AreaCircleThunder() : AreaCircleAttack(Art.MarkSignThunder, Color.Rgb(0xFFE75A));

/// <summary>The half of a circle around the unit that looks along the line.</summary>
public sealed class AreaCircleHalfAttack : AreaCircleBase
{
    public AreaCircleHalfAttack() : this(new(Art.MarkAreaGround)
    {
        Stretch = 0, Kind = ImageKind.Filled, Filling = new(FillMethod.Radial360, Anchor.MiddleLeft, 0.5f),
    })
    {
    }

    private AreaCircleHalfAttack(Image half) : base("Battle_BG_cmn_AreaCircle_AttackHalf", null, half) => Children = [half];

    /// <summary>
    /// The given radius is ignored. The unit's reach becomes AreaRadius instead, so the half circle
    /// that is seen and the one that is marked have the same size.
    /// </summary>
    public override void SetScale(float r, MstDrawRecord draw) => base.SetScale(draw.ReachRange1, draw);

    public override void UpdatePosition(Vector3 spos, Vector3 epos)
    {
        // The base call stores both ends, which Way needs, but puts the mark at the end of the
        // line. Only after it can the mark be moved back to the unit.
        base.UpdatePosition(spos, epos);
        Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(spos);
    }

    public override void UpdateRotation(Vector3 spos, Vector3 epos) => Face(epos - spos);

    public override void SetAttackArea(MstDrawRecord draw) => Mark(new()
    {
        Shape = AttackArea.AreaShape.CircleHalf, Position = StartPos, Vector = Way, Radius = AreaRadius,
        TargetType = TargetType.Enemy, AttackAreaType = draw.AttackArea, AttackTargetType = draw.AttackTarget,
    });
}

/// <summary>A strip that goes on where the line ends.</summary>
public sealed class AreaCircleRectAttack : AreaCircleBase
{
    /// <summary>
    /// In field units, like AreaRadius. It is zero until SetScale has run.
    /// </summary>
    private float _length;

    public AreaCircleRectAttack()
        : this(new(Art.MarkAreaPlane) { Stretch = 0 }, new(Art.MarkAreaArrow) { Width = 64, Height = 64 })
    {
    }

    private AreaCircleRectAttack(Image plane, Image arrow) : base("Battle_BG_cmn_AreaCircle_AttackRect", null, plane) =>
        Children = [plane, arrow];

    /// <summary>
    /// The base method isn't called, since it would scale both sides alike; AreaRadius must
    /// therefore be set here. A radius of 1 and a Param13 of 4 make a strip 2 wide and 4 long.
    /// </summary>
    public override void SetScale(float r, MstDrawRecord draw)
    {
        (AreaRadius, _length) = (r, draw.Param13);
        (Width, Height) = (2 * r * Ground.GridSizeX, _length * Ground.GridSizeY);
        Rect.Pivot = new(0.5f, 0); // it begins at the end of the line
    }

    public override void UpdateRotation(Vector3 spos, Vector3 epos) => Face(epos - spos);

    public override void SetAttackArea(MstDrawRecord draw) => Mark(new()
    {
        Shape = AttackArea.AreaShape.CapsuleHalf, Position = EndPos, Vector = Way, Radius = AreaRadius, Height = _length,
        TargetType = TargetType.Enemy, AttackAreaType = draw.AttackArea, AttackTargetType = draw.AttackTarget,
    });
}

/// <summary>A rectangle that never turns. Arrows point along its longer side.</summary>
public sealed class AreaCircleParallelRectAttack : AreaCircleBase
{
    /// <summary>
    /// The first lies on the positive side of the middle, the second on the negative side; SetScale
    /// relies on this order.
    /// </summary>
    private readonly Image[] _symbols;
    private float _width;
    private float _depth;

    public AreaCircleParallelRectAttack() : this(new(Art.MarkAreaPlane) { Stretch = 0 })
    {
    }

    private AreaCircleParallelRectAttack(Image plane) : base("Battle_BG_cmn_AreaCircle_AttackParallelRect", null, plane)
    {
        _symbols = [Symbol(1), Symbol(-1)];
        Children = [plane, .. _symbols];
    }

    public override void SetScale(float r, MstDrawRecord draw)
    {
        (_width, _depth) = (draw.EffectWidth, draw.EffectHeight);
        (Width, Height) = (_width * Ground.GridSizeX, _depth * Ground.GridSizeY);
        // A square counts as not wide, so its arrows lie one above the other.
        var isWide = _width > _depth;
        for (var i = 0; i < _symbols.Length; i++)
        {
            // A quarter of the longer side puts each arrow in the middle of its half. With width 8
            // and depth 4 they lie 2 grid steps to the right and left of the middle.
            var side = (i == 0 ? 1 : -1) * MathF.Max(_width, _depth) * Ground.GridSizeX / 4;
            _symbols[i].Rect.AnchoredPosition = isWide ? new(side, 0) : new(0, side);
            _symbols[i].Transform.LocalRotation = Angles.FromEuler(new(0, 0, isWide ? -90 : 0));
        }
    }

    /// <summary>
    /// For this shape Radius carries the full width and Height the full depth. AreaRadius isn't set
    /// by SetScale here and plays no part.
    /// </summary>
    public override void SetAttackArea(MstDrawRecord draw) => Mark(new()
    {
        Shape = AttackArea.AreaShape.ParallelRect, Position = EndPos with { Y = 0 }, Radius = _width, Height = _depth,
        TargetType = TargetType.Enemy, AttackAreaType = draw.AttackArea, AttackTargetType = draw.AttackTarget,
    });

    /// <summary>
    /// A way of -1 mirrors the arrow, so that the two point in opposite directions.
    /// </summary>
    private static Image Symbol(float way) => new(Art.MarkAreaArrow)
    {
        Width = 80, Height = 80, Transform = { LocalScale = new(1, way, 1) },
    };
}

/// <summary>A round area with a clock around it.</summary>
public sealed class AreaCircleRage : AreaCircleBase
{
    private readonly Image _clock;
    private float _maxTime;
    private float _nowTime;
    private float _tgtTime;
    private float _lastTime;
    /// <summary>
    /// The time that the clock shows now, somewhere between _lastTime and _tgtTime.
    /// </summary>
    private float _fillTime;
    private float _intervalTime = 0.1f;

    public AreaCircleRage(Sprite sign, Color color) : this(
        new(Art.MarkAreaGround) { Stretch = 0 },
        new(Art.MarkCastGauge) { Stretch = 3 },
        new(sign) { Stretch = 12, Color = color })
    {
    }

    private AreaCircleRage(Image ground, Image clock, Image sign) : base("Battle_BG_cmn_AreaCircle_Rage", null, ground, clock)
    {
        _clock = clock;
        (_clock.Kind, _clock.Filling) = (ImageKind.Filled, Filling.Clock);
        Children = [ground, clock, sign];
    }

    /// <summary>
    /// Start, target and shown time are all the same, so the clock stands still until SetNextStatus
    /// gives a new target.
    /// </summary>
    public override void StartTime(float st, float max) =>
        (_nowTime, _maxTime, _lastTime, _fillTime, _tgtTime) = (0, max, st, st, st);

    /// <summary>
    /// The next stretch begins at the time shown now, not at the old target, so the clock doesn't
    /// jump when news comes early or late.
    /// </summary>
    public override void SetNextStatus(float deltatime, float maxtime, float tgttime) =>
        (_intervalTime, _nowTime, _maxTime, _tgtTime, _lastTime) = (deltatime, 0, maxtime, tgttime, _fillTime);

    public override void UpdateTimer()
    {
        _nowTime += Time.Delta;
        // From 6 to 5 within 0.2 seconds, the clock shows 5.5 after 0.1. The share stops at 1, so
        // it waits at the target if no news comes; an interval of zero goes there at once.
        _fillTime = float.Lerp(_lastTime, _tgtTime, _intervalTime > 0 ? MathF.Min(_nowTime / _intervalTime, 1) : 1);
        // Without a maximum the clock is full, which also avoids a division by zero.
        _clock.FillAmount = _maxTime > 0 ? MathF.Min(_fillTime / _maxTime, 1) : 1;
    }
}

/// <summary>All that a unit's own attack reaches: between two rings.</summary>
public sealed class AreaCircleDonutAttack : AreaCircleBase
{
    /// <summary>
    /// The rings are made by the manager and aren't put into Children, so this class has to move,
    /// animate and destroy them itself.
    /// </summary>
    private readonly AttackRange _attackRange = AttackRangeManager.Instance.CreateAttackRange();
    private readonly AttackRange _ignoreAttackRange = AttackRangeManager.Instance.CreateIgnoreAttackRange();

    /// <summary>
    /// No image is passed on to be tinted, so SetTeamColor changes nothing here.
    /// </summary>
    public AreaCircleDonutAttack() : base("Battle_BG_cmn_Draw_PointCircle", null)
    {
    }

    /// <summary>
    /// Tells which attack's area type the mark carries. An id without a record gives the default
    /// type.
    /// </summary>
    public MstAttackEnum AttackId { get; set; }

    /// <summary>Outer and inner radius. A ring without one keeps its size.</summary>
    public void SetScale(float scale0, float scale1)
    {
        // The rings take a diameter, hence the doubling: a radius of 5 sets 10. Only the outer
        // radius becomes AreaRadius, which the mark uses.
        if (scale0 > 0)
        {
            _attackRange.SetScale(2 * scale0);
            AreaRadius = scale0;
        }

        if (scale1 > 0)
            _ignoreAttackRange.SetScale(2 * scale1);
    }

    /// <summary>
    /// The rings bring their own animations, so the clips of the base class aren't played, here or
    /// in Out.
    /// </summary>
    public override void In()
    {
        _attackRange.PlayInAnimation();
        _ignoreAttackRange.PlayInAnimation();
    }

    public override void Out()
    {
        _attackRange.PlayOutAnimation();
        _ignoreAttackRange.PlayOutAnimation();
    }

    public override void UpdatePosition(Vector3 spos, Vector3 epos)
    {
        base.UpdatePosition(spos, epos);
        // The base call has just worked out the place on the ground; both rings copy it and so
        // stay around the same middle.
        _attackRange.Rect.AnchoredPosition = _ignoreAttackRange.Rect.AnchoredPosition = Rect.AnchoredPosition;
    }

    public override void SetAttackArea(MstDrawRecord draw) => Mark(new()
    {
        Position = EndPos, Radius = AreaRadius, TargetType = TargetType.Enemy,
        AttackAreaType = MasterdataManager.Get<MstAttackRecord>((int)AttackId)?.AttackArea ?? default, AttackTargetType = draw.AttackTarget,
    });

    protected override void OnDestroyed()
    {
        _attackRange.SceneObject.Destroy();
        _ignoreAttackRange.SceneObject.Destroy();
    }
}
