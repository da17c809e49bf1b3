using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Game;

/// <summary>The way into a battle: the league's button, and the matching screen of each kind, without a server.</summary>
internal static class MatchingPage
{
    private static readonly BattleType[] _kinds =
        [BattleType.Masters, BattleType.Room, BattleType.Rival, BattleType.Toubatsu];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        var start = new LeagueBattleStart(static () => false) { Anchor = Anchor.LowerRight, X = -40 };
        var decks = new HomeDataManager();
        decks.Init();
        yield return new SceneObject("Home") { With = [decks, new ProtocolHome()] };
        var matching = new HomeMatcihngManager();
        yield return matching.SceneObject;
        yield return Toolkit.MakePage(
            "Matching",
            new Column
            {
                Anchor = Anchor.MiddleLeft, X = 60, Gap = 16, Align = Align.Stretch, Width = 320,
                Children = [.. _kinds.Select(kind => new OvButton(kind.ToString(), ButtonLook.Sky, () => matching.PlayDebug(kind)))],
            },
            start);
    }
}
