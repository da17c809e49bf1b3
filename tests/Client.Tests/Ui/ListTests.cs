/*
 * Exercises scrolling lists: a view with items of different heights, a pager, a set of places that
 * shows things page by page, and a plain scroll view. ShowChat builds the view for the chat tests
 * and records in _shown which id each of its objects displays. PagedThings and Thing are the
 * smallest working versions of a paged list. The tests move things through Hand or direct calls
 * and run steps until the motion has ended before they look at the result.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class ListTests : World
{
    /// <summary>
    /// The id that an object displayed last. Entries are overwritten but not removed, so a test
    /// that wants the visible ids must leave out dead and inactive objects.
    /// </summary>
    private readonly Dictionary<SceneObject, long> _shown = [];

    [Fact]
    public void Items_of_any_height_are_there_wherever_the_view_stands()
    {
        // The limit equals the number of items added, so none is dropped and the ids run from 0 to
        // 499.
        var view = ShowChat(maxItems: 500);
        for (var i = 0; i < 500; i++)
            view.AddItem(i % 2);
        Step();

        var dice = new Random(3);
        for (var i = 0; i < 100; i++)
        {
            var wanted = dice.Next(500);
            view.MoveScrollBar(wanted, smooth: false);
            Step(2);
            var visible = _shown.Where(item => item.Key.IsAlive() && item.Key.IsActive).Select(item => item.Value).ToArray();
            Assert.Equal(visible.Distinct(), visible);
            Assert.Contains(wanted, visible);
            // Three items from 7 to 9 give 9 - 7 + 1 = 3. The count proves this only because
            // duplicates were ruled out above.
            Assert.Equal(visible.Max() - visible.Min() + 1, visible.Length); // none is missing between them
        }
    }

    [Fact]
    public void A_full_list_drops_its_oldest_item_and_follows_the_newest()
    {
        var view = ShowChat(maxItems: 20);
        view.SetAutoScrollBottom(true);
        var dropped = new List<long>();
        view.CallbackPopItem = dropped.Add;
        // Two more than the limit of 20, so ids 0 and 1 have to go, in this order.
        for (var i = 0; i < 22; i++)
            view.AddItem(0);
        Step(2);
        Assert.Equal([0, 1], dropped);
        Assert.True(view.IsScrollBarBottom());
        Assert.Contains(21, _shown.Values);
    }

    [Fact]
    public void A_calm_view_glides_after_each_new_item_unless_somebody_reads_old_ones()
    {
        var view = ShowChat(maxItems: 20, isCalm: true);
        view.SetAutoScrollBottom(true);
        for (var i = 0; i < 30; i++)
        {
            view.AddItem(i % 2);
            Assert.True(view.IsScrollBarBottom());
            Step(3); // it still glides
            Assert.True(view.IsScrollBarBottom());
        }

        // Position 0 is the bottom. It is reached after the glide, while IsScrollBarBottom has to
        // be true from the moment an item is added.
        Step(30);
        Assert.Equal(0, view.VerticalPosition, tolerance: 0.001f);

        // Ids 10 to 29 are left here. The three new items push out 10, 11 and 12 above the reader,
        // yet item 18 must stay at the top.
        view.MoveScrollBar(18, smooth: false);
        Step();
        for (var i = 0; i < 3; i++)
            view.AddItem(1); // and three old ones go
        Step(30);
        Assert.Equal(18, view.GetVisibleTopItem(rangeY: 1));
        Assert.False(view.IsScrollBarBottom());
    }

    [Fact]
    public void A_view_that_begins_anew_shows_the_newest_wherever_it_stood()
    {
        var view = ShowChat(maxItems: 20, isCalm: true);
        view.SetAutoScrollBottom(true);
        Fill();
        Assert.True(view.IsScrollBarBottom());
        view.MoveScrollBar(3, smooth: false);
        Step();
        // The view stood at item 3, away from the bottom. Clearing must make it follow the newest
        // item again, or the second Fill would leave it above.
        view.ClearItemAll();
        Fill();
        Assert.True(view.IsScrollBarBottom());

        void Fill()
        {
            for (var i = 0; i < 20; i++)
                view.AddItem(0);
            Step(2);
        }
    }

    [Fact]
    public void A_view_goes_to_an_item_that_was_just_added()
    {
        var view = ShowChat(maxItems: 100);
        // From here on the caller gives the ids, as the first argument of AddItem. The limit and
        // the template are set again after this call.
        view.Initialize(autoCreateDataId: false);
        view.SetMaxItemNum(100);
        view.RegisterTemplateObj(0, new Template<Panel>(() => new Panel { Width = 300, Height = 40 }));
        for (var i = 0; i < 100; i++)
            view.AddItem(i, 0);
        // No Step comes between adding and moving, so the view must find item 70 before a frame
        // has run.
        view.MoveScrollBar(70, smooth: false);
        Step(2);
        Assert.Equal(70, view.GetVisibleTopItem(rangeY: 1));
        Assert.True(view.IsVisibleTopItem(70));
    }

    [Theory]
    [InlineData(-150, 1)] // to the left: the next page
    [InlineData(150, 4)] // before the first page comes the last
    [InlineData(-90, 0)]
    public void A_long_drag_turns_the_page(float way, int page)
    {
        var pages = new List<int>();
        var scroller = Place(new Canvas { Children = [new ListScroller { Sheet = new Panel(), Width = 800, Height = 400 }] })
            .SceneObject.GetBelow<ListScroller>()!;
        // Five pages are numbered 0 to 4, so one page back from 0 is 4. A drag of 90 is too short
        // to turn the page, one of 150 is enough.
        scroller.Init(5, pages.Add);
        Step(2);
        Hand.Drag(scroller, new(way, 0));
        Step(30);
        Assert.Equal(page, scroller.PageNumber);
        // The last page reported must agree with the property. This also needs at least one report
        // when the page does not turn.
        Assert.Equal(page, pages[^1]);
        // The sheet itself comes back to the middle, whichever page is shown.
        Assert.Equal(0, scroller.Sheet.Transform.LocalPosition.X, tolerance: 1);
    }

    /// <summary>
    /// Twelve things on five places make three pages, and the last one, page 2, holds just 10 and
    /// 11. The unused places must be inactive.
    /// </summary>
    [Theory]
    [InlineData(12, 2, new[] { 10, 11 })]
    [InlineData(4, 0, new[] { 0, 1, 2, 3 })] // nothing to turn: all stand on one page
    public void A_few_places_show_many_things_page_by_page(int things, int page, int[] shown)
    {
        var pages = new PagedThings();
        Place(new Canvas { Children = [pages] });
        var clicked = -1;
        pages.Init(things, id => clicked = id, null);
        Step(2);
        Hand.Drag(pages.IconList[0], new(300, 0)); // before the first page comes the last
        Step(30);
        Assert.Equal(page, pages.PageNumber);
        Assert.Equal(shown, from place in pages.IconList where place.SceneObject.IsActive select ((Thing)place).Id);
        // The second place on page 2 stands for thing 11, so the click must report the id of the
        // thing and not the number of the place.
        Hand.Click(pages.IconList[1]);
        Assert.Equal(shown[1], clicked);
    }

    [Fact]
    public void A_swipe_that_takes_a_thing_along_does_not_choose_it()
    {
        var (pages, clicked) = (new PagedThings(), new List<int>());
        Place(new Canvas { Children = [pages] });
        pages.Init(12, clicked.Add, null);
        Step(2);
        // The drag begins on a thing and takes many small steps. It must turn the page without its
        // release counting as a click on that thing.
        Hand.Drag(pages.IconList[3], new(-120, 0), steps: 20);
        Assert.Empty(clicked);
        Assert.Equal(1, pages.PageNumber);
    }

    [Fact]
    public void A_warning_stands_in_for_an_empty_list()
    {
        var grid = new EndlessGrid<Panel>(() => new Panel { Width = 10, Height = 10 }, (_, _) => { }) { MaxItemCount = 1 };
        var warning = new Panel();
        var check = new NoContentsWarning { Warning = warning.SceneObject, EndlessGrid = grid, CheckIfActive = true };
        Place(new Canvas { Children = [grid, warning, new Panel { With = [check] }] });
        Step();
        Assert.False(warning.SceneObject.IsActive);
        grid.MaxItemCount = 0;
        // Called directly, so the warning has to appear without a Step.
        check.Check();
        Assert.True(warning.SceneObject.IsActive);
    }

    [Fact]
    public void A_view_begins_where_it_is_told_and_can_be_held()
    {
        var part = new Panel { Height = 50, With = [new HitArea()] };
        // The content is 1000 higher than the view, so a drag of 100 is worth about a tenth of the
        // way, far above the tolerance of 0.01.
        var view = new ScrollView
        {
            Width = 300, Height = 300, Content = new Panel { Height = 1300, Children = [part] },
            With = [new HitArea(), new ScrollViewPositionResetter { VerticalPos = 0.5f }],
        };
        Place(new Canvas { Children = [view] });
        Step(3);
        Assert.Equal(0.5f, view.VerticalPosition, tolerance: 0.01f);

        // The hold sits on the part where the drag begins, not on the view, and ends when it is
        // destroyed.
        var hold = part.SceneObject.Add(new PreventScrollEvent());
        Hand.Drag(part, new(0, 100));
        Assert.Equal(0.5f, view.VerticalPosition, tolerance: 0.01f);
        hold.DestroyNow();
        Hand.Drag(part, new(0, 100));
        Assert.NotEqual(0.5f, view.VerticalPosition, tolerance: 0.01f);
    }

    /// <summary>
    /// The limit counts what a reader sees as one sign, not chars: the crown is a surrogate pair,
    /// and the accent belongs to the letter before it. A limit beyond the end keeps the whole text.
    /// </summary>
    [Theory]
    [InlineData("👑👑", 1, "👑")]
    [InlineData("e\u0301a", 1, "e\u0301")]
    [InlineData("ab", 5, "ab")]
    [InlineData("ab", 0, "")]
    public void Texts_are_cut_between_signs(string text, int most, string cut) => Assert.Equal(cut, UIUtil.CutText(text, most));

    /// <summary>
    /// Makes a view with two templates, 0 being 40 high and 1 being 110 high, so that the tests can
    /// mix heights. The callback is set before the view is placed, so _shown has the displays from
    /// the start.
    /// </summary>
    private FreeSizeScrollView ShowChat(int maxItems, bool isCalm = false)
    {
        var view = new FreeSizeScrollView { Width = 400, Height = 300, IsCalm = isCalm };
        view.SetItemSpace(new(0, 5));
        view.SetMaxItemNum(maxItems);
        view.RegisterTemplateObj(0, new Template<Panel>(() => new Panel { Width = 300, Height = 40 }));
        view.RegisterTemplateObj(1, new Template<Panel>(() => new Panel { Width = 300, Height = 110 }));
        view.CallbackDisplay = (id, _, item, isSame) =>
        {
            // Holds as an implication: when isSame is true, the object must have displayed this
            // very id before. A false isSame passes in any case. The -1 stands for an object that
            // has displayed nothing yet.
            Assert.Equal(isSame, _shown.GetValueOrDefault(item, -1) == id && isSame);
            _shown[item] = id;
        };
        Place(new Canvas { Children = [view] });
        Step(2);
        return view;
    }

    private sealed class PagedThings : ContentsScroller
    {
        /// <summary>
        /// Lets callers write new PagedThings() without an initializer, as the constructor takes
        /// over setting the required members.
        /// </summary>
        [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
        public PagedThings()
        {
            Width = 1000;
            Height = 400;
            MaxIconNum = 5;
            IconTemplate = new Template<Thing>(() => new Thing());
            Scroller = new ListScroller { Sheet = new Row(), Width = 1000, Height = 400 };
            // The same scroller must be both the property and the child, or the pages would turn
            // on one that is not on the canvas.
            Children = [Scroller];
        }

        protected override ListScroller Scroller { get; }
    }

    private sealed class Thing : ScrolledContentsBase
    {
        public Thing()
        {
            (Width, Height) = (100, 100);
            With = [new HitArea(), new OvButton(OnClick)];
        }

        public int Id { get; private set; }

        /// <summary>
        /// Keeps the id that the place now stands for, so that a test can read it.
        /// </summary>
        public override void UpdateId(int id)
        {
            base.UpdateId(id);
            Id = id;
        }
    }
}
