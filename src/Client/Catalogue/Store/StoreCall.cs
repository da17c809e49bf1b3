using Qel.Client.Network;
using Qel.Shared.StoreDef;

namespace Qel.Client.Native;

/// <summary>A question to the store at the game's server. It runs once somebody waits for it.</summary>
internal sealed class StoreCall<TReply>(string path, StoreOrderRequest? order = null) where TReply : class
{
    private const int Tries = 4;
    private const int BadRequest = 400;
    private const int ServerError = 500;
    private const int DiskFull = 507;

    private readonly Http2Request _request = new()
    {
        RequestHeaders = [$"SessionId: {NetworkManager.SessionId}", "Content-Type: application/json"],
    };

    /// <summary>Null as long as there is none, and for good if none came.</summary>
    public TReply? Reply { get; private set; }

    /// <summary>The store has said no. Otherwise nobody knows whether the request has reached it.</summary>
    public bool IsRefused => _request is { IsError: true, ResponseCode: >= BadRequest and < ServerError } || IsDiskFull;

    /// <summary>There is no room for an order.</summary>
    public bool IsDiskFull => _request is { IsError: true, ResponseCode: DiskFull };

    /// <summary>Ends with an answer, or when several tries have brought none.</summary>
    public IEnumerator Send()
    {
        for (var pause = 0; pause < Tries && Reply is null && !IsRefused; pause++)
        {
            yield return Wait.RealSeconds(pause);
            Ask();
            yield return _request.Wait();
            Reply = _request.IsError ? null : Read(_request.Data);
        }
    }

    private void Ask()
    {
        var address = NetworkManager.ServerUri + path;
        if (order is null)
            _request.Get(address);
        else
            _request.Post(address, Records.ToJson(order));
    }

    private static TReply? Read(byte[]? data)
    {
        try
        {
            return Records.FromJson<TReply>(data);
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"The store's answer can't be read: {e.Message}");
            return null;
        }
    }
}
