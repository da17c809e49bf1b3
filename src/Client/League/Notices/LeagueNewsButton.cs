namespace Qel.Client.App;

/// <summary>Opens the news. It calls the player while there is something that he hasn't read.</summary>
internal sealed class LeagueNewsButton : QelElement
{
    private readonly Animator _infoAppeal = new() { States = new() { Start = "Wait", ["Wait"] = Motions.Still, ["Call"] = Motions.Swing(6, 1.2f) } };
    private readonly Image _infoBalloon = new(Art.Badge) { Anchor = Anchor.UpperRight, X = 4, Y = 4, Width = 34, Height = 34, IsShown = false };

    public LeagueNewsButton(Action open)
    {
        (Width, Height) = (64, 64);
        Children = [new OvButton(Art.IconNews, ButtonLook.RoundSky, open) { Stretch = 0 }, _infoBalloon];
        With = [_infoAppeal];
    }

    public void Refresh()
    {
        _infoBalloon.IsShown = LeagueNews.HasNewPage;
        _infoAppeal.Play(LeagueNews.HasNewPage ? "Call" : "Wait");
    }
}
