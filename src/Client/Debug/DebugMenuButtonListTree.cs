namespace Qel.Client.App;

/// <summary>A node of the developers' menu. An open branch shows its children as buttons, and the open child beside itself.</summary>
public sealed class DebugMenuButtonListTree
{
    private const int None = -1;

    private int _child = None;

    public bool Enable { get; private set; }

    public float DrawWidth { get; set; } = 250;

    public float ButtonHeight { get; set; } = 30;

    public string Title { get; set; } = "";

    /// <summary>What it shows or does while it is open.</summary>
    public Action? Func { get; set; }

    /// <summary>It closes after one pass.</summary>
    public bool Once { get; set; }

    public DebugMenuButtonListTree[] List { get; set; } = [];

    /// <summary>Draws the node, and its open child after it.</summary>
    /// <param name="window">The window that it is drawn in. It makes no difference.</param>
    public void Update(int window)
    {
        var isClosed = false;
        DebugGui.Vertical(
            () =>
            {
                DebugGui.Label(Title + "    >>");
                DebugGui.ScrollView(() => Func?.Invoke(), Screen.Size.Y * 0.6f);
                isClosed = DebugGui.Button("Close");
            },
            hasBox: true, DrawWidth);
        Toggle(isClosed);
        ChildUpdate(window);
    }

    public void ShowList()
    {
        for (var i = 0; i < List.Length; i++)
        {
            var child = List[i];
            if (child.Toggle(DebugGui.Button(child.Title, ButtonHeight)))
                ActiveSingleChild(i);
        }
    }

    /// <summary>Also closes what has had its one pass.</summary>
    /// <returns>The flag.</returns>
    public bool Toggle(bool flag)
    {
        if (Once && Enable)
            (Enable, _child) = (false, None);
        if (!flag)
            return false;

        if (Enable)
            _child = None;
        Enable = !Enable;
        return true;
    }

    public void ActiveSingleChild(int index)
    {
        for (var i = 0; i < List.Length; i++)
            List[i].Enable = i == index;
        _child = index;
    }

    private void ChildUpdate(int window)
    {
        if (_child == None)
            return;

        if (List[_child].Enable)
            List[_child].Update(window);
        else
            _child = None;
    }
}
