using Band = Qel.Client.App.LeagueRankingManager.TowerParam;

namespace Qel.Client.App;

/// <summary>How high on the tower a number of points is. Each stadium has a storey, and each of its leagues a part of that.</summary>
internal sealed class TowerScale
{
    /// <summary>Where the storeys begin, and the roof. 100 points are 200 high.</summary>
    private static readonly int[] _towerPointPositionList = [0, 1600, 3200, 4800, 6400];

    private readonly Band[] _bands;

    /// <param name="leagues">Those of the season, in their order.</param>
    public TowerScale(IReadOnlyCollection<MstLeagueRecord> leagues) =>
        _bands = [.. Enumerable.Range(1, _towerPointPositionList.Length - 1)
            .SelectMany(stadium => BandsOf(stadium, [.. leagues.Where(league => league.StadiumId == stadium)]))];

    public IReadOnlyList<Band> Bands => _bands;

    public float HeightOf(float points)
    {
        if (Array.FindLast(_bands, band => band.PtFrom <= points) is not { } band)
            return 0;

        var part = (points - band.PtFrom) / Math.Max(1, band.PtTo - band.PtFrom);
        return float.Lerp(band.PositionYMin, band.PositionYMax, Math.Min(part, 1));
    }

    private static IEnumerable<Band> BandsOf(int stadium, MstLeagueRecord[] leagues)
    {
        var bottom = _towerPointPositionList[stadium - 1];
        var step = (_towerPointPositionList[stadium] - bottom) / Math.Max(1, leagues.Length);
        return leagues.Select((league, i) => new Band
        {
            StadiumID = stadium, LeagueID = (MstLeagueEnum)league.LeagueId, PtFrom = league.PtFrom,
            PtTo = Math.Min(league.PtTo, league.PtMax), // the last league is open above, so nobody there would be seen to move
            PositionYMin = bottom + i * step, PositionYMax = bottom + (i + 1) * step,
        });
    }
}
