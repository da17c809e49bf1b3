using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The player's own battles, the last one first. They can be seen again, and lead back here.</summary>
public sealed class OptionDialogHistory : DialogContents
{
    public OptionDialogHistory(IEnumerable<ReplayInfo> replays)
    {
        (Width, Height) = (1130, 640);
        var list = new ReplayList(LeagueReplayItem.ViewType.Option, OptionDialogMain.DialogType.PlayInfomation) { Grow = 1 };
        Layout = new Column { Padding = WindowLook.Page, Align = Align.Stretch, Children = [list] };
        list.Show(replays.OrderByDescending(replay => replay.BattleId));
    }
}
