namespace Qel.Client.App;

/// <summary>Makes the nodes of a menu.</summary>
public sealed class DebugMenuButtonListTreeMaker
{
    /// <summary>Shows its children.</summary>
    public DebugMenuButtonListTree Branch(string title)
    {
        var node = new DebugMenuButtonListTree { Title = title };
        node.Func = node.ShowList;
        return node;
    }

    /// <summary>Does something in each pass while it is open.</summary>
    public DebugMenuButtonListTree Execute(string title, Action action) => new() { Title = title, Func = action };

    /// <summary>Does something once for each click.</summary>
    public DebugMenuButtonListTree ExecuteOnce(string title, Action action) => new() { Title = title, Func = action, Once = true };
}

public static class DebugMenuButtonListTreeExtensions
{
    /// <summary>Hangs children below a node, so that a tree is written as one expression.</summary>
    public static DebugMenuButtonListTree List(this DebugMenuButtonListTree node, params DebugMenuButtonListTree[] children)
    {
        node.List = children;
        return node;
    }
}
