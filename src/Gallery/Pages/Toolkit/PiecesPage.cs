/*
 * Builds a page of small parts and, beside it, a plain dialog window that the page's button opens.
 * Build yields two scene objects: the page, then the window's own. Tabs ties a row of marks to a
 * tab list, Choice makes three rows of which one is chosen through a shared toggle group, and
 * Gauges shows one gauge for each direction. AskTwice uses the window that Build made, which the
 * button's lambda captures.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Small parts for rows and tabs, gauges that grow every way, and the plain window.</summary>
internal static class PiecesPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Created before the page because the button captures it. Its sorting order is taken from
        // the manager's table for App dialogs, so it lies at the level where those begin.
        var window = new DialogSimple { SortingOrder = DialogManager.MinSortOrder[DialogManager.DialogType.App] };
        yield return Toolkit.MakePage("Pieces", new Board(Sample.Of("こもの", "Small things"))
        {
            Width = 1040, Height = 640,
            Page = new Row
            {
                Gap = 24, Align = Align.Stretch,
                Children =
                [
                    Tabs(),
                    new Column
                    {
                        Gap = 16, Width = 400, Align = Align.Stretch,
                        Children =
                        [
                            Choice(),
                            Gauges(),
                            new OvButton("Two questions", ButtonLook.Sky, () => AskTwice(window)) { Height = 68 },
                        ],
                    },
                ],
            },
        });
        // The window is no child of the page, so its scene object must be handed out as well for
        // the caller to have it.
        yield return window.SceneObject;
    }

    /// <summary>The marks below follow the tabs.</summary>
    private static Column Tabs()
    {
        var tabs = new TabListManager
        {
            Pages =
            [
                ("N", Note(Sample.Of("カード 120", "120 cards"))),
                ("SR", Note(Sample.Of("カード 36", "36 cards"))),
                ("HR", Note(Sample.Of("カード 8", "8 cards"))),
            ],
        };
        // Counts the tabs after Pages is set, so three pages give three marks and a new page
        // brings its own mark. ToArray matters: the marks are walked again for the labels and used
        // as children, and a lazy query would make different images each time.
        var marks = Enumerable.Range(0, tabs.Count).Select(_ => new Image(Art.Slip) { Height = 52, Grow = 1 }).ToArray();
        // Puts a number on each mark and keeps the labels in the same order, so that image and
        // text at one index belong to the same tab. Without ToArray the labels would not be added
        // until something read the query.
        var texts = marks.Select((mark, i) => mark.Add(new Label($"{i + 1}")
        {
            Stretch = 0, Font = Fonts.Strong, Alignment = Anchor.MiddleCenter,
        })).ToArray();
        return new Column
        {
            Gap = 16, Grow = 1, Align = Align.Stretch,
            Children = [tabs, new Row { Gap = 8, Children = marks }],
            With = [new TabListChangeColor(tabs) { TabImages = marks, TabTexts = texts }],
        };
    }

    private static Label Note(string text) => new(text) { Font = Fonts.Body, Alignment = Anchor.MiddleCenter };

    /// <summary>One of the rows is chosen.</summary>
    private static Column Choice()
    {
        // Shared by all three rows, which is what makes them exclude one another; it is attached
        // to the column returned at the end.
        var group = new ToggleGroup();
        var rows = new[]
        {
            (Art.IconGoldKey, Sample.Of("カギ", "Keys")),
            (Art.IconCrystal, Sample.Of("クリスタル", "Crystals")),
            (Art.IconHeart, Sample.Of("ハート", "Hearts")),
        }.Select((thing, i) =>
        {
            var (icon, name) = (new Image { Width = 44, Height = 44, PreserveAspect = true }, new Label { Font = Fonts.Strong, Grow = 1 });
            var toggle = new OvToggle { Stretch = 0, With = [new Image(Art.Slip) { IsTarget = true }] };
            // Attached to the label's own scene object but listening to the toggle, so the name
            // changes colour when its row is chosen.
            name.SceneObject.Add(new ToggleTextColor(toggle) { Off = Inks.SoftInk, On = Inks.Loss });
            // The toggle comes first among the children and stretches over the row, with icon and
            // name laid over it. The same icon and name are also listed in Images and Texts,
            // through which the row fills them below.
            var row = new CommonListItem
            {
                Height = 60, Images = [icon], Texts = [name], Toggle = toggle, ToggleGroup = group,
                Children = [toggle, new Row { Stretch = new Border(18, 4), Gap = 16, Align = Align.Center, Children = [icon, name] }],
            };
            row.InitImage(thing.Item1);
            // Only index 1, the crystals, starts chosen, so the group begins with exactly one row
            // on.
            row.InitToggle(i == 1);
            row.Texts[0].Text = thing.Item2;
            return row;
        }).ToArray();
        return new Column { Gap = 8, Align = Align.Stretch, Children = rows, With = [group] };
    }

    private static Row Gauges()
    {
        // Relies on the order of the enum: directions before BottomToTop lie flat at 120 by 28,
        // while BottomToTop and those after it stand upright at 28 by 120. A new horizontal
        // direction added at the end would be drawn upright.
        var gauges = Enum.GetValues<QelUIGauge.Direction>().Select(way => new QelUIGauge(Art.GaugeLeaf, 0.6f)
        {
            GaugeDirection = way,
            Width = way < QelUIGauge.Direction.BottomToTop ? 120 : 28,
            Height = way < QelUIGauge.Direction.BottomToTop ? 28 : 120,
        }).ToArray();
        return new Row { Gap = 24, Height = 130, Align = Align.Center, Pack = Align.Center, Children = gauges };
    }

    /// <summary>
    /// Hands both questions to the same window in one click, without waiting for an answer to the
    /// first.
    /// </summary>
    private static void AskTwice(DialogSimple window)
    {
        window.Open(new Dialog.Element(Sample.Of("バトル", "Battle"), Sample.Of("もう一度 たたかいますか？", "Fight once more?")));
        window.Open(new Dialog.Element(Sample.Of("デッキ", "Deck"), Sample.Of("このデッキで いいですか？", "Take this deck?")));
    }
}
