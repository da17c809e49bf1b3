/*
 * Sends one request through HttpClient and repeats it after certain failures until Finish sets a
 * final status. RunAsync holds the loop: each try gets its own token source, SendAsync sends the
 * message and takes the head, and ReceiveAsync brings the body into memory or, through
 * PartialFile, into a file. Abort and Reconnect act from outside by cancelling the current try.
 * Status, Size and Received may be polled meanwhile, but Answer is complete only when Status has
 * left NotCompleted.
 */
using System.Diagnostics;

namespace Qel.Client.Network;

/// <summary>One request on its way, on other threads. The game looks at it once a frame.</summary>
internal sealed class Transfer(VelHttp2.Request request)
{
    private static readonly TimeSpan _pause = TimeSpan.FromSeconds(0.2);

    /// <summary>
    /// Counts from creation, so the reported time includes all tries and the pauses between them.
    /// </summary>
    private readonly long _start = Stopwatch.GetTimestamp();
    /// <summary>
    /// Belongs to the current try; null during the pause, when Reconnect has nothing to cancel.
    /// </summary>
    private volatile CancellationTokenSource? _connection;
    private volatile bool _isAborted;
    /// <summary>
    /// Renewed when a run starts and before each read of a body, but not for a new try: silence
    /// adds up over failed tries.
    /// </summary>
    private long _lastSign;
    private long _size;
    private long _received;
    private int _status = (int)VelHttp2.RequestStatus.NotCompleted;

    public VelHttp2.Request Request => request;

    /// <summary>Once this tells of an end, everything else is in place.</summary>
    public VelHttp2.RequestStatus Status => (VelHttp2.RequestStatus)Volatile.Read(ref _status);

    /// <summary>How many bytes are expected; 0 while that isn't known.</summary>
    public long Size => Interlocked.Read(ref _size);

    public long Received => Interlocked.Read(ref _received);

    /// <summary>What has come of it, once it has ended.</summary>
    public VelHttp2.HttpResponseParameter Answer { get; } = new();

    public void Abort()
    {
        // The flag must come before the cancelling, or RunAsync could take the abort for a lost
        // connection and try again.
        _isAborted = true;
        Reconnect();
    }

    /// <summary>Gives up the connection, which may be dead, and tries again with a new one.</summary>
    public void Reconnect()
    {
        try
        {
            _connection?.Cancel();
        }
        catch (ObjectDisposedException)
        {
            // It has ended in this very moment.
        }
    }

    /// <summary>Always comes to an end, and never fails itself.</summary>
    public async Task RunAsync(HttpClient client, VelHttp2.Options options)
    {
        _lastSign = Stopwatch.GetTimestamp();
        // A RetryCount of 2 allows three tries in all.
        for (var repeats = options.RetryCount; Status == VelHttp2.RequestStatus.NotCompleted;)
        {
            using var connection = new CancellationTokenSource();
            _connection = connection;
            try
            {
                // An abort during the pause found no connection to cancel, so it takes effect
                // here.
                if (_isAborted)
                    connection.Cancel();
                await SendAsync(client, options, connection);
                // An answer such as 404 ends here too, without another try. Its error text from
                // TakeHead stays, as Finish gets none.
                Finish(VelHttp2.RequestStatus.Ok);
            }
            catch (Exception e)
            {
                // No patience left means that the silence allowed for the whole request is used
                // up, so remaining repeats are dropped.
                Answer.IsSilent = PatienceOf(options) == TimeSpan.Zero;
                VelHttp2.Note($"{request.RequestParameter.Uri}: {e.Message}");
                if (_isAborted)
                    Finish(VelHttp2.RequestStatus.Aborted, "Abort");
                else if (repeats == 0 || Answer.IsSilent || !CanRepeat(e))
                    Finish(VelHttp2.RequestStatus.Ng, e is OperationCanceledException ? "No answer in time." : e.Message);
                else
                    repeats--;
            }

            _connection = null;
            if (Status == VelHttp2.RequestStatus.NotCompleted)
                await Task.Delay(_pause);
        }
    }

    /// <summary>A post may have reached the server and done its work, unless there wasn't even a connection.</summary>
    private bool CanRepeat(Exception failure) => failure switch
    {
        HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError or HttpRequestError.NameResolutionError } => true,
        HttpRequestException or IOException or OperationCanceledException => request is not VelHttp2.PostRequest,
        _ => false,
    };

    private async Task SendAsync(HttpClient client, VelHttp2.Options options, CancellationTokenSource connection)
    {
        var file = request is VelHttp2.GetFileRequest { SavePath: var path } ? new PartialFile(path) : null;
        using var message = CreateMessage(file);
        // Until the head arrives, connecting and waiting share one limit: 10 and 20 seconds make
        // 30.
        GiveTime(connection, options.ConnectionTimeout + options.ReadWriteTimeout, options);
        request.RequestParameter.RequestRawData = new(
            $"{message.Headers}{message.Content?.Headers}", (request as VelHttp2.PostRequest)?.Data);
        // Returns with the head alone. Otherwise the whole body would be gathered first, under one
        // time limit and without progress.
        using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, connection.Token);
        TakeHead(answer);
        if (!answer.IsSuccessStatusCode)
            return;

        if (file is not null)
            await file.FillAsync(answer, body => ReceiveAsync(answer, body, options, connection));
        else
            Answer.Data = await ReadAsync(answer, options, connection);
        Answer.ResponseRawData = Answer.ResponseRawData with { Body = Answer.Data };
    }

    /// <summary>
    /// Of a header with several values only the first is kept in the dictionary; the raw text has
    /// them all.
    /// </summary>
    private void TakeHead(HttpResponseMessage answer)
    {
        Answer.ResponseCode = (uint)answer.StatusCode;
        Answer.Headers = answer.Headers.Concat(answer.Content.Headers)
            .ToDictionary(header => header.Key, header => header.Value.First(), StringComparer.OrdinalIgnoreCase);
        Answer.ResponseRawData = new($"{answer.Headers}{answer.Content.Headers}", null);
        Answer.ErrorMessage = answer.IsSuccessStatusCode ? "" : $"{Answer.ResponseCode} {answer.ReasonPhrase}";
    }

    private HttpRequestMessage CreateMessage(PartialFile? file)
    {
        var method = request switch
        {
            VelHttp2.PutRequest => HttpMethod.Put,
            VelHttp2.PostRequest => HttpMethod.Post,
            _ => HttpMethod.Get,
        };
        var message = new HttpRequestMessage(method, request.RequestParameter.Uri)
        {
            Version = ZaZiza2.VersionOf(request.RequestParameter.HttpVersion),
            VersionPolicy = HttpVersionPolicy.RequestVersionOrLower,
        };
        if (request is VelHttp2.PostRequest post)
            message.Content = new ByteArrayContent(post.Data ?? []);
        // The content must be set by now, because headers such as Content-Type can only go there.
        // Without content they are dropped.
        foreach (var header in request.RequestParameter.Headers ?? [])
            AddHeader(message, header);
        file?.AskForRest(message.Headers);
        return message;
    }

    /// <summary>A line such as "Accept: text/plain"; some of them belong to the body.</summary>
    private static void AddHeader(HttpRequestMessage message, string line)
    {
        // Splits at the first colon, so a value may contain more of them. A line without one
        // becomes a name with an empty value.
        var (name, value) = line.IndexOf(':') is > 0 and var colon ? (line[..colon], line[(colon + 1)..].Trim()) : (line, "");
        if (!message.Headers.TryAddWithoutValidation(name, value))
            message.Content?.Headers.TryAddWithoutValidation(name, value);
    }

    private async Task<byte[]> ReadAsync(HttpResponseMessage answer, VelHttp2.Options options, CancellationTokenSource connection)
    {
        using var body = new MemoryStream();
        await ReceiveAsync(answer, body, options, connection);
        return body.ToArray();
    }

    /// <summary>Takes the body in. Only silence counts against the time allowed, not a slow line.</summary>
    private async Task ReceiveAsync(HttpResponseMessage answer, Stream target, VelHttp2.Options options, CancellationTokenSource connection)
    {
        // A resumed file starts at what it already has: with 600 bytes kept and 400 to come, this
        // is 600 and the size 1000.
        Interlocked.Exchange(ref _received, target.Position);
        Interlocked.Exchange(ref _size, target.Position + (answer.Content.Headers.ContentLength ?? 0));
        await using var source = await answer.Content.ReadAsStreamAsync(connection.Token);
        var (buffer, longest) = (new byte[32 * 1024], Math.Min(ZaZiza2.MemoryAvailable, request.RequestParameter.LongestAnswer));
        while (true)
        {
            _lastSign = Stopwatch.GetTimestamp();
            GiveTime(connection, options.ReadWriteTimeout, options);
            var count = await source.ReadAsync(buffer, connection.Token);
            if (count == 0)
                return;

            // Checked before writing, and only for answers kept in memory; files may be longer.
            // CanRepeat refuses this exception, so the request ends.
            if (target is MemoryStream && target.Length + count > longest)
                throw new InvalidDataException($"The answer has more than {longest} bytes.");

            await target.WriteAsync(buffer.AsMemory(0, count), connection.Token);
            Interlocked.Add(ref _received, count);
        }
    }

    private void GiveTime(CancellationTokenSource connection, int seconds, VelHttp2.Options options)
    {
        var patience = PatienceOf(options);
        // Replaces the limit set before. If 60 seconds of silence are allowed and 50 have passed,
        // a limit of 30 shrinks to 10.
        connection.CancelAfter(patience.TotalSeconds < seconds ? patience : TimeSpan.FromSeconds(seconds));
    }

    /// <summary>How much longer nothing may come.</summary>
    private TimeSpan PatienceOf(VelHttp2.Options options)
    {
        var left = TimeSpan.FromSeconds(options.LongestSilence) - Stopwatch.GetElapsedTime(_lastSign);
        // Never negative, which CancelAfter wouldn't generally accept.
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    private void Finish(VelHttp2.RequestStatus status, string? error = null)
    {
        Answer.ErrorMessage = error ?? Answer.ErrorMessage;
        Answer.IsAborted = status == VelHttp2.RequestStatus.Aborted;
        Answer.ProgressTime = (long)Stopwatch.GetElapsedTime(_start).TotalMilliseconds;
        // Must stay last: whoever sees the end on another thread then also sees the finished
        // Answer.
        Volatile.Write(ref _status, (int)status);
    }
}
