/*
 * Builds the button's looks: three faces on one button, a spinning burst behind it and a row above
 * with the time that remains. Each animator state scales one face to 1 and the others to 0.
 * `PlayStateAnimation` plays these states by name, so the strings here and there must agree.
 * `Refresh` calls `ShowRemainTime` to keep the row in step with the battle window.
 */
namespace Qel.Client.App;

public sealed partial class RivalBattleStartButton
{
    /// <summary>
    /// `SetPrice` fills the icon and the price text; until then they are empty.
    /// </summary>
    private readonly Image _againItem = new() { Width = 44, Height = 44, PreserveAspect = true };
    private readonly Label _againPriceText = new() { Font = Fonts.Title with { Size = 22 } };
    private readonly Label _remainCaption = new() { Font = Fonts.Tag with { Size = 19 }, Height = 28 };
    private readonly RivalRemainTime _remainTime = new(RivalTime.Time.BattleClose);
    private readonly Row _remainTimeRoot;
    private readonly Image _shiningEffect = new(Art.VersusBurst)
    {
        Width = 380, Height = 380, Y = 16,
        With = [new ClipPlayer { Clips = [Motions.Spin(24)] }],
    };
    private readonly Animator _anim;

    public RivalBattleStartButton()
    {
        (Width, Height) = (330, 196);
        var fight = MakeFace(
            new Image(Art.IconRival) { Width = 66, Height = 66 },
            new Words("バトル") { Font = Fonts.Display, Fit = (24, 48), Height = 60 });
        var again = MakeFace(new Words("もう一度") { Font = Fonts.Title with { Size = 22 }, Height = 40 }, _againItem, _againPriceText);
        var closed = MakeFace(
            new Image(Art.IconClock) { Width = 46, Height = 46 },
            new Words("おやすみ中") { Font = Fonts.Title, Fit = (18, 31), Height = 40 });
        // The order gives the indexes for `Show`: 0 is the fight, 1 another try, 2 closed.
        Element[] faces = [Ground(Art.ButtonGold, fight), Ground(Art.ButtonSky, again), Ground(Art.ButtonStone, closed)];
        // Starts on the closed face until `PlayStateAnimation` picks another. `in01` pops the
        // fight face up once and passes on to the pulsing `loop01`; the other states have no
        // successor.
        _anim = new Animator
        {
            States = new()
            {
                Start = "Rival_BattleStartBtn_disable02",
                ["Rival_BattleStartBtn_in01"] = Motions.Together(Motions.Pop(0.3f), Show(0)),
                ["Rival_BattleStartBtn_loop01"] = Motions.Together(Motions.Pulse(0.02f, 1.6f), Show(0)),
                ["Rival_BattleStartBtn_Retry01"] = Motions.Together(Motions.Pop(0.3f), Show(1)),
                ["Rival_BattleStartBtn_disable02"] = Show(2),
                Transitions = [Transition.After("Rival_BattleStartBtn_in01", "Rival_BattleStartBtn_loop01")],
            },
        };
        _remainTimeRoot = new Row
        {
            Anchor = Anchor.UpperCenter, Height = 52, Back = Art.NightTag,
            Padding = new Border(14, 4, 16, 6), Gap = 8, Align = Align.Center,
            Children =
            [
                new Image(Art.IconClock) { Width = 30, Height = 30 },
                _remainCaption,
                new Label { Font = Fonts.Label with { Size = 22 }, With = [_remainTime] },
            ],
        };
        Children =
        [
            _shiningEffect,
            new OvButton(OnClickButton)
            {
                Anchor = Anchor.LowerCenter, Width = 320, Height = 116, With = [_anim, new HitArea()], Children = faces,
            },
            _remainTimeRoot,
        ];

        // Sets each face in each pose, so no earlier face stays up: `Show(1)` gives the scales 0,
        // 1, 0.
        Clip Show(int shown) => new((pose, _) =>
        {
            for (var i = 0; i < faces.Length; i++)
                pose[faces[i]].Scale(i == shown ? 1 : 0);
        });
    }

    private static Row MakeFace(params Element[] parts) => new()
    {
        Stretch = new Border(24, 8, 24, 18), Gap = 8, Align = Align.Center, Pack = Align.Center, Children = parts,
    };

    private static Image Ground(Sprite clay, Element face) => new(clay) { Stretch = 0, Children = [face] };

    /// <summary>
    /// `Refresh` hides the row once the last day's window is over, as no further opening is left to
    /// count down to.
    /// </summary>
    private void ShowRemainTime(bool isShown, bool isOpen)
    {
        // `Refresh` comes by every few seconds, so the row is touched only on a change.
        if (_remainTimeRoot.IsShown != isShown)
            _remainTimeRoot.IsShown = isShown;
        _remainCaption.Text = Words.Of(isOpen ? "おわりまで" : "はじまるまで");
        // An open window counts down to its close, a shut one to the next opening; caption and
        // target must change together.
        _remainTime.TimeTo = isOpen ? RivalTime.Time.BattleClose : RivalTime.Time.BattleOpen;
    }
}
