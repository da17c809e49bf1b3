using System.Globalization;
using Qel.Client.Network;
using Qel.Client.WebView;

namespace Qel.Client.App;

/// <summary>Sets up, once and without waiting, what everything else counts on: servers, settings and sounds.</summary>
public sealed class AppBoot : Boot
{
    private const string VersionKey = "App.Version";
    private const uint LongestAnswer = 200 << 20;

    private static bool _isDecided;

    /// <summary>Stands in crash reports: more than one start in the same process explains much.</summary>
    private static int _initializations;

    /// <summary>Graphics in place of the player's own choice.</summary>
    public static int? Quality { get; set; }

    /// <summary>Whatever the settings say.</summary>
    public static void ApplyQuality() => Engine.Quality.Level = Quality ?? Engine.Quality.Level;

    /// <summary>From now on the game talks to this server.</summary>
    public static void Connect(Endpoints endpoints)
    {
        Endpoints.Current = endpoints;
        NetworkManager.SaveEnvName = endpoints.Name;
        LoadHandler.CdnRoot = endpoints.Content;
        WebViewManager.WebUrl = endpoints.Pages;
        UserIconManager.IconURL = endpoints.Icons;
        GdprManager.LegalsRoot = endpoints.Game;
        if (endpoints.CertificateList is { } file && FileUtil.ReadAllBytes(file) is { } authorities)
            VelHttp2.SetCaListFromBinary(authorities);
        VelHttp2.SetMemoryAvailableForDownload(LongestAnswer);
        SetVelHttp2Option(endpoints.Game);
        NetworkManager.ServerUri = endpoints.Game;
    }

    /// <summary>Requests to the host of a game server don't wait long for a connection.</summary>
    public static void SetVelHttp2Option(Uri uri) =>
        VelHttp2.SetOption(new VelHttp2.Options { ConnectionTimeout = 10 }, uri.Host, VelHttp2.HttpVersion.HttpVersion11);

    public static void Initialize()
    {
        GdprManager.SetCrashReportExtraData("AppBootInitNum", (++_initializations).ToString(CultureInfo.InvariantCulture));
        WebViewCustom.Initialize();
        if (Endpoints.Current is { } endpoints)
            Connect(endpoints);
        ForgetOldMaster();
        MasterdataManager.Instance.LoadCache();
        Audio.Initialize();
        GameSetting.Load();
        ApplyQuality();
        Scenes.Place(new LoadHandler().SceneObject);
    }

    protected override void OnCreated()
    {
        if (!_isDecided)
            (_isDecided, IsInitSceneStart) = (true, SceneObject.Scene?.Name is SceneNames.Init or SceneNames.Title);
        InitAction = Initialize;
        base.OnCreated();
    }

    /// <summary>Another version of the game may not understand the tables that this one has kept.</summary>
    private static void ForgetOldMaster()
    {
        if (Config.Prefs.GetString(VersionKey) != LoadHandler.Version)
            MasterdataManager.Instance.ClearCache();
        Config.Prefs.SetString(VersionKey, LoadHandler.Version);
    }
}
