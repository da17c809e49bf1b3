using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests;

/// <summary>Who comes for the first time on a day sees his stamp.</summary>
public sealed class LoginBonusTests : HomeWorld
{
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
        Seen.Clear();
        GoHome();
        Assert.Empty(Seen);
    }

    private static bool CloseEvent()
    {
        Components.Find<LoginBonusEventDialog>()?.Close();
        return false;
    }
}
