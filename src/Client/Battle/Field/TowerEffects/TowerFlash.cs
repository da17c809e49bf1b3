/*
 * Warns of a tower's falling strength with a glow, a ring, a sound and a helper.
 * TowerFlashManager.Create builds a TowerFlash and ties its events to the alarm and the helper,
 * and the tower carries it as a unit object. UpdateState watches the hit points and raises an
 * event at each of two thresholds, for towers of both teams. The glow and the alarm each check for
 * themselves that the tower is the player's own. DestroyState stops the show and hides the helper
 * through DestroyEvent.
 */
namespace Qel.Client.App;

/// <summary>The ground before an own tower glows red when half of its strength is gone, and again at a quarter.</summary>
public sealed class TowerFlash : UnitObjectBase
{
    private const string Clip = "Battle_BG_TowerFlash_Destory";

    /// <summary>Towers further out than this have the glow at the side.</summary>
    private const float MiddleWidth = 2;

    /// <summary>
    /// The order must match that of the glows in the constructor, since the index ties a clip to
    /// its glow: middle, left, right.
    /// </summary>
    private static readonly string[] _sides = ["B01", "L01", "R01"];
    private static readonly Color _alarm = Color.Rgb(0xFF3B4E);

    private readonly Panel _panel = new();
    private readonly Image _ring = new(Art.MarkTarget) { Width = 330, Height = 330, Color = _alarm };
    private readonly ClipPlayer _flashAnimation;
    private readonly ClipPlayer _ringAnimation;
    /// <summary>
    /// These two flags are set once and not cleared, so a tower that is healed and hurt again
    /// doesn't repeat a warning.
    /// </summary>
    private bool _isAnimation25;
    private bool _isAnimation50;

    public TowerFlash()
    {
        Image[] glows = [Glow(0), Glow(-8), Glow(8)];
        _panel.SceneObject.Add(this);
        _flashAnimation = new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [.. _sides.Select((side, i) => Blink(glows, i) with { Name = Clip + side })],
        };
        foreach (var glow in glows)
            glow.SceneObject.SetParent(_flashAnimation.SceneObject);
        _ringAnimation = new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [new Clip((pose, t) => Shrink(pose, t * 3 % 1), 1.5f)],
        };
        _ring.SceneObject.SetParent(_ringAnimation.SceneObject);
        _ring.Alpha = 0;
        _flashAnimation.SceneObject.SetParent(SceneObject);
        _ringAnimation.SceneObject.SetParent(SceneObject);
    }

    /// <summary>A quarter is left.</summary>
    public event Action<TowerBase>? Animation25Event;

    public event Action<TowerBase>? Animation50Event;

    public event Action<TowerBase>? DestroyEvent;

    public override void UpdateState(BattleObjectBase owner)
    {
        var tower = (TowerBase)owner;
        // Without a maximum the rate counts as full, which avoids a division by zero and raises no
        // warning.
        var rate = tower.MaxHp > 0 ? (float)tower.Hp / tower.MaxHp : 1;
        // The two ranges don't overlap, so one call raises at most one event. A fall from 60%
        // straight to 20% raises only the quarter warning; the half one stays open and would come
        // if the tower were healed to 40%. At 0 neither applies.
        var isHalf = rate is > 0.25f and <= 0.5f && !_isAnimation50;
        var isQuarter = rate is > 0 and <= 0.25f && !_isAnimation25;
        if (!isHalf && !isQuarter)
            return;

        // Only the picture is limited to the own team here; the flags and the event below apply to
        // both.
        if (tower.Teamtype == GameManager.Instance.MyTeam)
            Flash(tower);
        (_isAnimation50, _isAnimation25) = (_isAnimation50 || isHalf, _isAnimation25 || isQuarter);
        (isHalf ? Animation50Event : Animation25Event)?.Invoke(tower);
    }

    public override void DestroyState(BattleObjectBase owner)
    {
        Stop();
        DestroyEvent?.Invoke((TowerBase)owner);
        SceneObject.SetActive(false);
    }

    public void PlayCenterAnimation() => Play(Clip + "B01");

    public void PlayLeftAnimation() => Play(Clip + "L01");

    public void PlayRightAnimation() => Play(Clip + "R01");

    /// <summary>
    /// Stops what still runs first, so a quarter warning that comes during the half one starts
    /// afresh instead of mixing with it.
    /// </summary>
    public void Play(string name)
    {
        Stop();
        StartRoutine(GameManager.PlayAnimation(_flashAnimation, name));
        StartRoutine(GameManager.PlayAnimation(_ringAnimation));
    }

    public void Stop()
    {
        StopAllRoutines();
        _flashAnimation.Stop();
        _ringAnimation.Stop();
    }

    /// <summary>
    /// Sizes and places are in grid cells, so a glow is 10 cells wide and 7 high. It starts unseen,
    /// and only a clip makes it visible.
    /// </summary>
    private static Image Glow(float x) => new(Art.DangerGlow)
    {
        X = x * Ground.GridSizeX, Y = -5.4f * Ground.GridSizeY,
        Width = 10 * Ground.GridSizeX, Height = 7 * Ground.GridSizeY,
        Color = _alarm, Alpha = 0,
    };

    private static Clip Blink(Image[] glows, int shown) => new((pose, t) =>
    {
        // Sets all glows and not just its own, so one left lit by an earlier clip goes dark. The
        // shown one peaks at 0.85 when t is 1/6 and is dark again at 1/3.
        for (var i = 0; i < glows.Length; i++)
            glows[i].Alpha = i == shown ? 0.85f * MathF.Abs(MathF.Sin(t * 3 * MathF.PI)) : 0;
    }, 1.5f);

    private void Shrink(Pose pose, float part)
    {
        // At part 0 the ring is hidden rather than full, so it isn't seen at the start of a clip,
        // nor at t = 1, where t * 3 % 1 is 0 again.
        _ring.Alpha = part == 0 ? 0 : 1 - part;
        pose.Scale(1.35f - 0.45f * part);
    }

    private void Flash(TowerBase tower)
    {
        // For a visitor the whole panel is turned half round, so that the glows, which lie at
        // negative Y, come to the visitor's end of the field.
        var isVisitor = GameManager.Instance.MyTeam == TeamType.TType_Visitor;
        if (isVisitor)
            Transform.LocalEulerAngles = new(0, 0, 180);
        // Negated along with the turn: a visitor's tower at X 3 counts as -3 and takes the left
        // glow, which the turned panel shows on the side of the tower.
        var x = tower.Transform.LocalPosition.X * (isVisitor ? -1 : 1);
        // The half turn of the panel undoes this change of sign, so the ring ends up on the tower.
        var place = Ground.GetGroundPosFFromUnitPos(tower.Transform.LocalPosition) * (isVisitor ? -1 : 1);
        _ringAnimation.Transform.LocalPosition = new Vector3(place, 0);
        // A tower at exactly 2 or -2 still gets the middle glow.
        if (x < -MiddleWidth)
            PlayLeftAnimation();
        else if (x > MiddleWidth)
            PlayRightAnimation();
        else
            PlayCenterAnimation();
    }
}

/// <summary>Makes the flashes, sounds the alarm, and lets the tower call for help.</summary>
public sealed class TowerFlashManager : SingletonBehaviour<TowerFlashManager>
{
    /// <summary>Above a tower's foot.</summary>
    private static readonly Vector3 _callHeight = new(0, 2, 0);

    /// <summary>For a new tower, which takes it along.</summary>
    public TowerFlash Create()
    {
        // Each flash gets a helper of its own, which the event handlers below hold on to.
        var guide = BeginnerManager.Instance.CreateBeginnerHelpTower();
        var flash = CreateTowerFlash();
        flash.Animation25Event += tower => Alarm(tower, Audio.SeConstants.se_btl_tower_alert_25, guide);
        flash.Animation50Event += tower => Alarm(tower, Audio.SeConstants.se_btl_tower_alert_50, guide);
        flash.DestroyEvent += _ => guide.SceneObject.SetActive(false);
        return flash;
    }

    public TowerFlash CreateTowerFlash()
    {
        var flash = new TowerFlash();
        flash.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer2));
        return flash;
    }

    private static void Alarm(TowerBase tower, Audio.SeConstants sound, BeginnerHelpTowerBase guide)
    {
        if (tower.Teamtype != GameManager.Instance.MyTeam)
            return;

        // Sounds before the check of the helper, so the alarm is heard even when there is none to
        // show.
        Audio.Se.Play(sound);
        if (!guide.IsAlive())
            return;

        guide.Transform.LocalPosition = new Vector3(
            BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(
                BattleUiManager.CanvasLayer.PlayerLayer2, tower.Transform.LocalPosition + _callHeight),
            0);
        guide.Play();
    }
}
