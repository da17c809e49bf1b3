/*
 * Shows the base class's omen as a glow held in _effect1, and its gift as MP and a second effect
 * that isn't kept. EndSign runs before a new glow is stored, so two never overlap unowned.
 */
namespace Qel.Client.App;

/// <summary>A glow announces its MP.</summary>
public sealed class UnitYggDoll : UnitMpGiver
{
    private const string Sign = "be_Yggdol_Sign_a";
    private const string Sally = "be_Yggdol_Sally_a";

    private BattleEffect? _effect1;

    /// <summary>
    /// Measured from the unit's origin: a UnitHeight of 2 puts the effect at 1.4.
    /// </summary>
    private Vector3 Above => new(0, 0.7f * UnitHeight, 0);

    public static void SetPreLoadList(ICollection<string> list)
    {
        BattleEffect.AddPath(list, Sign);
        BattleEffect.AddPath(list, Sally);
    }

    public override void DestroyObject()
    {
        base.DestroyObject();
        EndSign(0);
    }

    protected override void EnterAbnormal()
    {
        base.EnterAbnormal();
        // If the omen flag is still on when it stands again, the glow is shown anew.
        ForgetOmen();
    }

    protected override void ShowOmen()
    {
        EndSign(0);
        _effect1 = BattleEffect.CreateEffect(Sign, SceneObject, Above, StartScale);
    }

    protected override void ShowGift(int mp)
    {
        EndSign(0.2f);
        if (UnitMpManager.Exists)
            UnitMpManager.Instance.CreateUnitMp(GetUnitCenter(), Teamtype, mp, isUpdatePos: true);
        BattleEffect.CreateEffect(Sally, SceneObject, Above, StartScale, 2);
    }

    private void EndSign(float seconds)
    {
        if (_effect1.IsAlive())
            _effect1.Destroy(seconds);
        _effect1 = null;
    }
}
