namespace Qel.Game.Tests;

/// <summary>The way of a player through the game itself, with the mouse. What is new on the way gets its step here.</summary>
public sealed class JourneyTests
{
    private const int FullCell = 0x5CC3FF;
    private const int EmptyPlace = 0x42287A;
    private const int WindowEdge = 0xE9C48E;
    private const int ToadstoolRed = 0xFF5A64;
    private const int Gold = 0xFFC42E;
    private const int Milk = 0xFFEFD2;
    private const int Paper = 0xFFF8EA;

    private static readonly (int X, int Y) _middle = (640, 360);
    private static readonly (int X, int Y) _agreeToTerms = (690, 571);
    private static readonly (int X, int Y) _refuseTerms = (600, 571);
    private static readonly (int X, int Y) _agreeToChanges = (690, 478);
    private static readonly (int X, int Y) _refuseChanges = (600, 478);
    private static readonly (int X, int Y) _graphicsChosen = (560, 443);
    private static readonly (int X, int Y) _pageEdge = (40, 360);
    private static readonly (int X, int Y) _closeNews = (1178, 60); // a click too many falls between home's buttons
    private static readonly (int X, int Y) _newsEdge = (106, 400);
    private static readonly (int X, int Y) _toadstool = (1060, 545);
    private static readonly (int X, int Y) _firstMp = (85, 695);
    private static readonly (int X, int Y) _lastMp = (405, 695);
    private static readonly (int X, int Y) _thirdCard = (687, 668);
    private static readonly (int X, int Y) _fourthCard = (779, 668);
    private static readonly (int X, int Y) _leftLane = (400, 440);
    private static readonly (int X, int Y) _rightLane = (880, 440);

    [Fact]
    public void A_new_player_turns_the_pages_of_the_prologue_and_comes_to_his_first_battle()
    {
        using var desktop = new Desktop();
        AgreeToAll(desktop);
        desktop.ClickThrough("prologue", _graphicsChosen, _pageEdge, Paper);
        desktop.TakePicture("4 prologue");
        // The same clicks go on with what the guide says.
        desktop.ClickThrough("first battle", _middle, _firstMp, FullCell);
        desktop.TakePicture("5 first battle");

        Assert.Equal(0, desktop.CloseWindow());
        Assert.Empty(desktop.Complaints);
    }

    [Fact]
    public void From_the_start_through_a_battle_to_the_close_button()
    {
        // In the middle of a season no feast has windows of its own on any date.
        using var desktop = new Desktop("--grown --seasonleft 20000");
        AgreeToAll(desktop);
        // The same clicks close the sheet with the stamp of the day.
        desktop.ClickThrough("news at home", _graphicsChosen, _newsEdge, WindowEdge);
        desktop.ClickAway(_closeNews, _newsEdge, WindowEdge);
        desktop.WaitFor("home", _toadstool, ToadstoolRed);
        desktop.TakePicture("1 home");
        desktop.ClickAway(_toadstool, _toadstool, ToadstoolRed);
        desktop.WaitFor("battle", _firstMp, FullCell);
        desktop.TakePicture("2 battle");

        desktop.WaitFor("full gauge", _lastMp, FullCell);
        // The next card takes an empty place soon, or at once.
        desktop.Repeat(() => desktop.Drag(_thirdCard, _leftLane), "empty place of the dragged card", _thirdCard, EmptyPlace);
        desktop.Repeat(TapCard, "empty place of the tapped card", _fourthCard, EmptyPlace);
        desktop.TakePicture("3 cards played");

        Assert.Equal(0, desktop.CloseWindow());
        Assert.Empty(desktop.Complaints);

        void TapCard()
        {
            desktop.Click(_fourthCard);
            desktop.Click(_rightLane);
        }
    }

    private static void AgreeToAll(Desktop desktop)
    {
        desktop.SayYes("terms of use", _agreeToTerms, Gold, _refuseTerms, Milk, before: _middle);
        desktop.TakePicture("0 terms");
        desktop.SayYes("notice about changes of the balance", _agreeToChanges, Gold, _refuseChanges, Milk);
    }
}
