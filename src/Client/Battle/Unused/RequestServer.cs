namespace Qel.Client.App;

/// <summary>A request to the battle's server that waits for its turn. Those of the game go out at once.</summary>
public sealed class RequestServer(RequestServer.Type type)
{
    private Action? _exec;

    public enum Type
    {
        UnitCreate,

        /// <summary>Only one draw may be on its way.</summary>
        DirectDraw,
    }

    public Type ReqType => type;

    public bool Done { get; private set; }

    /// <summary>Sends all that may go and forgets them.</summary>
    /// <param name="requests">In their order.</param>
    /// <param name="isDrawDoing">A draw is on its way.</param>
    public static void SendAll(List<RequestServer> requests, Func<bool> isDrawDoing)
    {
        foreach (var request in requests)
        {
            if (request.ReqType == Type.UnitCreate || !isDrawDoing())
                request.Send();
        }

        requests.RemoveAll(request => request.Done);
    }

    public void Set(Action action) => _exec = action;

    public void Send()
    {
        _exec?.Invoke();
        Done = true;
    }
}
