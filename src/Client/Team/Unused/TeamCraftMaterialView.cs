/*
 * Lays out the chosen copies one by one in ten places and shows their number below. Init makes the
 * places and passes the choice to SetSelectCardDatas, which can be called again whenever the
 * choice changes. Subclasses can put more elements below and override both methods.
 */
using SelectCardData = Qel.Client.App.TeamCraftMaterialSelector.SelectCardData;

namespace Qel.Client.App;

/// <summary>Up to ten copies of cards side by side, with their number.</summary>
public class TeamCraftMaterialView : QelElement
{
    private const int Most = 10;

    private readonly List<TeamCraftMaterialIcon> _craftMaterialIconList = [];

    /// <param name="further">Stands below.</param>
    public TeamCraftMaterialView(params IReadOnlyList<Element> further) => Layout = new Column
    {
        Gap = 8, Align = Align.Center,
        Children = [MaterialIconRoot, new Row { Gap = 2, Align = Align.End, Children = [LeftSelectCount, RightSelectCount] }, .. further],
    };

    /// <summary>
    /// Used only in Init, so another template that is given when the view is created still takes
    /// effect.
    /// </summary>
    public Template<TeamCraftMaterialIcon> MaterialIcon { get; init; } = new(() => new TeamCraftMaterialIcon());

    public Row MaterialIconRoot { get; } = new() { Gap = 4, Height = 94 };

    public Label LeftSelectCount { get; } = new() { Font = Fonts.Head };

    public Label RightSelectCount { get; } = new() { Font = Fonts.Strong };

    /// <summary>
    /// The choice as it was given, including copies for which there is no place.
    /// </summary>
    public SelectCardData[] SelectCardDatas { get; private set; } = [];

    public virtual void Init(SelectCardData[]? selectCardData)
    {
        // Only makes what is missing, so a second Init adds no more places.
        while (_craftMaterialIconList.Count < Most)
            _craftMaterialIconList.Add(MaterialIcon.Create(MaterialIconRoot.SceneObject));
        SetSelectCardDatas(selectCardData ?? []);
    }

    /// <summary>What goes beyond the places isn't shown.</summary>
    public virtual void SetSelectCardDatas(SelectCardData[] selectCardDatas)
    {
        SelectCardDatas = selectCardDatas;
        // Turns numbers into single copies: 7 of one card and 6 of another give seven of the first
        // and three of the second. Each number is limited to 0 to 10 before the cast, so a huge
        // one can't overflow and a negative one can't make Repeat throw.
        long[] cards = [.. selectCardDatas.SelectMany(card => Enumerable.Repeat(card.Id, (int)Math.Clamp(card.Count, 0, Most))).Take(Most)];
        for (var i = 0; i < _craftMaterialIconList.Count; i++)
        {
            // Places beyond the copies hide their card, which may be left from an earlier choice.
            _craftMaterialIconList[i].Icon.IsShown = i < cards.Length;
            if (i < cards.Length)
                _craftMaterialIconList[i].Icon.Set(cards[i], 1, 1, 1);
        }

        (LeftSelectCount.Text, RightSelectCount.Text) = ($"{cards.Length}", $"/{Most}");
    }
}
