namespace Qel.Client.App;

/// <summary>What a change of scenes carries over to a battle.</summary>
public interface IBattleToCome
{
    /// <summary>It is a recorded or a foreign one.</summary>
    bool IsWatched { get; }
}
