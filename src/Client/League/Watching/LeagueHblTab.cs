using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What the tabs of the live-battle dialog share: a list below a line of controls.</summary>
public abstract class LeagueHblTab : QelElement
{
    /// <summary>Puts them on the page, with the choice of the camera at the end of the line.</summary>
    protected Element Arrange(Row tools, Element list)
    {
        tools.Grow = 1;
        tools.Gap = 8;
        tools.Align = Align.Center;
        list.Grow = 1;
        return new Column
        {
            Gap = 8, Align = Align.Stretch,
            Children = [new Row { Height = 52, Gap = 8, Align = Align.Center, Children = [tools, new LeagueHblCameraSetting()] }, list],
        };
    }

    /// <summary>Asks for a list. The player hears of a refusal, and keeps what he sees.</summary>
    protected IEnumerator Fetch<TReply>(ServerCall<TReply> call, Action<TReply> show) where TReply : ProtocolCmdAppResponse
    {
        // Touches wait for the answer even if the window closes before it comes.
        yield return DataManager.Instance.StartRoutine(call);
        if (call.Reply is null)
            yield break;

        if (call.IsRefused)
            ModelessManager.ShowMessage(call.Refusal);
        else
            show(call.Reply);
    }
}
