namespace Qel.Client.App;

/// <summary>Few products of one size, each with a place of its own for as long as they are shown.</summary>
internal class OfferShelf : ScrollView
{
    private readonly Engine.Grid _places;

    public OfferShelf(int columns = 2)
    {
        Content = _places = new Engine.Grid { Columns = columns, Spacing = new(8, 8), Align = Anchor.UpperCenter };
        VerticalBar = new OvScrollBar();
        if (Viewport is Crop crop)
            crop.Padding = new Border(-10, -10, -10, -4); // marks and ink stand over the places
    }

    private float Pitch => _places.CellSize.Y + _places.Spacing.Y;

    public void Clear()
    {
        foreach (var place in _places.SceneObject.Children.ToArray())
            place.DestroyNow();
    }

    public void Put(Element product)
    {
        _places.CellSize = new(product.Width, product.Height);
        _places.Add(product);
    }

    /// <summary>Brings a product to the upper edge, as far as there is more below it.</summary>
    public void Focus(int index)
    {
        var rows = (_places.SceneObject.Children.Count + _places.Columns - 1) / _places.Columns;
        var hidden = rows * Pitch - Height;
        if (hidden > 0)
            VerticalPosition = Math.Clamp(1 - index / _places.Columns * Pitch / hidden, 0, 1);
    }
}
