using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// The strip along the upper edge of home: who plays, how far he is, and what he owns.
/// It follows the player's record by itself.
/// </summary>
public sealed partial class HeaderManager : SingletonBehaviour<HeaderManager>
{
    private const float GaugeSeconds = 0.5f;

    /// <summary>Smaller steps of the gauge make no sound.</summary>
    private const float Audible = 0.01f;

    private readonly UserDataViewController _user;
    private IAudioStatus? _counting;
    private int _userLv;

    private static UserDataMediator User => UserDataSingleton.Instance.userData;

    public void ReloadData() => ReloadData(false);

    /// <summary>With the performance a new level only fills the gauge: the player learns of it before the numbers say so.</summary>
    public void ReloadData(bool _lvUpSpecialPerformance)
    {
        UserDataSingleton.Instance.Recreate();
        if (!_lvUpSpecialPerformance)
            ShowUser();
        UpdateUserResources(isImmadiately: false);
        _vipOnObject.IsShown = User.IsVip();
        _vipOffObject.IsShown = !User.IsVip();
        if (_lvUpSpecialPerformance && _userLv < User.Level)
        {
            FillGauge(1, isHeard: true);
            return;
        }

        _userLv = User.Level;
        ShowExperience(_lvUpSpecialPerformance);
    }

    public void UpdateUserResources(bool isImmadiately)
    {
        UpdateUserResources(MstItemEnum.GOLD, isImmadiately);
        UpdateUserResources(MstItemEnum.CRYSTAL, isImmadiately);
    }

    public void UpdateUserResources(MstItemEnum itemType, bool isImmadiately)
    {
        if (itemType is MstItemEnum.GOLD or MstItemEnum.FREEGOLD)
            _goldLabel.SetCount((int)Math.Min(User.GetGold(), int.MaxValue), isImmadiately);
        else if (itemType is MstItemEnum.CRYSTAL or MstItemEnum.FREECRYSTAL)
            _stoneLabel.SetCount(User.GetCrystal(), isImmadiately);
    }

    /// <summary>Makes room for a screen that needs all of it.</summary>
    public void HideInfo(bool hideBalloon = true)
    {
        Slide("Hide", "Show");
        SnsButtonManager.SetActiveButton(false);
        if (hideBalloon && FooterManager.Exists)
            FooterManager.Instance.CloseBalloon();
    }

    public void ShowInfo()
    {
        Slide("Show", "Hide");
        SnsButtonManager.SetActiveButton(true);
    }

    /// <summary>There is one shop for all, whichever button was pressed.</summary>
    public void OnPushCharge(int id) => Ways.To?.OpenShop(ShopUiButtonType.CrystalGoldVip, ShopCrystalGoldTabType.Crystal);

    public void OnVipButton()
    {
        if (BalloonManager.IsDoneAll())
            CommonPopupWindowManager.Instance.Create(static () => new HeaderVipPopup(), _vipButton.Rect, topOfHierarchy: true);
        else
            BalloonManager.CloseAll();
    }

    protected override void OnStart()
    {
        UpdateUserResources(isImmadiately: true);
        DataManager.Instance.OnUpdateUserData += ReloadData;
        ReloadData(false);
        SnsButtonManager.StandAt(Anchor.UpperCenter, FreeSpot, -21); // between the counters
        SnsButtonManager.SetActiveButton(true);
    }

    protected override void OnSingletonDestroy()
    {
        if (DataManager.Exists)
            DataManager.Instance.OnUpdateUserData -= ReloadData;
        _counting?.Stop();
        SnsButtonManager.SetActiveButton(false);
    }

    private void Slide(string trigger, string other)
    {
        foreach (var animator in _fixedAnimator)
        {
            animator.ResetTrigger(other);
            animator.SetTrigger(trigger);
        }
    }

    private void ShowUser()
    {
        if (DataManager.Instance.User is { } user)
            _user.SetUserData(user, checkIsChange: false);
    }

    /// <summary>The way from this level to the next; on the last one there is none.</summary>
    private void ShowExperience(bool isHeard)
    {
        var levels = MasterdataManager.Get<MstPlayerGrowMateralRecord>();
        if (_userLv + 1 >= (levels.Records?.Length ?? 0) || levels.Get(_userLv + 1) is not { } next)
        {
            (_expLabel.Text, _expMaxLabel.Text) = (" - ", "/- ");
            _userRankGauge.SetValue(1);
            return;
        }

        var start = _userLv == 1 ? 0 : levels.Get(_userLv)?.Exp ?? 0;
        var (have, need) = (Math.Max(0, User.Exp - start), next.Exp - start);
        _expLabel.SetCount((int)have, isImmediately: true);
        _expMaxLabel.Text = string.Create(CultureInfo.InvariantCulture, $"/{need}");
        var target = Math.Min((float)have / need, 1);
        var hasMoved = Ways.AreOpen && MathF.Abs(_userRankGauge.Value - target) > Audible;
        FillGauge(target, isHeard && hasMoved);
    }

    private void FillGauge(float target, bool isHeard)
    {
        _counting?.Stop();
        var sound = _counting = isHeard && _userRankGauge.SceneObject.IsActive ? Audio.Se.Play(Audio.SeConstants.se_count_exp) : null;
        _userRankGauge.Animate(target, GaugeSeconds, () => sound?.Stop());
    }
}
