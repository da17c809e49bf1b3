using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// The store asks whether the player buys. First of all it says that no money moves. The answer is the player's alone: while
/// the sheet is open, the back key belongs to it.
/// </summary>
public sealed class StoreSheet : Canvas
{
    /// <summary>Over the block that keeps touches away while the store is asked, and below the system's windows.</summary>
    private const int Order = 1995;

    /// <summary>Whoever waits for the store gives up some time after that.</summary>
    private const float SecondsToAnswer = 120;

    private readonly OvButton _cancel;
    private readonly OvButton _buy;
    private readonly Animator _sheet = new()
    {
        States = new()
        {
            Start = "in",
            ["in"] = Motions.SlideIn(y: -640, seconds: 0.3f),
            ["out"] = Motions.SlideOut(y: -640, seconds: 0.2f),
        },
    };

    private bool? _answer;

    public StoreSheet(MstShopPurchaseItemRecord product, string price)
    {
        SortingOrder = Order;
        With = [new OvCanvasScaler()];
        _cancel = new OvButton(Message.Get(MstMessageEnum.Cancel), ButtonLook.Milk, () => Answer(false)) { Width = 260, Height = 72 };
        _buy = new OvButton(Message.Get(MstMessageEnum.Purchase), ButtonLook.Gold, () => Answer(true)) { Width = 300, Height = 72 };
        Children =
        [
            new Image(Inks.Night with { A = 0.72f }) { Stretch = 0, IsTarget = true },
            new Board(Message.Get(MstMessageEnum.Purchase), WindowLook.System)
            {
                Width = 860, Height = 520, With = [_sheet],
                Page = new Column
                {
                    Gap = 16, Align = Align.Stretch,
                    Children =
                    [
                        MakeNotice(),
                        MakeLine(MasterdataManager.Get<MstShopPurchaseBaseRecord>(product.PurchaseBaseId)?.Name ?? "", price, Fonts.Strong),
                        MakeLine(Words.Of("ほんとうに はらう お金"), string.Create(CultureInfo.InvariantCulture, $"¥{0}"), Fonts.Head),
                        new Row { Gap = 16, Pack = Align.Center, Align = Align.Center, Grow = 1, Children = [_cancel, _buy] },
                    ],
                },
            },
        ];
    }

    public bool IsAccepted => _answer == true;

    /// <summary>Ends with the player's answer; who gives none doesn't buy.</summary>
    public IEnumerator WaitForAnswer()
    {
        for (var rest = SecondsToAnswer; _answer is null && rest > 0; rest -= Time.Delta)
        {
            if (BackKey.Push(this))
                Answer(false);
            yield return null;
        }
    }

    /// <summary>Ends when the sheet has slid away.</summary>
    public IEnumerator Close()
    {
        _sheet.Play("out");
        yield return Wait.RealSeconds(_sheet.Length);
        SceneObject.Destroy();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BackKey.Enter(this);
        BackKey.Bans.AddReference(this);
        Selection.Select(_buy.SceneObject);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BackKey.Leave(this);
        BackKey.Bans.RemoveReference(this);
    }

    private static Row MakeNotice() => new()
    {
        Back = Art.SlipGreen, Padding = new Border(24, 10), Gap = 16, Align = Align.Center,
        Children =
        [
            new Image(Art.ToyTill) { Width = 154, Height = 140 },
            new Column
            {
                Grow = 1, Gap = 8, Align = Align.Stretch, Pack = Align.Center,
                Children =
                [
                    new Words("お金は うごきません") { Font = Fonts.Head, Wraps = true },
                    new Words("ここは お店やさんごっこ。\nねだんは かざりで、だれも なにも はらいません。") { Font = Fonts.Body, Wraps = true },
                ],
            },
        ],
    };

    private static Row MakeLine(string name, string price, Font font) => new()
    {
        Padding = new Border(24, 0), Height = 42, Gap = 16, Align = Align.Center,
        Children = [new Label(name) { Font = font, Grow = 1 }, new Label(price) { Font = font }],
    };

    private void Answer(bool isAccepted)
    {
        if (_answer is not null)
            return;

        _answer = isAccepted;
        _cancel.SetEnable(false);
        _buy.SetEnable(false);
    }
}
