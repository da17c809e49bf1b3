using System.Text;

namespace Qel.Client.App;

/// <summary>Writes the log's last lines into the text that is called "DebugLog".</summary>
public sealed class DebugLogConnector : Component
{
    private const string TextName = "DebugLog";
    private const int MostLines = 500;

    private readonly Queue<string> _lines = [];
    private bool _isNew;
    private bool _isWriting;

    public void LogHandler(string text, string stackTrace, LogLevel type)
    {
        _lines.Enqueue(text);
        while (_lines.Count > MostLines)
            _lines.Dequeue();
        _isNew = true;
    }

    public static void LogClear() => Write(TextName);

    public static void LogAllClear() => Write("");

    protected override void OnCreated() => Log.Written += Hear;

    protected override void OnDestroyed() => Log.Written -= Hear;

    protected override void OnLateUpdate()
    {
        if (!_isNew)
            return;

        (_isNew, _isWriting) = (false, true);
        Write(new StringBuilder().AppendJoin('\n', _lines).ToString());
        _isWriting = false;
    }

    private static void Write(string text)
    {
        foreach (var label in Components.All<TextElement>().Cast<TextElement>().Where(label => label.SceneObject.Name == TextName))
            label.Text = text;
    }

    /// <summary>Lines come from any thread. Those that this causes itself would never end.</summary>
    private void Hear(LogLevel level, string line)
    {
        if (!_isWriting)
            MainThread.Post(() => LogHandler(line, "", level));
    }
}
