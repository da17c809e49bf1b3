/*
 * Shows a news button with an exclamation balloon and a swinging motion, both of which follow
 * LeagueNews.HasNewPage whenever Refresh is called.
 */
namespace Qel.Client.App;

/// <summary>Opens the news. It calls the player while there is something that he hasn't read.</summary>
internal sealed class LeagueNewsButton : QelElement
{
    private readonly Animator _infoAppeal = new() { States = new() { Start = "Wait", ["Wait"] = Motions.Still, ["Call"] = Motions.Swing(6, 1.2f) } };
    private readonly CommonBatch _infoBalloon = new() { X = 4, Y = 4 };

    public LeagueNewsButton(Action open)
    {
        (Width, Height) = (64, 64);
        Children = [new OvButton(Art.IconNews, ButtonLook.RoundSky, open) { Stretch = 0 }, _infoBalloon];
        With = [_infoAppeal];
    }

    /// <summary>
    /// Nothing in this class watches the news, so the owner has to call this again after the pages
    /// were read or have changed.
    /// </summary>
    public void Refresh()
    {
        _infoBalloon.ForceSetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Exclamation, LeagueNews.HasNewPage ? 1 : 0);
        _infoAppeal.Play(LeagueNews.HasNewPage ? "Call" : "Wait");
    }
}
