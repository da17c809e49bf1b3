namespace Qel.Client.App;

/// <summary>Celebrates over home that a card, or the player, has reached a new level.</summary>
public sealed class LevelUpManager : Singleton<LevelUpManager>
{
    public const string SceneName = "LvUp_Unit_Player";

    private const long FirstCard = 10001;

    private readonly PlayScene _playScene = new();

    public enum Type
    {
        /// <summary>A card or a unit of the player's team.</summary>
        Unit,
        Player,
    }

    public Type PlayType { get; private set; }

    /// <summary>The card to celebrate. To be set before its scene is played.</summary>
    public long CardId { get; set; } = FirstCard;

    /// <summary>All has been shown.</summary>
    public bool Finish { get => _playScene.Finish; set => _playScene.Finish = value; }

    /// <summary>Whoever plays by keys finds his place again afterwards.</summary>
    public IEnumerator PlayScene(Type type, Action? callback = null)
    {
        PlayType = type;
        var selected = Selection.Current;
        yield return _playScene.Play("Home/" + SceneName, hideBack: true, activeScene: true);
        if (selected.IsAlive())
            Selection.Select(selected);
        callback?.Invoke();
    }
}
