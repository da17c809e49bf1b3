/*
 * Shows the league's start button, a raid opponent and a button for each kind of matching screen,
 * which calls PlayDebug on the manager made here. Master data is filled twice on the way: with a
 * boosted reward while the start button is set up, and then from the plain tables again.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The way into a battle: the league's button, and the matching screen of each kind, without a server.</summary>
internal static class MatchingPage
{
    private static readonly BattleType[] _kinds =
        [BattleType.Masters, BattleType.Room, BattleType.Rival, BattleType.Toubatsu];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Wins bring more gold for two days.
        var boost = new MstLeagueBattleRewardBaseRecord
        {
            Id = 9, WinGold = 50, WinGoldPerDay = 500, End = TimeUtil.ServerTime.UtcDateTime.AddDays(2),
        };
        var tables = MasterTables.Load();
        // Only the boost's own table is replaced, by this one record; other types still come from
        // the loaded tables. InitBattleStartButton has to run before the second Fill, which takes
        // the boost away again for whatever reads the tables later.
        MasterdataManager.Fill(type => type == boost.GetType() ? [boost] : tables.Get(type));
        var start = new LeagueBattleStart(static () => false) { Anchor = Anchor.LowerRight, X = -40 };
        start.InitBattleStartButton();
        MasterdataManager.Fill(tables.Get);
        yield return Toolkit.MakeHome(new ProtocolHome());
        var opponent = new MatchingRaid { X = -90, Y = 60 };
        opponent.Show(raidDetailsId: 3);
        var matching = new HomeMatcihngManager();
        yield return matching.SceneObject;
        yield return Toolkit.MakePage(
            "Matching",
            new Column
            {
                Anchor = Anchor.MiddleLeft, X = 40, Gap = 16, Align = Align.Stretch, Width = 240,
                Children = [.. _kinds.Select(kind => new OvButton(kind.ToString(), ButtonLook.Sky, () => matching.PlayDebug(kind)))],
            },
            opponent, start);
    }
}
