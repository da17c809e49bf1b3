/*
 * Builds the tower at rest: the ground, sixteen league sections, the roof, and the panels for
 * other players and signs, all under one root. The player's row has no part in the scrolling.
 * SetPoint moves only _nullTower, and Align then places the rows and signs afresh against its new
 * height. The panels have zero height, so that their children's Y counts from the player's line.
 */
namespace Qel.Client.App;

public sealed partial class LeagueRankingManager
{
    public const float TowerWidth = 124;

    private const int NearRows = 2;
    private const int LeagueHeight = 400;
    private const int LeaguesOfStorey = 4;

    // Heights over the player's line, and around the rows that stand above him.
    private const float PlayerHeightUp = LeagueRankingContents.Tall / 2 + 4;
    private const float OtherHeightUp = 24;
    private const float OtherHeightDown = 24;
    private const float MoveRoot = -500;

    private static readonly Sprite[] _storeys = [Art.TowerStorey1, Art.TowerStorey2, Art.TowerStorey3, Art.TowerStorey4];

    private readonly Panel _rankingRoot;
    private readonly Panel _nullTower = new() { Anchor = Anchor.MiddleLeft, Width = TowerWidth, Height = 0 };
    private readonly Panel _otherRankingGridRoot = new() { Anchor = Anchor.MiddleLeft, X = TowerWidth - 26, Width = 0, Height = 0 };
    private readonly Panel _missionRewardGridRoot = new() { Anchor = Anchor.MiddleLeft, Width = TowerWidth, Height = 0 };
    private readonly LeagueRankingContents _player = new() { IsShown = false };
    private readonly SeasonCountdown _countdown = new()
    {
        Anchor = Anchor.UpperLeft, X = TowerWidth + 4, Y = -LeagueRankingContents.Tall / 2 + 6,
    };

    /// <summary>It stands at the player's line and reaches as far as it is seen.</summary>
    public LeagueRankingManager()
    {
        (Width, Height) = (TowerWidth, 0);
        for (var depth = 0; depth < 3; depth++)
            _nullTower.Add(new Image(Art.TowerEarth) { Anchor = Anchor.UpperLeft, Y = -depth * 300 });
        _nullTower.Add(new Image(Art.TowerGrass) { Anchor = Anchor.UpperLeft, Y = 14 });
        for (var league = 0; league < _storeys.Length * LeaguesOfStorey; league++)
        {
            // Division picks the picture: league 5 gives 5 / 4 = 1, the second storey, at Y 2000.
            // Four sections of 400 make the 1600 that TowerScale gives a storey.
            _nullTower.Add(new Image(_storeys[league / LeaguesOfStorey])
            {
                Anchor = Anchor.LowerLeft, Y = league * LeagueHeight, Width = TowerWidth, Height = LeagueHeight,
            });
        }
        _nullTower.Add(new Image(Art.TowerRoof)
        {
            Anchor = Anchor.LowerLeft, Y = _storeys.Length * LeaguesOfStorey * LeagueHeight,
            Width = TowerWidth, Height = 170,
        });
        _rankingRoot = new Panel
        {
            Stretch = 0,
            Children = [_nullTower, _missionRewardGridRoot, _otherRankingGridRoot, _countdown, _player],
        };
        // The tower waits at the side until Activation halves this distance frame by frame and
        // ends at 0.
        _rankingRoot.X = MoveRoot;
        Add(_rankingRoot);
    }
}
