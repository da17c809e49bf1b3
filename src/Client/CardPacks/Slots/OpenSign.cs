namespace Qel.Client.App;

/// <summary>Calls to tap a box that can be opened.</summary>
internal sealed class OpenSign : QelElement
{
    public OpenSign()
    {
        (Width, Height) = (114, 50);
        Children =
        [
            new Image(Art.ButtonLeaf) { Stretch = 0 },
            new Words("ひらく！") { Stretch = new Border(8, 11, 8, 5), Font = Fonts.Label, Fit = (15, 24), Alignment = Anchor.MiddleCenter },
        ];
    }
}
