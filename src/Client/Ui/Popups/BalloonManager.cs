/*
 * Keeps open balloons on a stack, so that only the top one answers to Close and the back key.
 * OpenNew hooks Forget into the element's callback, which Balloon.Close invokes; in this way a
 * balloon leaves the stack when it closes, whoever closed it. The balloon destroys itself later,
 * once its closing motion has ended.
 */
namespace Qel.Client.App;

/// <summary>Opens balloons one over the other. The back key closes the top one.</summary>
public sealed class BalloonManager : SingletonBehaviour<BalloonManager>
{
    private readonly Stack<Balloon> _balloonStack = [];

    public Template<Balloon> BalloonTemplate { get; init; } = new(() => new Balloon());

    public Camera? Camera { get; init; }

    /// <summary>Canvas order of the first balloon.</summary>
    public int MinSortOrder { get; init; } = 900;

    public static void Open(Balloon.Element element)
    {
        if (Exists)
            Instance.OpenNew(element);
    }

    public static void Close()
    {
        if (Exists && Instance._balloonStack.TryPeek(out var top))
            top.Close();
    }

    public static void CloseAll()
    {
        // Close usually takes the balloon off the stack through its callback. The Forget after it
        // makes sure that the stack shrinks on each round, without which this loop could not end.
        while (Exists && Instance._balloonStack.TryPeek(out var top))
        {
            top.Close();
            Instance.Forget(top);
        }
    }

    public static bool IsDoneAll() => !Exists || Instance._balloonStack.Count == 0;

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate()
    {
        if (_balloonStack.TryPeek(out var top) && BackKey.Push(top))
            Close();
    }

    private void OpenNew(Balloon.Element element)
    {
        var balloon = BalloonTemplate.Create();
        balloon.SceneObject.SurvivesSceneLoads = true;
        balloon.Camera = Camera;
        // The count is read before the push, so balloons get 900, 902, 904 and lie over the
        // earlier ones.
        balloon.SortingOrder = MinSortOrder + 2 * _balloonStack.Count;
        // Must be hooked before the balloon opens, or a close would leave it on the stack and in
        // the back key's list.
        element.Callback += _ => Forget(balloon);
        _balloonStack.Push(balloon);
        BackKey.Enter(balloon);
        balloon.Open(element);
    }

    /// <summary>Closed by its callback and once more by whoever closes all.</summary>
    private void Forget(Balloon balloon)
    {
        // A second call for the same balloon finds another top or an empty stack and does nothing,
        // so the balloon beneath stays.
        if (_balloonStack.TryPeek(out var top) && top == balloon)
            BackKey.Leave(_balloonStack.Pop());
    }
}
