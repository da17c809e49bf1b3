/*
 * Lays out a canvas with two rows of buttons, the first for the looks with plain text, the second
 * for icons, a fixed height, a disabled state and contents of several parts. None of the buttons
 * is given an action here, so a press shows only what the button does by itself. The whole tree is
 * written as one nested initializer, and Build hands out the object of its canvas.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>All buttons, to be pressed.</summary>
internal static class ButtonsPage
{
    /// <summary>
    /// Being an iterator, it creates nothing until the result is enumerated, and each enumeration
    /// creates a new canvas.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        // Unlike the pages that go through Toolkit.MakePage, this one makes its own canvas with a
        // CanvasScaler and does not call Toolkit.Start. A button that opens a dialog would need
        // that call first.
        yield return new Canvas
        {
            Name = "Buttons",
            With = [new CanvasScaler()],
            Children =
            [
                new Image(Inks.Paper) { Stretch = 0 },
                new Column
                {
                    Stretch = 60, Gap = 16, Align = Align.Start,
                    Children =
                    [
                        new Row
                        {
                            // Five buttons of 180 and four gaps of 12 take 948 in width, or 1068
                            // with the column's border of 60 on both sides. A sixth would add 192.
                            Gap = 12,
                            Children =
                            [
                                new OvButton("けってい", ButtonLook.Gold) { Width = 180 },
                                new OvButton("くわしく", ButtonLook.Sky) { Width = 180 },
                                new OvButton("やめる", ButtonLook.Milk) { Width = 180 },
                                new OvButton("けす", ButtonLook.Berry) { Width = 180 },
                                new OvButton("うけとる", ButtonLook.Leaf) { Width = 180 },
                            ],
                        },
                        new Row
                        {
                            Gap = 12, Align = Align.Center,
                            Children =
                            [
                                new OvButton("コピー", ButtonLook.Sky) { Icon = Art.IconCopy, Height = 52 },
                                new OvButton("まだ", ButtonLook.Gold) { Icon = Art.IconLock, Height = 52, Interactable = false },
                                new OvButton(Art.IconCross, ButtonLook.RoundMilk),
                                new OvButton(Art.IconGear, ButtonLook.RoundSky),
                                new OvButton(ButtonLook.Leaf)
                                {
                                    Width = 300, Height = 84, States = ButtonStates.Inviting,
                                    Contents = new Column
                                    {
                                        Align = Align.Center,
                                        Children =
                                        [
                                            new Label("レベルアップ") { Font = Fonts.Label },
                                            new Row { Gap = 4, Children = [new Image(Art.IconCoin) { Width = 26, Height = 26 }, new Label("1,000") { Font = Fonts.Tag }] },
                                        ],
                                    },
                                },
                            ],
                        },
                    ],
                },
            ],
        }.SceneObject;
    }
}
