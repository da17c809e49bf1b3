using System.Globalization;
using static Qel.Client.App.RivalBattleResultUtil;
using BattleTerm = Qel.Client.App.RivalBattleTerm.BattleTerm;

namespace Qel.Client.App;

/// <summary>A day of the season. Small it says how the day went, big it shows its battles, its rules and what it brings.</summary>
public sealed partial class RivalBtnDay : QelElement
{
    private DayState _dayState;
    private Action? _onOpenCallback;
    private bool _needGETIcon;
    private Sprite? _initialTreasure;

    public enum DayState
    {
        Past,
        OnBattle,
        Future,
    }

    /// <summary>What the player has seen last of today's score, from where the next count starts.</summary>
    public static long LastScore { get; set; }

    /// <inheritdoc cref="LastScore"/>
    public static long LastHighScore { get; set; }

    /// <summary>It is big.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>The map and the rules are explained beside it.</summary>
    public bool IsOpenDetail { get; private set; }

    public float RowHeight => IsOpen ? HeightOpened : HeightClosed;

    public void Init(InitParam param)
    {
        StopRoutine(_performance);
        (_dayState, var isBig) = StateOf(param);
        _onOpenCallback = param.OnOpenCallback;
        SetSize(isBig);
        PlayTrigger(isBig ? "InitBig" : "InitSmall");
        ShowSmall(param.ButtonDay, param.DayResult);
        ShowBig(param);
        if (_dayState != DayState.OnBattle)
            return;

        if (DataManager.Instance.RivalShowLastBattleResult && param.DayResult.CountOfWinState > 0)
            _performance = StartRoutine(ShowLastBattle(param.DayResult, param.Group, LastScore, LastHighScore));
        (LastScore, LastHighScore) = (param.DayResult.Score, param.DayResult.HighScore);
    }

    public void OnTapClosed()
    {
        if (IsOpen)
            return;

        _onOpenCallback?.Invoke();
        SetSize(true);
        PlayTrigger("Big");
    }

    public void Close()
    {
        if (!IsOpen)
            return;

        SetSize(false);
        PlayTrigger("Small");
    }

    /// <summary>Closes whatever its animation does just now, as another day opens.</summary>
    public void ForceClose()
    {
        if (!IsOpen)
            return;

        _anim.ResetTrigger("Big");
        _anim.ResetTrigger("Side");
        SetSize(false);
        _anim.Play("Rival_BtnDay_Big_out01", 0);
    }

    public void OnTapDetail()
    {
        IsOpenDetail = !IsOpenDetail;
        _detail.IsShown = IsOpenDetail;
        PlayTrigger("Side");
    }

    public void StartTryAgainAnimationIfToday()
    {
        if (_dayState == DayState.OnBattle)
            _performance = StartRoutine(TryAgain());
    }

    protected override void OnUpdate() => _selectedRef.TreasureAnim.SetBool("ShowGET", _needGETIcon);

    /// <summary>Today's button is big until its battles are over, then it is tomorrow's.</summary>
    private static (DayState State, bool IsBig) StateOf(InitParam param) => (param.ButtonDay - param.ServerDay, param.BattleTerm) switch
    {
        ( < 0, _) => (DayState.Past, false),
        (0, BattleTerm.BeforeBattle) => (DayState.Future, true),
        (0, BattleTerm.Open) => (DayState.OnBattle, true),
        (0, BattleTerm.AfterBattle) => (DayState.Past, false),
        (1, BattleTerm.AfterBattle) => (DayState.Future, true),
        _ => (DayState.Future, false),
    };

    private static string Write(long score) => score < 1 ? "-" : score.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>The chest for so many wins; the callback gets null where there is none.</summary>
    private static void GetTreasureTexture(int winCount, MstRivalGroupEnum group, Action<Sprite?> callback)
    {
        var reward = MasterdataManager.All<MstRivalBattleRewardRecord>()
            .FirstOrDefault(row => row.WinCount == winCount && row.Id == (long)group);
        if (reward?.GetCardPackId() is { } pack && SpriteManager.Exists)
            SpriteManager.Instance.GetItemTreasureIcon(pack, isBig: false, callback);
        else
            callback(null);
    }

    private void SetSize(bool isBig)
    {
        IsOpen = isBig;
        (_unselectedRef.Root.IsShown, _selectedRef.Root.IsShown) = (!isBig, isBig);
        IsOpenDetail = _detail.IsShown = false;
    }

    private void PlayTrigger(string trigger) => _anim.SetTrigger(trigger);

    private void ShowSmall(int day, DayResult result)
    {
        var face = _unselectedRef;
        face.RootEnd.IsShown = _dayState == DayState.Past;
        face.RootToday.IsShown = _dayState == DayState.OnBattle;
        face.RootOther.IsShown = _dayState == DayState.Future;
        face.DayText.Text = TitleOf(day);
        face.HighScore.Text = Write(result.HighScore);
        for (var i = 0; i < face.CheckMark.Length; i++)
            face.CheckMark[i].IsShown = i < result.CountOfWinState;
    }

    private void ShowBig(InitParam param)
    {
        var (face, result, isToday) = (_selectedRef, param.DayResult, _dayState == DayState.OnBattle);
        var isOld = isToday && DataManager.Instance.RivalShowLastBattleResult;
        face.DayText.Text = TitleOf(param.ButtonDay);
        face.Score.Text = Write(isOld ? LastScore : result.Score);
        face.HighScore.Text = Write(isOld ? LastHighScore : result.HighScore);
        _colors.SetState(_dayState switch
        {
            DayState.Past => RivalButtonDayChangeColor.State.DayAfter,
            DayState.OnBattle => RivalButtonDayChangeColor.State.Today,
            _ => RivalButtonDayChangeColor.State.DayBefore,
        });
        for (var i = 0; i < face.BattleResultRef.Length; i++)
            face.BattleResultRef[i].Show(isToday, i < result.CountOfWinState, result.WinStates[i]);

        _initialTreasure = null;
        face.TreasureNow.Sprite = null;
        face.TreasureNext.Sprite = null;
        GetTreasureTexture(result.CountOfWin, param.Group, box => face.TreasureNow.Sprite = face.TreasureNext.Sprite = box);
        GetTreasureTexture(0, param.Group, box => _initialTreasure = box);
        _needGETIcon = result.CountOfWinState >= RivalManager.DayBattleCount
            && !(RivalManager.Exists && RivalManager.Instance.IsNeedCutInDailyRewards());

        face.MapIcon.SetIcon(param.Rule?.MapId ?? 0, isRandom: param.Rule is null, selectCallback: null);
        face.RuleMain.SetRule(param.Rule?.MainRuleIconId ?? 0);
        face.RuleSub.SetRule(param.Rule?.SubRuleIconId ?? 0);
        _detail.Show(param.Rule);
    }

    /// <param name="Group">The arena, which decides on the chests.</param>
    /// <param name="ServerDay">Today.</param>
    /// <param name="BattleTerm">Whether one can fight today, or could.</param>
    /// <param name="ButtonDay">This day.</param>
    /// <param name="DayResult">How it went.</param>
    /// <param name="OnOpenCallback">Runs before the button grows.</param>
    /// <param name="Rule">That of the day.</param>
    public readonly record struct InitParam(
        MstRivalGroupEnum Group, int ServerDay, BattleTerm BattleTerm, int ButtonDay,
        DayResult DayResult, Action OnOpenCallback, MstRivalBattlesRuleDaysRecord? Rule);
}
