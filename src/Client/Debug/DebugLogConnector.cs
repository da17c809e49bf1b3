namespace Qel.Client.App;

/// <summary>Writes the log's last lines into the text that is called "DebugLog".</summary>
public sealed class DebugLogConnector : Component
{
    private const string TextName = "DebugLog";
    private const int MostLines = 500;

    private static readonly Queue<string> _lines = [];
    private static string _text = "";
    private static bool _isNew;

    /// <summary>Lines that this causes itself would never end. Other threads go on meanwhile.</summary>
    [ThreadStatic]
    private static bool _isWriting;

    public void LogHandler(string text, string stackTrace, LogLevel type)
    {
        _lines.Enqueue(text);
        while (_lines.Count > MostLines)
            _lines.Dequeue();
        _isNew = true;
    }

    public static void LogClear() => Begin(TextName);

    public static void LogAllClear() => Begin();

    protected override void OnCreated() => Log.Written += Hear;

    protected override void OnDestroyed() => Log.Written -= Hear;

    protected override void OnLateUpdate()
    {
        if (_isNew)
            (_text, _isNew) = (string.Join('\n', _lines), false);
        _isWriting = true;
        // Whoever shows the log may have come just now.
        foreach (var label in Components.All<TextElement>().Cast<TextElement>().Where(label => label.SceneObject.Name == TextName))
            label.Text = _text;
        _isWriting = false;
    }

    private static void Begin(params string[] lines)
    {
        _lines.Clear();
        foreach (var line in lines)
            _lines.Enqueue(line);
        _isNew = true;
    }

    /// <summary>Lines come from any thread.</summary>
    private void Hear(LogLevel level, string line)
    {
        if (!_isWriting)
            MainThread.Post(() => LogHandler(line, "", level));
    }
}
