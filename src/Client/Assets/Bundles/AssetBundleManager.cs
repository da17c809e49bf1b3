using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using Qel.Client.Native;
using Qel.Client.Network;
using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

/// <summary>
/// Knows the bundles on the content server and which of them lie here in their current version, and brings the others.
/// </summary>
public sealed partial class AssetBundleManager : SingletonBehaviour<AssetBundleManager>
{
    /// <summary>Extension of bundle files.</summary>
    public const string Ext = ".bdl";

    /// <summary>Where the content server keeps the bundles; ends with a slash.</summary>
    public static Uri? CdnUri { get; set; }

    /// <summary>Where they are kept here.</summary>
    public static string CachePath { get; set; } = "";

    /// <summary>Files are taken as they lie here, whatever the list says, for example to try changed ones.</summary>
    public static bool IgnoreValidation { get; set; }

    /// <summary>Reads bundles that are marked as scrambled.</summary>
    public static IScrambler Scrambler { get; } = new DefaultScrambler();

    /// <summary>Digest and size of every file that has been verified, by the bundle's path.</summary>
    public QelPrefs LocalHash { get; set; } = null!; // set when it awakes

    /// <summary>The bundles there are; null until the list has come.</summary>
    public AssetBundleTree? Bundles { get; private set; }

    public bool LoadingList { get; private set; }

    /// <summary>A routine to wait for when something can't be downloaded: it tells the player and ends for another try.</summary>
    public Func<IEnumerator>? LoadError { get; set; }

    /// <summary>There are verified files that the stored digests don't know of yet.</summary>
    public bool ChangeHash { get; set; }

    /// <summary>The digests are written by themselves as soon as no download runs.</summary>
    public bool AutoSaveHash { get; set; } = true;

    /// <summary>MD5 in lower-case hexadecimal digits.</summary>
    [SuppressMessage("Security", "CA5351", Justification = "It finds damage; against forgery SHA-256 stands beside it.")]
    public static string CalcHash(byte[] srcBytes) => Convert.ToHexStringLower(MD5.HashData(srcBytes));

    /// <summary>Whether a file is what the list says.</summary>
    public static bool CheckHash(byte[] data, AssetBundleNode node) =>
        CalcHash(data) == node.Hash && (node.Sha256 is null || Convert.ToHexStringLower(SHA256.HashData(data)) == node.Sha256);

    /// <summary>The same for the file that lies where the bundle belongs.</summary>
    public static bool CheckFile(AssetBundleNode node) =>
        FileUtil.ReadAllBytes(BundlePaths.GetLocalPath(node)) is { } data && CheckHash(data, node);

    public bool ExistsAsset(string assetBundleName) => Bundles?.Find(assetBundleName) is not null;

    /// <summary>Whether the file that lies here was verified against this digest and size.</summary>
    public bool IsValid(string assetBundleName, string? hash, long size) =>
        IgnoreValidation
        || (LocalHash.GetString(assetBundleName) == hash
            && LocalHash.GetInt(assetBundleName) is var stored
            && (stored == 0 || stored == (int)size));

    public void UpdateHash(string assetBundleName, string? hash, long size)
    {
        LocalHash.SetString(assetBundleName, hash ?? "");
        LocalHash.SetInt(assetBundleName, (int)size);
        ChangeHash |= LocalHash.Dirty;
    }

    /// <summary>Forgets a file that turned out to be damaged, so that it is downloaded again.</summary>
    public void ForgetHash(string assetBundleName)
    {
        LocalHash.DeleteStringKey(assetBundleName);
        LocalHash.DeleteIntKey(assetBundleName);
        ChangeHash = true;
    }

    /// <summary>Writes down which files have been verified, if there are new ones.</summary>
    public void SaveHash()
    {
        if (!ChangeHash)
            return;

        LocalHash.Save();
        ChangeHash = false;
    }

    /// <summary>Removes everything that was downloaded.</summary>
    public void ClearCache()
    {
        LocalHash.DeleteAll();
        LocalHash.Save();
        FileUtil.DeleteFolder(CachePath);
    }

    /// <summary>Fetches the list, unless that is going on already.</summary>
    public void StartLoadBundleList(Action? callback = null)
    {
        if (!LoadingList)
            StartRoutine(LoadBundleList(callback));
    }

    /// <summary>Fetches the list, however long it takes. The old one stays in place until a sound one comes.</summary>
    public IEnumerator LoadBundleList(Action? callback = null)
    {
        LoadingList = true;
        var request = new Http2Request();
        request.Get(AddressOf(NameOf("files")));
        yield return request.Wait();
        AssetBundleTree? list;
        while ((list = request.IsError ? null : BundleList.Read(request.Data ?? [], IsJson)) is null)
        {
            yield return LoadError?.Invoke();
            request.Get(AddressOf(NameOf("files")));
            yield return request.Wait();
        }

        Bundles = list;
        LoadingList = false;
        callback?.Invoke();
    }

    /// <summary>Where a file lies on the content server.</summary>
    internal static string AddressOf(string fileName) => (CdnUri?.AbsoluteUri ?? "") + fileName;

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        CachePath = Path.Combine(FileUtil.GetDocumentsPath(), "AssetBundle");
        LocalHash = new QelPrefs(Path.Combine(FileUtil.GetDocumentsPath(), "AssetBundleHash"));
    }

    protected override void OnUpdate()
    {
        if (AutoSaveHash && !Http2Manager.Instance.IsLoading)
            SaveHash();
    }
}
