/*
 * Carries out the plugin's requests by calling methods of the native client by name. Find looks up
 * the client's class and wraps it, and Kesto takes the result as its default plugin. On the way
 * in, enumeration values become the client's numbers, through CodeOf and the two tables or by a
 * plain comparison; on the way back, ConvertResultState turns numbers into states. Results come
 * untyped, so each query checks the type and treats anything unexpected as no or null.
 */
using Qel.Client.Native;

namespace KestoBinding;

/// <summary>The service's client for Android: its methods, and the numbers that it knows values by.</summary>
public sealed class KestoAndroid(INativeObject client) : KestoPlugin
{
    private const string Client = "jp.co.moru.kesto.client.KestoClientPlugin";

    /// <summary>
    /// In the order of Kesto.BannerSize, one entry for each value. Some sizes share a number:
    /// SizeNormal and SizeStandard both give 100, and SizeStandardFillParentWidth gives 201 like
    /// Size320x50.
    /// </summary>
    private static readonly int[] _sizes = [200, 201, 300, 301, 100, 101, 202, 203, 302, 303, 100, 101, 102, 103, 201, 203, 301, 303];
    /// <summary>
    /// In the order of Kesto.Orientation, so Landscape gives 1 and Portrait gives 0.
    /// </summary>
    private static readonly int[] _orientations = [1, 0, 3, 2, 5, 4, 6];

    public override bool IsConnecting => client.Call("isConnect") is true;

    /// <summary>Null on any other device.</summary>
    public static KestoAndroid? Find() => NativeClasses.Find(Client) is { } client ? new KestoAndroid(client) : null;

    public override void Initialize() => client.Call("initialize");

    public override void SetDebugMode(bool flag) => client.Call("setDebugMode", flag);

    public override void Connect(string consumerKey, string secretKey, string actionId) =>
        client.Call("connect", consumerKey, secretKey, actionId);

    /// <summary>
    /// An empty ID is logged as an error and never reaches the client.
    /// </summary>
    public override void Commit(string actionId)
    {
        if (string.IsNullOrEmpty(actionId))
            Log.Error($"Kesto commit error action_id is null or empty. action_id={actionId}");
        else
            client.Call("commit", actionId);
    }

    /// <summary>
    /// The client may answer with the text "null", which counts as having no ID, just like an
    /// answer that isn't a string.
    /// </summary>
    public override string? GetKestoID() => client.Call("getKestoID") is string id and not "null" ? id : null;

    public override void SetGUID(string guid) => client.Call("setGUID", guid);

    public override bool GetOfferFlag() => client.Call("getOfferFlag") is true;

    public override Texture? GetOfferBitmap(Kesto.OfferButtonImage image) =>
        client.Call("getOfferBitmap", image == Kesto.OfferButtonImage.White ? 500 : 501) is byte[] file ? Pictures.Decode(file) : null;

    /// <summary>
    /// Without a tag the client gets one argument fewer, not a null in its place.
    /// </summary>
    public override void OfferGlobalOrientation(string guid, string? tag) =>
        client.Call("offerGlobalOrientation", tag is null ? [guid] : [guid, tag]);

    /// <summary>
    /// A value outside the table gives 1, the same as Landscape.
    /// </summary>
    public override void SetOfferWebViewOrientation(Kesto.Orientation orientation) =>
        client.Call("setOfferWebViewOrientation", CodeOf(_orientations, (int)orientation, other: 1));

    public override void SetBannerEffect(Kesto.BannerEffect effect) =>
        client.Call("setBannerEffect", effect == Kesto.BannerEffect.EffectUp ? 401 : 400);

    /// <summary>
    /// Fractions of the position are cut off towards zero, so 12.9 becomes 12. An unknown size
    /// falls back to 201, the number of Size320x50.
    /// </summary>
    public override void ShowBannerView(Kesto.BannerSize size, float x, float y, string? tag)
    {
        var code = CodeOf(_sizes, (int)size, other: 201);
        client.Call("getBannerView", tag is null ? [code, (int)x, (int)y] : [code, (int)x, (int)y, tag]);
    }

    public override void CloseBanner() => client.Call("closeBanner");

    public override void Suspend() => client.Call("suspend");

    public override void Resume() => client.Call("resume");

    public override void Close() => client.Call("close");

    /// <summary>
    /// Codes that aren't listed, such as 901, end as Failure.
    /// </summary>
    public override Kesto.ResultState ConvertResultState(int code) => code switch
    {
        600 => Kesto.ResultState.CommitOver,
        700 => Kesto.ResultState.LackOfPoint,
        701 => Kesto.ResultState.Mismatching,
        800 => Kesto.ResultState.Unconnected,
        900 => Kesto.ResultState.Success,
        902 => Kesto.ResultState.Ok,
        903 => Kesto.ResultState.Close,
        904 => Kesto.ResultState.Change,
        _ => Kesto.ResultState.Failure,
    };

    /// <summary>
    /// An enumeration can hold any number through a cast, so the range is checked first: with the
    /// 18 sizes, 17 gives 303, while 18 or -1 gives the fallback.
    /// </summary>
    private static int CodeOf(int[] codes, int value, int other) => value >= 0 && value < codes.Length ? codes[value] : other;
}
