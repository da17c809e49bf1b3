using System.Numerics;
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Gives MP now and then: a glow announces it.</summary>
public sealed class UnitYggDoll : UnitBase
{
    private const string Sign = "be_Yggdol_Sign_a";
    private const string Sally = "be_Yggdol_Sally_a";

    private int _mpAddCnt;
    private int _mpAddCntTgt;
    private bool _omenFlag;
    private BattleEffect? _effect1;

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

    protected override void InitEtc(in UnitBaseWork work)
    {
        _omenFlag = false;
        _mpAddCnt = _mpAddCntTgt = work.mpheal.mpAddCnt;
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work) => _mpAddCntTgt = work.mpheal.mpAddCnt;

    protected override void EnterAbnormal()
    {
        base.EnterAbnormal();
        _omenFlag = false;
    }

    protected override void EndUpdateCore()
    {
        base.EndUpdateCore();
        if (!IsStanding)
            return;

        if (IsOmenMpAdd() && !_omenFlag)
        {
            _omenFlag = true;
            EndSign(0);
            _effect1 = BattleEffect.CreateEffect(Sign, SceneObject, Above, StartScale);
        }

        if (_mpAddCnt < _mpAddCntTgt)
            GiveMp(_mpAddCntTgt - _mpAddCnt);
        _mpAddCnt = _mpAddCntTgt;
    }

    private void GiveMp(int mp)
    {
        EndSign(0.2f);
        _omenFlag = false;
        SetAnimation(UnitAnimation.AnimationType.Sally);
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
