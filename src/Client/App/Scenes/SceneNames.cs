namespace Qel.Client.App;

/// <summary>By these names the scenes are registered and loaded.</summary>
public static class SceneNames
{
    public const string Init = "Init";
    public const string Title = "Title";
    public const string Loading = "Loading";
    public const string TutorialStory = "Tutorial_Story";
    public const string Home = "HomeManager";
    public const string Game = "Game";
    public const string GameResult = "GameResult";
}
