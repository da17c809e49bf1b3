namespace Qel.Engine;

/// <summary>A failing callback ends only itself: it is logged with its object's path and the frame goes on.</summary>
internal static class Guard
{
    public static void Run(Component component, Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception e)
        {
            Report(component, e);
        }
    }

    public static void Run(Component component, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception e)
        {
            Report(component, e);
        }
    }

    public static void Report(Component component, Exception e) =>
        Log.Error($"{component.GetType().Name} on '{component.SceneObject.Path}' failed: {e}");
}
