namespace Qel.Client.App;

/// <summary>A product on its shelf. All of it is one button.</summary>
public abstract class ShopItemBase<TInfo> : QelElement where TInfo : ShopProductInfo
{
    private const float LockBaseColA = 0.63f;
    private const float SoldOutBaseColA = 0.75f;

    private static readonly Color _lockTextColor = Color.Rgb(0xF8A100);
    private static readonly Color _soldOutTextColor = Color.Rgb(0xA4A4A4);

    private readonly Image _lockRoot = new(Art.Slip) { Stretch = 2 };
    private readonly Label _unlockConditionText = new()
    {
        Stretch = new Border(8, 6), Font = Fonts.Label, Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    private Action<int, int>? _onClick;

    protected ShopItemBase(float width, float height)
    {
        (Width, Height) = (width, height);
        _unlockConditionText.Fit = (15, MathF.Min(24, width / 11)); // small places have room for a league on one line
        // else the product would show through
        _lockRoot.Add(new Image(Art.NightTag) { Width = width - 20, Height = 72, Children = [_unlockConditionText] });
        Children =
        [
            new OvButton(OnClick)
            {
                Stretch = 0, Se = OvButton.SeType.Tap,
                With = [new Image(Art.Slip) { IsTarget = true }, new Animator { States = ButtonStates.Usual }],
                Children = [Contents, Price, _lockRoot],
            },
        ];
    }

    public TInfo? ProductInfo { get; private set; }

    /// <summary>Its place among the products of its kind.</summary>
    protected int Index { get; private set; }

    /// <summary>What there is to see of the product.</summary>
    protected Panel Contents { get; } = new() { Stretch = 0 };

    /// <summary>Why it can't be bought again.</summary>
    protected virtual string SoldOutText => Message.Get(MstMessageEnum.ShopSoldOut);

    private protected ShopPrice Price { get; } = new() { Anchor = Anchor.LowerCenter, Y = 9, Height = 48 };

    /// <summary>The callback gets the product's kind and index.</summary>
    public void Initialize(int index, TInfo productInfo, Action<int, int> onClick)
    {
        (Index, ProductInfo, _onClick) = (index, productInfo, onClick);
        Price.Show(productInfo);
        if (productInfo.IsSoldOut)
            Cover(SoldOutText, _soldOutTextColor, SoldOutBaseColA);
        else if (productInfo.IsLocked)
            Cover(productInfo.LockComment, _lockTextColor, LockBaseColA);
        else
            _lockRoot.IsShown = false;
        UpdateContent(productInfo);
    }

    public void OnClick()
    {
        if (ProductInfo is { } product)
            _onClick?.Invoke((int)product.ProductType, Index);
    }

    protected abstract void UpdateContent(TInfo info);

    private void Cover(string text, Color color, float strength)
    {
        _lockRoot.IsShown = true;
        _lockRoot.Color = Inks.Night with { A = strength };
        (_unlockConditionText.Text, _unlockConditionText.Color) = (text, color);
    }
}
