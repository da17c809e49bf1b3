/*
 * Shows a board with three rows of buttons in their looks, sizes and states, and a label below
 * that answers some of them. The coloured buttons of the first row and the long press write to
 * that label through captured lambdas; the rest are there for their looks and their feel. Line
 * arranges a row, Plain makes the answering buttons, and LevelUp makes the one that invites a
 * press.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>All buttons, to be pressed.</summary>
internal static class ButtonsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Created before the buttons because their lambdas capture it. The same object is also the
        // last child of the column, so setting its Text shows up on the page.
        var said = new Label("…") { Font = Fonts.Caption };
        var news = new CommonBatch();
        // The badge gets its count of 3 before it becomes a child of the mission button.
        news.ForceSetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Number, 3);
        yield return Toolkit.MakePage("Buttons", new Board(Sample.Of("ボタン", "Buttons"))
        {
            Width = 1080, Height = 560,
            Page = new Column
            {
                Gap = 24, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    Line(
                        Plain(Sample.Of("けってい", "Confirm"), ButtonLook.Gold, "gold: go on, pay"),
                        Plain(Sample.Of("くわしく", "Details"), ButtonLook.Sky, "sky: another way"),
                        Plain(Sample.Of("やめる", "Stop"), ButtonLook.Milk, "milk: back, close, later"),
                        Plain(Sample.Of("けす", "Delete"), ButtonLook.Berry, "berry: something will be lost"),
                        Plain(Sample.Of("受けとる", "Claim"), ButtonLook.Leaf, "leaf: get, claim, grow")),
                    Line(
                        new OvButton(Sample.Of("コピー", "Copy"), ButtonLook.Sky) { Icon = Art.IconCopy, Height = 52 },
                        new OvButton(Sample.Of("まだ", "Not yet"), ButtonLook.Gold)
                        {
                            Icon = Art.IconLock, Height = 52, Interactable = false,
                        },
                        new OvButton(Art.IconMission, ButtonLook.RoundGold) { Children = [news] },
                        new OvButton(Art.IconGear, ButtonLook.RoundSky),
                        new OvButton(Art.IconPlus, ButtonLook.RoundLeaf),
                        new OvButton(Art.IconCross, ButtonLook.RoundMilk)),
                    Line(
                        LevelUp(),
                        new OvButton(Sample.Of("ながおし", "Hold me"), ButtonLook.Sky)
                        {
                            Width = 220, Height = 84, onLongPress = () => said.Text = "a long press",
                        }),
                    said,
                ],
            },
        });

        // A local function rather than a method, since it needs the label of this very page.
        // Pressing replaces the earlier text, so the label holds the latest meaning. The fixed
        // width keeps the five buttons equal, however long their names are in either language.
        OvButton Plain(string name, ButtonLook look, string meaning) =>
            new(name, look, () => said.Text = meaning) { Width = 180 };
    }

    /// <summary>
    /// Centres the buttons across the row, so round ones and flat ones of different heights share a
    /// middle line.
    /// </summary>
    private static Row Line(params Element[] buttons) => new() { Gap = 16, Align = Align.Center, Children = buttons };

    /// <summary>It hops, which only one thing on a screen may do.</summary>
    private static OvButton LevelUp() => new(ButtonLook.Leaf)
    {
        Width = 320, Height = 84, States = ButtonStates.Inviting,
        Contents = new Column
        {
            Align = Align.Center,
            Children =
            [
                new Label(Sample.Of("レベルアップ", "Level up")) { Font = Fonts.Label },
                new Row
                {
                    Gap = 4,
                    Children = [new Image(Art.IconCoin) { Width = 26, Height = 26 }, new Label("1,000") { Font = Fonts.Tag }],
                },
            ],
        },
    };
}
