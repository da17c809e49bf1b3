/*
 * Shows one shared replay in the middle of a dialog: the constructor only places the
 * LeagueReplayItem, and Init hands it the replay and its view type.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A shared battle, which can be seen from here.</summary>
public sealed class TeamChatReplayDialog : DialogContents
{
    private readonly LeagueReplayItem _leagueReplayItem = new() { Width = 1020 };

    public TeamChatReplayDialog() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Align = Align.Center, Pack = Align.Center, Children = [_leagueReplayItem],
    };

    public void Init(LeagueReplayItem.ViewType viewType, int index, ReplayInfo replayInfo) =>
        _leagueReplayItem.Init(viewType, index, replayInfo);
}
