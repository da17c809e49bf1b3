/*
 * Lets a ranking tower be climbed by buttons. Build sets up the player, a mission, the home
 * objects and the tower, and last yields a Beginning, whose routine prepares the tower and gives
 * it the sample ranking. From then on each button calls Climb, which moves the tower from where it
 * stands.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>The tower on which players climb, with all that can happen to them there.</summary>
internal static class RankingTowerPage
{
    /// <summary>
    /// Given to the player, the ranking and the tower alike, so that all three begin at the same
    /// place.
    /// </summary>
    private const int Start = 920;

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(5);
        DataManager.Instance.User.DisplayData!.Point = Start; // players have one
        // Takes the first match in the order of the table, which need not be the nearest goal, and
        // throws if there is none.
        var next = MasterdataManager.All<MstMissionRecord>()
            .First(mission => mission.ClearType == (long)MstMissionClearTypeEnum.LeaguePoints && mission.ClearVal > Start);
        yield return MissionSamples.Make(new()
        {
            MissionDataList = [new() { MissionId = next.Id, Status = (int)MissionClearStatus.Inprogress }],
        });
        yield return Toolkit.MakeHome(new HomeDialogManager(), new ProtocolHome());
        var tower = new LeagueRankingManager { Anchor = Anchor.MiddleLeft, X = 160, CurrentLeagueID = 5 };
        yield return Toolkit.MakePage("RankingTower", tower, new Column
        {
            Anchor = Anchor.MiddleRight, X = -140, Width = 300, Gap = 16, Align = Align.Stretch,
            Children =
            [
                Move("Win", 30), Move("Overtake", 70), Move("Far", 400), Move("Lose", -20),
            ],
        });
        yield return new SceneObject("Begin") { With = [new Beginning(tower)] };

        OvButton Move(string name, int points) => new(name, ButtonLook.Sky, () => Climb(points)) { Height = 64 };

        // Counts from the tower's present points. Around 920 the neighbours stand at 896, 958, 984
        // and further off: 30 more gives 950 and passes nobody, 70 more gives 990 and passes two,
        // 400 more passes all, and 20 less stays above 896.
        void Climb(int points) =>
            tower.StartRoutine(tower.MoveTower(tower.CurrentPoint + points, 1, performance: true));
    }

    /// <summary>Other players around so many points.</summary>
    public static ProtocolCmdAppLeagueGetRankingDataResponse MakeRanking(long points)
    {
        // Has to run from high to low, since Order is taken from the index. Scores stop at 0: for
        // 100 points the last player would have -50 and gets 0.
        var players = new[] { 260, 110, 64, 38, -24, -70, -150 }
            .Select((ahead, i) => new DisplayData
            {
                UserId = 70001 + i, Point = Math.Max(0, points + ahead), IconId = 2 + i, UserName = $"Player {i + 1}",
            }).ToArray();
        return new()
        {
            RankingOrders = [.. players.Select((player, i) => new RankingOrder
            {
                Order = i + 1, UserId = player.UserId, Score = player.Point,
            })],
            DisplayDataCaches = [.. players.Select(Records.PackPlain)],
        };
    }

    private sealed class Beginning(LeagueRankingManager tower) : Component
    {
        protected override void OnStart() => StartRoutine(Begin());

        /// <summary>
        /// Each yielded step ends before the next begins. The ranking is given after Init, and the
        /// first move goes without performance, so the tower is at Start before Activation.
        /// </summary>
        private IEnumerator<object?> Begin()
        {
            yield return tower.Init();
            tower.TakeRanking(MakeRanking(Start));
            yield return tower.MoveTower(Start, 0, performance: false);
            yield return tower.Activation();
        }
    }
}
