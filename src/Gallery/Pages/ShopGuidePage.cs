/*
 * Puts the shopkeeper and a customer in one panel, beside a grid of buttons that drive the
 * shopkeeper. The buttons call Set for a part of the shop, SetDispPemble to send her off or bring
 * her back, and Play for a single state. None of them touches the customer, who is tied to her
 * only through the constructor. Buttons for parts and states come from the enums, so a new member
 * gets one without a change here.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>
/// The keeper of the shop with her cat: what they do at each part of the shop, and by themselves. A customer comes when
/// they go.
/// </summary>
internal static class ShopGuidePage
{
    /// <summary>
    /// Both bounds are strict and compare the enum's numbers, so None and Max get no button, nor
    /// does a member outside them.
    /// </summary>
    private static readonly ShopUiButtonType[] _categories = [.. Enum.GetValues<ShopUiButtonType>()
        .Where(category => category is > ShopUiButtonType.None and < ShopUiButtonType.Max)];
    /// <summary>
    /// Leaves out two named members only; every other state gets a button, wherever it stands in
    /// the enum.
    /// </summary>
    private static readonly ShopPemble.State[] _states = [.. Enum.GetValues<ShopPemble.State>()
        .Where(state => state is not (ShopPemble.State.Max or ShopPemble.State.Sold_In))];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        var pemble = new ShopPemble(_ => false);
        // She is set to the daily part with stock left before the page is made, so she has a state
        // before any button is pressed.
        pemble.Set(ShopUiButtonType.Daily, soldOut: false);
        // The customer needs the shopkeeper in its constructor, so she must exist first.
        var customer = new ShopCustomer(pemble) { Anchor = Anchor.LowerCenter, Width = 226, Height = 250 };
        customer.Show(MstCardEnum.MIKUSA);
        // The panel takes its size from her, so the customer is placed relative to her frame. In
        // the grid, three columns of 210 with two gaps of 16 take 662 of the 680 width, and seven
        // rows of 60 with six gaps take 516 of the 520 height: room for 21 buttons.
        yield return Toolkit.MakePage("ShopGuide", new Row
        {
            Stretch = 24, Gap = 40, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                new Panel { Width = pemble.Width, Height = pemble.Height, Children = [pemble, customer] },
                new Engine.Grid
                {
                    Columns = 3, CellSize = new(210, 60), Spacing = new(16), Width = 680, Height = 520,
                    Children =
                    [
                        .. _categories.Select(category => new OvButton(
                            $"{category}", ButtonLook.Sky, () => pemble.Set(category, soldOut: false))),
                        new OvButton("Sold out", ButtonLook.Berry, () => pemble.Set(ShopUiButtonType.Daily, soldOut: true)),
                        new OvButton("Leave", ButtonLook.Berry, () => pemble.SetDispPemble(false)),
                        new OvButton("Come", ButtonLook.Berry, () => pemble.SetDispPemble(true)),
                        .. _states.Select(state => new OvButton($"{state}", ButtonLook.Leaf, () => pemble.Play(state))),
                    ],
                },
            ],
        });
    }
}
