using System.CommandLine;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Plays in place of a person, and tells in the end how it went.</summary>
internal abstract class Robot : Component
{
    public abstract bool IsOver { get; }

    /// <summary>Nobody else waits or is waited for, so the game may run as fast as it can.</summary>
    public abstract bool IsAlone { get; }

    public static Robot? AskedForBy(ParseResult options)
    {
        if (options.GetValue(Options.Beginner) is { } manner)
            return new Beginner(manner);

        return options.GetValue(Options.Battles) is { } battles
            ? new RandomPlayer(battles, options.GetValue(Options.Seed) ?? 0, options.Errand)
            : null;
    }
}
