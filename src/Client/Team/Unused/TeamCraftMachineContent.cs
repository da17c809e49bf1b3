/*
 * Draws one machine as a slip with a gear and a name, the same for each row, as nothing about a
 * machine is passed in.
 */
namespace Qel.Client.App;

/// <summary>A row of that list.</summary>
public sealed class TeamCraftMachineContent : QelElement
{
    public TeamCraftMachineContent()
    {
        Height = 84;
        With = [new Image(Art.Slip)];
        Children = [new Row
        {
            Stretch = new Border(18, 6), Gap = 8, Align = Align.Center,
            Children = [new Image(Art.IconGear) { Width = 52, Height = 52 }, new Label(Words.Of("クラフトマシン")) { Font = Fonts.Strong }],
        }];
    }
}
