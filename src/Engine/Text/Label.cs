namespace Qel.Engine;

/// <summary>A text, which may hold tags for size, colour and slant.</summary>
public class Label : TextElement
{
    public Label()
    {
    }

    public Label(string text) => Text = text;

    protected override bool HasTags => true;
}
