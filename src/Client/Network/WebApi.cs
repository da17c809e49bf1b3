namespace Qel.Client.Network;

/// <summary>Sends messages of one kind to the server.</summary>
public class WebApi<TRequest, TResponse> where TRequest : class where TResponse : class
{
    protected Http2Client<TRequest, TResponse>.Option Option { get; } = new();

    /// <summary>Calls back if the answer is what the caller expects.</summary>
    public IEnumerator Post<T>(string apiPath, TRequest request, Action<T>? resultCb) where T : class
    {
        var client = new Http2Client<TRequest, TResponse>(apiPath, request, Option);
        yield return client.SendRequest();
        if (!client.Failed && client.Response is T reply)
            resultCb?.Invoke(reply);
    }
}
