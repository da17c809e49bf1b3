using System.Text;
using Qel.Client.Network;
using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

/// <summary>What the content server says of its list: a digest, and which version of the content it is.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>List and digest come as plain JSON, or else packed.</summary>
    public bool IsJson { get; set; } = true;

    /// <summary>Null until it was asked for.</summary>
    public AssetBundleCheckSum? CheckSum { get; private set; }

    public bool LoadingSum { get; private set; }

    /// <summary>Null until it was asked for.</summary>
    public string? Revision { get; private set; }

    /// <summary>Fetches the digest, unless that is going on already.</summary>
    public void StartGetCheckSum(Action? callback = null)
    {
        if (!LoadingSum)
            StartRoutine(GetCheckSum(callback));
    }

    public void StartGetRevision(Action? callback = null) => StartRoutine(GetRevision(callback));

    /// <summary>Fetches the digest, however long it takes.</summary>
    public IEnumerator GetCheckSum(Action? callback = null)
    {
        LoadingSum = true;
        var request = new Http2Request();
        while ((CheckSum = request.IsError || request.Data is null ? null : ReadSum(request.Data)) is null)
        {
            if (request.IsDone)
                yield return LoadError?.Invoke();
            request.Get(AddressOf(NameOf("sum")));
            yield return request.Wait();
        }

        LoadingSum = false;
        callback?.Invoke();
    }

    /// <summary>Fetches the name of the content's version. It stays null if it doesn't come.</summary>
    public IEnumerator GetRevision(Action? callback = null)
    {
        var request = new Http2Request();
        request.Get(AddressOf("revision.txt"));
        yield return request.Wait();
        Revision = request is { IsError: false, Data: { } text } ? Encoding.UTF8.GetString(text) : null;
        callback?.Invoke();
    }

    private string NameOf(string file) => file + (IsJson ? ".json" : ".data");

    private AssetBundleCheckSum? ReadSum(byte[] data)
    {
        try
        {
            return IsJson ? Records.FromJson<AssetBundleCheckSum>(data) : Records.Unpack<AssetBundleCheckSum>(data);
        }
        catch (RecordFormatException e)
        {
            Log.Error($"The digest of the list can't be read: {e.Message}");
            return null;
        }
    }
}
