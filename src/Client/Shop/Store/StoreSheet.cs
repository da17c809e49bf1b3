namespace Qel.Client.App;

/// <summary>The store asks whether the player buys. First of all it says that no money moves.</summary>
public sealed class StoreSheet : Canvas
{
    /// <summary>Over the block that keeps touches away while the store is asked, and below the system's windows.</summary>
    private const int Order = 1995;

    /// <summary>Whoever waits for the store gives up some time after that.</summary>
    private const float SecondsToAnswer = 120;

    private bool? _answer;

    public StoreSheet(MstShopPurchaseItemRecord product)
    {
        SortingOrder = Order;
        With = [new OvCanvasScaler()];
        Children =
        [
            new Image(Inks.Night with { A = 0.6f }) { Stretch = 0 },
            new Image(Art.BookSheet)
            {
                Anchor = Anchor.LowerCenter, Width = 760, Height = 420,
                Children =
                [
                    new Column
                    {
                        Stretch = 40, Gap = 14, Align = Align.Center,
                        Children =
                        [
                            new Label(MasterdataManager.Get<MstShopPurchaseBaseRecord>(product.PurchaseBaseId)?.Name ?? "") { Font = Fonts.Head },
                            new OvButton("Cancel", ButtonLook.Milk, () => Answer(false)),
                            new OvButton("Buy", ButtonLook.Gold, () => Answer(true)),
                        ],
                    },
                ],
            },
        ];
    }

    public bool IsAccepted => _answer == true;

    /// <summary>Ends with the player's answer; who gives none doesn't buy.</summary>
    public IEnumerator WaitForAnswer()
    {
        for (var rest = SecondsToAnswer; _answer is null && rest > 0; rest -= Time.Delta)
            yield return null;
    }

    public void Close() => SceneObject.Destroy();

    private void Answer(bool isAccepted) => _answer ??= isAccepted;
}
