namespace Qel.Client.App;

/// <summary>What the player reads while the game loads: something to know, and how far it is.</summary>
public sealed partial class Tips : Element
{
    /// <summary>The player comes from the tutorial.</summary>
    public const string FinishedNowKey = "App.Tutorial.FinishedNow";

    private const string BeforeTutorialEnd = "Tips_cmn_00001";
    private const string AfterTutorial = "Tips_tut_00016";

    private static readonly Random _dice = new();

    /// <summary>None comes again before all others have been seen.</summary>
    private static readonly List<long> _seen = [];

    private bool _isFinishedTutorial;

    /// <summary>Where the gauge stands or moves to, from 0 to 1.</summary>
    public float Rate { get; private set; }

    /// <summary>The gauge tells its value in numbers too.</summary>
    public static bool ShowPercent { get; set; }

    private static long MaxLeagueId => DataManager.Exists ? DataManager.Instance.User?.DisplayData?.MaxLeagueId ?? 0 : 0;

    /// <summary>Draws an index, each as often as its weight says.</summary>
    public static int Lottery(IReadOnlyList<int> weights)
    {
        var left = _dice.Next(Math.Max(1, weights.Sum()));
        for (var i = 0; i < weights.Count; i++)
        {
            left -= weights[i];
            if (left < 0)
                return i;
        }

        return 0;
    }

    /// <summary>A tip that suits the player, or null.</summary>
    public static MstTipsRecord? LotteryTips()
    {
        if (MasterdataManager.Get<MstTipsRecord>().Records is not { } tips)
            return null;

        var candidates = IsWatchingInRoom
            ? [.. tips.Where(tip => tip is { Id: not 0, TipsType: MstTipsTypeEnum.AR })]
            : Array.Empty<MstTipsRecord>();
        if (candidates.Length == 0)
            candidates = [.. tips.Where(Suits)];
        return candidates.Length > 0 ? DrawUnseen(candidates) : null;
    }

    public void SetTipsView(MstTipsRecord? tip)
    {
        if (tip is null)
            return;

        if (tip.TipsType != MstTipsTypeEnum.Chara)
            ShowSimple(MasterdataManager.Get<MstTipsTextRecord>(tip.TextId)?.TipsText ?? "", tip.ImagePath);
        else if (MasterdataManager.Get<MstCardRecord>(tip.CardId) is { } card)
            ShowChara(card);
        SetGauge(0);
    }

    /// <summary>A picture without words.</summary>
    public void SetTipsView(string path) => ShowSimple("", path);

    public void SetGauge(float rate)
    {
        Rate = Math.Clamp(rate, 0, 1);
        _loadingTag.IsShown = ShowPercent;
        _loadingText.Text = $"{Rate * 100:0.0}%";
    }

    /// <summary>Hides the panel. The picture after the tutorial has been seen then.</summary>
    public void DisableTips()
    {
        if (_isFinishedTutorial)
        {
            Config.Prefs.SetBool(FinishedNowKey, false);
            Config.Prefs.Save();
            _isFinishedTutorial = false;
        }

        ReleasePicture();
        IsShown = false;
    }

    protected override void OnEnabled()
    {
        HideViews();
        _isFinishedTutorial = TutorialManager.Step >= TutorialStep.DemoBattleEnd && Config.Prefs.GetBool(FinishedNowKey);
        if (TutorialManager.Step < TutorialStep.DemoBattleEnd)
            ShowTutorial();
        else if (_isFinishedTutorial)
            SetTipsView(AfterTutorial);
        else
            SetTipsView(LotteryTips());
    }

    private static MstTipsRecord DrawUnseen(MstTipsRecord[] tips)
    {
        var unseen = tips.Where(tip => !_seen.Contains(tip.Id)).ToArray();
        if (unseen.Length == 0)
        {
            _seen.RemoveRange(0, _seen.Count - 1);
            unseen = tips.Length > 1 ? [.. tips.Where(tip => tip.Id != _seen[0])] : tips;
        }

        var tip = unseen[Lottery([.. unseen.Select(tip => tip.Weight)])];
        _seen.Add(tip.Id);
        return tip;
    }

    /// <summary>A recorded or foreign battle is about to stand in the player's own room.</summary>
    private static bool IsWatchingInRoom =>
        GameSetting.BattleView == GameSetting.BattleViewMode.AR
        && SequenceManager.Exists
        && SequenceManager.Instance.GetTemporaryObject<IBattleToCome>() is { IsWatched: true };

    private static bool Suits(MstTipsRecord tip) =>
        tip is { Id: not 0, Development: <= 0, TipsType: not MstTipsTypeEnum.AR }
        && tip.LeagueId <= MaxLeagueId
        && (tip.TutorialLeagueId == 0 || tip.TutorialLeagueId >= MaxLeagueId)
        && (tip.CardId == 0
            ? TutorialManager.IsFinished() || tip.ImagePath == BeforeTutorialEnd
            : TutorialManager.IsFinished() && MasterdataManager.Get<MstCardRecord>(tip.CardId) is { } card && IsReleased(card));

    private static bool IsReleased(MstCardRecord card) =>
        MaxLeagueId >= card.ReleaseRank && card.ReleaseTime < TimeUtil.ServerTime.UtcDateTime;
}
