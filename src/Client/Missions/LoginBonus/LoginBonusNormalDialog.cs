/*
 * Shows seven days in two lines beside a character with a speech balloon, and closes itself on a
 * tap once the stamp has played. The constructor builds the layout around elements that the base
 * class fills later. Init loads the data, gives each icon its day and starts ShowStamp, which sets
 * _isStamped; OnPushClose answers with that flag.
 */
namespace Qel.Client.App;

/// <summary>The sheet that there always is: a week on one page. The first tap after the stamp closes it.</summary>
public sealed class LoginBonusNormalDialog : LoginBonusBaseDialog
{
    private const int Columns = 4;

    /// <summary>
    /// The last icon is 120 * 2 + 8 = 248 wide, so the three in the second line take the same 504
    /// as the four above them: 4 * 120 + 3 * 8.
    /// </summary>
    private readonly LoginBonusIcon[] _icons =
        [.. Enumerable.Range(0, 6).Select(_ => new LoginBonusIcon()), new LoginBonusIcon(isBest: true)];

    private bool _isStamped;

    public LoginBonusNormalDialog()
    {
        CharaImage = new Image { Anchor = Anchor.LowerCenter, Width = 300, Height = 300, Y = -6, PreserveAspect = true, Enabled = false };
        Notice = new Words("7日たつと、また 1日目から！") { Font = Fonts.Caption, Alignment = Anchor.MiddleCenter, Wraps = true };
        Layout = new Row
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Stretch,
            Children =
            [
                new Panel { Width = 300, Children = [MakeBalloon(), CharaImage] },
                new Column { Gap = LoginBonusIcon.Gap, Children = [Line(_icons[..Columns]), Line(_icons[Columns..]), Notice] },
            ],
        };
    }

    /// <summary>The window stays until the stamp has come down, even if the player taps early.</summary>
    public override bool OnPushClose() => _isStamped;

    public override void Init(LoginBonusData data)
    {
        base.Init(data);
        // Stamp goes by each icon's Index and type, so they are set before it starts. For the
        // Normal type SetGet does nothing, and days other than today keep the state that PlayWait
        // gave them.
        for (var i = 0; i < _icons.Length; i++)
            _icons[i].Init(GetLoginData(i), MstLoginBonusTypeEnum.Normal);
        StartRoutine(ShowStamp());
    }

    private static Row Line(LoginBonusIcon[] icons) => new() { Gap = LoginBonusIcon.Gap, Children = [.. icons] };

    private Panel MakeBalloon()
    {
        Comment.Stretch = new Border(16, 12, 16, 12);
        return new()
        {
            Anchor = Anchor.UpperCenter, Width = 290, Height = 92,
            Children =
            [
                new Image(Art.Balloon) { Stretch = 0 },
                new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, Y = -22, Width = 34, Height = 26 },
                Comment,
            ],
        };
    }

    private IEnumerator ShowStamp()
    {
        // Stamp ends once it has started today's clip, not when the clip is over, so the clip
        // still runs during the short wait that follows.
        yield return Stamp(_icons);
        yield return Wait.Seconds(0.1f);
        _isStamped = true;
        yield return Wait.Until(() => Input.WasReleased);
        Close();
    }
}
