namespace Qel.Game.Tests;

/// <summary>The way of a player through the game itself, with the mouse. What is new on the way gets its step here.</summary>
public sealed class JourneyTests : IDisposable
{
    private const int FullCell = 0x5CC3FF;
    private const int EmptyPlace = 0x42287A;
    private const int WindowEdge = 0xE9C48E;
    private const int ToadstoolRed = 0xFF5A64;
    private const int Gold = 0xFFC42E;

    private static readonly (int X, int Y) _middle = (640, 360);
    private static readonly (int X, int Y) _agreeToTerms = (690, 571);
    private static readonly (int X, int Y) _agreeToChanges = (690, 478);
    private static readonly (int X, int Y) _graphicsChosen = (560, 443);
    private static readonly (int X, int Y) _closeNews = (1140, 55);
    private static readonly (int X, int Y) _newsEdge = (106, 400);
    private static readonly (int X, int Y) _closeSeason = (545, 617);
    private static readonly (int X, int Y) _toadstool = (1060, 545);
    private static readonly (int X, int Y) _firstMp = (85, 695);
    private static readonly (int X, int Y) _lastMp = (405, 695);
    private static readonly (int X, int Y) _thirdCard = (687, 668);
    private static readonly (int X, int Y) _fourthCard = (779, 668);
    private static readonly (int X, int Y) _leftLane = (400, 440);
    private static readonly (int X, int Y) _rightLane = (880, 440);

    /// <summary>In the middle of a season, where no feast has windows of its own on any date.</summary>
    private readonly Desktop _desktop = new("--seasonleft 20000");

    public void Dispose() => _desktop.Dispose();

    [Fact]
    public void From_the_start_through_a_battle_to_the_close_button()
    {
        _desktop.ClickThrough("terms of use", _middle, _agreeToTerms, Gold);
        _desktop.TakePicture("0 terms");
        _desktop.ClickAway(_agreeToTerms, _agreeToTerms, Gold);
        _desktop.WaitFor("notice about changes of the balance", _agreeToChanges, Gold);
        _desktop.ClickAway(_agreeToChanges, _agreeToChanges, Gold);
        // The same clicks close the sheet with the stamp of the day.
        _desktop.ClickThrough("news at home", _graphicsChosen, _newsEdge, WindowEdge);
        _desktop.ClickAway(_closeNews, _newsEdge, WindowEdge);
        _desktop.WaitFor("news of the season", _closeSeason, Gold);
        _desktop.ClickAway(_closeSeason, _closeSeason, Gold);
        _desktop.WaitFor("home", _toadstool, ToadstoolRed);
        _desktop.TakePicture("1 home");
        _desktop.ClickAway(_toadstool, _toadstool, ToadstoolRed);
        _desktop.WaitFor("battle", _firstMp, FullCell);
        _desktop.TakePicture("2 battle");

        _desktop.WaitFor("full gauge", _lastMp, FullCell);
        // The next card takes an empty place soon, or at once.
        _desktop.Repeat(() => _desktop.Drag(_thirdCard, _leftLane), "empty place of the dragged card", _thirdCard, EmptyPlace);
        _desktop.Repeat(TapCard, "empty place of the tapped card", _fourthCard, EmptyPlace);
        _desktop.TakePicture("3 cards played");

        Assert.Equal(0, _desktop.CloseWindow());
        Assert.Empty(_desktop.Complaints);

        void TapCard()
        {
            _desktop.Click(_fourthCard);
            _desktop.Click(_rightLane);
        }
    }
}
