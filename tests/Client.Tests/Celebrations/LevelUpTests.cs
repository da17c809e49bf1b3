/*
 * Starts the level-up scenes of a card and of the player, taps through them and checks their two
 * timelines and the figures on their labels. Celebrate prepares the data, starts the scene and
 * hands back its view; Tap then presses Enter and lets three frames pass. The arrival runs on
 * InTimeline and the leaving on OutTimeline, so their times tell what a tap has done. A scene is
 * over when its view is gone and LevelUpManager reports Finish.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

/// <summary>How new levels are celebrated.</summary>
public sealed class LevelUpTests : World
{
    private const long Card = (long)MstCardEnum.ALICE;

    public LevelUpTests()
    {
        Startup.Run(NewPlayer.Create(ownsFirstLeague: true));
        MasterdataManager.Fill(MasterTables.Load().Get);
        DataManager.Instance.InitSettingId();
        Place(new SpecialPerformanceManager());
        Step();
    }

    /// <summary>
    /// Looked up anew at each call and by the base type, so it fits the views of both kinds and is
    /// null when none is there.
    /// </summary>
    private static LevelUpViewBase? Shown => Components.Find<LevelUpViewBase>();

    [Fact]
    public void Taps_hurry_a_card_s_level()
    {
        var view = Celebrate(
            LevelUpManager.Type.Unit,
            () => DataManager.Instance.User!.Cards!.First(card => card.CardId == Card).Level = 5);
        // The card is already at level 5 when the scene starts. The list for level 4 therefore
        // gives the old figures as Param and the new ones as NextParam; lines that don't grow are
        // left out.
        var lines = UnitStatusCollector.GetCardStatusList(Card, 4).Where(line => line.IsGrowParam).ToArray();
        // Superset takes the expected part first: these figures must be among the labels, and
        // other labels may stand beside them.
        Assert.Superset(lines.Select(line => line.Param).ToHashSet(), Texts(view));

        Tap(); // ends counting, and nearly the arrival
        Assert.True(view.InTimeline.Time > view.InTimeline.Duration - 0.2);
        Assert.Superset(lines.Select(line => line.NextParam).ToHashSet(), Texts(view));
        Step(60);
        Assert.Equal(0, view.OutTimeline.Time); // it waits to be read

        Tap();
        // The first tap only starts the leaving, so its time is still small three frames later;
        // the next tap jumps close to the end.
        Assert.InRange(view.OutTimeline.Time, 0.001, 0.2);
        Tap();
        Assert.True(view.OutTimeline.Time > view.OutTimeline.Duration - 0.2);
        StepUntil(() => !Shown.IsAlive() && LevelUpManager.Instance.Finish);
    }

    /// <summary>
    /// Unlike a card's level, this one can't be hurried: the tap during the arrival neither moves
    /// InTimeline ahead nor starts OutTimeline later.
    /// </summary>
    [Fact]
    public void The_player_s_own_level_takes_its_time()
    {
        DataManager.Instance.User!.DisplayData!.Level = 7;
        var view = Celebrate(LevelUpManager.Type.Player, () => { });
        Tap();
        Assert.InRange(view.InTimeline.Time, 0, 1);
        StepUntil(() => view.InTimeline.Time == view.InTimeline.Duration);
        Step(30);
        Assert.Equal(0, view.OutTimeline.Time); // that tap is forgotten
        Assert.Superset(
            ProfileDialogUnitParam.GetParamContainerList(7).Select(block => $"{block.Damage}").ToHashSet(), Texts(view));
        Tap();
        StepUntil(() => !Shown.IsAlive() && LevelUpManager.Instance.Finish);
    }

    [Fact]
    public void A_new_level_comes_from_beyond_the_screen()
    {
        // Celebrate isn't used, because it lets five more frames pass and the label has to be
        // caught in the first frame that moves.
        SpecialPerformanceManager.Instance.StartRoutine(LevelUpManager.Instance.PlayScene(LevelUpManager.Type.Player));
        StepUntil(() => Shown.IsAlive() && Shown.InTimeline.Time > 0);
        Assert.True(Shown!.SceneObject.GetAllBelow<Label>()
            .First(label => label.Text == Words.Of("レベル")).Rect.OnScreen().Min.X > Screen.Size.X);
    }

    /// <summary>
    /// Fractions are cut: 10.9 becomes 10 and 1.26 becomes 1.2. Health of 0.5 and tower damage of 0
    /// show a dash, while damage of 0 stays 0. A range of 1.49 is written as a word, 1.5 as a
    /// number.
    /// </summary>
    [Theory]
    [InlineData(10.9f, 0, 0, 1.26f, 1.49f, "10 0 - 1.2秒 近距離 0秒")]
    [InlineData(0.5f, 3.2f, 7.9f, 2, 1.5f, "- 3 7 2秒 1.5 0秒")]
    public void Figures_are_rounded_down(float hp, float damage, float towerDamage, float attackSpeed, float range, string written)
    {
        var block = new ProfileDialogUnitParam("");
        block.Init(new(hp, damage, towerDamage, attackSpeed, range, 0f));
        var texts = block.SceneObject.GetAllBelow<Row>().Select(line => line.SceneObject.GetAllBelow<Label>().Last().Text);
        // The word for a near range is taken from the messages, so the expected text follows the
        // message table.
        Assert.Equal(written.Replace("近距離", Message.Get(MstMessageEnum.Near), StringComparison.Ordinal), string.Join(' ', texts));
    }

    /// <summary>
    /// The data must be ready before PlayScene starts. The card id is set for the player's level
    /// too, where the tests don't look at it.
    /// </summary>
    private static LevelUpViewBase Celebrate(LevelUpManager.Type type, Action prepare)
    {
        prepare();
        LevelUpManager.Instance.CardId = Card;
        SpecialPerformanceManager.Instance.StartRoutine(LevelUpManager.Instance.PlayScene(type));
        StepUntil(() => Shown.IsAlive());
        Step(5);
        return Shown!;
    }

    private static void Tap()
    {
        Hand.Press(Key.Enter);
        Step(3);
    }

    private static HashSet<string> Texts(LevelUpViewBase view) => [.. view.SceneObject.GetAllBelow<Label>().Select(label => label.Text)];
}
