/*
 * Lays out what a purchase brings as a grid with one ShopDialogItem for each item, and puts the
 * product's notes below it.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>All that a purchase brings, before the player agrees to it.</summary>
public sealed class ShopDialogItemList : DialogContents
{
    private const int MostColumns = 5;

    public ShopDialogItemList(IReadOnlyList<ItemModel> items, ShopProductInfo product) => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Center,
        Children =
        [
            new Engine.Grid
            {
                // The grid is as wide as its items need, up to the limit: 3 items make 3 columns,
                // 7 make rows of 5 and 2, and an empty list still gets 1.
                Back = Art.Glade, Padding = new Border(26, 0, 26, 16), MinSize = new(420, 0),
                Columns = Math.Clamp(items.Count, 1, MostColumns), CellSize = new(156, 196),
                Spacing = new(16, 8), Align = Anchor.MiddleCenter,
                Children = [.. items.Select(item => new ShopDialogItem(item))],
            },
            new ProductNotes(product),
        ],
    };
}
