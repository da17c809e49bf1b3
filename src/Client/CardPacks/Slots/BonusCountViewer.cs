namespace Qel.Client.App;

/// <summary>Shows on the league page how many wins there are towards the next pack, and which of the day's packs it is.</summary>
public sealed class BonusCountViewer
{
    private readonly string[] _animChangeStateList = ["battle01", "battle02", "battle03", "battle04"];
    private readonly string[] _animLoopStateList = ["battle01_loop", "battle02_loop", "battle03_loop", "battle04_loop"];
    private readonly Animator _countAnimator;
    private readonly Animator _vipAnimator;
    private readonly BonusCountIcon[] _bonusCountIcon;
    private long _battleCount;
    private long _gettableCount;
    private bool _vip;

    /// <param name="countAnimator">Has a state for each number of wins.</param>
    /// <param name="bonusCountIcon">One for each pack of a day.</param>
    /// <param name="vipAnimator">Of the sign that a pass makes the pack better.</param>
    public BonusCountViewer(Animator countAnimator, BonusCountIcon[] bonusCountIcon, Animator vipAnimator) =>
        (_countAnimator, _bonusCountIcon, _vipAnimator) = (countAnimator, bonusCountIcon, vipAnimator);

    /// <param name="battleCount">Wins so far.</param>
    /// <param name="gettableCount">Packs that can still be had today.</param>
    /// <param name="gettalbleCountMax">And on a whole day.</param>
    /// <param name="appear">Lets the player see the change.</param>
    /// <param name="vip">A pass makes the pack better.</param>
    public IEnumerator ShowCount(long battleCount, long gettableCount, long gettalbleCountMax, bool appear, bool vip)
    {
        var state = StateFor(battleCount, gettableCount, appear && battleCount != _battleCount);
        var isReset = state == "battle03_reset";
        // The former pack's light stays until the player has seen that it is over.
        UpdateProgressIcon(isReset ? _gettableCount : gettableCount, gettalbleCountMax);
        _countAnimator.Play(state);
        ShowVip(vip);
        _battleCount = battleCount;
        _gettableCount = gettableCount;
        _vip = vip;
        if (isReset)
        {
            yield return Wait.Until(() => _countAnimator.NormalizedTime >= 1 || _countAnimator.State != state);
            UpdateProgressIcon(gettableCount, gettalbleCountMax);
        }

        yield return null;
    }

    private string StateFor(long battleCount, long gettableCount, bool isChange)
    {
        var place = Math.Clamp(battleCount, 0, _animLoopStateList.Length - 1);
        if (gettableCount < 1)
            return isChange ? "battle03_off" : "battle03_off_loop";
        if (!isChange)
            return _animLoopStateList[place];
        if (place == 0 && gettableCount == 1)
            return "battle03_reset";

        if (place > 0)
            Audio.Se.Play(Audio.SeConstants.se_clear_01);
        return _animChangeStateList[place];
    }

    private void ShowVip(bool vip)
    {
        _vipAnimator.SceneObject.SetActive(vip);
        if (vip)
            _vipAnimator.Play(_vip ? "loop" : "in");
    }

    private void UpdateProgressIcon(long count, long most)
    {
        for (var place = 0; place < _bonusCountIcon.Length; place++)
            _bonusCountIcon[place].IsOn = place < most - count + 1;
    }

    /// <summary>A small light.</summary>
    public sealed class BonusCountIcon : QelElement
    {
        private readonly Image _objOff;

        public BonusCountIcon(Sprite on, Sprite off, float size)
        {
            (Width, Height) = (size, size);
            Children = [_objOff = new Image(off) { Stretch = 0 }, On = new Image(on) { Stretch = 0 }];
        }

        public Image On { get; }

        public bool IsOn { set => (On.IsShown, _objOff.IsShown) = (value, !value); }
    }
}
