namespace Qel.Client;

/// <summary>
/// A record and the file that it lives in. Long ones are read and written on another thread while a routine waits;
/// only one operation runs at a time.
/// </summary>
public sealed class Savedata<T> where T : class
{
    private volatile bool _isFinished;

    /// <summary>The file; its extension follows from its form.</summary>
    public string Path { get; set; } = "";

    /// <summary>The digest that the file should have, if that is to be checked.</summary>
    public string? Validation { get; set; }

    public T? Data { get; set; }

    /// <summary>The last operation has ended; what it brought is in place.</summary>
    public bool IsFinished => _isFinished;

    /// <summary>The last operation failed, or there was nothing to load.</summary>
    public bool IsError { get; private set; }

    /// <summary>The record loaded last has the digest expected.</summary>
    public bool IsValid { get; private set; }

    /// <summary>Plain JSON, for people; else MessagePack, protected.</summary>
    public bool IsJson { get; set; } = true;

    private string FilePath => System.IO.Path.ChangeExtension(Path, IsJson ? ".json" : ".save");

    public void Save()
    {
        Begin();
        Run(Write);
    }

    public void Save(T? data)
    {
        Data = data;
        Save();
    }

    /// <summary>Reads the file. If that fails, the record stays what it was.</summary>
    public T? Load()
    {
        Begin();
        Run(Read);
        return Data;
    }

    public IEnumerator SaveAsync(T? data)
    {
        Data = data;
        return RunAsync(Write);
    }

    public IEnumerator LoadAsync() => RunAsync(Read);

    private IEnumerator RunAsync(Func<bool> operation)
    {
        Begin();
        _ = Task.Run(() => Run(operation));
        while (!IsFinished)
            yield return null;
    }

    private void Begin()
    {
        _isFinished = IsError = false;
        if (Path.IsNullOrEmpty())
            Path = System.IO.Path.Combine(FileUtil.GetDocumentsPath(), "Save");
    }

    private void Run(Func<bool> operation)
    {
        var isDone = false;
        try
        {
            isDone = operation();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or RecordFormatException)
        {
            Engine.Log.Warn($"{FilePath}: {e.Message}");
        }
        finally
        {
            IsError = !isDone;
            _isFinished = true;
        }
    }

    private bool Write()
    {
        if (IsJson)
            Serializer.SaveToJson(FilePath, Data);
        else
            Serializer.SaveToMessagePack(FilePath, Data);
        return true;
    }

    private bool Read()
    {
        var loaded = IsJson
            ? Serializer.LoadFromJson<T>(FilePath, out var bytes)
            : Serializer.LoadFromMessagePack<T>(FilePath, out bytes);
        if (loaded is null)
            return false;

        Data = loaded;
        IsValid = Serializer.Validator?.CheckValidation(bytes!, Validation) ?? true; // a record comes from bytes
        return true;
    }
}
