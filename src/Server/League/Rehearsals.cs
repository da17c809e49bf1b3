using System.Diagnostics;
using Qel.Simulation;

namespace Qel.Server;

/// <summary>
/// Battles that computers play for nobody, so that there are always replays of all leagues. After a change that outdates the
/// former ones they are played anew, while the game goes on: so there is one at a time, and it mostly rests.
/// </summary>
internal sealed class Rehearsals(GameServer server) : IDisposable
{
    private const int CyclesBetweenRests = 5;

    /// <summary>Times as long as it works. What it leaves to the garbage collector has to be little, too.</summary>
    private const int Rest = 15;

    /// <summary>Who plays whom among the three of a league.</summary>
    private static readonly (int, int)[] _pairs = [(0, 1), (1, 2), (0, 2)];

    private readonly CancellationTokenSource _stop = new();
    private Thread? _thread;

    public void Start(TimeSpan delay)
    {
        _thread = new Thread(() => Run(delay)) { Name = "Rehearsals", IsBackground = true, Priority = ThreadPriority.Lowest };
        _thread.Start();
    }

    public void Dispose()
    {
        _stop.Cancel();
        _thread?.Join();
        _stop.Dispose();
    }

    private void Run(TimeSpan delay)
    {
        try
        {
            if (!_stop.Token.WaitHandle.WaitOne(delay))
                PlayMissing();
        }
        catch (OperationCanceledException)
        {
            // The server ends.
        }
        catch (Exception e)
        {
            server.Options.Log($"There will be no more replays of computers: {e}");
        }
    }

    /// <summary>All leagues get their first before any gets its second.</summary>
    private void PlayMissing()
    {
        var leagues = new Season(server.MasterData, server.Now).Leagues.Select(league => league.LeagueId).ToArray();
        var played = CountByLeague();
        for (var round = 0; round < _pairs.Length; round++)
        {
            foreach (var league in leagues.Where(league => played.GetValueOrDefault(league) <= round))
                Play(league, _pairs[round]);
        }
    }

    private Dictionary<long, int> CountByLeague()
    {
        lock (server.Turn)
        {
            return server.StoredBattles.List(server.MasterData.LogicMasterHash, DavarudEdOreZodiru.RuleVersion)
                .Where(battle => battle.IsCpus is [true, _, true, _]).CountBy(battle => battle.LeagueIds![0]).ToDictionary();
        }
    }

    private void Play(long league, (int One, int Other) pair)
    {
        BattlePlan plan;
        lock (server.Turn)
            plan = server.Matching.PlanRehearsal(league, pair.One, pair.Other);

        using var room = new BattleRoom(plan, server.MasterData, server.Options.Time);
        var work = Stopwatch.StartNew();
        room.PlayAtOnce(cycle =>
        {
            _stop.Token.ThrowIfCancellationRequested();
            if (cycle % CyclesBetweenRests != 0)
                return;
            _stop.Token.WaitHandle.WaitOne(work.Elapsed * Rest);
            work.Restart();
        });
        BattleResults.Book(server, plan, room.Outcome!, room.Record);
    }
}
