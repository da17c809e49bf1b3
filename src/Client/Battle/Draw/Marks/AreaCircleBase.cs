using System.Collections.Frozen;
using static Qel.Client.App.GameManager;
using static Qel.Shared.Master.MstAreaCircleTypeEnum;
using TargetType = Qel.Client.App.GameManager.TargetType;

namespace Qel.Client.App;

/// <summary>
/// Marks on the ground where something strikes or works: as an aim at the end of a line while the player draws, or as an
/// area that exists.
/// </summary>
public abstract class AreaCircleBase : Element
{
    private static readonly Color _myColor = Color.Rgb(0x49B4FF);
    private static readonly Color _enemyColor = Color.Rgb(0xFF5C6C);

    /// <summary>They do something to those who stand there. The others call units, or guard them.</summary>
    private static readonly FrozenSet<MstAreaCircleTypeEnum> _working =
    [
        ATTACK_CIRCLE, CYCLONE_CIRCLE, DISDRAW_CIRCLE, FREEZE_CIRCLE, HEAL_CIRCLE,
        RAGE_CIRCLE, SLOW_CIRCLE, THUNDER_CIRCLE, SIKI_DISDRAW_CIRCLE,
    ];

    private readonly ClipPlayer _animation = new() { PlaysWhenActivated = false };
    private readonly IReadOnlyList<Image> _tinted;

    /// <param name="name">First part of the clips' names.</param>
    /// <param name="turning">Goes around while the area is there.</param>
    /// <param name="tinted">What takes the colour of the side.</param>
    protected AreaCircleBase(string name, Image? turning, params IReadOnlyList<Image> tinted)
    {
        (Name, ClipName, _tinted) = (name, name + "_a_", tinted);
        (Width, Height) = (Ground.GridSizeX, Ground.GridSizeY);
        With = [_animation];
        var loop = turning.IsAlive() ? Motions.Spin(8).On(turning) : Motions.Pulse(0.02f);
        foreach (var (start, end) in new[] { ("In01", "Loop01"), ("Set01", "SetLoop01") })
        {
            _animation.Add(Motions.Together(Motions.Grow(0.25f), Motions.FadeIn(0.1f)) with { Name = ClipName + start });
            _animation.Add(loop with { Name = ClipName + end, Wrap = WrapMode.Loop });
        }

        _animation.Add(Motions.FadeOut(0.15f) with { Name = ClipName + "Out01" });
        _animation.Add(Motions.Together(Motions.Vanish(0.4f), Motions.FadeOut(0.4f)) with { Name = ClipName + "SetOut01" });
        SetTeamColor(MyColor);
    }

    /// <summary>Where the line to the area begins.</summary>
    protected Vector3 StartPos { get; private set; }

    /// <summary>The middle of the area.</summary>
    protected Vector3 EndPos { get; private set; }

    protected float AreaRadius { get; set; }

    protected string ClipName { get; }

    protected Vector3 Way => Vector3.Normalize(EndPos - StartPos);

    /// <summary>Appears as an aim.</summary>
    public virtual void In() => Play("In01", "Loop01");

    public virtual void Out() => Play("Out01");

    /// <summary>Appears as an area, which lives in battle time.</summary>
    public void SetIn()
    {
        SceneObject.Add<AnimationSpeedCtrl>();
        Play("Set01", "SetLoop01");
    }

    public void SetOut() => Play("SetOut01");

    /// <summary>The area has so many of its seconds left.</summary>
    public virtual void StartTime(float st, float max) { }

    public virtual void SetNextStatus(float deltatime, float maxtime, float tgttime) { }

    /// <summary>Once a frame.</summary>
    public virtual void UpdateTimer() { }

    public void SetTeamColor(int color)
    {
        foreach (var image in _tinted)
            image.Color = color == EnemyColor ? _enemyColor : _myColor;
    }

    public virtual void SetScale(float r, MstDrawRecord draw)
    {
        AreaRadius = r;
        Transform.LocalScale = new(2 * r, 2 * r, 1);
    }

    public virtual void UpdatePosition(Vector3 spos, Vector3 epos)
    {
        (StartPos, EndPos) = (spos, epos);
        Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(epos);
    }

    public virtual void UpdateRotation(Vector3 spos, Vector3 epos) { }

    /// <summary>Lets those light up whom the draw would concern, for this frame.</summary>
    public virtual void SetAttackArea(MstDrawRecord draw)
    {
        var type = (MstAreaCircleTypeEnum)draw.AreaCircleType;
        if (type == DRAWRECOVER_CIRCLE)
        {
            GameManager.Instance.SetNearTgtArea(new()
            {
                Position = EndPos, Radius = AreaRadius, TargetType = TargetType.My,
                BasePosition = StartPos, DrawUnitOnly = true,
            });
        }
        if (!_working.Contains(type))
            return;

        var ability = draw.ParamType == MstDrawTypeEnum.CIRCLE_CREATE
            ? MasterdataManager.Get<MstAbilityRecord>((int)draw.Param12)?.Type
            : null;
        Mark(new()
        {
            Position = EndPos,
            Radius = AreaRadius,
            TargetType = ability is MstAbilityTypeEnum.AB_TYPE_BUFF or MstAbilityTypeEnum.AB_TYPE_HEAL ? TargetType.My : TargetType.Enemy,
            DrawUnitOnly = ability == MstAbilityTypeEnum.AB_TYPE_SEAL,
            AttackAreaType = draw.AttackArea,
            AttackTargetType = draw.AttackTarget,
        });
    }

    protected static void Mark(AttackArea area) => GameManager.Instance.SetAttackArea(area);

    /// <summary>Turns the mark as a direction on the field lies.</summary>
    protected void Face(Vector3 direction) => Transform.LocalRotation = Angles.FromEuler(new(0, 0, -Angles.Look(direction).ToEuler().Y));

    private void Play(string clip, string? next = null)
    {
        _animation.Stop();
        _animation.Play(ClipName + clip);
        if (next is not null)
            _animation.PlayQueued(ClipName + next);
    }
}
