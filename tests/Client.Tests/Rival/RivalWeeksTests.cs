/*
 * Walks through fourteen days, three moments each, and compares what the footer's button leads to
 * with the calendar in Expect. At each moment time passes first, then the kick-out dialog is
 * checked, the page left, the login renewed if the day has changed, and the button pressed. Where
 * that press leaves the player decides whether the next moment has to bring the dialog.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Rival;

/// <summary>Rivals and tri-arena take turns, for somebody who stays at home as long as it lets him.</summary>
public sealed class RivalWeeksTests : RivalWorld
{
    private const int Days = 14;
    private const int LastBattleDay = 6;
    private const int LastHour = 23;

    /// <summary>Days begin at 02:00.</summary>
    private static readonly int[] _hours = [0, 12, LastHour];

    /// <summary>
    /// The panels are asked for first and the top banner last, since that demands exactly one
    /// RivalTop.
    /// </summary>
    private static string BannerOrPanel => Shown<RivalActiveCheck>().Any() ? "entry" : Shown<RivalResult>().Any() ? "result"
        : TriArenaManager.Exists ? "tri-arena" : Shown<RivalTop>().Single().SceneObject.GetBelow<Label>()!.Text;

    [Fact]
    public void Page_and_messages_follow_the_calendar()
    {
        GoHome();
        for (var day = 1; day <= Days; day++)
        {
            foreach (var hour in _hours)
            {
                // A battle's day ends with its window, and the next one begins an hour later.
                var isPeriodOver = hour is 0 or LastHour && IsThere && day <= LastBattleDay;
                // The expectation above has to be taken before the clock moves. Hour 23 of day 1
                // gives only a message, so nobody is on the page and hour 0 of day 2 brings no
                // dialog; hour 23 of day 2 opens the page, so hour 0 of day 3 does.
                PassTo(day, hour + 0.1);
                Step(60);
                // Day and hour stand on both sides so that a failure names its moment.
                Assert.Equal((day, hour, isPeriodOver), (day, hour, Title == Message.Get(MstMessageEnum.RivalKickOutDialogTitle)));
                LeavePage(isPeriodOver);

                Assert.Equal((day, hour, hour == 0), (day, hour, AppTimeUtil.CheckRelogin()));
                if (hour == 0)
                {
                    MoveTo(day, 0.1);
                    GoHome();
                }

                if (day == 2 && hour == 12)
                    Book(BattleType.Rival); // the season ends with a result only for those who fought
                Assert.Equal((day, hour, Expect(day, hour)), (day, hour, Press()));
                Step(60);
                Assert.NotEqual(Message.Get(MstMessageEnum.RivalKickOutDialogTitle), Title);
            }
        }
    }

    /// <summary>
    /// Battle days run one behind the calendar, as day 1 is for entry: day 3 at hour 12 shows
    /// banner 2, and hour 23 of day 2 already announces 2. The arms for a single day must stay
    /// above the ranges that include it.
    /// </summary>
    private static string Expect(int day, int hour) => (day, hour) switch
    {
        (1, LastHour) => Message.Get(MstMessageEnum.RivalCannotEnterGrouping),
        (1, _) => "entry",
        (LastBattleDay, LastHour) => Message.Get(MstMessageEnum.RivalCannotEnterAggregating),
        ( < LastBattleDay, LastHour) => Message.Get(MstMessageEnum.RivalTopBannerBeforeBattle, day), // tomorrow's
        ( <= LastBattleDay, _) => Message.Get(MstMessageEnum.RivalTopBanner, day - 1),
        (7 or Days, _) => "result",
        (8, _) => Message.Get(MstMessageEnum.TriArenaDialogTitle),
        _ => "tri-arena",
    };

    private void LeavePage(bool isLedAway)
    {
        StepUntil(() =>
        {
            if (isLedAway)
            {
                Components.Find<OvDialog>()?.Buttons[0].Button.Click();
            }
            else
            {
                CloseAll(); // home may have other news
                Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
            }

            return !IsThere && Title is null && Pages.IsEndFooterAnimation;
        });
    }

    /// <summary>Presses the footer's button.</summary>
    /// <returns>What comes of it: a page, a message or a window.</returns>
    private string Press()
    {
        // An old message would end the wait below at once.
        ForgetMessages();
        Ask();
        StepUntil(() => IsThere || Messages.Length > 0 || Title is not null);
        if (IsThere)
        {
            if (RivalManager.Exists)
                WatchAll();
            else
                StepUntil(() => TriArenaManager.Instance.IsRewardEnd);
            return BannerOrPanel;
        }

        // Kept before the window is closed, as Title is null afterwards.
        var answer = Title ?? Messages[0];
        StepUntil(() =>
        {
            CloseAll();
            return Title is null;
        });
        return answer;
    }
}
