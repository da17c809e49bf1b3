namespace Qel.Client.App;

/// <summary>Shows messages that block nothing. A few panels take turns.</summary>
public sealed class ModelessManager : SingletonBehaviour<ModelessManager>
{
    private const int Order = 2500;

    private static readonly Vector2 _usualPlace = new(0, -176);

    private readonly Canvas _root = new() { SortingOrder = Order, With = [new OvCanvasScaler()] };

    public ModelessManager() => SceneObject.Add(_root);

    public Template<Modeless> MessageTemplate { get; init; } = new(() => new Modeless());

    public Template<ModelessInfo> InfoTemplate { get; init; } = new(() => new ModelessInfo());

    public int ModelessNum { get; init; } = 1;

    public Queue<Modeless> SystemModelessMessage { get; } = [];

    public static void ShowMessage(string text) => Instance.Show(text, Anchor.UpperCenter, _usualPlace);

    /// <summary>For what takes longer than reading, such as writing it down.</summary>
    public static void ShowMessageFor(float seconds, string text) => Instance.Show(text, Anchor.UpperCenter, _usualPlace, seconds);

    /// <param name="text">Says it shortly.</param>
    /// <param name="place">Counted from the middle of the screen, where the usual place would cover something.</param>
    public static void ShowMessage(string text, Vector2 place) => Instance.Show(text, Anchor.MiddleCenter, place);

    public static void ShowMessage(MstMessageEnum id) => ShowMessage(Message.Get(id));

    public static void ShowMessage(MstMessageEnum id, params object?[] args) => ShowMessage(Message.Get(id, args));

    /// <summary>At once, as before a picture of the screen.</summary>
    public static void HideMessages()
    {
        foreach (var panel in Instance.SystemModelessMessage)
            panel.Hide();
    }

    public static ModelessInfo ShowInfo(string title, string message, string? icon)
    {
        var info = Instance.InfoTemplate.Create(Instance.SceneObject);
        info.Open(title, message, icon);
        return info;
    }

    /// <summary>For what isn't there yet.</summary>
    public static void ShowWarningMessage()
    {
        Audio.Se.Play(Audio.SeConstants.se_cannot);
        ShowMessage(MstMessageEnum.UnderConstruction);
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        for (var i = 0; i < ModelessNum; i++)
            SystemModelessMessage.Enqueue(MessageTemplate.Create(SceneObject));
    }

    private void Show(string text, Anchor anchor, Vector2 place, float? seconds = null)
    {
        if (!SystemModelessMessage.TryDequeue(out var panel))
            return;

        panel.SceneObject.SetAsLastSibling();
        panel.Anchor = anchor;
        panel.Rect.AnchoredPosition = place;
        panel.Open(text, seconds: seconds);
        SystemModelessMessage.Enqueue(panel);
    }
}
