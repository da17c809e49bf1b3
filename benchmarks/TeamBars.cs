/*
 * Measures how long a new player waits for the team page and its chat, and how smoothly a list of
 * 1,000 teams scrolls. The first two bars read their numbers from the lines of one shared game
 * run, which starts when either is first asked for. The third needs no such run: it opens a scene,
 * puts a made-up ranking on it and times the frames itself.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for among teams, without the drawing.</summary>
internal static class TeamBars
{
    private const int Teams = 1000;
    private const int Frames = 600;

    private static readonly Lazy<string[]> _visit = new(() => GameRun.WithNewPlayer(
        player => GameRun.LinesOf(GameRun.Start("--team --training --battles 1", noDrawing: true, player))));

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("From the tap on the footer to a team that answers", 300, "ms", () => GameRun.Number(_visit.Value, "Team-page")),
        new("From there to its chat", 700, "ms", () => GameRun.Number(_visit.Value, "TeamChat-page")),
        new("Longest frame while 1,000 teams scroll by", 50, "ms", MeasureRanking),
    ];

    private static double MeasureRanking()
    {
        Open("TeamWindows", () => DialogManager.Exists && !AssetManager.Instance.IsLoading);
        // Made teams count their ids from 1, so 0 matches none of them.
        var ranking = new TeamRankingManager(MakeRanking(), myTeamId: 0) { Stretch = 0 };
        Scenes.Place(new Canvas { With = [new OvCanvasScaler()], Children = [ranking] }.SceneObject);
        StepUntil(() => !AssetManager.Instance.IsLoading);
        var list = ranking.SceneObject.GetBelow<EndlessGrid>()!; // it has one
        // Frames 0 to 99 scroll at 3000, 100 to 199 at -3000, so 600 frames go three times each
        // way.
        return Close(MeasureFrames(Frames, frame => list.Velocity = new(0, frame / 100 % 2 == 0 ? 3000 : -3000)).Max());
    }

    private static ProtocolCmdAppTeamRankingResponse MakeRanking() => new()
    {
        RankingOrders = [.. Enumerable.Range(1, Teams).Select(place => new TeamRankingOrder { Order = place, TeamId = place })],
        RankingDatas =
        [
            .. Enumerable.Range(1, Teams).Select(id => new OutlineTeamData
            {
                TeamID = id, Name = $"Team {id}", EmblemID = id % 36 + 1,
                CrntMember = id % 20 + 1, MaxMember = 20, Power = Teams - id,
                Trophy = new() { RankID = id % 5, Rarity = id % 4 },
            }),
        ],
    };
}
