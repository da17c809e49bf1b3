using System.Globalization;

namespace Qel.Client.App;

/// <summary>Stands over the player's packs while some of them still open faster, and counts them down.</summary>
public sealed class CardPackBoostManager : QelElement
{
    /// <summary>The number that the player has seen last; it outlives the screen.</summary>
    private static int _boostRemain = -1;

    private readonly Label _nowNum = new() { Font = Fonts.Tag };
    private readonly Label _beforeNum = new() { Font = Fonts.Tag };
    private readonly Animator _animator = new();
    private int _boostRemainNow = -1;
    private bool _isBoost;
    private bool _isMaxCount;

    public CardPackBoostManager()
    {
        var (now, before) = (Place(_nowNum), Place(_beforeNum));
        Layout = new Row
        {
            Back = Art.NightTag, Padding = new Border(14, 10, 12, 2), Gap = 8, Height = 44, Align = Align.Center,
            Children =
            [
                new Image(Art.IconClock) { Width = 28, Height = 28 },
                new Words("はやく ひらく") { Font = Fonts.Tag },
                new Panel { Width = 34, Height = 30, Children = [now, before] },
            ],
        };
        With = [_animator];
        _animator.States = new()
        {
            Start = "loop01",
            ["loop01"] = Motions.Hidden.On(before),
            ["in01"] = Motions.Together(Motions.Grow(), Motions.Hidden.On(before)),
            ["change01"] = Motions.Together(Motions.Pop(0.4f), Motions.Vanish(0.3f).On(before), Motions.Grow(0.4f).Delay(0.3f).On(now)),
            ["out01"] = Motions.Vanish(),
            Transitions = [Transition.After("in01", "loop01"), Transition.After("change01", "loop01")],
        };
        IsShown = false;
    }

    /// <summary>The motions by their names.</summary>
    public enum AnimationState
    {
        in01,
        change01,
        out01,
    }

    /// <summary>Of times on paper.</summary>
    public static Color ListNormalColor { get; } = new(0.25f, 0.25f, 0.25f);

    /// <summary>Of times on dark ground.</summary>
    public static Color DialogNormalColor => Color.White;

    /// <summary>Of the times of packs that open faster.</summary>
    public static Color BoostColor { get; } = Color.Rgb(0xF5442C);

    /// <summary>Reads how many packs will still be faster. Answers whether there are any.</summary>
    public bool CalcBoost()
    {
        if (UserDataSingleton.Instance.userData.SavingTime is not { } saving)
            return _isBoost;

        (_isBoost, _boostRemainNow) = (saving.DeleteFlag != 1, (int)saving.Count);
        _isMaxCount = MasterdataManager.Get<MstCardpackSavingTimeRecord>(saving.Id)?.MaxCount == _boostRemainNow;
        return _isBoost;
    }

    /// <summary>Shows the number that the player knows.</summary>
    public void On()
    {
        SetNum(_boostRemain, _boostRemain);
        if (IsShown)
            return;

        IsShown = true;
        Entry();
    }

    public void Off() => IsShown = false;

    public void Entry() => Play(AnimationState.in01);

    public void Out() => Play(AnimationState.out01);

    /// <summary>Lets the player see how the number changes, unless it is the first that he sees. Out of sight it waits.</summary>
    public void Change()
    {
        var isFirst = _boostRemain < 1;
        if (_boostRemainNow == _boostRemain || (!isFirst && !SceneObject.IsActive))
            return;

        SetNum(_boostRemainNow, _boostRemain, _isMaxCount);
        _boostRemain = _boostRemainNow;
        if (!isFirst)
            Play(AnimationState.change01);
    }

    private static Panel Place(Label number) => new() { Stretch = 0, Children = [number] };

    private static string TextOf(int number) => number < 1 ? "" : string.Create(CultureInfo.InvariantCulture, $"<size=17>×</size>{number}");

    private void Play(AnimationState state)
    {
        if (SceneObject.IsActive)
            _animator.Play(state.ToString(), 0);
    }

    private void SetNum(int now, int before, bool isMax = false) =>
        (_nowNum.Text, _beforeNum.Text) = (TextOf(now), isMax ? "" : TextOf(before));
}
