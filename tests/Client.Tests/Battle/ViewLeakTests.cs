/*
 * Checks that the scene holds no more active objects after a battle than after its first frame.
 * The test plays with cards until units and shots exist, marks each view as dead, and lets Tidy
 * clear them away.
 */
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests.Battle;

public class ViewLeakTests : BattleWorld
{
    /// <summary>Until the last trail has faded.</summary>
    private const int Aftermath = 450;

    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void Nothing_stays_behind_when_units_and_shots_have_gone(int seed)
    {
        Begin(seed);
        Frame();
        var before = Objects().ToHashSet();
        for (var cycles = 0; cycles < 1500 && !Logic.IsEnd;)
        {
            // Only frames that complete a cycle count. The lane changes with each card: cycle 30
            // gives 12, cycle 60 gives 20, cycle 90 gives 4 again.
            if (Frame() && ++cycles % 30 == 0)
                PlayCard(4 + cycles / 30 % 3 * 8, 4);
        }

        Assert.NotEmpty(Game.UnitList);
        Logic.Pause = true;
        ObjectBase[] views =
            [.. Game.UnitList, .. Game.TowerList, .. Game.CannonList, .. Game.BulletList, .. Game.DBulletList];
        foreach (var view in views)
            view.ReqDead = true;
        // The first 300 rounds run with the logic paused, the rest with it running.
        for (var i = 0; i < 300; i++)
            Tidy();
        Logic.Pause = false;
        for (var i = 0; i < Aftermath; i++)
            Tidy();

        Assert.Empty(Objects().Except(before).Select(left => left.Path));
    }

    private void Tidy()
    {
        Step();
        Game.CheckSceneObjectEndUpdate();
        Game.UpdateObject();
    }

    /// <summary>All that is in use: what rests in a pool is switched off.</summary>
    private static IEnumerable<SceneObject> Objects() =>
        Scenes.Active.Roots.SelectMany(root => root.Tree()).Where(each => each.IsActive);
}
