using System.Globalization;
using LockState = Qel.Client.App.CardCalcurator.LockState;

namespace Qel.Client.App;

/// <summary>One of the player's cards, or one that he could have: how far it has grown, or what keeps it from him.</summary>
public sealed partial class OwnUnitFrame : UnitFrame
{
    private Action<OwnUnitFrame>? _callBackHold;
    private LockState _lockState = LockState.UnLock;
    private MstCardRecord? _record;
    private bool _hideLevelInfo;
    private bool _isMastery;
    private int _level;
    private MasteryUI? _mastery;

    /// <summary>What stands below the card.</summary>
    public enum LevelInfoViewState
    {
        Exp,
        CanLvUp,
        DontHave,
        NotRelease,

        /// <summary>Nothing: the card's mastery lies over it.</summary>
        Mastery,
    }

    /// <summary>What the card's mastery promises. A single copy isn't worth a word.</summary>
    public enum MasteryInfoViewState
    {
        None,
        NextCardNum,
        DontHave,
        StopReward,
    }

    /// <summary>Lifted, it lies over everything else on the page.</summary>
    public bool CanvasEnable { get; set; } = true;

    public int SortingOrder { get; set; } = 150;

    /// <summary>Lent for a deck of any cards: nothing about its growth.</summary>
    public bool IsVertual
    {
        get;
        set
        {
            field = value;
            ShowLevelInfo();
        }
    }

    /// <summary>Somebody tells more about the card.</summary>
    public bool EnableHold => _callBackHold is not null;

    public LevelInfoViewState LevelInfo => _isMastery ? LevelInfoViewState.Mastery : Growth;

    public MasteryInfoViewState MasteryInfo => _mastery switch
    {
        null => MasteryInfoViewState.None,
        _ when _record?.IsBonds() != false || (_mastery.NextGetNum < 2 && !IsLocked) => MasteryInfoViewState.None,
        _ when _mastery.IsGetNumMax() => MasteryInfoViewState.StopReward,
        _ => IsLocked ? MasteryInfoViewState.DontHave : MasteryInfoViewState.NextCardNum,
    };

    private bool IsLocked => Growth is LevelInfoViewState.DontHave or LevelInfoViewState.NotRelease;

    private LevelInfoViewState Growth => _lockState switch
    {
        LockState.NotRelease when _record is not null && !CardCalcurator.IsOwned(_record) => LevelInfoViewState.NotRelease,
        LockState.UnLock or LockState.InDeck or LockState.NotRelease =>
            _record is not null && CardCalcurator.CheckCanLevelUpEnoughCount(_record) ? LevelInfoViewState.CanLvUp : LevelInfoViewState.Exp,
        _ => LevelInfoViewState.DontHave,
    };

    public LockState GetLockState() => _lockState;

    /// <summary>Shows a card at the player's own level.</summary>
    public void SetCard(long id)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is { } card)
        {
            SetCard(
                id, CardCalcurator.GetLevel(card), 0,
                card.IsTower() ? CardCalcurator.GetLowTowerStoneNum() : (int)CardCalcurator.GetCardCountTotal(id));
        }
    }

    public void SetCard(long id, int level) => SetCard(id, level, 0, 0);

    public override void SetCard(long id, int level, int currentCount, int totalCount)
    {
        base.SetCard(id, level, currentCount, totalCount);
        (_record, _level) = (MasterdataManager.Get<MstCardRecord>(id), level);
        Card.CostBaseImage.Appear(_record is { Cost: > 0 });
        _teamUnitIconBase.IsShown = _record?.IsBonds() == true;
        _ownUnitFrameColorChanger.ChangeColor(
            _record?.IsLevelMax(level) == true, _record is not null && CardCalcurator.IsPossessionMax(_record));
        ShowLevelInfo();
    }

    /// <summary>Answers whether it can be put into the deck.</summary>
    public bool SetLockState(LockState state)
    {
        _lockState = state;
        ShowLevelInfo();
        ShowLock();
        return state == LockState.UnLock;
    }

    /// <summary>Leaves nothing but the card.</summary>
    public void HideDetail()
    {
        _hideLevelInfo = true;
        ShowLevelInfo();
    }

    /// <summary>Shows how far the card has been mastered in place of the card. Towers can't be.</summary>
    public void SetMasteryMode(bool flag)
    {
        _isMastery = flag && _record?.IsTower() == false;
        if (_isMastery)
        {
            if (!_mastery.IsAlive())
                _mastery = Card.Add(new MasteryUI(_hasProgress));
            _mastery.Set(Id);
            _mastery.SetIcon(Id);
        }

        _mastery.Appear(_isMastery);
        Card.Frame.Switch(!_isMastery);
        Card.CostBaseImage.Appear(!_isMastery && _record is { Cost: > 0 });
        ShowLevelInfo();
    }

    /// <summary>Called when the player asks for more about the card.</summary>
    public void SetHoldCallback(Action<OwnUnitFrame>? callback) => _callBackHold = callback;

    /// <summary>As if nobody had ever touched it.</summary>
    public void StateReset() => ShowPicked(false);

    /// <summary>The way to more about the card shows on what the player looks at.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        var isLookedAt = IsPicked || InfoButton.IsSelected || State is ControlState.Hovered or ControlState.Pressed;
        InfoButton.IsShown = EnableHold && isLookedAt;
    }

    private void ShowLevelInfo()
    {
        var (view, isShown) = (LevelInfo, !_hideLevelInfo && !IsVertual);
        var isOwned = view is LevelInfoViewState.Exp or LevelInfoViewState.CanLvUp;
        Card.LevelBase.Appear(!_hideLevelInfo && _level > 0);
        Card.ProgressBase.Appear(isShown && isOwned && _hasProgress);
        _canLvUpBalloonBase.IsShown = isShown && view == LevelInfoViewState.CanLvUp;
        if (_mastery.IsAlive())
            _mastery.ShowsNextGetNum = MasteryInfo == MasteryInfoViewState.NextCardNum;
    }

    /// <summary>What isn't the player's lies in the dark.</summary>
    private void ShowLock()
    {
        var isLocked = IsLocked;
        foreach (var picture in (Graphic?[])[Card.Icon, Card.Frame, Card.CostBaseImage])
            picture!.Tint = isLocked ? _dark : Color.White; // cells have them all
        _lockBase.IsShown = _lockImage.IsShown = isLocked;
        _lockText.Text = TextOf(_lockState);
        // Smaller letters couldn't be read where cards are small, so those of a long name move together.
        _lockText.Width = _lockText.PreferredWidth;
        _lockText.Transform.LocalScale = new(MathF.Min(1, (LockWidth - 8) / MathF.Max(1, _lockText.Width)), 1, 1);
        _notRelease.IsShown = _lockState == LockState.NotRelease;
        if (_notRelease.IsShown && _record is not null)
            _notReleaseText.Text = ((int)CardCalcurator.CalcReleaseTimeDiff(_record).TotalDays + 1).ToString(CultureInfo.InvariantCulture);
    }

    private string TextOf(LockState state) => state switch
    {
        LockState.LowRank => LeagueText,
        LockState.NotRelease when _record is not null && !CardCalcurator.CheckRank(_record) => LeagueText,
        LockState.DontHave or LockState.NotRelease => Message.Get(MstMessageEnum.DontHave),
        _ => "",
    };

    /// <summary>The lock above says the rest.</summary>
    private string LeagueText => _record?.GetUnlockLeagueRecord()?.GetName() ?? "";
}
