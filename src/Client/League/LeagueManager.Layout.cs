namespace Qel.Client.App;

public sealed partial class LeagueManager
{
    private readonly LeagueBattleStart _battleStart;

    private LeagueManager(AdditiveMenuBehaviour page)
    {
        page.OnActivePage += OnAwake;
        _battleStart = page.MovableObject.Add(new LeagueBattleStart(CheckInput) { Anchor = Anchor.LowerRight, X = -44, Y = FooterManager.Height - 8 });
    }

    public static IEnumerable<SceneObject> Build()
    {
        var body = new Image(Inks.Leaf) { Stretch = default };
        var canvas = new Canvas { With = [new OvCanvasScaler()], Children = [body] };
        var page = canvas.SceneObject.Add(new AdditiveMenuBehaviour { MovableObject = body, ManageActivation = [body.SceneObject], CanTransitionImmidiate = false });
        var manager = canvas.SceneObject.Add(new LeagueManager(page));
        body.Add(new OvButton(Words.Of("トレーニング"), ButtonLook.Sky, manager.StartTraining) { Anchor = Anchor.LowerRight, X = -420, Y = 120, Width = 250 });
        return [canvas.SceneObject];
    }
}
