/*
 * Colours images and labels by the current page of the tab manager, once at creation and then at
 * each change it announces.
 */
namespace Qel.Client.App;

/// <summary>Gives pictures and texts the colour that says whether their tab is chosen.</summary>
public sealed class TabListChangeColor(TabListManager tabListManager) : Component
{
    public IReadOnlyList<Image> TabImages { get; init; } = [];

    public Color NormalColor { get; init; } = Color.White;

    public Color SelectColor { get; init; } = Inks.Gold;

    public IReadOnlyList<TextElement> TabTexts { get; init; } = [];

    public Color NormalTextColor { get; init; } = Inks.SoftInk;

    public Color SelectTextColor { get; init; } = Inks.Ink;

    protected override void OnCreated()
    {
        tabListManager.OnChangeTab.AddListener(Show);
        // The listener only hears of later changes, so the page that is already open is shown
        // here.
        Show(tabListManager.Page());
    }

    private void Show(int tab)
    {
        // The two lists are matched to the tab separately and may differ in length. A tab outside
        // a list leaves that whole list in the normal colour.
        for (var i = 0; i < TabImages.Count; i++)
            TabImages[i].Color = i == tab ? SelectColor : NormalColor;
        for (var i = 0; i < TabTexts.Count; i++)
            TabTexts[i].Color = i == tab ? SelectTextColor : NormalTextColor;
    }
}
