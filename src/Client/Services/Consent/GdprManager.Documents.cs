using System.Text;
using Qel.Client.Network;
using Qel.Shared.GdprAgegate;
using Qel.Shared.GdprLegals;
using Qel.Shared.GdprVersions;

namespace Qel.Client.App;

/// <summary>
/// The three documents of the legal service: which versions hold, the countries' ages, and the addresses of the legal
/// pages. Each is kept in a file; copies that come with the program stand in for what can't be had.
/// </summary>
public sealed partial class GdprManager
{
    private const string Folder = "GDPR";
    private const string VersionsFile = "version";
    private const string AgegateFile = "agegate";

    /// <summary>They have legal pages of their own; all others share the English ones.</summary>
    private static readonly string[] _legalsCountryList = ["de", "es", "fr", "is", "it", "li", "nl", "no", "pt"];

    private GdprVersionsData _versionsData = new();
    private GdprCountryData? _countryData;
    private GdprLegalsData? _legalsData;
    private string _legalsSuffix = "en";

    /// <summary>Not even the versions could be had, so all documents are those of the program.</summary>
    private bool _loadResourcesData;

    private bool _isNeedLegalsDataDL;
    private bool _isNeedCountryDataDL;

    public enum ConnectStat
    {
        Wait,
        Error,

        /// <summary>The answer can't be read.</summary>
        Exception,
        Done,
    }

    /// <summary>Root of the legal service; ends with a slash. Without one the program's own copies hold.</summary>
    public static Uri? LegalsRoot { get; set; }

    /// <summary>Version of the legal pages' addresses in the file.</summary>
    public static int DlVersionLegals
    {
        get => Config.Prefs.GetInt("GDPR_VERSION_L");
        set => Config.Prefs.SetInt("GDPR_VERSION_L", value);
    }

    /// <summary>Version of the countries' ages in the file.</summary>
    public static int DlVersionCountry
    {
        get => Config.Prefs.GetInt("GDPR_VERSION_C");
        set => Config.Prefs.SetInt("GDPR_VERSION_C", value);
    }

    public static string CacheDir => FileUtil.PersistentDataPath + "/" + Folder;

    public string LegalsFileName => "legals_" + _legalsSuffix;

    /// <summary>False when the file isn't there or can't be read.</summary>
    public static bool LoadBinary(string folder, string name, out byte[] bytes)
    {
        var read = FileUtil.ReadAllBytes($"{folder}/{name}.json");
        bytes = read ?? [];
        return read is not null;
    }

    /// <summary>Fetches what the decision about the consent needs, and nothing where no consent is asked for.</summary>
    public IEnumerator GetLegalModule()
    {
        CountryCode = GdprUtils.GetUserLocale().ToLowerInvariant();
        if (!IsGdprTarget())
            yield break;

        yield return GetVersionsData(_ => { });
        _isNeedLegalsDataDL |= DlVersionLegals < _versionsData.L;
        _isNeedCountryDataDL |= DlVersionCountry < _versionsData.C;
        if (_legalsCountryList.Contains(CountryCode))
            _legalsSuffix = CountryCode;

        yield return Have(_isNeedLegalsDataDL, LoadCacheLegalsData, GetLegalsData, LoadResourcesLegalsData);
        yield return Have(_isNeedCountryDataDL, LoadCacheCountryData, GetAgegate, LoadResourcesCountryData);
        CheckCountry(CountryCode, _countryData);
    }

    /// <summary>Always succeeds, if need be with an older document.</summary>
    public IEnumerator GetVersionsData(Action<ConnectStat> callback)
    {
        byte[]? answer = null;
        yield return Ask("legals2-version", data => answer = data);
        if (Parse<GdprVersionsData>(answer) is { } versions)
        {
            _versionsData = versions;
            SaveBinary(VersionsFile, answer!); // it was parsed
        }
        else if (ReadCache<GdprVersionsData>(VersionsFile) is { } known)
        {
            _versionsData = known;
        }
        else
        {
            _versionsData = ReadResources<GdprVersionsData>(VersionsFile) ?? _versionsData;
            _loadResourcesData = true;
        }

        callback(ConnectStat.Done);
    }

    public IEnumerator GetLegalsData(Action<ConnectStat> callback) => Get<GdprLegalsData>(
        "legals2&t=" + CountryCode, LegalsFileName, callback, data => _legalsData = data, () => DlVersionLegals = _versionsData.L);

    public IEnumerator GetAgegate(Action<ConnectStat> callback) => Get<GdprCountryData>(
        "agegate", AgegateFile, callback, data => _countryData = data, () => DlVersionCountry = _versionsData.C);

    public bool LoadCacheCountryData() => Keep(ReadCache<GdprCountryData>(AgegateFile), ref _countryData);

    public bool LoadCacheLegalsData() => Keep(ReadCache<GdprLegalsData>(LegalsFileName), ref _legalsData);

    public bool LoadResourcesCountryData() => Keep(ReadResources<GdprCountryData>(AgegateFile), ref _countryData);

    public bool LoadResourcesLegalsData() => Keep(ReadResources<GdprLegalsData>(LegalsFileName), ref _legalsData);

    private static bool Keep<T>(T? read, ref T? kept) where T : class
    {
        kept = read ?? kept;
        return read is not null;
    }

    private static T? ReadCache<T>(string name) where T : class => LoadBinary(CacheDir, name, out var bytes) ? Parse<T>(bytes) : null;

    private static T? ReadResources<T>(string name) where T : class =>
        Assets.Find<string>($"{Folder}/{name}") is { } text ? Parse<T>(Encoding.UTF8.GetBytes(text)) : null;

    /// <summary>Null for what isn't such a document.</summary>
    private static T? Parse<T>(byte[]? json) where T : class
    {
        try
        {
            return json is null ? null : Records.FromJson<T>(json);
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"A legal document can't be read: {e.Message}");
            return null;
        }
    }

    private static bool SaveBinary(string name, byte[] bytes)
    {
        try
        {
            FileUtil.WriteAllBytes($"{CacheDir}/{name}.json", bytes);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A legal document wasn't kept: {e.Message}");
            return false;
        }
    }

    /// <summary>The answer's body, or null where none came.</summary>
    private static IEnumerator Ask(string action, Action<byte[]?> answer)
    {
        if (LegalsRoot is null)
        {
            answer(null);
            yield break;
        }

        var request = new Http2Request();
        request.Get(new Uri(LegalsRoot, $"wp-admin/admin-ajax.php?action={action}&game=zuv").AbsoluteUri);
        yield return request.Wait();
        answer(request.IsError ? null : request.Data);
    }

    private static IEnumerator Get<T>(string action, string file, Action<ConnectStat> callback, Action<T> take, Action saved)
        where T : class
    {
        byte[]? answer = null;
        yield return Ask(action, data => answer = data);
        if (answer is null || Parse<T>(answer) is not { } document)
        {
            callback(answer is null ? ConnectStat.Error : ConnectStat.Exception);
            yield break;
        }

        take(document);
        callback(ConnectStat.Done);
        if (SaveBinary(file, answer))
            saved();
    }

    /// <summary>Takes a document from its file if that is up to date, else from the service, else from the program.</summary>
    private IEnumerator Have(bool isOutdated, Func<bool> loadCache, Func<Action<ConnectStat>, IEnumerator> get, Func<bool> loadResources)
    {
        if (_loadResourcesData)
            loadResources();
        if (_loadResourcesData || (!isOutdated && loadCache()))
            yield break;

        var outcome = ConnectStat.Wait;
        yield return get(stat => outcome = stat);
        if (outcome != ConnectStat.Done)
            loadResources();
    }
}
