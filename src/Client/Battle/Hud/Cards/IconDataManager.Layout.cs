namespace Qel.Client.App;

public sealed partial class IconDataManager
{
    /// <summary>Size of a card in its frame.</summary>
    public const float CardWidth = 112;

    public const float CardHeight = 132;

    private static readonly Material _grey = MakeGrey();

    private readonly Image _icon = new() { Y = 5, Width = 96, Height = 112, IsTarget = false };
    private readonly Image _frame = new(Art.CardFrameN) { IsTarget = false };
    private readonly Image _timerImage = new(Art.CardShade)
    {
        Kind = ImageKind.Filled, Filling = Filling.Clock with { Amount = 0 }, Stretch = 0, IsTarget = false,
    };

    private readonly Image _cost;
    private readonly Image _costNumber = new() { Y = -3, Width = 34, Height = 30, IsTarget = false };
    private readonly Image _unknown = new(Art.CardBack) { Stretch = 0, IsTarget = false };
    private readonly Image _support = new(Art.IconHeart) { Anchor = Anchor.UpperRight, X = 8, Y = 8, Width = 36, Height = 36, IsTarget = false };
    private readonly Panel _card;

    public IconDataManager()
    {
        (Width, Height) = (CardWidth, CardHeight);
        _frame.SetNativeSize();
        _cost = new Image(BattleArt.CostBase)
        {
            Anchor = Anchor.UpperLeft, X = -14, Y = 16, Width = 50, Height = 50, IsTarget = false, Children = [_costNumber],
        };
        _card = new Panel { Stretch = 0, Children = [_icon, _frame, _timerImage, _cost] };
        Children = [_card, _unknown, _support];
        _unknown.IsShown = false;
        _support.IsShown = false;
    }

    private static Material MakeGrey()
    {
        var material = new Material(Graphic.DefaultMaterial) { Name = "Grey card" };
        material.Set("_SaturationStrength", 1);
        return material;
    }
}
