namespace Qel.Client.App;

/// <summary>Would note how late things come; it goes as soon as it is there.</summary>
public sealed class LogDelay : SingletonBehaviour<LogDelay>
{
    public static void LogNormal(string text) { }

    public static void LogNormalFunc(Func<string> text) { }

    protected override void OnSingletonAwake() => SceneObject.Destroy();
}
