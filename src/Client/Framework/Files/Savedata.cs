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

    public void Save()
    {
        Begin();
        SaveSerializer.Save<T>(Data, Path, (_, _) => End(isDone: true), Fail, IsJson);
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
        SaveSerializer.Load<T>(Path, Validation, Take, Fail, IsJson);
        return Data;
    }

    public IEnumerator SaveAsync(T? data)
    {
        Data = data;
        Begin();
        SaveSerializer.SaveAsync<T>(data, Path, (_, _) => End(isDone: true), Fail, IsJson);
        while (!IsFinished)
            yield return null;
    }

    public IEnumerator LoadAsync()
    {
        Begin();
        SaveSerializer.LoadAsync<T>(Path, Validation, Take, Fail, IsJson);
        while (!IsFinished)
            yield return null;
    }

    private void Begin()
    {
        _isFinished = IsError = false;
        if (Path.IsNullOrEmpty())
            Path = System.IO.Path.Combine(FileUtil.GetDocumentsPath(), "Save");
    }

    private void Take(T? loaded, bool isValid)
    {
        if (loaded is not null)
            (Data, IsValid) = (loaded, isValid);
        End(loaded is not null);
    }

    private void Fail() => End(isDone: false);

    private void End(bool isDone)
    {
        IsError = !isDone;
        _isFinished = true;
    }
}
