/*
 * Builds one board with three tabs, each showing a different way to list things. Ranking is an
 * endless grid whose rows are filled by index, Chat is a scroll view that picks between two entry
 * heights by template number, and Book keeps six images and swaps their sprites when a page is
 * turned. RankRow and ChatEntry are the rows for the first two, and both take their names from the
 * shared Names list by remainder, so the names repeat.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Lists under tabs: a ranking, a chat whose entries have their own heights, and pages to turn.</summary>
internal static class ListsPage
{
    /// <summary>
    /// The number of images on one page of the book. It sizes the array and bounds both loops, and
    /// with three columns it gives two rows.
    /// </summary>
    private const int Places = 6;

    /// <summary>
    /// Builds a new array on each read, so the texts come from Sample.Of at that moment. Callers
    /// take the index modulo its length, which keeps any non-negative index in range.
    /// </summary>
    private static string[] Names =>
    [
        Sample.Of("アオイ", "Aoi"), Sample.Of("もりのクマ", "Forest Bear"), "Luna",
        Sample.Of("ハチミツ", "Honey"), "Hero", Sample.Of("きのこ博士", "Dr Mushroom"),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("Lists", new Board(Sample.Of("リスト", "Lists"))
        {
            Width = 980, Height = 640,
            Page = new TabListManager
            {
                Pages =
                [
                    (Sample.Of("ランキング", "Ranking"), Ranking()),
                    (Sample.Of("チャット", "Chat"), Chat()),
                    (Sample.Of("ずかん", "Picture book"), Book()),
                ],
            },
        });
    }

    private static EndlessGrid<RankRow> Ranking() => new(() => new RankRow(), (row, index) => row.Show(index))
    {
        MaxItemCount = 10_000, FillsWidth = true, Spacing = new(0, 8),
    };

    private static Column Chat()
    {
        var view = new FreeSizeScrollView { VerticalBar = new OvScrollBar() };
        view.SetItemSpace(new(0, 10));
        view.SetAutoScrollBottom(true);
        view.SetMaxItemNum(200);
        // The number is the key that AddItem refers to: 0 makes entries 64 high, 1 makes entries
        // 118 high. Both must be registered before the first AddItem below. ChatEntry picks its
        // text by height, so these heights also decide what is said.
        view.RegisterTemplateObj(0, new Template<ChatEntry>(() => new ChatEntry(64)));
        view.RegisterTemplateObj(1, new Template<ChatEntry>(() => new ChatEntry(118)));
        view.CallbackDisplay = (id, _, entry, isSame) =>
        {
            // An entry that still shows the same item keeps its text; only one that is given a
            // different item is written anew.
            if (!isSame)
                entry.Get<ChatEntry>()!.Show(id); // made from the templates above
        };
        // Integer arithmetic turns i = 0, 1, 2 into templates 0, 0, 1, and so on, so every third
        // entry is a tall one: ten of the thirty. The Send button adds template 0 only.
        for (var i = 0; i < 30; i++)
            view.AddItem(i % 3 / 2);
        return new Column
        {
            Gap = 8, Align = Align.Stretch,
            Children = [view, new OvButton(Sample.Of("おくる", "Send"), ButtonLook.Gold, () => view.AddItem(0)) { Height = 52, Width = 160 }],
        };
    }

    private static ListScroller Book()
    {
        // The same array is handed to the grid and captured by the page callback, so turning a
        // page changes sprites and makes no new images.
        var figures = new Image[Places];
        for (var i = 0; i < Places; i++)
            figures[i] = new Image { Width = 128, Height = 160, IsTarget = true };
        var scroller = new ListScroller
        {
            Sheet = new Engine.Grid
            {
                CellSize = new(128, 160), Spacing = new(32, 16), Columns = 3,
                Align = Anchor.MiddleCenter, Children = figures,
            },
        };
        // A page starts two pictures after the one before it, which is why the count is half the
        // number of figures. Page 0 shows pictures 0 to 5 and page 1 shows 2 to 7, so four of them
        // carry over.
        scroller.Init(CardCell.Figures.Length / 2, page =>
        {
            for (var i = 0; i < Places; i++)
                figures[i].Sprite = CardCell.PictureOf(page * 2 + i);
        });
        return scroller;
    }

    /// <summary>
    /// A row made once and refilled through Show; everything that depends on the index is set
    /// there, so nothing is left over from an earlier place.
    /// </summary>
    private sealed class RankRow : Row
    {
        private readonly Label _rank = new() { Font = Fonts.Head, Width = 110 };
        private readonly PlainLabel _name = new() { Font = Fonts.Strong, Grow = 1 };
        private readonly Label _score = new() { Font = Fonts.Strong };

        public RankRow()
        {
            Height = 68;
            Back = Art.Slip;
            Padding = new Border(22, 8);
            Gap = 8;
            Align = Align.Center;
            Children = [_rank, _name, new Image(Art.IconCrown) { Width = 40, Height = 40 }, _score];
        }

        /// <summary>
        /// Index 0 gives place 1 with 30,000 points, and each place below has three fewer. The last
        /// of the 10,000 rows, index 9,999, still has 3, so the score stays above zero; a longer
        /// list would go below it.
        /// </summary>
        public void Show(int index) =>
            (_rank.Text, _name.Text, _score.Text) = ($"{index + 1}", Names[index % Names.Length], $"{30_000 - index * 3}");
    }

    private sealed class ChatEntry : Row
    {
        private readonly Label _text = new() { Font = Fonts.Body, Grow = 1, Wraps = true };

        public ChatEntry(float height)
        {
            Width = 780;
            Height = height;
            Back = Art.Balloon;
            Padding = new Border(22, 8);
            Align = Align.Center;
            Children = [_text];
        }

        /// <summary>
        /// The height stands in for the template number: at 118 the entry gets the two-line text,
        /// at 64 the greeting with its id. Id 7 with six names takes the name at index 1.
        /// </summary>
        public void Show(long id) => _text.Text = $"{Names[id % Names.Length]}: " + (Height > 100
            ? Sample.Of("さっきの バトル みた？\nはしの まえで みつばちが がんばったよ！", "Did you see that battle?\nThe bee at the bridge was great!")
            : Sample.Of("こんにちは！", "Hello!") + $" ({id})");
    }
}
