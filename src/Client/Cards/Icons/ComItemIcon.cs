namespace Qel.Client.App;

/// <summary>A reward in a popup, which comes in by itself.</summary>
public sealed class ComItemIcon : QelElement
{
    private readonly CardUI _cardUI = CardUI.MakeReward();
    private readonly ItemUI _itemUI;
    private readonly Animator _animator = new();

    /// <param name="count">How the number of things is set; left out, it stands on paper.</param>
    public ComItemIcon(Font? count = null)
    {
        _itemUI = ItemUI.MakeReward(count: count);
        (Width, Height) = (CardUI.CardWidth + 12, CardUI.CardHeight + 12);
        With = [_animator];
        Children = [_cardUI, _itemUI];
    }

    public void Init(MstItemTypeEnum type, long id, int count)
    {
        var cell = new MstItemUIInitializer
        {
            ItemUI = _itemUI, CardUI = _cardUI, ItemUIRoot = _itemUI.SceneObject, CardUIRoot = _cardUI.SceneObject,
        };
        cell.SetUI(type, id, count);
        // This number keeps its x. Later ones go without.
        cell.SetCardCountFormat("{0}");
    }

    /// <summary>It comes on top of a purchase.</summary>
    public void MarkBonus() => Add(new Image(Art.Sticker)
    {
        Anchor = Anchor.UpperRight, X = 22, Y = 18, Width = 76, Height = 76,
        Children = [new Words("おまけ") { Stretch = 10, Font = Fonts.Tag, Fit = (15, 19), Alignment = Anchor.MiddleCenter }],
    });

    /// <inheritdoc cref="CardUI.AutoSale"/>
    public void AutoSale(long gold) => _cardUI.AutoSale(gold);

    public Animator GetOwnAnimator() => _animator;

    public Transform GetOwnTransform() => Transform;
}
