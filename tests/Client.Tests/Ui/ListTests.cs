using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class ListTests : World
{
    private readonly Dictionary<SceneObject, long> _shown = [];

    [Fact]
    public void Items_of_any_height_are_there_wherever_the_view_stands()
    {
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
        for (var i = 0; i < 22; i++)
            view.AddItem(0);
        Step(2);
        Assert.Equal([0, 1], dropped);
        Assert.True(view.IsScrollBarBottom());
        Assert.Contains(21, _shown.Values);
    }

    [Fact]
    public void A_view_goes_to_an_item_that_was_just_added()
    {
        var view = ShowChat(maxItems: 100);
        view.Initialize(autoCreateDataId: false);
        view.SetMaxItemNum(100);
        view.RegisterTemplateObj(0, new Template<Panel>(() => new Panel { Width = 300, Height = 40 }));
        for (var i = 0; i < 100; i++)
            view.AddItem(i, 0);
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
        scroller.Init(5, pages.Add);
        Step(2);
        Hand.Drag(scroller, new(way, 0));
        Step(30);
        Assert.Equal(page, scroller.PageNumber);
        Assert.Equal(page, pages[^1]);
        Assert.Equal(0, scroller.Sheet.Transform.LocalPosition.X, tolerance: 1);
    }

    [Theory]
    [InlineData("👑👑", 1, "👑")]
    [InlineData("e\u0301a", 1, "e\u0301")]
    [InlineData("ab", 5, "ab")]
    [InlineData("ab", 0, "")]
    public void Texts_are_cut_between_signs(string text, int most, string cut) => Assert.Equal(cut, UIUtil.CutText(text, most));

    private FreeSizeScrollView ShowChat(int maxItems)
    {
        var view = new FreeSizeScrollView { Width = 400, Height = 300 };
        view.SetItemSpace(new(0, 5));
        view.SetMaxItemNum(maxItems);
        view.RegisterTemplateObj(0, new Template<Panel>(() => new Panel { Width = 300, Height = 40 }));
        view.RegisterTemplateObj(1, new Template<Panel>(() => new Panel { Width = 300, Height = 110 }));
        view.CallbackDisplay = (id, _, item, isSame) =>
        {
            Assert.Equal(isSame, _shown.GetValueOrDefault(item, -1) == id && isSame);
            _shown[item] = id;
        };
        Place(new Canvas { Children = [view] });
        Step(2);
        return view;
    }
}
