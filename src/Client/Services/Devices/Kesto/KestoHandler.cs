using System.Text.Json;

namespace KestoBinding;

/// <summary>
/// Keeps the service connected while the game is in front, and gets its answers: the device calls the methods by their
/// names, on the object "Kesto".
/// </summary>
public sealed class KestoHandler : Component
{
    public static string ConsumerKey { get; set; } = "YOUR_APP_ID";

    public static string SecretKey { get; set; } = "YOUR_SECRET_KEY";

    public static string ActionId { get; set; } = "YOUR_ACTION_ID";

    public static bool IsDebug { get; set; }

    public void OnConnect(string json) => Kesto.Instance.OnConnect(Read(json));

    public void OnCommit(string json) => Kesto.Instance.OnCommit(Read(json));

    public void OnGUID(string json) => Kesto.Instance.OnGUID(Read(json));

    public void OnBannerView(string json) => Kesto.Instance.OnBannerView(Read(json));

    public void OnOffer(string json) => Kesto.Instance.OnOffer(Read(json));

    /// <summary>Connects once more, with this in place of the first answer's listener.</summary>
    internal static void Connect(KestoPlugin.CommitCallback commit) =>
        Kesto.Instance.Connect(ConsumerKey, SecretKey, ActionId, QelKestoPlugin.ConnectCallbackDelegate, commit);

    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnStart()
    {
        Kesto.Instance.SetDebugMode(IsDebug);
        Begin();
    }

    protected override void OnPaused(bool isPaused)
    {
        if (isPaused)
        {
            Kesto.Instance.CloseBanner();
            Kesto.Instance.Suspend();
            return;
        }

        Kesto.Instance.Resume();
        Begin();
        if (QelKestoPlugin.GetGUID() is { Length: > 0 } guid)
            QelKestoPlugin.SetGUID(guid);
    }

    protected override void OnDestroyed()
    {
        Kesto.Instance.Suspend();
        Kesto.Instance.Close();
    }

    private static void Begin()
    {
        QelKestoPlugin.ConnectStart();
        Connect(QelKestoPlugin.FirstCommitCallbackDelegate);
    }

    /// <summary>Null for what is no table.</summary>
    private static JsonElement? Read(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.ValueKind == JsonValueKind.Object ? document.RootElement.Clone() : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
