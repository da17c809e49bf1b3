using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;

namespace Qel.Client.Network;

/// <summary>
/// A file that is being downloaded. It grows beside its place and is put there when it is whole. What has come before a
/// connection broke stays, and the next try asks only for the rest.
/// </summary>
internal sealed class PartialFile(string savePath)
{
    /// <summary>Which version of a file on the server each unfinished one began with.</summary>
    private static readonly ConcurrentDictionary<string, RangeConditionHeaderValue> _versions = new();

    private readonly string _path = savePath + ".part";

    public void AskForRest(HttpRequestHeaders headers)
    {
        if (!_versions.TryGetValue(_path, out var version) || new FileInfo(_path) is not { Exists: true, Length: > 0 and var length })
            return;

        headers.Range = new RangeHeaderValue(length, null);
        headers.IfRange = version;
    }

    public async Task FillAsync(HttpResponseMessage answer, Func<Stream, Task> receive)
    {
        if (Path.GetDirectoryName(savePath) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        await using (var file = new FileStream(_path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            // The server may send everything anew, for example when it has another version by now.
            file.SetLength(answer.StatusCode == HttpStatusCode.PartialContent ? answer.Content.Headers.ContentRange?.From ?? 0 : 0);
            file.Position = file.Length;
            Remember(answer);
            await receive(file);
        }

        _versions.TryRemove(_path, out _);
        File.Move(_path, savePath, overwrite: true);
    }

    private void Remember(HttpResponseMessage answer)
    {
        if (answer.Headers.ETag is { IsWeak: false } tag)
            _versions[_path] = new RangeConditionHeaderValue(tag);
        else
            _versions.TryRemove(_path, out _);
    }
}
