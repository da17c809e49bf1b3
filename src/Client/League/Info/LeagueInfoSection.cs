/*
 * Stacks a heading row, an icon beside a title, above the elements that are passed in, all in one
 * padded column, so that hiding the section also hides its heading.
 */
namespace Qel.Client.App;

/// <summary>A part of a league's information, under its heading.</summary>
internal sealed class LeagueInfoSection : Column
{
    public LeagueInfoSection(Sprite icon, string title, params IReadOnlyList<Element> parts)
    {
        Back = Art.Hollow;
        Padding = new Border(24, 20, 24, 14);
        Gap = 8;
        Align = Align.Center;
        Children =
        [
            new Row
            {
                Gap = 8, Height = 36, Align = Align.Center,
                Children = [new Image(icon) { Width = 36, Height = 36 }, new Label(title) { Font = Fonts.Strong }],
            },
            .. parts,
        ];
    }
}
