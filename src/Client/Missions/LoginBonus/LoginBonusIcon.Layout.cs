namespace Qel.Client.App;

public sealed partial class LoginBonusIcon
{
    public const float Gap = 8;

    private const float UsualWidth = 120;
    private const float BestWidth = UsualWidth * 2 + Gap;

    /// <summary>How strongly the things of a stamped day still show.</summary>
    private const float Had = 0.7f;

    /// <summary>Seconds until the stamp meets the paper.</summary>
    private const float Fall = 0.16f;

    private readonly Label _day = new()
    {
        Anchor = Anchor.UpperCenter, Y = -8, Width = UsualWidth - 12, Height = 30,
        Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
    };
    private readonly Image _stamp = new(Art.LoginStamp) { Width = 96, Height = 96, Y = 4 };
    private readonly Image _shine = new(Art.Shine) { Stretch = -5 };
    private readonly Panel _things;

    /// <summary>Scraps of paper that fly when the stamp comes down.</summary>
    private readonly Emitter _scraps = new()
    {
        Bursts = [new(0, 26)], Loops = false, PlaysWhenActivated = false, StartDelay = Fall,
        Source = Sources.Fan(180), Speed = (160, 420), Drag = 2.4f, Gravity = 420,
        Size = (7, 13), Lifetime = (0.5f, 1), Turn = (0, 360), Spin = (-400, 400),
        Colors = Gradient.Of(Inks.Gold, Inks.Berry, Inks.Leaf, Inks.Sky),
    };

    private readonly MstItemUIInitializer _reward;
    private readonly Animator _animator;

    /// <param name="isBest">The day that all wait for has more room.</param>
    public LoginBonusIcon(bool isBest = false)
    {
        (Width, Height) = (isBest ? BestWidth : UsualWidth, 178);
        var item = ItemUI.MakeReward(78);
        var card = CardUI.MakeReward();
        var treasure = new TreasureUI(90) { Y = 8 }; // its number stands in line with those of things
        _things = new Panel { Anchor = Anchor.LowerCenter, Y = 12, Width = UsualWidth, Height = 126, Children = [item, card, treasure] };
        _reward = new()
        {
            ItemUI = item, ItemUIRoot = item.SceneObject, CardUI = card, CardUIRoot = card.SceneObject,
            TreasureUI = treasure, TreasureUIRoot = treasure.SceneObject,
        };
        With = [_animator = new Animator { States = MakeStates() }];
        Children =
        [
            _shine,
            new Image(isBest ? Art.HollowChosen : Art.Slip) { Stretch = 0 },
            _day, _things, _stamp,
            new Panel { With = [_scraps, new ParticleGraphic()] },
        ];
    }

    /// <summary>Those of the two kinds of sheets have names of their own.</summary>
    private AnimatorStates MakeStates()
    {
        var open = Motions.Together(Motions.Hidden.On(_stamp), Motions.Hidden.On(_shine));
        var got = Motions.Together(Motions.Hidden.On(_shine), new Clip((pose, _) => pose.Fade(Had)).On(_things));
        var getting = new Clip(Press, 0.5f);
        return new()
        {
            Start = "wait01",
            ["wait01"] = open, ["get01_wait01"] = got, ["get01"] = getting,
            ["today_wait01"] = open, ["yesterday_wait01"] = got, ["today_get01"] = getting,
            ["yesterday_get02"] = got, ["today_get02"] = open,
        };
    }

    /// <summary>The stamp comes down, and the paper gives way.</summary>
    private void Press(Pose pose, float t)
    {
        var (fall, rest) = (Ease.Within(t, 0, Fall / 0.5f), Ease.Within(t, Fall / 0.5f, 1));
        pose[_stamp].Scale(float.Lerp(2.8f, 1, Ease.In(fall)));
        pose[_stamp].Fade(fall);
        pose[_things].Fade(float.Lerp(1, Had, rest));
        pose[_shine].Fade(rest);
        pose.Scale(1 - 0.08f * Ease.Hop(rest));
    }
}
