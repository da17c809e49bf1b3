/*
 * Follows the daily stamp from loading home until its sheet is closed, and on the seventh day on
 * to the card pack. Both tests call LoadHome themselves, since the dialogs are what they look at.
 * CloseEvent and Proceed serve as conditions for StepUntil that also act: they close or tap
 * something and return false, so they run again until the awaited state is there.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests;

/// <summary>Who comes for the first time on a day sees his stamp.</summary>
public sealed class LoginBonusTests : HomeWorld
{
    /// <summary>No card lies there, however many come out of a pack.</summary>
    private static readonly Vector2 _edge = new(20, 400);

    [Fact]
    public void First_tap_after_the_stamp_closes_the_sheet()
    {
        SequenceManager.Instance.LoadHome();
        StepUntil(() => Components.Find<LoginBonusNormalDialog>() is not null || CloseEvent());
        var sheet = Components.Find<LoginBonusNormalDialog>()!;
        Hand.Press(Key.Escape);
        Hand.Click(sheet);
        Step(5);
        Assert.True(sheet.IsAlive()); // the stamp is still to come

        Step(60);
        Hand.Click(sheet);
        StepUntil(() => !sheet.IsAlive());
        GoHome();
        // A second visit on the same day must not show the stamp again.
        Seen.Clear();
        GoHome();
        Assert.Empty(Seen);
    }

    [Fact]
    public void Pack_of_the_seventh_day_is_opened_after_its_stamp()
    {
        // Six logins, each one day further ahead, lead from the first day to the seventh without
        // visiting home.
        for (var day = 1; day < 7; day++)
        {
            Wire.Options = Wire.Options with { Ahead = TimeSpan.FromDays(day) };
            Wire.StartServer();
            Run(LogIn(isNew: false));
        }

        SequenceManager.Instance.LoadHome();
        StepUntil(() => Proceed(Components.Find<CardPackSequence>() is not null));
        StepUntil(() => Proceed(HomeSequence.IsStateMain()));
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
    }

    /// <summary>Taps through whatever comes.</summary>
    private bool Proceed(bool isDone)
    {
        if (isDone)
            return true;

        CloseAll();
        // Pressed at the edge, the tap moves things on without touching a card.
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = _edge });
        Step(2);
        Hand.Release(_edge);
        return false;
    }

    private static bool CloseEvent()
    {
        Components.Find<LoginBonusEventDialog>()?.Close();
        return false;
    }
}
