namespace Qel.Client.App;

/// <summary>Sets texts and makes their labels as large as they need.</summary>
public static class TextLabelExtentions
{
    /// <summary>Answers the width of the text on one line.</summary>
    public static float SetTextAutoLength(this TextElement label, string? text)
    {
        label.Text = text;
        return label.Width = label.PreferredWidth;
    }

    public static float SetTextAutoLengthLines(this TextElement label, string? text)
    {
        var width = label.SetTextAutoLength(text);
        label.Height = label.PreferredHeight;
        return width;
    }

    public static void NullCheckAndSetText(this TextElement? label, string? text)
    {
        if (label.IsAlive())
            label.Text = text;
    }
}
