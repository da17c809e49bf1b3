using System.CommandLine;
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Game;

/// <summary>What the program can write in place of a game.</summary>
internal static class Export
{
    /// <summary>Answers whether it was asked to.</summary>
    public static bool Write(ParseResult options, Workshop workshop)
    {
        if (options.GetValue(Options.Publish) is { } folder)
            workshop.Publish(folder);
        else if (options.GetValue(Options.Sheet) is { } file)
            File.WriteAllBytes(file, Pictures.EncodePng(Sheet.Take()));
        else
            return false;

        return true;
    }
}
