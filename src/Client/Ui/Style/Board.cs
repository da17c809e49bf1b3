namespace Qel.Client;

/// <summary>A window that belongs to a screen: a board with a title and a page to lay out on.</summary>
public sealed class Board : Element
{
    private readonly TitleRibbon _title;

    public Board(string title = "") : this(title, WindowLook.Common)
    {
    }

    public Board(string title, WindowLook look)
    {
        _title = new TitleRibbon(look, title);
        SceneObject.Add(new Image(look.Frame) { IsTarget = true });
        Add(_title);
    }

    public string Title { get => _title.Text; set => _title.Text = value; }

    /// <summary>What stands on the page. It covers the free part.</summary>
    public Element Page
    {
        init
        {
            value.Stretch = Title.Length > 0 ? WindowLook.Page : new Border(30, 34, 30, 26);
            Add(value);
            _title.SceneObject.SetAsLastSibling();
        }
    }
}
