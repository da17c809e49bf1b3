namespace Qel.Client.App;

/// <summary>The scene that is laid over a battle at its end.</summary>
public static class ResultScene
{
    /// <summary>There is a battle under it.</summary>
    internal static bool IsOverBattle => Scenes.Find(SceneNames.Game) is not null;

    public static IEnumerable<SceneObject> Build() => Build(new ResultDebug());

    /// <summary>The same to be seen without a battle.</summary>
    public static IEnumerable<SceneObject> Build(ResultDebug settings) => [new Result().SceneObject, settings.SceneObject];
}
