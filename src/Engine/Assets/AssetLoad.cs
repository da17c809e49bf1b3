namespace Qel.Engine;

/// <summary>An asset on its way. Routines can wait for it.</summary>
public sealed class AssetLoad<T>(Task<T?> task) : IWait where T : class
{
    public bool IsOver => task.IsCompleted;

    /// <summary>The asset, or null when there is none or it hasn't come yet.</summary>
    public T? Asset => task.IsCompletedSuccessfully ? task.GetAwaiter().GetResult() : null;
}
