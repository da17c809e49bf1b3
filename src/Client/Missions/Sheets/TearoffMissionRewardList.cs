using System.Globalization;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The way through the rewards of a sheet. Who has come further sees himself go there, and gets what lies on it.</summary>
public sealed partial class TearoffMissionRewardList : QelElement
{
    private const float SecondsToStep = 1;

    private Data? _data;
    private bool _isAnimation;

    /// <summary>The rewards of a sheet by the number of missions that they take, in this order.</summary>
    public static OrderedDictionary<long, MstTearoffMissionRewardRecord[]> GetDictionary(long tearOffId) => new(
        MasterdataManager.All<MstTearoffMissionRewardRecord>().Where(row => row.Id == tearOffId)
            .GroupBy(
                row => row.CompleteCnt,
                (count, rows) => KeyValuePair.Create(count, rows.OrderByDescending(row => row.Priority).ToArray()))
            .OrderBy(step => step.Key));

    /// <param name="previous">What showed before, if anything did.</param>
    /// <param name="sheet">What shows from now on.</param>
    public void Init(TearOffData? previous, TearOffData sheet)
    {
        if (SceneObject.IsActive)
            StartRoutine(PlayAnimation(previous, sheet));
        else
            SetData(new Data(sheet));
    }

    public void SetData(Data data)
    {
        _data = data;
        var steps = GetDictionary(data.TearOffId);
        ShowSteps(steps, data);
        ShowWay(data.CompletedCount, data.GaugeValue);
        _achievedDenominatorCount.Text = string.Create(CultureInfo.InvariantCulture, $"/{data.MaxCompletedCount}");
        _limitTimeText.StartCountDown(data.LimitDateTime, AppTimeUtil.GetTimeText);
        ShowAllClear(data.IsAllClear ? AllClearStays : null);
    }

    /// <summary>Whoever closes the window in the middle of it gets his touches back.</summary>
    protected override void OnDisabled()
    {
        if (_isAnimation && Connecting.Exists)
            Connecting.Instance.SetTouchBlock(false, this);
        _isAnimation = false;
    }

    private IEnumerator PlayAnimation(TearOffData? previous, TearOffData sheet)
    {
        if (_isAnimation)
            yield break;

        var now = new Data(sheet);
        if (previous?.TearOffId != sheet.TearOffId || previous.CompletedCount >= Math.Min(now.CompletedCount, now.MaxCompletedCount))
        {
            SetData(now);
            yield break;
        }

        _isAnimation = true;
        Connecting.Instance.SetTouchBlock(true, this);
        SetData(new Data(previous));
        while (_data!.CompletedCount < now.CompletedCount && !_data.IsAllClear) // it was set above
            yield return GoOn(_data.Towards(now));
        if (now.IsAllClear)
            yield return Celebrate();
        SetData(now);
        Connecting.Instance.SetTouchBlock(false, this);
        _isAnimation = false;
    }

    /// <summary>Goes to the next step, or as far as the player is.</summary>
    private IEnumerator GoOn(Data next)
    {
        var from = _data!; // called only while a sheet shows
        for (var time = 0f; time < SecondsToStep; time += Time.Delta)
        {
            var part = time / SecondsToStep;
            ShowWay((long)float.Lerp(from.CompletedCount, next.CompletedCount, part), float.Lerp(from.GaugeValue, next.GaugeValue, part));
            yield return null;
        }

        ShowWay(next.CompletedCount, next.GaugeValue);
        if (next.MaxClearIndex > from.MaxClearIndex)
            yield return Give(GetDictionary(next.TearOffId), next.MaxClearIndex);
        SetData(next);
        ShowAllClear(null);
    }

    /// <summary>The player has reached a step. The next reward comes in when he has seen this one.</summary>
    private IEnumerator Give(OrderedDictionary<long, MstTearoffMissionRewardRecord[]> steps, int step)
    {
        var slot = SlotOf(step, steps.Count);
        yield return _items[slot].PlayNextOutAnimation();
        yield return _circles[slot].PlayGradeUp();
        yield return _items[slot].PlayGetAnimation();

        Connecting.Instance.SetTouchBlock(false, this);
        var rewards = steps.GetAt(step).Value.Select(row => row.GetRewardId()).OfType<MstMissionRewardRecord>();
        yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
        {
            ItemList = [.. rewards.Select(reward => new ItemModel
            {
                ItemType = (MstItemTypeEnum)reward.ItemType, ItemId = (int)reward.ItemId, ItemCount = reward.ItemCount,
            })],
            Title = Message.Get(MstMessageEnum.ItemGet),
        });
        Connecting.Instance.SetTouchBlock(true, this);

        if (step + 1 < steps.Count)
            yield return _items[SlotOf(step + 1, steps.Count)].PlayNextInAnimation();
    }

    private IEnumerator Celebrate()
    {
        Audio.Se.Play(Audio.SeConstants.se_result_01);
        ShowAllClear(AllClearComes);
        yield return Wait.Until(() => _allClearRoot.NormalizedTime >= 1);
    }
}
