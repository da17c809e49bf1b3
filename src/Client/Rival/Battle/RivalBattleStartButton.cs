using System.Globalization;
using BattleTerm = Qel.Client.App.RivalBattleTerm.BattleTerm;

namespace Qel.Client.App;

/// <summary>
/// The way into a battle, three times a day. Then it sells three more. When the day's window opens or closes it has the
/// player led away, as nothing on the page is true any more.
/// </summary>
public sealed partial class RivalBattleStartButton : QelElement
{
    private const double RefreshSeconds = 5;

    private static readonly TimeSpan _once = TimeSpan.FromDays(5);

    private State _state = State.Max;
    private AgainResource _againResource = new(MstItemEnum.INVALID, 9999);
    private int _serverDay;
    private bool _isCompleteDayBattle;
    private RivalBattleTerm? _battleTerm;
    private DateTimeOffset _previousRefreshTime = DateTimeOffset.MaxValue;
    private BattleTerm _prevBattleTerm;
    private DateTimeOffset _arenaEnd;
    private Action? _battleStartButtonAction;

    public enum State
    {
        Open,

        /// <summary>Today's battles are fought; one can buy more.</summary>
        Again,

        /// <summary>The player is asked whether he wants to.</summary>
        AgainCheck,
        Closed,

        /// <summary>None yet.</summary>
        Max,
    }

    private static RivalManager Page => RivalManager.Instance;

    public void Init(InitParam param)
    {
        var now = TimeUtil.ServerTime;
        SetPrice(param.Group);
        _serverDay = param.ServerDay;
        _battleTerm = param.BattleTerm;
        _state = State.Max;
        _arenaEnd = param.ArenaEnd;
        _prevBattleTerm = _battleTerm.GetTerm(_serverDay, now);
        UpdateBattleCount();
        Refresh(now);
        if (param.Rule is { } rule && ProtocolHome.Exists)
        {
            var home = ProtocolHome.Instance;
            home.RivalMapId = rule.MapId;
            home.RivalMainRuleId = rule.MainRuleIconId;
            home.RivalSubRuleId = rule.SubRuleIconId;
        }
        _battleStartButtonAction = param.BattleStartButtonAction;
    }

    public void OnClickButton()
    {
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        Refresh(TimeUtil.ServerTime);
        if (_state == State.Again)
            ChallengeAgain();
        else if (_state == State.Open)
            _battleStartButtonAction?.Invoke();
    }

    public void PlayStateAnimation()
    {
        _shiningEffect.IsShown = _state == State.Open;
        switch (_state)
        {
            case State.Open:
                _anim.Play("Rival_BattleStartBtn_in01", 0);
                break;
            case State.Again:
                _anim.Play("Rival_BattleStartBtn_Retry01", 0);
                break;
            case State.Closed:
                _anim.Play("Rival_BattleStartBtn_disable02", 0);
                break;
        }
    }

    public void Refresh(DateTimeOffset now)
    {
        if (_battleTerm is null)
            return;

        var (former, term) = (_state, _battleTerm.GetTerm(_serverDay, now));
        var isOpen = term == BattleTerm.Open;
        _state = !isOpen ? State.Closed : _isCompleteDayBattle ? State.Again : State.Open;
        ShowRemainTime(isOpen || _serverDay < RivalManager.SeasonDayCount, isOpen);
        if (term != _prevBattleTerm || now > _arenaEnd)
        {
            _arenaEnd = now + _once;
            Page.KickOut();
        }

        _prevBattleTerm = term;
        if (_state != former)
            PlayStateAnimation();
        _previousRefreshTime = now;
    }

    protected override void OnUpdate()
    {
        var now = TimeUtil.ServerTime;
        if (now > _previousRefreshTime && (now - _previousRefreshTime).TotalSeconds > RefreshSeconds)
            Refresh(now);
    }

    private void SetPrice(MstRivalGroupEnum group)
    {
        _againResource = new(MstItemEnum.INVALID, 9999);
        if (group == 0 || MasterdataManager.All<MstRivalBattleResetRecord>().FirstOrDefault(row => row.Id == (long)group) is not { } price)
            return;

        _againResource = new((MstItemEnum)price.ItemId, price.ItemVal);
        _againItem.Sprite = MasterdataManager.Get<MstItemRecord>(price.ItemId) is { } item && SpriteManager.Exists
            ? SpriteManager.Instance.GetItemIcon(item)
            : null;
        _againPriceText.Text = string.Create(CultureInfo.InvariantCulture, $"x{price.ItemVal}");
    }

    private void UpdateBattleCount()
    {
        var count = Page.GetDayBattleCountRemain();
        if (FooterManager.Exists)
            FooterManager.Instance.SetBatch(FooterManager.MenuType.Rival, CommonBatch.Type.Special, count);
        _isCompleteDayBattle = count == 0;
    }

    /// <param name="ItemType">What is paid.</param>
    /// <param name="Value">How much of it.</param>
    private readonly record struct AgainResource(MstItemEnum ItemType, int Value);

    /// <param name="Group">The player's arena, which decides on the price of another try.</param>
    /// <param name="ServerDay">Today.</param>
    /// <param name="BattleTerm">When one can fight.</param>
    /// <param name="Rule">That of the day.</param>
    /// <param name="ArenaEnd">The season's last battle is over then.</param>
    /// <param name="BattleStartButtonAction">Begins a battle.</param>
    public readonly record struct InitParam(
        MstRivalGroupEnum Group, int ServerDay, RivalBattleTerm BattleTerm,
        MstRivalBattlesRuleDaysRecord? Rule, DateTimeOffset ArenaEnd, Action? BattleStartButtonAction);
}
