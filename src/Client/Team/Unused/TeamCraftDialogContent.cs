/*
 * Wraps the card selector in a window's layout and passes the choice in and out.
 */
using SelectCardData = Qel.Client.App.TeamCraftMaterialSelector.SelectCardData;

namespace Qel.Client.App;

/// <summary>A window in which cards are chosen by their numbers.</summary>
public sealed class TeamCraftDialogContent : DialogContents
{
    private readonly TeamCraftMaterialSelector _teamCraftMaterialSelector = new();

    public TeamCraftDialogContent() =>
        Layout = new Column { Padding = WindowLook.PageWithButtons, Align = Align.Stretch, Children = [_teamCraftMaterialSelector] };

    public void Init(SelectCardData[] selectCardDatas) => _teamCraftMaterialSelector.Init(selectCardDatas);

    /// <summary>
    /// This is the selector's own list and not a copy, so a caller who wants to keep it should copy
    /// it first.
    /// </summary>
    public List<SelectCardData> GetSelectCardDatas() => _teamCraftMaterialSelector.GetSelectCardDatas();
}
