namespace Qel.Client.Tests.Home;

/// <summary>Goes on like the machine's clock, but elsewhere.</summary>
internal sealed class Calendar : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
}
