/*
 * Sets what a device's binding must do, with requests and answers kept apart. Requests such as
 * Connect, Commit and SetGUID return nothing and take no callback. The device's reply reaches
 * KestoHandler as JSON text, is parsed there, and goes on as the nullable table that the delegates
 * here carry.
 */
using System.Text.Json;

namespace KestoBinding;

/// <summary>What a device's version of the service can do. Answers come later, as tables; one that can't be read is null.</summary>
public abstract class KestoPlugin
{
    public delegate void ConnectCallback(JsonElement? answer);

    public delegate void CommitCallback(JsonElement? answer);

    public delegate void GUIDCallback(JsonElement? answer);

    public delegate void ShowBannerViewCallback(JsonElement? answer);

    public delegate void OfferCallback(JsonElement? answer);

    public abstract bool IsConnecting { get; }

    public abstract void Initialize();

    public abstract void SetDebugMode(bool flag);

    public abstract void Connect(string consumerKey, string secretKey, string actionId);

    public abstract void Commit(string actionId);

    public abstract string? GetKestoID();

    public abstract void SetGUID(string guid);

    public abstract bool GetOfferFlag();

    public abstract Texture? GetOfferBitmap(Kesto.OfferButtonImage image);

    public abstract void OfferGlobalOrientation(string guid, string? tag);

    public abstract void SetOfferWebViewOrientation(Kesto.Orientation orientation);

    public abstract void SetBannerEffect(Kesto.BannerEffect effect);

    public abstract void ShowBannerView(Kesto.BannerSize size, float x, float y, string? tag);

    public abstract void CloseBanner();

    public abstract void Suspend();

    public abstract void Resume();

    public abstract void Close();

    /// <summary>
    /// QelKestoPlugin reads the number under "result", has it converted by the method of this name
    /// on Kesto, and tries again only on Failure, so the mapping decides which answers are
    /// repeated.
    /// </summary>
    public abstract Kesto.ResultState ConvertResultState(int code);
}
