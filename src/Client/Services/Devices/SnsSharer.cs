namespace Qel.Client.App;

/// <summary>
/// Shares words or a picture of the screen. A desktop has no sheet of apps to choose from: the picture lies in a folder that
/// opens, and words go to the clipboard.
/// </summary>
public sealed class SnsSharer : SingletonBehaviour<SnsSharer>
{
    public const string ImgDirName = "share_image";

    private Action<ShareResult>? _shareRes;

    public enum ShareResult
    {
        Success,
        Error,
    }

    /// <summary>Where the last picture lies, also if nothing could open its folder. Null if it couldn't be written.</summary>
    public string? Picture { get; private set; }

    /// <summary>Opens the folder of a picture; answers whether that worked.</summary>
    public Func<string, bool> Show { get; init; } = Platform.ShowFolder;

    /// <param name="msg">Stands before the address.</param>
    /// <param name="url">Where it leads.</param>
    /// <param name="fileName">What the picture is called; empty for none.</param>
    /// <param name="onResult">Hears whether it was given away.</param>
    public void ShareToSns(string msg, string url, string fileName, Action<ShareResult>? onResult = null)
    {
        _shareRes = onResult;
        if (fileName.Length == 0)
        {
            Share(msg, url, null);
        }
        else
        {
            var name = Path.ChangeExtension(Path.GetFileName(fileName), ".png");
            StartRoutine(ShareWithSs(msg, url, Path.Combine(FileUtil.GetDocumentsPath(), ImgDirName, name)));
        }
    }

    public void OnSnsSharerResult(string res) =>
        _shareRes?.Invoke(res == nameof(ShareResult.Success) ? ShareResult.Success : ShareResult.Error);

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    private IEnumerator ShareWithSs(string msg, string url, string path)
    {
        Picture = null;
        if (!Device.IsOpen)
        {
            OnSnsSharerResult(nameof(ShareResult.Error));
            yield break;
        }

        var screen = Device.Read(Device.Frame);
        var writing = Task.Run(() => FileUtil.WriteAllBytes(path, Pictures.EncodePng(screen, hasAlpha: false), isReplaceable: true));
        while (!writing.IsCompleted)
            yield return null;
        if (writing.IsCompletedSuccessfully)
        {
            Picture = path;
            Share(msg, url, path);
            yield break;
        }

        Log.Warn($"The picture of the screen can't be written: {writing.Exception?.InnerException?.Message}");
        OnSnsSharerResult(nameof(ShareResult.Error));
    }

    private void Share(string msg, string url, string? path)
    {
        var text = url.Length > 0 ? $"{msg}\t{url}" : msg;
        if (text.Length > 0)
            Platform.Clipboard = text;
        var isShared = path is null || Show(Path.GetDirectoryName(path)!); // pictures lie in a folder of their own
        OnSnsSharerResult(isShared ? nameof(ShareResult.Success) : nameof(ShareResult.Error));
    }
}
