/*
 * Draws the bookmark of a category with icon, name, rest time and news mark, and moves it when its
 * page shows. Init sets whether it looks and sounds pressable, Mark whether it is chosen; RestTime
 * and Batch are placed here and are public so that others can fill them.
 */
namespace Qel.Client.App;

/// <summary>A bookmark of a window: the one of the page that shows comes out of it.</summary>
public sealed class ShopTabButton : OvButton
{
    private const float Way = 8;

    private static readonly AnimatorStates _tabStates = new()
    {
        Start = "Select_out",
        ["Com_Btn_Select"] = Motions.SlideOut(x: Way),
        ["Select_out"] = Motions.SlideIn(x: Way),
        ["Com_Btn_Disabled"] = Motions.Still,
    };

    /// <summary>The rim of the window, over which the chosen one lies.</summary>
    private const float Rim = 15;

    private readonly Image _back = new(Art.BookmarkOther);
    private readonly Label _name;
    private readonly Image _icon;
    private bool _isChosen;

    public ShopTabButton(Sprite icon, string name, Action onClick) : base(onClick)
    {
        _icon = new Image(icon) { Anchor = Anchor.UpperCenter, Y = -2, Width = 34, Height = 34 };
        _name = new Label(name)
        {
            Anchor = Anchor.LowerCenter, Y = 29, Width = 112, Height = 22,
            Font = Fonts.Strong, Fit = (15, 18), Alignment = Anchor.MiddleCenter,
        };
        With = [new HitArea(), new Animator { States = _tabStates }];
        Children = [_back, _icon, _name, RestTime, Batch];
    }

    /// <summary>How long the offers behind it last.</summary>
    public Label RestTime { get; } = new()
    {
        Anchor = Anchor.LowerCenter, Y = 11, Width = 112, Height = 18,
        Font = Fonts.Tiny, Fit = (15, 15), Alignment = Anchor.MiddleCenter,
    };

    /// <summary>Something new waits behind it.</summary>
    public CommonBatch Batch { get; } = new() { X = 4, Y = 4, Sprites = CommonBatch.News };

    /// <summary>
    /// Changes only sound, alpha and pose; the tap action stays, so its receiver must turn a
    /// useless tap away, as OnPointerDownCategoryButton does when the store has nothing.
    /// </summary>
    public void Init(bool isPressable)
    {
        Se = isPressable ? SeType.Tap : SeType.Cannot;
        Alpha = isPressable ? 1 : 0.55f;
        PlayAnim(isPressable ? "Select_out" : "Com_Btn_Disabled");
    }

    public void Focus() => PlayAnim("Com_Btn_Select");

    public void ReturnDefault() => PlayAnim("Select_out");

    /// <summary>Whether its page shows.</summary>
    public void Mark(bool isChosen)
    {
        // A button that wasn't chosen plays nothing here, so a disabled one keeps its pose when
        // another is marked.
        if (isChosen)
            Focus();
        else if (_isChosen)
            ReturnDefault();
        _isChosen = isChosen;
        _back.Sprite = isChosen ? Art.BookmarkChosen : Art.BookmarkOther;
        // While chosen, the left edge goes out by 15 + 8 = 23: Rim to lie over the window, Way to
        // make up for the slide.
        _back.Stretch = new Border(isChosen ? -Rim - Way : 0, 0, 0, 0);
    }
}
