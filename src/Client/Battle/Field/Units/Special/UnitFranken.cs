/*
 * Shows how near a fallen unit is to its revival by the colour of an effect on its screw. Records
 * bring the seconds left; UpdateSuspend divides them by the length of the fall and takes the core
 * from Red over Yellow to Green, and ExitSuspend ends the fall. ShowCore swaps the core and
 * remembers its state, so that a change is made once and not in each frame. The core is made with
 * CreateEffectNoDestroy, so DestroyObject and the death routine have to remove it.
 */
namespace Qel.Client.App;

/// <summary>Comes back to life: the core on its screw tells how long that takes.</summary>
public sealed class UnitFranken : UnitBase
{
    private const string Spine = "C_Pelvis/C_Spine_A/C_Spine_B/";
    private const string Thunder = "be_Franken_Thunder_a";
    private const string Smoke = "be_Franken_Dead_Smoke_a";
    private const float ThunderSeconds = 1.5f;
    private const float UsualRevival = 8;

    /// <summary>
    /// Indexed by EffectState, so both must keep the same order.
    /// </summary>
    private static readonly string[] _effects =
        ["be_Franken_Core_Green_a", "be_Franken_Core_Red_a", "be_Franken_Core_Yellow_a", "be_Franken_Core_Black_a"];

    private EffectState _effState;
    private SceneObject? _screw;
    private SceneObject? _head;
    private SceneObject? _effect1;
    private float _revivalSec;
    private float _revivalSecTgt;
    /// <summary>
    /// Length of the present fall in seconds; 0 means that none has begun, which UpdateSuspend
    /// relies on.
    /// </summary>
    private float _revivalSecMax;

    private enum EffectState
    {
        Green,
        Red,
        Yellow,
        Black,
    }

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in _effects.Append(Thunder).Append(Smoke))
            BattleEffect.AddPath(list, name);
    }

    public override void DestroyObject()
    {
        base.DestroyObject();
        RemoveCore();
    }

    protected override void InitEtc(in UnitBaseWork work)
    {
        _revivalSec = _revivalSecTgt = work.revival.revivalSec;
        _revivalSecMax = 0;
        (_screw, _head) = (SceneObject.FindPath(Spine + "Sw_C_Screw"), SceneObject.FindPath(Spine + "C_Head"));
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work) => _revivalSecTgt = work.revival.revivalSec;

    protected override void EndUpdateCore()
    {
        base.EndUpdateCore();
        _revivalSec = _revivalSecTgt;
    }

    protected override void EnterStartWait()
    {
        base.EnterStartWait();
        ShowCore(EffectState.Green);
        Flash();
    }

    protected override void EnterDead()
    {
        base.EnterDead();
        ShowCore(EffectState.Black);
    }

    protected override void UpdateSuspend()
    {
        // With a length of 8, 6 seconds left give 0.75 and Red, 3 give 0.375 and Yellow, 1.5 give
        // 0.1875 and Green.
        switch (_revivalSec / _revivalSecMax)
        {
            case < 0.2f when _effState != EffectState.Green:
                ShowCore(EffectState.Green);
                Flash();
                SetAnimation(UnitAnimation.AnimationType.Sign);
                break;
            case >= 0.2f and < 0.5f when _effState != EffectState.Yellow:
                ShowCore(EffectState.Yellow);
                break;
            // Before a fall the length is 0, and the division gives infinity, or NaN for 0 / 0.
            // The form not < 0.5f takes in both, where >= 0.5f would miss NaN; FallDown then sets
            // the length.
            case not < 0.5f when _effState != EffectState.Red:
                FallDown();
                break;
        }
    }

    /// <summary>Up again.</summary>
    protected override void ExitSuspend()
    {
        _revivalSecMax = 0;
        StartRoutine(ChangeColorRoutine(Color.White, Color.Black, 0.05f, 0.05f, 2));
        PlaySe(Audio.SeConstants.se_btl_ability_revival);
    }

    /// <summary>Who lies there isn't moved by anything else.</summary>
    protected override void UpdateAbnormal()
    {
        if (!IsSuspend())
            base.UpdateAbnormal();
    }

    protected override void AnimationChange(UnitState nowstate, UnitState nextstate)
    {
        // Keeps a change of state from replacing the Down or Sign clip while the unit lies there.
        if (!IsSuspend())
            base.AnimationChange(nowstate, nextstate);
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        // This method isn't an iterator, so the core goes at the call and not when the routine is
        // first stepped.
        RemoveCore();
        return base.DeadLocalStateRoutine();
    }

    private void FallDown()
    {
        ShowCore(EffectState.Red);
        if (_head.IsAlive() && BattleEffectManager.Exists)
            BattleEffectManager.Instance.CreateEffect(Smoke, _head, Playertype, 4.5f);
        // Takes the target seconds, as _revivalSec may still be a step behind; without a positive
        // value the length is 8.
        _revivalSecMax = _revivalSecTgt > 0 ? _revivalSecTgt : UsualRevival;
        SetAnimation(UnitAnimation.AnimationType.Down);
    }

    private void Flash()
    {
        if (_screw.IsAlive() && BattleEffectManager.Exists)
            BattleEffectManager.Instance.CreateEffect(Thunder, _screw, Playertype, ThunderSeconds);
    }

    private void ShowCore(EffectState state)
    {
        RemoveCore();
        // Set even when no effect can be made, or UpdateSuspend would call FallDown again in each
        // frame.
        _effState = state;
        if (_screw.IsAlive() && BattleEffectManager.Exists)
            _effect1 = BattleEffectManager.Instance.CreateEffectNoDestroy(_effects[(int)state], _screw, Vector3.Zero, Playertype);
    }

    private void RemoveCore()
    {
        if (_effect1.IsAlive())
            _effect1.Destroy();
        _effect1 = null;
    }
}
