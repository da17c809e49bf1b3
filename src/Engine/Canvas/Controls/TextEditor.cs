using System.Globalization;

namespace Qel.Engine;

/// <summary>A text with a caret and a selection, as keys change them. It steps over whole signs, however they are stored.</summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>The character before which typed text goes.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret itself where nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string SelectedText => Text[Start..End];

    /// <summary>Replaces everything; the caret goes to the end.</summary>
    public void Reset(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    /// <summary>Puts text in the place of the selection.</summary>
    public void Insert(string text)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(End));
        Caret = Anchor = start + text.Length;
    }

    /// <summary>Removes the selection, or the sign before or after the caret.</summary>
    public void Erase(bool forward)
    {
        if (!HasSelection)
            Anchor = forward ? Next(Caret) : Previous(Caret);
        Insert("");
    }

    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    /// <summary>One sign on; without selecting, a selection collapses to its end.</summary>
    public void Step(bool forward, bool selects)
    {
        if (HasSelection && !selects)
            MoveTo(forward ? End : Start);
        else
            MoveTo(forward ? Next(Caret) : Previous(Caret), selects);
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    private int Next(int place) =>
        place >= Text.Length ? Text.Length : place + StringInfo.GetNextTextElementLength(Text, place);

    private int Previous(int place)
    {
        var (before, at) = (0, 0);
        while (at < place)
            (before, at) = (at, Next(at));
        return before;
    }
}
