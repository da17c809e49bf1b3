namespace Qel.Client.App;

/// <summary>A log for delays that writes nothing and removes itself at once.</summary>
public sealed class LogDelay : SingletonBehaviour<LogDelay>
{
    public static void LogNormal(string text) { }

    public static void LogNormalFunc(Func<string> text) { }

    protected override void OnSingletonAwake() => SceneObject.Destroy();
}
