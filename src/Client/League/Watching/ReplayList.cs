using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Finished battles below each other. A tap on a player's name opens the balloon about that player.</summary>
public sealed class ReplayList : Element
{
    private readonly LeagueReplayItem.ViewType _viewType;
    private readonly Enum? _window;
    private readonly EndlessGrid _gridReplay;
    private LeagueItemBalloon? _leagueItemBalloon;
    private ReplayInfo[] _replays = [];

    /// <param name="viewType">How the battles are shown.</param>
    /// <param name="window">The list stands in it: it opens again when the player comes back from a battle.</param>
    public ReplayList(LeagueReplayItem.ViewType viewType, Enum? window = null)
    {
        (_viewType, _window) = (viewType, window);
        var isConvert = viewType != LeagueReplayItem.ViewType.Hbl;
        _gridReplay = new EndlessGrid<LeagueReplayItem>(
            MakeItem, (item, index) => item.Init(viewType, index, _replays[index], isConvert))
        {
            Stretch = 0, FillsWidth = true, Spacing = new(0, 8), EmptyText = Words.Of("まだ バトルが ありません"),
        };
        // It would point to a name that has gone elsewhere.
        _gridReplay.Scrolled += _ => _leagueItemBalloon.IfAlive()?.Disable();
        Children = [_gridReplay];
    }

    /// <summary>Begins again with the first one.</summary>
    public void Show(IEnumerable<ReplayInfo> replays)
    {
        _replays = [.. replays.Where(LeagueReplayItem.CanShow)];
        _gridReplay.MaxItemCount = _replays.Length;
    }

    private LeagueReplayItem MakeItem()
    {
        var item = new LeagueReplayItem { Window = _window };
        item.PushUserNameAction = (type, user) => OpenBalloon(item, type, user);
        return item;
    }

    /// <summary>One that is open, or still closing, is left alone.</summary>
    private void OpenBalloon(LeagueReplayItem item, PlayerType type, UserData user)
    {
        if (!_leagueItemBalloon.IsAlive())
            _leagueItemBalloon = Add(new LeagueItemBalloon());
        var name = item.GetUserNameButton(type);
        if (!_leagueItemBalloon.isStandBy || !name.IsAlive())
            return;

        _leagueItemBalloon.PointTo(name);
        _leagueItemBalloon.Init(type, user);
    }
}
