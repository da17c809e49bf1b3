namespace Qel.Engine;

/// <summary>A text that is shown as it is. Subclasses reach its signs to move, cut or colour them.</summary>
public class PlainLabel : TextElement
{
    public PlainLabel()
    {
    }

    public PlainLabel(string text) => Text = text;
}
