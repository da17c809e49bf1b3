namespace Qel.Client.Network;

/// <summary>Who hears how requests get on: whoever has sent one, and whoever listens to all that get or all that post.</summary>
public static partial class VelHttp2
{
    private static readonly Listeners _gets = new(request => request is not PostRequest);
    private static readonly Listeners _posts = new(request => request is PostRequest);

    public delegate void CompleteCallback(Request request);

    /// <param name="originalSize">Bytes expected, as far as that is known.</param>
    /// <param name="progressSize">Bytes received since the last report.</param>
    /// <param name="totalProgressSize">Bytes received so far.</param>
    public delegate void ProgressCallback(long originalSize, long progressSize, long totalProgressSize);

    public delegate void FailedCallback(IReadOnlyList<Request> failedUriList);

    public delegate void SuccessedCallback();

    public delegate void DebugOutputCallback(string msg);

    public static ProgressCallback? GetProgressCallbackHandler { get => _gets.Progressed; set => _gets.Progressed = value; }

    /// <summary>Called when the last running request has ended, if none has failed with it.</summary>
    public static SuccessedCallback? GetSuccessedCallbackHandler { get => _gets.Successed; set => _gets.Successed = value; }

    public static FailedCallback? GetFailedCallbackHandler { get => _gets.Failed; set => _gets.Failed = value; }

    public static ProgressCallback? PostProgressCallbackHandler { get => _posts.Progressed; set => _posts.Progressed = value; }

    public static SuccessedCallback? PostSuccessedCallbackHandler { get => _posts.Successed; set => _posts.Successed = value; }

    public static FailedCallback? PostFailedCallbackHandler { get => _posts.Failed; set => _posts.Failed = value; }

    private static void TellProgress(Request[] requests)
    {
        foreach (var request in requests)
        {
            if (request.Progress is { ProgressSize: > 0 } progress)
            {
                Tell(() => request.ProgressCallbackHandler?.Invoke(
                    progress.OriginalSize, progress.ProgressSize, progress.TotalProgressSize));
            }
        }

        _gets.TellProgress(requests);
        _posts.TellProgress(requests);
    }

    private static void TellEnd(Request[] ended)
    {
        foreach (var request in ended.Where(request => request.IsSuccess))
            Tell(() => request.CompleteCallbackHandler?.Invoke(request));
        var isGood = Array.TrueForAll(ended, request => request.IsSuccess);
        _gets.TellEnd(ended, isGood);
        _posts.TellEnd(ended, isGood);
    }

    private static void Tell(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception e)
        {
            Log.Error($"A request's owner failed on its answer: {e}");
        }
    }

    /// <summary>Hears of all requests of a kind together.</summary>
    private sealed class Listeners(Predicate<Request> isOwn)
    {
        /// <summary>Bytes of requests that have ended while others still run.</summary>
        private long _completeSize;

        public ProgressCallback? Progressed { get; set; }

        public SuccessedCallback? Successed { get; set; }

        public FailedCallback? Failed { get; set; }

        public bool IsRunning => _running.Exists(isOwn);

        public void TellProgress(Request[] requests)
        {
            var own = Array.FindAll(requests, isOwn);
            var news = own.Sum(request => request.Progress.ProgressSize);
            if (news == 0)
                return;

            var expected = _completeSize + own.Sum(request => request.Progress.OriginalSize);
            var received = _completeSize + own.Sum(request => request.Progress.TotalProgressSize);
            Tell(() => Progressed?.Invoke(expected, news, received));
        }

        /// <param name="ended">Requests of all kinds.</param>
        /// <param name="isGood">None of them has failed.</param>
        public void TellEnd(Request[] ended, bool isGood)
        {
            var own = Array.FindAll(ended, isOwn);
            var failed = Array.FindAll(own, request => !request.IsSuccess);
            _completeSize = IsRunning ? _completeSize + own.Except(failed).Sum(request => request.Progress.TotalProgressSize) : 0;
            if (failed.Length > 0)
                Tell(() => Failed?.Invoke(failed));
            else if (isGood && own.Length > 0 && !IsRunning)
                Tell(() => Successed?.Invoke());
        }
    }
}
