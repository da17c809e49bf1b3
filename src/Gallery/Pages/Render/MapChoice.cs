/*
 * Runs an endless show in which a roulette of maps plays for a while, stops, and lets a decision
 * timeline play out. The constructor fills the master data and adds the roulette, OnStart hands it
 * the stages, and Running then drives it.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Maps take turns until one is chosen, again and again.</summary>
internal sealed class MapChoice : Element
{
    private static readonly long[] _stages = [(long)MstStageEnum.normal04, (long)MstStageEnum.Bush14, (long)MstStageEnum.Desert12];

    private readonly MapRoulette _roulette;

    public MapChoice()
    {
        MasterdataManager.Fill(MasterTables.Load().Get);
        (Width, Height) = (520, 260);
        _roulette = Add(new MapRoulette());
    }

    protected override void OnStart()
    {
        _roulette.Selector.InitSelector(_stages);
        StartRoutine(Running());
    }

    private IEnumerator Running()
    {
        // Picks the stages in turn rather than by chance: 0, 1, 2, then 0 again.
        for (var chosen = 0; ; chosen = (chosen + 1) % _stages.Length)
        {
            _roulette.Place(_stages.Length);
            _roulette.Random.Restart();
            yield return new SkippableWaitForSeconds(2.5f);
            // Stops the roulette before the choice is set and its timeline starts.
            _roulette.Random.Pause();
            _roulette.Selector.SetMap(chosen);
            _roulette.Selector.Director.Restart();
            yield return _roulette.Selector.Director.WaitForFinished();
        }
    }
}
