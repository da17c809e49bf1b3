/*
 * Passes requests on to the device's plugin and keeps the callers' callbacks until answers come in
 * through the internal On methods. Callers go through Instance, whose first use creates the object
 * and initializes the plugin. Each request that takes a callback calls the plugin first and stores
 * the callback afterwards, over the one before. Without a plugin these requests return early, and
 * the callback is neither stored nor called, while the plain queries give null, false or Failure.
 */
using System.Text.Json;

namespace KestoBinding;

/// <summary>
/// The service for offers and banners, as the device has it. Where it has none, nothing happens and each question is
/// answered with no at once. Of each kind of question only the last asker hears the answer.
/// </summary>
public sealed partial class Kesto
{
    /// <summary>
    /// One slot for each kind of answer. An answer doesn't empty its slot, so a second answer of
    /// that kind reaches the same callback again.
    /// </summary>
    private KestoPlugin.ConnectCallback? _connect;
    private KestoPlugin.CommitCallback? _commit;
    private KestoPlugin.GUIDCallback? _guid;
    private KestoPlugin.ShowBannerViewCallback? _showBannerView;
    private KestoPlugin.OfferCallback? _offer;

    /// <summary>
    /// Runs once, on the first use of Instance, so a plugin put into KestoInstance after that isn't
    /// initialized from here.
    /// </summary>
    private Kesto() => KestoInstance?.Initialize();

    /// <summary>The device's version of it, or null.</summary>
    public static KestoPlugin? KestoInstance { get; set; } = KestoAndroid.Find();

    public static Kesto Instance { get => field ??= new Kesto(); }

    public bool IsConnecting => KestoInstance is { IsConnecting: true };

    public void SetDebugMode(bool flag) => KestoInstance?.SetDebugMode(flag);

    /// <summary>Connecting commits an action too, whose answer comes by itself.</summary>
    public void Connect(
        string consumerKey, string secretKey, string actionId,
        KestoPlugin.ConnectCallback? connect, KestoPlugin.CommitCallback? commit)
    {
        if (KestoInstance is not { } plugin)
            return;

        // Both slots are replaced together, so a null commit callback here also drops the one that
        // an earlier Commit had stored.
        plugin.Connect(consumerKey, secretKey, actionId);
        (_connect, _commit) = (connect, commit);
    }

    public void Commit(string actionId, KestoPlugin.CommitCallback? callback)
    {
        if (KestoInstance is not { } plugin)
            return;

        plugin.Commit(actionId);
        // Shares its slot with Connect: if Commit follows before Connect's own commit is answered,
        // that answer goes to this callback.
        _commit = callback;
    }

    /// <summary>By this the service knows the device.</summary>
    public string? GetKestoID() => KestoInstance?.GetKestoID();

    public void SetGUID(string guid, KestoPlugin.GUIDCallback? callback)
    {
        if (KestoInstance is not { } plugin)
            return;

        plugin.SetGUID(guid);
        _guid = callback;
    }

    /// <summary>
    /// False can mean that there is no plugin as well as that the plugin says no.
    /// </summary>
    public bool GetOfferFlag() => KestoInstance is { } plugin && plugin.GetOfferFlag();

    public Texture? GetOfferBitmap(OfferButtonImage image) => KestoInstance?.GetOfferBitmap(image);

    public void OfferGlobalOrientation(string guid, string? tag, KestoPlugin.OfferCallback? callback)
    {
        if (KestoInstance is not { } plugin)
            return;

        plugin.OfferGlobalOrientation(guid, tag);
        _offer = callback;
    }

    public void SetOfferWebViewOrientation(Orientation orientation) => KestoInstance?.SetOfferWebViewOrientation(orientation);

    public void SetBannerEffect(BannerEffect effect) => KestoInstance?.SetBannerEffect(effect);

    public void ShowBannerView(BannerSize size, float x, float y, string? tag, KestoPlugin.ShowBannerViewCallback? callback)
    {
        if (KestoInstance is not { } plugin)
            return;

        plugin.ShowBannerView(size, x, y, tag);
        _showBannerView = callback;
    }

    public void CloseBanner() => KestoInstance?.CloseBanner();

    public void Suspend() => KestoInstance?.Suspend();

    public void Resume() => KestoInstance?.Resume();

    public void Close() => KestoInstance?.Close();

    /// <summary>
    /// Codes belong to the plugin, so only it can read them; without one, each code counts as
    /// Failure.
    /// </summary>
    public ResultState ConvertResultState(int code) => KestoInstance?.ConvertResultState(code) ?? ResultState.Failure;

    internal void OnConnect(JsonElement? answer) => _connect?.Invoke(answer);

    internal void OnCommit(JsonElement? answer) => _commit?.Invoke(answer);

    internal void OnGUID(JsonElement? answer) => _guid?.Invoke(answer);

    internal void OnBannerView(JsonElement? answer) => _showBannerView?.Invoke(answer);

    internal void OnOffer(JsonElement? answer) => _offer?.Invoke(answer);
}
