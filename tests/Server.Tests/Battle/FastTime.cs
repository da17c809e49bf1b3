using Microsoft.Extensions.Time.Testing;

namespace Qel.Server.Tests;

/// <summary>
/// A clock for server and clients alike that runs fast only while somebody waits for it and nobody works. So it changes nothing
/// how busy the machine is.
/// </summary>
internal sealed class FastTime : FakeTimeProvider, IDisposable
{
    private static readonly TimeSpan _step = TimeSpan.FromMilliseconds(50);
    private static readonly TimeSpan _smallStep = TimeSpan.FromMilliseconds(1);

    private volatile bool _isOver;
    private int _waiting;
    private int _working;

    public FastTime()
        : base(TestDay.Start) => _ = Task.Run(Run);

    public void Dispose() => _isOver = true;

    /// <summary>Somebody works until he disposes of this.</summary>
    public IDisposable Hold()
    {
        Interlocked.Increment(ref _working);
        return new Work(this);
    }

    public Task Wait(TimeSpan length)
    {
        Interlocked.Increment(ref _waiting);
        return Then(Task.Delay(length, this), () => Interlocked.Decrement(ref _waiting));
    }

    /// <summary>A pause of who works. He is at it again before time goes on.</summary>
    public Task Rest(TimeSpan length)
    {
        Interlocked.Decrement(ref _working);
        return Then(Wait(length), () => Interlocked.Increment(ref _working));
    }

    /// <summary>The way to the server, on which time isn't lost.</summary>
    public HttpMessageHandler Over(HttpMessageHandler way) => new Way(this, way);

    private static Task Then(Task task, Action step) =>
        task.ContinueWith(_ => step(), default, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);

    private async Task Run()
    {
        while (!_isOver)
        {
            await Task.Delay(1);
            Advance(Volatile.Read(ref _waiting) > 0 && Volatile.Read(ref _working) == 0 ? _step : _smallStep);
        }
    }

    private sealed class Work(FastTime time) : IDisposable
    {
        public void Dispose() => Interlocked.Decrement(ref time._working);
    }

    private sealed class Way(FastTime time, HttpMessageHandler way) : DelegatingHandler(way)
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            using var work = time.Hold();
            return await base.SendAsync(request, cancellationToken);
        }
    }
}
