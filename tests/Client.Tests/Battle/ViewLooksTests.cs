/*
 * Checks how battle views look: which clip a model plays, how fast, in what tint, and how high
 * shots and bows rise. The animation and tint tests put a small object into the battle world,
 * drive it by hand and read back the state of its player or material. The shot test needs no scene
 * and only calls the formula. Patient, at the end, lets the tint test dictate a unit's condition
 * and catch the colour that results.
 */
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.UnitAnimation;

namespace Qel.Client.Tests.Battle;

public class ViewLooksTests : BattleWorld
{
    [Theory]
    [InlineData("Idle_lp Walk_lp Attack", new[] { AnimationType.Attack, AnimationType.Attack }, "Attack")]
    [InlineData("Idle_lp Attack Attack2", new[] { AnimationType.Attack }, "Attack")]
    [InlineData("Idle_lp Attack Attack2", new[] { AnimationType.Attack, AnimationType.Attack }, "Attack2")] // they take turns
    [InlineData("Idle_lp Attack", new[] { AnimationType.Attack, AnimationType.Stun }, "Idle_lp")] // what is missing is replaced by standing
    [InlineData("Idle_lp Attack", new[] { AnimationType.Attack, AnimationType.Dead }, "Attack")] // but for the death
    public void A_model_plays_the_clip_of_what_it_does(string clips, AnimationType[] types, string playing)
    {
        // Each name becomes an empty clip of length 1, so only the choice of clip is tested. The
        // names must match exactly, as the checks below compare them.
        var player = new ClipPlayer { Clips = [.. clips.Split(' ').Select(name => new Clip((_, _) => { }, 1) { Name = name })] };
        var animation = player.SceneObject.Add(new UnitAnimation(player, player.SceneObject.Add(new AnimationCallback())));
        Place(player);
        foreach (var type in types)
            animation.SetAnimation(type);

        // Comparing the whole list also shows that the clip before has stopped: two clips playing
        // at once would fail.
        Assert.Equal([playing], player.States.Where(state => state.IsPlaying).Select(state => state.Name));
    }

    [Fact]
    public void A_tower_goes_on_after_a_pause_as_fast_as_the_battle()
    {
        var body = new SceneObject("BASE");
        var player = body.Add(new ClipPlayer { Clips = [new Clip((_, _) => { }, 1) { Name = "Idle_lp" }] });
        body.Add(new UnitAnimation(player, body.Add(new AnimationCallback())));
        var tower = new TowerBase();
        body.SetParent(tower.SceneObject);
        tower.InitParameter();
        Place(tower);
        Begin();
        Frame();

        Game.Pause = true;
        Frame();
        Assert.Equal(0, player.States[0].Speed);
        // The speed is changed while the game stands still, so the tower can't simply return to
        // the speed it had before the pause. It has to take the battle's present one, which is 2.
        Logic.SetUpdateSpeed(BattleLogicManager.SpeedType.Speed20);
        Frame();
        Game.Pause = false;
        Frame();
        Assert.Equal(2, player.States[0].Speed);
    }

    [Theory]
    [InlineData("R...", "R R R -")] // healing shows for two more steps
    [InlineData("S.", "S -")]
    [InlineData("FB", "F B")]
    [InlineData("S+F", "S S F")] // what didn't change stays; the graver thing wins
    public void The_tint_follows_what_matters_most(string steps, string tints)
    {
        var unit = Place(new Patient());
        var seen = new List<string>();
        foreach (var step in steps)
        {
            // A plus keeps the status but still runs a step. So "S+F" is slow, slow, freezing, and
            // must show "S S F".
            unit.Status = step == '+' ? unit.Status : step;
            seen.Add(unit.Step());
        }

        Assert.Equal(tints, string.Join(' ', seen));
    }

    /// <summary>
    /// The last argument, 0.1, sets the least share of the full rise of 2. Half the range gives 0.2
    /// + 0.5 * 1.8 = 1.1. From the full range on the rise stays at 2, and a range of 0 gives the
    /// full rise too.
    /// </summary>
    [Theory]
    [InlineData(4, 8, 1.1f)] // half the reach: 0.2 + 0.9
    [InlineData(8, 8, 2)]
    [InlineData(12, 8, 2)]
    [InlineData(4, 0, 2)]
    public void Short_shots_fly_flat(float length, float range, float height) =>
        Assert.Equal(height, Bow.RiseOf(2, length, range, 0.1f), 0.001f);

    [Theory]
    [InlineData(5, 0, 2.2125f, 0)]
    [InlineData(5, 90, 0, 2.2125f)]
    [InlineData(0, 0, 0, 0)] // nothing is seen
    public void A_bow_leans_around_its_ends(float length, float angle, float height, float aside)
    {
        var line = new LineRenderer();
        var bow = line.SceneObject.Add(new LineTest { EndPos = new(length, 0, 0), Angle = angle });
        Place(bow).InitLineRenderers();
        Step();

        Assert.Equal(length > 0, line.Enabled);
        // A line without length is switched off and its points aren't read; the zero vector then
        // meets the expected zeros.
        var middle = length > 0 ? line.Points[7] : default;
        // Both deviations together must stay below 0.001. The side to which the bow leans doesn't
        // matter, since Z is compared without its sign.
        Assert.Equal(
            (height, aside), (middle.Y, MathF.Abs(middle.Z)),
            (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.001f);
    }

    /// <summary>Somebody whose state the test decides: freezing, boosted, recovering, slow.</summary>
    private sealed class Patient : UnitBase
    {
        private Color _color;

        public char Status { get; set; }

        public override bool IsFreeze() => Status == 'F';

        public override bool IsBuffSpeed() => Status == 'B';

        public override bool IsRecovery() => Status == 'R';

        /// <summary>
        /// Freezing counts as slow too, so both conditions hold at once for 'F' and the tint has to
        /// choose between them.
        /// </summary>
        public override bool IsDebuffSpeed() => Status is 'S' or 'F';

        /// <summary>
        /// Runs one colour check and turns the colour caught by SetMaterialColor into a letter.
        /// Alpha is set to 1 before comparing, so a fading tint still counts; a colour that matches
        /// none gives "-".
        /// </summary>
        public string Step()
        {
            CheckColorStatus();
            var colors = GameColorManager.Instance;
            return _color with { A = 1 } == colors.GetFreezeColor(0) ? "F"
                : _color with { A = 1 } == colors.GetBoostColor(0) ? "B"
                : _color with { A = 1 } == colors.GetRecoveryColor(0) ? "R"
                : _color with { A = 1 } == colors.GetSlowColor(0) ? "S" : "-";
        }

        protected override void SetMaterialColor(Color color) => _color = color;

        protected override Color GetMaterialColor() => Color.White;
    }
}
