using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>What a lesson shows over the battle.</summary>
public sealed partial class BattleTutorialManager
{
    private const string TemplatePath = "2D/Template/Tutorial/";
    private const string Popup = "Popup";

    /// <summary>Just above the dark that surrounds what is being spoken of.</summary>
    private const int WordsOrder = 1401;
    private const string Arrow = "TutorialArrow";

    private static readonly Dictionary<string, string> _templateNames = new()
    {
        ["Confetti"] = "Tut_BattleConfetti",
        ["OutofOperation"] = "Tut_BattleBtmText",
        [Popup] = "Tut_Balloon/Tut_BalloonSS",
        [Arrow] = "Tut_BattleArrow",
    };

    private static readonly Dictionary<string, CanvasLayer> _uiLayers = new()
    {
        ["Confetti"] = CanvasLayer.GameLayer4,
        ["OutofOperation"] = CanvasLayer.GameLayer1,
        ["SpeedLine"] = CanvasLayer.GameLayer3,
    };

    /// <summary>Those that come with the scene.</summary>
    private readonly Dictionary<string, SceneTemplate> _uiTemplates = new() { ["SpeedLine"] = new(() => new TutSpeedLine().SceneObject) };

    private readonly Dictionary<string, SceneObject> _uiSceneObjects = [];
    private readonly List<TutBalloonSS> _popups = [];

    /// <summary>Its units are those of the HUD.</summary>
    private readonly Canvas _words = new() { SortingOrder = WordsOrder, With = [new OvCanvasScaler()] };

    public static IEnumerator Preload()
    {
        var paths = new List<string>();
        SetPreLoadList(paths);
        var batch = new BatchLoader();
        foreach (var path in paths)
            batch.Load<SceneTemplate>(path);
        yield return batch.WaitForLoading();
    }

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in _templateNames.Values.Where(name => !list.Contains(TemplatePath + name)))
            list.Add(TemplatePath + name);
    }

    /// <summary>The thing of that name, made when it is first asked for; null for an unknown one.</summary>
    public SceneObject? UiInstantiate(string key)
    {
        if (_uiSceneObjects.TryGetValue(key, out var thing))
            return thing;

        var template = _templateNames.TryGetValue(key, out var name)
            ? AssetManager.Instance.GetObject<SceneTemplate>(TemplatePath + name)
            : _uiTemplates.GetValueOrDefault(key);
        if (template is null)
            return null;

        return _uiSceneObjects[key] = template.Create(LayerOf(_uiLayers.GetValueOrDefault(key, CanvasLayer.GameLayer4)));
    }

    public void UiDestroy()
    {
        foreach (var thing in _uiSceneObjects.Values)
            thing.Destroy();
        _uiSceneObjects.Clear();
    }

    public TutBalloonSS PopupInstantiate()
    {
        var balloon = Create<TutBalloonSS>(Popup, _words.SceneObject);
        _popups.Add(balloon);
        return balloon;
    }

    /// <summary>All balloons close.</summary>
    /// <param name="flag">They fade instead of shrinking.</param>
    public void PopupDestroy(bool flag)
    {
        foreach (var balloon in _popups)
            balloon.PlayOut(flag);
        _popups.Clear();
    }

    /// <summary>While the player carries a card he sees the field, and not what has been said about it.</summary>
    public void HidePopups(bool isHidden)
    {
        foreach (var balloon in _popups)
            balloon.Alpha = isHidden ? 0 : 1;
    }

    /// <summary>Whoever asks for it sees to its end.</summary>
    public BattleTutorialArrow TutorialArrowInstantiate() => Create<BattleTutorialArrow>(Arrow, LayerOf(CanvasLayer.GameLayer3));

    private static SceneObject LayerOf(CanvasLayer layer) => BattleUiManager.Instance.GetCanvasLayer(layer);

    private static T Create<T>(string key, SceneObject parent) where T : Component =>
        AssetManager.Instance.Instantiate(TemplatePath + _templateNames[key], parent)!.Get<T>()!; // templates of ours
}
