namespace Qel.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>What happened, for those who look after the program. Lines may come from any thread.</summary>
public static class Log
{
    /// <summary>Gets every line. Warnings and errors go to the console too.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string line) => Write(LogLevel.Info, line);

    public static void Warn(string line) => Write(LogLevel.Warning, line);

    public static void Error(string line) => Write(LogLevel.Error, line);

    private static void Write(LogLevel level, string line)
    {
        Written?.Invoke(level, line);
        if (level != LogLevel.Info)
            Console.Error.WriteLine($"{level}: {line}");
    }
}
