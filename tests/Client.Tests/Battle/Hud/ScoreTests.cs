/*
 * Checks how the score follows broken towers: its numbers, its large display and the notices
 * around it. The tests report a fall through Score.DestroyEvent without breaking the tower in the
 * battle, so Game.TowerList keeps it standing. Run then moves battle and HUD on until an animation
 * is under way or over.
 */
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class ScoreTests : HudWorld
{
    /// <summary>
    /// The measure of time for these tests: half of it after a fall finds the large score being
    /// read, and twice it finds everything over.
    /// </summary>
    private const int Frames = 90;

    [Fact]
    public void A_broken_tower_counts_once_for_the_other_side()
    {
        Enter();
        var firstBreaks = 0;
        Score.FirstBreakEvent += () => firstBreaks++;
        Run(Frames);

        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 0));
        // The same tower reported again must not raise the score. The home tower after it gives
        // the visitors a point but is no first break any more.
        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 0));
        Score.DestroyEvent(Tower(TeamType.TType_Home, 2));

        Assert.Equal(1, firstBreaks);
        Assert.True(Score.IsAnimation);
        Assert.Equal(["1", "1", "0", "1", "-"], TextsOf(Score.ScoreBg.Board)); // both numbers of both sides
        Run(Frames * 2);
        Assert.False(Score.IsAnimation);
    }

    [Fact]
    public void Nobody_is_told_of_one_more_tower_when_the_last_one_has_fallen()
    {
        Enter();
        Run(Frames);

        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 0));
        Assert.True(Score.ScoreBallon.IsShown);
        // Lane 1 decides here: the notice must go although lane 2 was never reported as fallen.
        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 1));
        Run(Frames);
        Assert.False(Score.ScoreBallon.IsShown);
    }

    [Fact]
    public void A_jump_of_the_battle_counts_the_towers_that_stand()
    {
        Enter();
        Run(Frames);
        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 0));
        Score.ResetBattleObject();
        // Fails just when the score is animated and its board is not. The board itself may still
        // be moving.
        Assert.False(Score.IsAnimation && Score.ScoreBg.IsAnimation is false); // no emblem flies any more

        // All towers stand in truth, so the same one may fall again and is the first one again.
        var firstBreaks = 0;
        Score.FirstBreakEvent += () => firstBreaks++;
        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 0));
        Assert.Equal(1, firstBreaks);
    }

    [Fact]
    public void Nothing_else_is_told_while_the_large_score_is_read()
    {
        Enter();
        Run(Frames);
        // The notice has to exist before the tower falls, or there would be nothing to fade.
        Hud.SetIntoText("Not enough MP", default);
        var notice = Components.Find<Modeless>()!;
        Element[] others = [notice, Clock.LimitTimeCount, StarNameManager.Instance.Create("Stargazer Cat")];
        Score.DestroyEvent(Tower(TeamType.TType_Visitor, 0));
        Run(Frames / 2);
        Assert.True(Score.ScoreBg.IsRead);
        Assert.All(others, other => Assert.Equal(0, OpacityOf(other)));

        Run(Frames * 2);
        Assert.False(Score.ScoreBg.IsRead);
        Assert.All(others, other => Assert.Equal(1, OpacityOf(other)));
    }

    /// <summary>Whatever lies above it fades it too.</summary>
    private static float OpacityOf(Element element)
    {
        var opacity = 1f;
        // Multiplies the alphas upwards until a parent is no Rect, so a single ancestor at 0 hides
        // the element even if its own alpha is 1.
        for (Transform? each = element.Rect; each is Rect rect; each = each.Parent)
            opacity *= rect.Alpha;
        return opacity;
    }

    private static TowerBase Tower(TeamType team, int lane) =>
        Game.TowerList.Single(tower => tower.Teamtype == team && tower.LaneId == lane);

    private void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
            HudFrame();
    }
}
