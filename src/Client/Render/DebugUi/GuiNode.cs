namespace Qel.Client.Gfx;

/// <summary>A place of a tool's picture: what stands there, and what has been done with it since the last pass.</summary>
/// <param name="element">What is seen.</param>
/// <param name="inside">Where its parts hang.</param>
public sealed class GuiNode(Element element, Element inside)
{
    private readonly List<GuiNode> _parts = [];
    private string _kind = "";
    private int _next;

    public GuiNode(Element element) : this(element, element)
    {
    }

    public Element Element => element;

    internal object? Input { get; set; }

    internal object? TakeInput()
    {
        var input = Input;
        Input = null;
        return input;
    }

    internal GuiNode Take(string kind, Func<Element, Element> make, Action<GuiNode>? listen = null) => Take(
        kind, parent => make(parent) is var made ? (made, made) : default, listen);

    /// <summary>The next part if it is of that kind; else the first one further on, so that it outlives those before it.</summary>
    internal GuiNode Take(string kind, Func<Element, (Element Element, Element Inside)> make, Action<GuiNode>? listen = null)
    {
        var place = _parts.FindIndex(_next, part => part._kind == kind);
        var node = place < 0 ? null : _parts[place];
        if (node is null)
        {
            var (made, within) = make(inside);
            node = new(made, within) { _kind = kind };
            listen?.Invoke(node);
        }
        else
        {
            _parts.RemoveAt(place);
        }

        _parts.Insert(_next, node);
        if (node.Element.SceneObject.SiblingIndex != _next)
            node.Element.SceneObject.SiblingIndex = _next;
        _next++;
        return node;
    }

    /// <summary>What nobody has asked for in this pass goes.</summary>
    internal void End()
    {
        foreach (var part in _parts.Skip(_next))
            part.Element.SceneObject.DestroyNow();
        _parts.RemoveRange(_next, _parts.Count - _next);
        _next = 0;
    }
}
