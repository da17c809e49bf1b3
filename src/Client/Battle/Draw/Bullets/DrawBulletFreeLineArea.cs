/*
 * Covers the path of a bullet with ground pieces and effects. InitEtc turns the reserved line into
 * points; after that LayPieces fixes a piece for each point passed, while one more piece,
 * _current, stretches from the last such point to the bullet. Effects follow at even steps behind
 * _effPos. Begin sets this up on entering play and again on a reset, catching up with a line
 * already partly flown. On death the effects go at once and the pieces fade. The two subclasses
 * choose colours, effects and what happens on a phase change.
 */
using static Qel.Client.App.FreeLineAreaManager;

namespace Qel.Client.App;

/// <summary>Leaves an area along the whole line that it flies.</summary>
public class DrawBulletFreeLineArea : DrawBulletBase
{
    private const float EffectStep = 1;
    private const float EffectHeight = 0.01f;
    private const float FadeSeconds = 0.4f;
    private const string Fire = "be_cmn_AreaFree_Burn_a";

    /// <summary>
    /// Filled once in InitEtc and kept over a reset; stays empty when there is no reserve, and then
    /// no pieces are laid.
    /// </summary>
    private readonly List<Vector3> _linePoint = [];
    private readonly List<BattleEffect> _effects = [];
    private FreeLineAreaRoot? _areaRoot;
    private FreeLinePiece? _current;
    private SceneObject? _goTrail;
    private Vector3 _effPos;
    /// <summary>
    /// The next point without a fixed piece, so the points below it have been passed.
    /// </summary>
    private int _areaIndex;

    /// <summary>Own ground and outline, then the enemy's.</summary>
    protected virtual uint[] Colors => [0x5FA8FF, 0xCFE6FF, 0xFF6A78, 0xFFD0D6];

    /// <summary>Lies along the way.</summary>
    protected virtual string Effect => Fire;

    /// <summary>Follows the bullet.</summary>
    protected virtual string? Trail => null;

    /// <summary>
    /// A diameter: size 1.5 gives 3, and without a second bullet the radius counts as 1.
    /// </summary>
    private float Size => 2 * (Bullet2?.Size ?? 1);

    /// <summary>What lies along the lines of a unit's draws.</summary>
    public static void SetPreLoadList(ICollection<string> list, MstUnitEnum unit)
    {
        // Has to name what Effect and Trail of the matching subclass return, or those would not be
        // loaded beforehand.
        string[] names = unit switch
        {
            MstUnitEnum.MIKUSA => [Fire],
            MstUnitEnum.CASTLEIVY => [DrawBulletCastleIvy.Ivy, DrawBulletCastleIvy.Shoots],
            _ => [],
        };
        foreach (var name in names)
            BattleEffect.AddPath(list, name);
    }

    protected override void InitEtc(in DrawBulletWork work, DrawReserve? reserve)
    {
        if (reserve is not { } line)
            return;

        // The points are offsets from the start, whose height is dropped: a start of (2, 1, 3)
        // adds (2, 0, 3) to each.
        for (var i = 0; i < line.pointNum; i++)
            _linePoint.Add((StartPos with { Y = 0 }) + line.linePoint[i].OnField());
    }

    protected override void EnterPlayLocalState()
    {
        base.EnterPlayLocalState();
        // The root has to exist before Begin, since CreatePiece returns null without one.
        _areaRoot = FreeLineAreaManager.Exists ? FreeLineAreaManager.Instance.CreateRootObject() : null;
        Begin();
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        var place = Transform.Position with { Y = 0 };
        // Goes first because it moves _areaIndex on, and the moving piece starts at the point
        // before that index: with 3 it runs from point 2 to the bullet.
        LayPieces();
        if (_linePoint.Count > 0)
            _current?.Span(_linePoint[Math.Max(_areaIndex - 1, 0)], place, Size);
        LayEffects(place);
        if (_goTrail.IsAlive())
            _goTrail.Transform.Position = place with { Y = 0.1f };
    }

    protected override void ResetEtc()
    {
        _areaRoot?.Clear();
        EndEffects();
        _goTrail.IfAlive()?.Destroy();
        Begin();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        EndEffects();
        _goTrail.IfAlive()?.Destroy();
        if (_areaRoot is { } root)
        {
            for (var left = FadeSeconds; left > 0; left -= Time.UnscaledDelta)
            {
                // Shrinks what is left, so that equal frames give an even fade: at 0.1 seconds a
                // frame the factors 0.75, 0.67, 0.5 and 0 leave 75, 50, 25 and 0 percent. The
                // maximum catches a frame longer than the time left.
                var rest = MathF.Max(1 - Time.UnscaledDelta / left, 0);
                foreach (var image in root.GoRoot.GetAllBelow<Image>())
                    image.Color = image.Color with { A = image.Color.A * rest };
                yield return null;
            }

            Remove();
        }

        yield return base.DeadLocalStateRoutine();
    }

    protected override void OnDestroyed()
    {
        Remove();
        base.OnDestroyed();
    }

    private void Remove()
    {
        // The manager may be gone before the bullet; then only the reference is dropped.
        if (_areaRoot is not null && FreeLineAreaManager.Exists)
            FreeLineAreaManager.Instance.DeleteRootObject(_areaRoot);
        _areaRoot = null;
    }

    private void Begin()
    {
        (_effPos, _areaIndex) = (StartPos with { Y = EffectHeight }, 0);
        _current = CreatePiece();
        // Sets _areaIndex from the present section, which LayPastEffects reads next, so the two
        // cannot change places.
        LayPieces();
        LayPastEffects();
        if (Trail is { } trail)
            _goTrail = BattleEffectManager.Instance.CreateEffectNoDestroy(trail, StartPos, Transform.Rotation, 1, Playertype);
    }

    /// <summary>Every point that the bullet has passed keeps its piece of the area.</summary>
    private void LayPieces()
    {
        // From index 0 in section 2 this lays 0 to 0, 0 to 1 and 1 to 2 and stops at 3. Later
        // calls go on from there, so no piece is laid twice.
        for (; _areaIndex <= Section && _areaIndex < _linePoint.Count; _areaIndex++)
            CreatePiece()?.Span(_linePoint[Math.Max(_areaIndex - 1, 0)], _linePoint[_areaIndex], Size);
    }

    private FreeLinePiece? CreatePiece()
    {
        // Colors holds two pairs: index 0 is the ground and 1 the outline of the own team, 2 and 3
        // those of the other. An override needs all four.
        var first = GameManager.GetTeamType(Playertype) == GameManager.Instance.MyTeam ? 0 : 2;
        return _areaRoot is { } root ? new(root, Color.Rgb(Colors[first], 0.45f), Color.Rgb(Colors[first + 1])) : null;
    }

    /// <summary>Who joins late finds them along each part of the line that was passed, not on the short way to the bullet.</summary>
    private void LayPastEffects()
    {
        // With _areaIndex 3 it walks 0 to 1 and 1 to 2, leaving _effPos close to point 2 for the
        // updates to go on from. At 0 or 1 nothing was passed and _effPos stays at the start.
        for (var next = 1; next < _areaIndex; next++)
        {
            _effPos = _linePoint[next - 1] with { Y = EffectHeight };
            LayEffect();
            LayEffects(_linePoint[next]);
        }
    }

    private void LayEffects(Vector3 place)
    {
        place.Y = EffectHeight;
        // A gap of 3.5 lays three effects and leaves 0.5 for a later call; a gap of exactly 1 lays
        // none. _effPos moves on even if no effect could be made, so the loop still ends.
        while (Vector3.Distance(place, _effPos) > EffectStep)
        {
            _effPos += Vector3.Normalize(place - _effPos) * EffectStep;
            LayEffect();
        }
    }

    private void LayEffect()
    {
        // Devices that fail the check get the coloured pieces alone.
        if (GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal)
            && BattleEffect.CreateEffect(Effect, _effPos, Transform.Rotation, Size) is var effect && effect.IsAlive())
        {
            _effects.Add(effect);
        }
    }

    private void EndEffects()
    {
        _effects.ForEach(effect => effect.IfAlive()?.Destroy());
        _effects.Clear();
    }
}

/// <summary>Burns along its way.</summary>
public sealed class DrawBulletMikusa : DrawBulletFreeLineArea
{
    protected override uint[] Colors => [0xFF9B4A, 0xFFE0A8, 0xFF5C4A, 0xFFC0B0];

    protected override bool SwitchesBullet => false;

    protected override void ChangePhase(int next)
    {
        DrawCameraEnd |= next == 1;
        var parts = SceneObject.Children.Where(part => part.Name.Contains("Mikusa", StringComparison.Ordinal));
        // Phase 1 stops the emitters, and another phase lets them emit again; DrawCameraEnd, once
        // true, stays so.
        foreach (var emitter in parts.SelectMany(part => part.GetAllBelow<Emitter>()))
            emitter.IsEmitting = next != 1;
    }
}

/// <summary>Lets ivy grow along its way.</summary>
public sealed class DrawBulletCastleIvy : DrawBulletFreeLineArea
{
    internal const string Ivy = "be_cmn_AreaFree_Slow_b";
    internal const string Shoots = "be_cmn_AreaFree_Slow_a";

    protected override uint[] Colors => [0x5CBF5A, 0xC8F0B0, 0xB06AC8, 0xE6C8F0];

    protected override string Effect => Ivy;

    protected override string? Trail => Shoots;

    protected override bool SwitchesBullet => false;

    protected override void ChangePhase(int next)
    {
        if (next != 1)
            return;

        DrawCameraEnd = true;
        HideBody();
        CountOut();
    }
}
