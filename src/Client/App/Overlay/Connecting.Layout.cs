namespace Qel.Client.App;

public sealed partial class Connecting
{
    private const int Order = 3000;

    /// <summary>Below the system's windows: they tell what is wrong while a request runs, and want an answer.</summary>
    private const int BlockOrder = 1990;

    private readonly HitArea _block = new() { Stretch = 0 };

    /// <summary>It turns about its middle, so the picture hangs in a frame of its own.</summary>
    private readonly Element _loadingIcon = new Panel
    {
        Anchor = Anchor.LowerRight, X = -28, Y = 28, Width = 72, Height = 72,
        Children =
        [
            new Image(Art.IconMushroom)
            {
                Anchor = Anchor.MiddleCenter, Width = 72, Height = 72,
                With = [new Animator { States = new AnimatorStates { Start = "loop01", ["loop01"] = Motions.Spin(1.2f) } }],
            },
        ],
    };

    /// <summary>Below the battle's score, beside the balloon that hangs from its clock.</summary>
    private readonly Element _wifiIcon = new Image(Art.Caution)
    {
        Anchor = Anchor.UpperCenter, X = -200, Y = -78,
        With = [new Animator { States = new AnimatorStates { Start = "loop01", ["loop01"] = Motions.Pulse() } }],
    };

    public Connecting()
    {
        new Canvas { SortingOrder = BlockOrder, Children = [_block] }.SceneObject.SetParent(SceneObject);
        new Canvas
        {
            SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_loadingIcon, _wifiIcon],
        }.SceneObject.SetParent(SceneObject);
    }
}
