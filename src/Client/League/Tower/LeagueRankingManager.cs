using Qel.Shared.Protocol;
using Qel.Shared.Ranking;

namespace Qel.Client.App;

/// <summary>
/// The tower of the league's points. The player's row stays in its place while the tower sinks and rises behind it; other
/// players stand where their points are, and signs mark missions that ask for points.
/// </summary>
public sealed partial class LeagueRankingManager : QelElement
{
    /// <summary>Home doesn't wait longer for other players. They come when they come.</summary>
    private const float Patience = 1;

    private readonly List<LeagueRankingContentsOther> _others = [];
    private readonly List<LeagueRankingContentsMission> _missions = [];
    private TowerScale _scale = new([]);
    private long _current;
    private bool _overtakes;

    public enum State
    {
        None,
        Init,
        UpDown,
        Wait,
    }

    /// <summary>What the tower does.</summary>
    public State NowState { get; private set; }

    /// <summary>The league that the player's row shows when it is built.</summary>
    public long CurrentLeagueID { private get; set; }

    /// <summary>The page's timelines, among them how the player overtakes others.</summary>
    public TimeLineManager? TimeLines { private get; set; }

    /// <summary>All rows are built.</summary>
    public bool IsInit { get; private set; }

    /// <summary>The points that the tower shows.</summary>
    public long CurrentPoint => _current;

    /// <summary>How far the tower has sunk.</summary>
    public float TowerHeight => -_nullTower.Y;

    /// <summary>Asks who else is there, and builds all rows.</summary>
    public IEnumerator Init()
    {
        (IsInit, NowState) = (false, State.Init);
        _scale = new TowerScale(DataManager.GetMstLeagueRecords());
        var season = MasterdataManager.Get<MstLeagueSeasonBaseRecord>(OptionDialogRanking.GetCurrentSeasonId());
        _countdown.Show(season);
        ShowOthers([]);
        if (season is not null)
            yield return AskForRanking(season.Id);
        var player = UserDataSingleton.Instance.userData;
        _player.Init(CurrentLeagueID, player.Point, player.IconId);
        SetPlayerActive(true);
        (IsInit, NowState) = (true, State.Wait);
        Align(active: true);
        StartRoutine(ShowMissionsWhenListed());
    }

    /// <summary>The tower comes in from the side.</summary>
    public IEnumerator Activation()
    {
        for (var x = MoveRoot; x < -1; x /= 2)
        {
            _rankingRoot.X = x;
            yield return null;
        }

        _rankingRoot.X = 0;
    }

    public void SetPlayerActive(bool active) => _player.IsShown = active;

    /// <summary>Shows who else is there.</summary>
    public void TakeRanking(ProtocolCmdAppLeagueGetRankingDataResponse response)
    {
        var players = OptionDialogRanking.GetRankingList(response)
            .DistinctBy(player => player.UserId)
            .ToDictionary(player => player.UserId);
        players.Remove(UserDataSingleton.Instance.userData.UserId);
        ShowOthers((response.RankingOrders ?? [])
            .Select(order => players.GetValueOrDefault(order.UserId)).OfType<DisplayData>()
            .OrderBy(player => player.Point));
    }

    protected override void OnStart() => DataManager.Instance.OnUpdateUserData += _player.UpdateIcon;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (DataManager.Exists)
            DataManager.Instance.OnUpdateUserData -= _player.UpdateIcon;
    }

    private IEnumerator AskForRanking(long season)
    {
        var request = StartRoutine(DataManager.Instance.SendGetLeagueData(season, LeagueRankingType.Home, TakeRanking, isQuiet: true));
        var due = Time.RealNow + Patience;
        yield return Wait.Until(() => request is not { IsOver: false } || Time.RealNow >= due);
    }

    /// <param name="players">The lowest first.</param>
    private void ShowOthers(IEnumerable<DisplayData> players)
    {
        foreach (var row in _others)
            row.SceneObject.Destroy();
        _others.Clear();
        foreach (var player in players)
        {
            var row = _otherRankingGridRoot.Add(new LeagueRankingContentsOther());
            row.Init(player.UserId, player.Point, player.IconId, player.UploadIconUrl);
            _others.Add(row);
        }

        Align(!_overtakes);
    }

    /// <summary>
    /// Whoever is above the player stands in a stack over him, the two nearest with their points. Who is below stands where he is.
    /// </summary>
    private void Align(bool active)
    {
        var (next, shown) = (PlayerHeightUp, 0);
        foreach (var row in _others)
        {
            var place = _scale.HeightOf(row.Point) - TowerHeight;
            var (isAbove, isNear) = (place >= 0, place >= 0 && shown < NearRows);
            var y = isAbove ? next + OtherHeightDown : place;
            row.SetPositionY(y, place - y);
            row.SetProfileDraw(isNear && active);
            row.SetAnimation(isNear);
            if (isAbove)
                (next, shown) = (y + OtherHeightUp, shown + 1);
        }

        foreach (var mission in _missions)
            mission.SetPositionY(0, _scale.HeightOf(mission.ClearVal) - TowerHeight);
    }

    /// <summary>A stretch of points that belongs to one league.</summary>
    public sealed record TowerParam
    {
        public long StadiumID { get; init; }

        public MstLeagueEnum LeagueID { get; init; }

        public int PtFrom { get; init; }

        public int PtTo { get; init; }

        /// <summary>The tower's height at the lowest points.</summary>
        public float PositionYMin { get; init; }

        public float PositionYMax { get; init; }
    }
}
