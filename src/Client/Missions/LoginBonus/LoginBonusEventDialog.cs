/*
 * Shows an event's login bonus in pages of seven days and opens at the page that holds today. Init
 * takes the days from the base class, sizes the scroller by them and starts Stamp. OnChangePage
 * refills the same seven icons for the page it is given, so base.Init must have loaded the days
 * before the scroller is set up.
 */
namespace Qel.Client.App;

/// <summary>The sheet of an event, a week on each page.</summary>
public sealed class LoginBonusEventDialog : LoginBonusBaseDialog
{
    private const int PageItemNum = 7;
    private const string BannerPath = "2D/Banner/LoginBonus/";

    private readonly Image _banner = new() { Stretch = 0, Enabled = false };
    private readonly Label _period = new() { Font = Fonts.Tag };
    private readonly LoginBonusIcon[] _icons = [.. Enumerable.Range(0, PageItemNum).Select(_ => new LoginBonusIcon())];
    private readonly ListScroller _scroller;

    /// <summary>The first page shows its stamps by itself.</summary>
    private bool _init;

    public LoginBonusEventDialog()
    {
        _scroller = new ListScroller { Sheet = new Row { Gap = 8, Pack = Align.Center, Align = Align.Center, Children = [.. _icons] } };
        Comment.Grow = 1;
        (Width, Height) = (1130, 610);
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Panel { Height = 212, Children = [_banner] },
                new Row
                {
                    Height = 44, Align = Align.Center,
                    Children =
                    [
                        Comment,
                        new Row
                        {
                            Back = Art.NightTag, Height = 40, Padding = new Border(16, 4, 16, 4),
                            Align = Align.Center, Children = [_period],
                        },
                    ],
                },
                _scroller,
            ],
        };
    }

    public override void Init(LoginBonusData data)
    {
        base.Init(data);
        if (MasterdataManager.Get<MstLoginBonusRecord>(data.Id) is { } sheet)
        {
            SpriteManager.GetSprite(BannerPath + sheet.BannerPath, _banner.Reveal);
            _period.Text = AppTimeUtil.GetFriendlyPeriod(sheet.StartTime, sheet.EndTime, hasYear: true);
        }

        // Ten days give 9 / 7 + 1 = 2 pages, seven give 6 / 7 + 1 = 1. With Today at 9 the
        // scroller starts on page 9 / 7 = 1, the second one.
        _scroller.Init(Math.Max(1, (Days - 1) / PageItemNum + 1), OnChangePage, Math.Max(0, Today / PageItemNum));
        StartRoutine(Stamp(_icons));
    }

    private void OnChangePage(int page)
    {
        for (var i = 0; i < PageItemNum; i++)
        {
            // Page 1 begins at day 7. Past the last day GetLoginData gives null: the icon hides
            // and ignores later requests to play a state.
            _icons[i].Init(GetLoginData(page * PageItemNum + i), MstLoginBonusTypeEnum.Event);
            // On the first call the states are left to Stamp. After that today counts as stamped
            // too, hence <= here where Stamp has <.
            if (_init)
                _icons[i].SetGet(_icons[i].Index <= Today);
        }

        _init = true;
    }
}
