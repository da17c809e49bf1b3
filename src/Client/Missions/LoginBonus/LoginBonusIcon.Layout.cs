namespace Qel.Client.App;

public sealed partial class LoginBonusIcon
{
    public const float UsualWidth = 126;

    /// <summary>Seconds until the stamp meets the paper.</summary>
    private const float Fall = 0.16f;

    private readonly Label _day = new() { Anchor = Anchor.UpperCenter, Y = -8, Width = UsualWidth - 12, Height = 30, Font = Fonts.Strong, Fit = (14, 23), Alignment = Anchor.MiddleCenter, Wraps = false };
    private readonly Image _stamp = new(Art.LoginStamp) { Width = 112, Height = 112, Y = -14, IsTarget = false };
    private readonly Image _shine = new(Art.Shine) { Stretch = -5, IsTarget = false };
    private readonly Panel _things;
    private readonly MstItemUIInitializer _reward;
    private readonly Animator _animator;

    public LoginBonusIcon(float width = UsualWidth)
    {
        (Width, Height) = (width, 178);
        var (item, card, treasure) = (ItemUI.MakeReward(78), CardUI.MakeReward(), new TreasureUI(88));
        _things = new Panel { Anchor = Anchor.LowerCenter, Y = 12, Width = UsualWidth, Height = 126, Children = [item, card, treasure] };
        _reward = new()
        {
            ItemUI = item, ItemUIRoot = item.SceneObject, CardUI = card, CardUIRoot = card.SceneObject, TreasureUI = treasure, TreasureUIRoot = treasure.SceneObject,
        };
        With = [_animator = new Animator { States = MakeStates() }];
        Children = [_shine, new Image(Art.Slip) { Stretch = 0, IsTarget = false }, _day, _things, _stamp];
    }

    /// <summary>Those of the two kinds of sheets have names of their own.</summary>
    private AnimatorStates MakeStates()
    {
        var open = Motions.Together(Motions.Hidden.On(_stamp), Motions.Hidden.On(_shine));
        var got = Motions.Together(Motions.Hidden.On(_shine), new Clip((pose, _) => pose.Fade(0.5f)).On(_things));
        var getting = new Clip(Press, 0.5f);
        return new()
        {
            Start = "wait01",
            ["wait01"] = open, ["get01_wait01"] = got, ["get01"] = getting,
            ["today_wait01"] = open, ["yesterday_wait01"] = got, ["today_get01"] = getting, ["yesterday_get02"] = got, ["today_get02"] = open,
        };
    }

    /// <summary>The stamp comes down, and the paper gives way.</summary>
    private void Press(Pose pose, float t)
    {
        var (fall, rest) = (Ease.Within(t, 0, Fall / 0.5f), Ease.Within(t, Fall / 0.5f, 1));
        pose[_stamp].Scale(float.Lerp(2.8f, 1, Ease.In(fall)));
        pose[_stamp].Fade(fall);
        pose[_things].Fade(float.Lerp(1, 0.5f, rest));
        pose[_shine].Fade(rest);
        pose.Scale(1 - 0.08f * Ease.Hop(rest));
    }
}
