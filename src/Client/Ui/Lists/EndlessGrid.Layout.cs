namespace Qel.Client.Gfx;

/// <summary>Where the items stand.</summary>
public partial class EndlessGrid
{
    private Vector2 _itemArea;

    /// <summary>Makes an item. One more copy, which is never seen, gives them all their size.</summary>
    public required SceneTemplate ItemPrototype { get; init; }

    /// <summary>Items in each row of a vertical grid.</summary>
    public int MaxElementX { get; init; } = 1;

    /// <summary>Items in each column of a horizontal grid. A change shows with the next number of items.</summary>
    public int MaxElementY { get; set; } = 1;

    /// <summary>Space before the first item.</summary>
    public Vector2 Padding { get; init; }

    /// <summary>Space after the last item.</summary>
    public Vector2 PaddingEnd { get; init; }

    public Vector2 Spacing { get; init; }

    /// <summary>Upper left, upper centre or middle left; with others the items keep their own anchors.</summary>
    public Anchor ChildAlignment { get; init; }

    /// <summary>The list has no end: listeners map the index to their data.</summary>
    public bool Loop { get; init; }

    /// <summary>Items are as wide as the view, for lists of rows.</summary>
    public bool FillsWidth { get; init; }

    private Vector2 Pitch => _itemArea + Spacing;

    private void MeasureItem()
    {
        var item = CreateItem("Template");
        if (item.SceneObject.Get<Element>() is { } element)
            Layouts.Rebuild(element);
        _itemArea = item.Size;
        item.SceneObject.SetActive(false);
    }

    private Rect CreateItem(string name)
    {
        var item = ItemPrototype.Create(Content.SceneObject);
        item.Name = name;
        return (Rect)item.Transform;
    }

    private void PlaceItem(Rect item, int index)
    {
        var (along, across) = (index / Line, index % Line);
        var place = IsVertical ? new Vector2(Pitch.X * across, -Pitch.Y * along) : new Vector2(Pitch.X * along, -Pitch.Y * across);
        if (IsVertical && ChildAlignment == Anchor.UpperCenter)
            place.X -= Pitch.X * (Line - 1) * 0.5f;
        if (!IsVertical && ChildAlignment == Anchor.MiddleLeft)
            place += new Vector2(Pitch.X, -Pitch.Y) * ((Line - 1) * 0.5f);

        if (ChildAlignment is Anchor.UpperLeft or Anchor.UpperCenter)
            item.AnchorMin = item.AnchorMax = item.Pivot = ChildAlignment.Point();
        if (FillsWidth)
            (item.AnchorMin, item.AnchorMax, item.SizeDelta) = (new(0, 1), Vector2.One, new(0, _itemArea.Y));
        item.AnchoredPosition = place + new Vector2(Padding.X, -Padding.Y);
    }
}

/// <summary>A grid whose items are all of one kind.</summary>
public sealed class EndlessGrid<TItem> : EndlessGrid where TItem : Element
{
    /// <param name="make">Makes an item.</param>
    /// <param name="show">Lets an item show the data of an index.</param>
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public EndlessGrid(Func<TItem> make, Action<TItem, int> show)
    {
        ItemPrototype = new Template<TItem>(make);
        OnUpdateItem.AddListener((index, item) => show(item.Get<TItem>()!, index)); // the template has made it
    }
}
