using Microsoft.Extensions.Time.Testing;

namespace Qel.Server.Tests;

/// <summary>
/// A clock for server and clients alike that runs fast as long as they keep up. It goes on by steps, of which a busy machine
/// makes fewer, and hardly moves while anybody waits for an answer.
/// </summary>
internal sealed class FastTime : FakeTimeProvider, IDisposable
{
    private static readonly TimeSpan _step = TimeSpan.FromMilliseconds(50);
    private static readonly TimeSpan _smallStep = TimeSpan.FromMilliseconds(1);

    private volatile bool _isOver;
    private int _questions;

    public FastTime()
        : base(new DateTimeOffset(2026, 12, 24, 9, 0, 0, TimeSpan.Zero)) => _ = Task.Run(Run);

    public void Dispose() => _isOver = true;

    /// <summary>The way to the server, on which time isn't lost.</summary>
    public HttpMessageHandler Over(HttpMessageHandler way) => new Way(this, way);

    private async Task Run()
    {
        while (!_isOver)
        {
            await Task.Delay(1);
            Advance(Volatile.Read(ref _questions) == 0 ? _step : _smallStep);
        }
    }

    private sealed class Way(FastTime time, HttpMessageHandler way) : DelegatingHandler(way)
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Interlocked.Increment(ref time._questions);
            try
            {
                return await base.SendAsync(request, cancellationToken);
            }
            finally
            {
                Interlocked.Decrement(ref time._questions);
            }
        }
    }
}
