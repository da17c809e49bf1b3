namespace Qel.Client.App;

/// <summary>Tells what can be in a pack.</summary>
internal sealed class ShopInfoButton : OvButton
{
    public ShopInfoButton(Action onClick) : base(Art.IconInfo, ButtonLook.RoundSky, onClick) => (Width, Height) = (48, 48);
}
