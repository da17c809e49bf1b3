namespace Qel.Client;

/// <summary>
/// Saves and loads one record as a job that tells how it went, here or on another thread. The file's extension follows from
/// its form.
/// </summary>
public static class SaveSerializer
{
    /// <param name="data">The record.</param>
    /// <param name="path">Its file.</param>
    /// <param name="completed">Gets nothing and true.</param>
    /// <param name="error">The file can't be written.</param>
    /// <param name="isJson">Plain, for people; else protected.</param>
    public static void Save<T>(T? data, string path, Action<T?, bool>? completed = null, Action? error = null, bool isJson = false) =>
        WorkerFor(data, path, completed, error, isJson).Save();

    /// <summary>Returns at once; the answers come on the other thread.</summary>
    /// <inheritdoc cref="Save"/>
    public static void SaveAsync<T>(T? data, string path, Action<T?, bool>? completed = null, Action? error = null, bool isJson = false) =>
        Task.Run(WorkerFor(data, path, completed, error, isJson).Save);

    /// <param name="path">The file.</param>
    /// <param name="hash">The digest that it should have, if that is to be checked.</param>
    /// <param name="completed">Gets the record, or nothing if there is none, and whether it has that digest.</param>
    /// <param name="error">The file can't be understood.</param>
    /// <param name="isJson">See <see cref="Save"/>.</param>
    public static void Load<T>(string path, string? hash, Action<T?, bool>? completed = null, Action? error = null, bool isJson = false) =>
        WorkerFor(default, path, completed, error, isJson).Load(hash);

    /// <summary>Returns at once; the answers come on the other thread.</summary>
    /// <inheritdoc cref="Load"/>
    public static void LoadAsync<T>(
        string path, string? hash, Action<T?, bool>? completed = null, Action? error = null, bool isJson = false)
    {
        var worker = WorkerFor(default, path, completed, error, isJson);
        Task.Run(() => worker.Load(hash));
    }

    private static Worker<T> WorkerFor<T>(T? data, string path, Action<T?, bool>? completed, Action? error, bool isJson) => isJson
        ? new JsonWorker<T>(data, path) { Completed = completed, Error = error }
        : new MessagePackWorker<T>(data, path) { Completed = completed, Error = error };

    /// <summary>One job.</summary>
    public abstract class Worker<T>(T? data, string path)
    {
        /// <summary>The record to save.</summary>
        public T? Data => data;

        public string Path => path;

        public Action<T?, bool>? Completed { get; init; }

        public Action? Error { get; init; }

        public void Save() => Run(() =>
        {
            SaveCore();
            Completed?.Invoke(default, true);
        });

        public void Load(string? hash) => Run(() =>
        {
            var result = LoadCore(out var bytes);
            var isRefused = result is not null && bytes is not null
                && Serializer.Validator?.CheckValidation(bytes, hash) == false;
            Completed?.Invoke(result, !isRefused);
        });

        protected abstract void SaveCore();

        protected abstract T? LoadCore(out byte[]? bytes);

        private void Run(Action job)
        {
            try
            {
                job();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or RecordFormatException)
            {
                Engine.Log.Warn($"{Path}: {e.Message}");
                Error?.Invoke();
            }
            catch
            {
                Error?.Invoke(); // whoever waits has to hear of it
                throw;
            }
        }
    }

    public sealed class JsonWorker<T>(T? data, string path) : Worker<T>(data, System.IO.Path.ChangeExtension(path, ".json"))
    {
        protected override void SaveCore() => Serializer.SaveToJson(Path, Data);

        protected override T? LoadCore(out byte[]? bytes) => Serializer.LoadFromJson<T>(Path, out bytes);
    }

    public sealed class MessagePackWorker<T>(T? data, string path) : Worker<T>(data, System.IO.Path.ChangeExtension(path, ".save"))
    {
        protected override void SaveCore() => Serializer.SaveToMessagePack(Path, Data);

        protected override T? LoadCore(out byte[]? bytes) => Serializer.LoadFromMessagePack<T>(Path, out bytes);
    }
}
