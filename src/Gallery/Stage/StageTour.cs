/*
 * Steps through the stage records of the master data in an endless round, building each one and
 * showing its name at the top. Build sets up the few services this needs, without the full battle
 * of StagePage, and OnUpdate moves on whenever _due has passed.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Builds one stage of the master data after another, with its name.</summary>
internal sealed class StageTour : Canvas
{
    private const float Seconds = 1.5f;

    private readonly StageBuilder _builder = new();
    private readonly Label _name = new("")
    {
        Font = new(Typefaces.Heading, 44) { Outline = 7, OutlineColor = Inks.Ink },
        Anchor = Anchor.UpperCenter, Y = -20,
    };
    private int _index;
    private double _due;

    public StageTour()
    {
        Children = [_name];
        BattleMaster.Tables ??= new StagePage.Tables();
    }

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        return
        [
            new("Services") { With = [new GameManager(), new GameLight()] },
            BattleStage.CreateCamera().SceneObject,
            new StageTour().SceneObject,
        ];
    }

    protected override void OnStart() => AssetManager.Instance.LoadSelectors.Add(new StageTemplates());

    protected override void OnUpdate()
    {
        // _due starts at 0, so the first stage is built without a wait.
        if (Time.Now < _due)
            return;

        _due = Time.Now + Seconds;
        var stages = MasterdataManager.All<MstStageRecord>();
        // Wraps round at the end: with 40 stages, index 40 gives the first again.
        var stage = stages[_index++ % stages.Count];
        _name.Text = stage.StageName ?? "";
        // A stage without parameters still shows its name and uses up its turn, but nothing new is
        // built.
        if (StageBuilder.GetStageParam(stage.Id) is { } param)
            _builder.Initialize(param);
    }
}
