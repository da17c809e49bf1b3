/*
 * Runs the raid page as a small state machine. A caller hands the server's SubjugationInfo to
 * Init; the routine of the same name then checks that the raid is on, fills the page and moves to
 * Idle. Show and Hide only slide the page in or out and load nothing. The buttons open windows or
 * start server requests based on the stored info, and a claimed reward fetches new info that goes
 * through Init again. Leave hides the page and raises CloseButtonEvent, also when the raid turns
 * out not to be running.
 */
using System.Globalization;
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>The raid that is on: against whom, how hard it may be, and what its points bring. Home's team page owns it.</summary>
public sealed partial class TeamRaidManager : QelElement, IStateOwner<TeamRaidManager.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Awake);
    /// <summary>
    /// Replaced as a whole by Init. The two records below are derived from it in the Init state, so
    /// they lag behind it until that state has run.
    /// </summary>
    private SubjugationInfo? _info;
    private MstSubjugationRecord? _mstRaidRecord;
    private MstCardRecord? _mstCardRecord;
    private LoadState<object>? _characterLoader;

    /// <summary>The player leaves the page, or there is nothing on it.</summary>
    public event Action? CloseButtonEvent;

    public enum State
    {
        Awake,
        Init,
        Idle,
    }

    public enum AnimState
    {
        In,
        Out,
        /// <summary>
        /// Equals 2, the length of _stateNames, so it names no animation and can't be used as an
        /// index there.
        /// </summary>
        Max,
    }

    /// <param name="callback">Called when the page is there.</param>
    public void Show(Action? callback)
    {
        IsShown = true;
        StartRoutine(Showing());

        IEnumerator Showing()
        {
            // The callback follows one step after the slide starts and doesn't wait for its 0.3
            // seconds to pass.
            _animator.Play(_stateNames[(int)AnimState.In], 0);
            yield return null;
            callback?.Invoke();
        }
    }

    public void Hide() => StartRoutine(Hiding());

    /// <summary>
    /// Unlike Hide, this doesn't wait for the slide: the page is gone when the call returns.
    /// </summary>
    public void HideImmediate()
    {
        _animator.Play(_stateNames[(int)AnimState.Out], 1);
        IsShown = false;
    }

    public void Init(SubjugationInfo info)
    {
        _info = info;
        // New info may arrive while the page is still being filled from the old. Going through
        // Awake first makes the request for Init a real change of state in that case too.
        if (_stateMachine.Current == State.Init)
            _stateMachine.Next(State.Awake);
        _stateMachine.Next(State.Init);
    }

    /// <summary>Time as the player reads it, in two units.</summary>
    public static string GetRemainingTimeText(TimeSpan span) => AppTimeUtil.GetTimeText(span);

    public void OpenRaidModeSelect(int index)
    {
        // A missing info, a missing list and an index beyond its end all stop here, so the window
        // opens only with a difficulty to show.
        if (_info?.DifficultyDataList?.ElementAtOrDefault(index) is not { } difficulty)
            return;

        DialogManager.OpenModeless(new Dialog.Element<TeamDialogRaidModeSelect>(MstMessageEnum.Raid, () => new TeamDialogRaidModeSelect())
        {
            ContentsInit = contents =>
            {
                contents.Init(_info, difficulty, _mstCardRecord);
                // The routine is started on this page and not on the window, which is closed
                // before the event is raised.
                contents.BattleButtonEvent += () => StartRoutine(WaitForMatching());
            },
        });
    }

    public void OpenRaidRewardList() => StartRoutine(OpeningRewardList());

    public void OpenRaidGetReward() => StartRoutine(GettingReward());

    /// <summary>
    /// Awake, Init and Idle bear the names of the State members and are called nowhere directly;
    /// they are reached through this registration, so rename a method and its member together.
    /// </summary>
    protected override void OnCreated() => _stateMachine.SearchAndRegisterRoutine(this);

    protected override void OnUpdate() => _stateMachine.Update();

    /// <summary>
    /// Decides both whether the claim button shows and whether a claim is sent, so the two can't
    /// disagree. Null counts as not rewardable.
    /// </summary>
    private static bool IsRewardable(RewardData? reward) =>
        reward is { AchieveStatus: SubjugationAchieveStatus.Achieved, RewardStatus: SubjugationRewardStatus.Rewardable };

    private static IEnumerator Awake()
    {
        yield return null;
    }

    private IEnumerator Init()
    {
        _mstRaidRecord = MasterdataManager.Get<MstSubjugationRecord>(_info!.Id); // it comes first
        _mstCardRecord = MasterdataManager.Get<MstCardRecord>(_mstRaidRecord?.TargetUnitId ?? 0);
        var now = TimeUtil.ServerTime;
        // Both ends are excluded: at the exact start or end time the raid already counts as
        // closed. A missing record is treated the same way, and the code below relies on having
        // one.
        if (_mstRaidRecord is null || now <= _mstRaidRecord.StartTime.InUtc() || now >= _mstRaidRecord.EndTime.InUtc())
        {
            var window = new Dialog.Element(MstMessageEnum.Error, MstMessageEnum.Message_00219)
            {
                EnableCloseButton = false, EnableCloseCollision = false, ShowCloseButton = false,
            };
            yield return DialogManager.OpenModal(window.Ok());
            // Awake is entered before leaving, so the machine doesn't rest in Init while the page
            // is closed.
            _stateMachine.Next(State.Awake);
            Leave();
            yield break;
        }

        _stamina.Show(_info.StaminaCrnt, _info.StaminaMax);
        for (var i = 0; i < _difficultyButtons.Length; i++)
            _difficultyButtons[i].Show(_info.DifficultyDataList?.ElementAtOrDefault(i));
        // Above zero here, because the check above let only times before the end pass. It is
        // written once per Init and doesn't count down.
        _time.Text = GetRemainingTimeText(_mstRaidRecord.EndTime.InUtc() - now);
        _characterName[0].Text = MasterdataLocalizer.Localize(_mstRaidRecord.TargetUnitName) ?? "";
        _characterName[1].Text = "";
        _information.Text = MasterdataLocalizer.Localize(_mstRaidRecord.Name) ?? "";
        // Stops a picture still loading for earlier info, which could otherwise arrive late and
        // replace the new one.
        _characterLoader?.Cancel();
        if (_mstCardRecord is not null)
            _characterLoader = SpriteManager.GetCardWhole(_mstCardRecord.ImageName ?? "", _mstCardRecord.CardType, _character.Reveal);
        ShowReward(_info.RewardData, _info.TotalPoint);
        yield return null;
        _stateMachine.Next(State.Idle);
    }

    private static IEnumerator Idle()
    {
        yield return null;
    }

    private void ShowReward(RewardData? reward, int totalPoint)
    {
        var record = MasterdataManager.Get<MstSubjugationRewardRecord>(reward?.RewardId ?? 0);
        _rewardStatusRoot.IsShown = record is not null;
        if (record is null)
            return;

        _nextReward.Show((int)record.ItemType, record.ItemId, record.ItemCount);
        _currentPoint.Text = totalPoint.ToString(CultureInfo.InvariantCulture);
        _nextPoint.Text = record.Point.ToString(CultureInfo.InvariantCulture);
        // The cast comes first to avoid whole-number division: 150 of 200 points gives 0.75. Max
        // keeps a record that needs 0 points from dividing by zero.
        _pointGauge.SetValue((float)totalPoint / Math.Max(1, record.Point));
        var isRewardable = IsRewardable(reward);
        _normaRoot.IsShown = !isRewardable;
        _pointGauge.IsShown = !isRewardable;
        _rewardGetButton.IsShown = isRewardable;
    }

    private void Leave()
    {
        // Hide only starts the slide, so listeners hear of the leave without waiting for its end.
        Hide();
        CloseButtonEvent?.Invoke();
    }

    private IEnumerator Hiding()
    {
        yield return _animator.PlayToEnd(_stateNames[(int)AnimState.Out]);
        IsShown = false;
    }

    /// <summary>The page gives way to the search for a battle, and comes back if that is given up.</summary>
    private IEnumerator WaitForMatching()
    {
        // Only the animation moves the page away; IsShown stays as it is, so sliding in is enough
        // to bring it back.
        _animator.Play(_stateNames[(int)AnimState.Out], 0);
        yield return Wait.Until(() => HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.None);
        _animator.Play(_stateNames[(int)AnimState.In], 0);
    }

    private IEnumerator OpeningRewardList()
    {
        // Kept in a local because Init may replace the field during the request; the list's id and
        // the reward to focus then still belong to the same info.
        var info = _info;
        var list = ProtocolHome.Instance.RequestRaidGetRewardList(info?.Id ?? 0);
        yield return list;
        if (list.IsRefused)
        {
            yield return list.TellRefusal();
            yield break;
        }

        DialogManager.OpenModeless(new Dialog.Element<TeamDialogRaidRewardList>(
            MstMessageEnum.RaidPointReward, () => new TeamDialogRaidRewardList())
        {
            ContentsInit = contents => contents.Init(list.Reply!, info?.RewardData, _mstCardRecord), // it isn't refused
        });
    }

    private IEnumerator GettingReward()
    {
        // Checked again on the press, since the info may have changed since the button was shown.
        if (_info?.RewardData is not { } reward || !IsRewardable(reward))
            yield break;

        var claim = ProtocolHome.Instance.RequestRaidGetReward(_info.Id, reward.RewardId);
        yield return claim;
        if (claim.IsRefused)
        {
            yield return claim.TellRefusal();
            yield break;
        }

        UserDataSingleton.Instance.Recreate();
        yield return null;
        // Asked for after the claim, so that the answer can hold the next reward and its status.
        var data = ProtocolHome.Instance.RequestRaidGetData();
        yield return data;
        // What was won is shown by the id in the claim's reply, whether or not the new raid data
        // arrived. It runs as a routine of its own, so the page is refreshed below without waiting
        // for it.
        if (MasterdataManager.Get<MstSubjugationRewardRecord>(claim.Reply!.RewardedId) is { } got) // it isn't refused
        {
            StartRoutine(SpecialPerformanceManager.Instance.ShowItemGet(new()
            {
                ItemList = [new() { ItemType = (MstItemTypeEnum)got.ItemType, ItemId = (int)got.ItemId, ItemCount = got.ItemCount }],
                Title = Message.Get(MstMessageEnum.ItemGet), EffectFlag = true,
            }));
        }

        if (data.Reply?.SubjugationInfo is { } info)
            Init(info);
    }
}
