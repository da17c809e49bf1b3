using System.Numerics;

namespace Qel.Client.App;

/// <summary>The same as a whole tree, in the colours of its side.</summary>
public sealed class UnitYggdTree : UnitBase
{
    private const float EffectSeconds = 4;

    private static readonly string[] _signs = ["be_YggdTree_Sign_a", "be_YggdTree_Sign_b"];
    private static readonly string[] _sallies = ["be_YggdTree_Sally_a", "be_YggdTree_Sally_b"];

    private int _mpAddCnt;
    private int _mpAddCntTgt;
    private bool _omenFlag;

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in _signs.Concat(_sallies))
            BattleEffect.AddPath(list, name);
    }

    protected override void InitEtc(in UnitBaseWork work)
    {
        _omenFlag = false;
        _mpAddCnt = _mpAddCntTgt = work.mpheal.mpAddCnt;
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work) => _mpAddCntTgt = work.mpheal.mpAddCnt;

    protected override void EndUpdateCore()
    {
        base.EndUpdateCore();
        if (!IsStanding)
            return;

        if (IsOmenMpAdd() && !_omenFlag)
        {
            _omenFlag = true;
            SetAnimation(UnitAnimation.AnimationType.Sign);
            Show(_signs);
        }

        if (_mpAddCnt < _mpAddCntTgt)
            GiveMp(_mpAddCntTgt - _mpAddCnt);
        _mpAddCnt = _mpAddCntTgt;
    }

    private void GiveMp(int mp)
    {
        _omenFlag = false;
        SetAnimation(UnitAnimation.AnimationType.Sally);
        if (UnitMpManager.Exists)
            UnitMpManager.Instance.CreateUnitMp(GetScreenPosition3(), Teamtype, mp, isUpdatePos: true);
        Show(_sallies);
    }

    private void Show(string[] bySide)
    {
        var name = bySide[GetColorId() == GameManager.EnemyColor ? 1 : 0];
        if (BattleEffectManager.Exists)
            BattleEffectManager.Instance.CreateEffect(name, SceneObject, Vector3.Zero, StartScale, Playertype, EffectSeconds);
    }
}
