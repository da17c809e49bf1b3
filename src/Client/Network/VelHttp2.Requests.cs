namespace Qel.Client.Network;

public static partial class VelHttp2
{
    public enum RequestStatus
    {
        /// <summary>Nothing can be sent any more.</summary>
        CriticalError = -1000,
        NetworkError = -500,

        /// <summary>Failed without an answer.</summary>
        Ng = -1,

        /// <summary>Answered, but not necessarily with what was asked for.</summary>
        Ok = 0,
        Aborted = 1,
        NotCompleted = 2,
        Requested = 3,
    }

    /// <summary>Something to ask a server for, and what came of it.</summary>
    public abstract class Request
    {
        private Transfer? _transfer;
        private bool _isAborted;

        /// <summary>
        /// Called when it was answered with a success.
        /// All others are told to <see cref="GetFailedCallbackHandler"/> and its like.
        /// </summary>
        public CompleteCallback? CompleteCallbackHandler { get; set; }

        public ProgressCallback? ProgressCallbackHandler { get; set; }

        public HttpRequestParameter RequestParameter { get; } = new();

        public HttpResponseParameter ResponseParameter { get; private set; } = new();

        public RequestStatus Status { get; private set; } = RequestStatus.Requested;

        /// <summary>Whatever the sender needs to know it again.</summary>
        public object? UserData { get; set; }

        /// <summary>It was answered with a success.</summary>
        public bool IsSuccess => Status == RequestStatus.Ok && ResponseParameter.ResponseCode is >= 200 and <= 299;

        internal ProgressParameters Progress { get; private set; }

        /// <summary>The request ends as aborted within the next frames, unless it is answered before.</summary>
        public void Abort()
        {
            _isAborted = true;
            _transfer?.Abort();
        }

        internal void Start()
        {
            (_transfer, _isAborted, Progress) = (null, false, default);
            (ResponseParameter, Status) = (new(), RequestStatus.NotCompleted);
            Begin();
        }

        /// <summary>Looks how it gets on.</summary>
        internal void Follow()
        {
            if (_transfer is null && Status == RequestStatus.NotCompleted)
                Begin();
            if (_transfer is not { Status: var status } transfer)
                return;

            // A repeated transfer starts lower.
            var (received, expected) = (transfer.Received, transfer.Size > 0 ? transfer.Size : RequestParameter.DataSize);
            Progress = new(Math.Max(expected, received), Math.Max(received - Progress.TotalProgressSize, 0), received);
            if (status != RequestStatus.NotCompleted)
                (ResponseParameter, Status) = (transfer.Answer, status);
        }

        /// <summary>Goes on its way, unless another one has to come first.</summary>
        private void Begin()
        {
            var (first, option) = (RequestParameter.DependsRequest, RequestParameter.RequestFailedOption);
            if (_isAborted)
            {
                End(RequestStatus.Aborted, "Abort");
            }
            else if (first is { Status: RequestStatus.Ng or RequestStatus.Ok or RequestStatus.Aborted, IsSuccess: false }
                && option == FailedOption.ZaZiza2FailedNormal)
            {
                End(RequestStatus.Ng, "What it depends on has failed.");
            }
            else if (first is not { Status: RequestStatus.NotCompleted })
            {
                _transfer = ZaZiza2.Start(this);
            }
        }

        private void End(RequestStatus status, string error) =>
            (ResponseParameter, Status) = (new() { ErrorMessage = error, IsAborted = status == RequestStatus.Aborted }, status);
    }

    public sealed class GetRequest : Request;

    public sealed class GetFileRequest : Request
    {
        public required string SavePath
        {
            get;
            init => field = Path.GetFileName(value) == value ? Path.Combine(DownloadTemporaryPath, value) : value;
        }
    }

    public class PostRequest : Request
    {
        public byte[]? Data { get; init; }
    }

    /// <summary>Puts a file in its place.</summary>
    public sealed class PutRequest : PostRequest;

    /// <summary>How a request gets on, in bytes.</summary>
    internal readonly record struct ProgressParameters(long OriginalSize, long ProgressSize, long TotalProgressSize);
}
