/*
 * Checks the shop keeper by herself, without the shop's page. The constructor fills the master
 * data, then puts one ShopPemble on a canvas. The tests hand her a shelf and a sold-out flag
 * through Set, step the world, and read back her animator's state, her label and the board. Her
 * model is loaded over several steps, so a test has to wait before it reads.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Category = Qel.Client.App.ShopUiButtonType;

namespace Qel.Client.Tests;

/// <summary>The keeper of the shop does what the shelf asks of her.</summary>
public sealed class ShopGuideTests : World
{
    private readonly ShopPemble _pemble;

    public ShopGuideTests()
    {
        MasterdataManager.Fill(MasterTables.Load().Get);
        Place(new AssetManager());
        var page = new Panel { Children = [_pemble = new ShopPemble(_ => false)] };
        Place(new Canvas { Children = [page] });
    }

    /// <summary>What she does; empty while she isn't there.</summary>
    private static string Motion =>
        Components.All<Animator>().Cast<Animator>()
            .Where(animator => animator.Name.EndsWith("Pemble", StringComparison.Ordinal))
            .Select(animator => animator.State)
            .FirstOrDefault("");

    private static bool HasBoard =>
        Components.All<FigureRenderer>().Any(figure => figure.Name.EndsWith("SoldOutBoard", StringComparison.Ordinal));

    /// <summary>
    /// Her label is told from others by the living animator on its parent. First throws if there is
    /// none, so this can be read only while she is there.
    /// </summary>
    private static string Comment =>
        Components.All<Label>().Cast<Label>().First(label => label.SceneObject.Parent!.Get<Animator>().IsAlive()).Text;

    /// <summary>What was asked for before they had come is done once they are there.</summary>
    [Theory]
    [InlineData("In", Category.Daily)]
    [InlineData("In", Category.Premium)]
    [InlineData("", Category.Sale)] // nobody goes who hasn't come
    [InlineData("Out", Category.Daily, Category.CardCraft)]
    [InlineData("In", Category.Daily, Category.CardCraft, Category.Premium)]
    public void They_come_for_some_shelves_and_leave_for_others(string motion, params Category[] categories)
    {
        // Each shelf is settled before the next is set, and only the last state counts: Daily,
        // CardCraft, Premium must end at "In" although CardCraft alone would have sent her "Out".
        foreach (var category in categories)
        {
            _pemble.Set(category, soldOut: false);
            Step();
            StepUntil(() => !AssetManager.Instance.IsLoading);
            Step(3);
        }

        Assert.Equal(motion, Motion);
    }

    [Fact]
    public void A_customer_comes_when_she_goes()
    {
        var customer = new ShopCustomer(_pemble);
        Place(new Canvas { Children = [customer] });
        foreach (var (category, isThere) in new[] { (Category.Daily, false), (Category.Sale, true), (Category.Premium, false) })
        {
            // The keeper gets the shelf first and the customer is shown after that. The same
            // customer is used throughout, so it has to grow for Sale and shrink again for
            // Premium.
            _pemble.Set(category, soldOut: false);
            customer.Show(MstCardEnum.RUNNER);
            StepUntil(() => !AssetManager.Instance.IsLoading);
            Step(120);
            Assert.Equal(isThere, customer.Transform.LocalScale.X > 0.9f);
        }
    }

    [Fact]
    public void An_empty_shelf_has_a_board()
    {
        _pemble.Set(Category.Daily, soldOut: false);
        StepUntil(() => Motion == "In");
        var welcome = Comment;
        _pemble.Set(Category.Premium, soldOut: true);
        StepUntil(() => HasBoard);
        // A tap while the board is up must not change her state; the same tap near the end, with
        // goods on the shelf, gives a "Tap_" state.
        _pemble.OnTap();
        Step(2);
        Assert.Equal("Sold_In", Motion);
        _pemble.Set(Category.Sale, soldOut: false);
        Step(2);
        Assert.Equal(("Sold_Out", false), (Motion, HasBoard));
        _pemble.Set(Category.Premium, soldOut: false);
        Step(2);
        Assert.Equal("In", Motion);
        Assert.NotEqual(welcome, Comment);
        _pemble.OnTap();
        Step(2);
        Assert.StartsWith("Tap_", Motion, StringComparison.Ordinal);
        _pemble.SetDispPemble(false);
        // No step lies between, so hiding her has to take effect within the call.
        Assert.Empty(Motion);
    }
}
