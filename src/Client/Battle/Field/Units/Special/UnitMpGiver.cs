/*
 * Compares a running MP count with the one last shown and leaves the showing to subclasses through
 * ShowOmen and ShowGift. InitEtc sets both counts alike, so MP given before then isn't announced.
 */
namespace Qel.Client.App;

/// <summary>Gives MP now and then, and announces it.</summary>
public abstract class UnitMpGiver : UnitBase
{
    private int _mpAddCnt;
    private int _mpAddCntTgt;
    private bool _omenFlag;

    protected override void InitEtc(in UnitBaseWork work)
    {
        _omenFlag = false;
        _mpAddCnt = _mpAddCntTgt = work.mpheal.mpAddCnt;
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work) => _mpAddCntTgt = work.mpheal.mpAddCnt;

    protected override void EndUpdateCore()
    {
        base.EndUpdateCore();
        // The counts stay apart while it isn't standing, so a gift made meanwhile is announced
        // later, in one sum.
        if (!IsStanding)
            return;

        if (IsOmenMpAdd() && !_omenFlag)
        {
            _omenFlag = true;
            ShowOmen();
        }

        // A count going from 3 to 5 calls ShowGift(2). Clearing the flag lets the next omen show.
        if (_mpAddCnt < _mpAddCntTgt)
        {
            _omenFlag = false;
            SetAnimation(UnitAnimation.AnimationType.Sally);
            ShowGift(_mpAddCntTgt - _mpAddCnt);
        }

        _mpAddCnt = _mpAddCntTgt;
    }

    /// <summary>It announces its gift once more.</summary>
    protected void ForgetOmen() => _omenFlag = false;

    protected abstract void ShowOmen();

    protected abstract void ShowGift(int mp);
}
