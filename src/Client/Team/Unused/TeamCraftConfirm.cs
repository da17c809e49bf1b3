/*
 * Shows the chosen cards once more before they are used, with three empty frames below them. Init
 * passes the cards to the material view and makes the frames.
 */
using SelectCardData = Qel.Client.App.TeamCraftMaterialSelector.SelectCardData;

namespace Qel.Client.App;

/// <summary>The cards that are about to be used up, above places for what comes of them.</summary>
public sealed class TeamCraftConfirm : DialogContents
{
    /// <summary>
    /// How many frames are made, whatever the cards are.
    /// </summary>
    private const int Items = 3;

    private readonly TeamCraftMaterialView _teamCraftMaterialView = new();
    private readonly Template<ItemUI> _itemIcon = new(static () => new ItemUI { Width = 72, Height = 72, Back = Art.Hollow });
    private readonly Row _itemIconRoot = new() { Gap = 16, Height = 72 };

    public TeamCraftConfirm() =>
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Width = 940, Gap = 16,
            Align = Align.Center, Children = [_teamCraftMaterialView, _itemIconRoot],
        };

    public void Init(SelectCardData[] selectCardData)
    {
        _teamCraftMaterialView.Init(selectCardData);
        // Each call adds three more to the row, so Init belongs to a new window and is called
        // once.
        for (var i = 0; i < Items; i++)
            _itemIcon.Create(_itemIconRoot.SceneObject);
    }
}
