namespace Qel.Client.App;

public sealed partial class LeagueManager
{
    private LeagueManager(AdditiveMenuBehaviour page) => page.OnActivePage += OnAwake;

    public static IEnumerable<SceneObject> Build()
    {
        var body = new Panel { Stretch = default };
        var canvas = new Canvas { With = [new OvCanvasScaler()], Children = [body] };
        var page = canvas.SceneObject.Add(new AdditiveMenuBehaviour { MovableObject = body, ManageActivation = [body.SceneObject], CanTransitionImmidiate = false });
        var manager = canvas.SceneObject.Add(new LeagueManager(page));
        body.Add(new OvButton(Words.Of("バトル"), ButtonLook.Gold, manager.StartNetBattle) { Anchor = Anchor.LowerRight, X = -48, Y = 210, Width = 300, Height = 84 });
        body.Add(new OvButton(Words.Of("トレーニング"), ButtonLook.Sky, manager.StartTraining) { Anchor = Anchor.LowerRight, X = -48, Y = 120, Width = 300 });
        return [canvas.SceneObject];
    }
}
