/*
 * Fades a banner in behind a pack's window and out again. OpenBase shows the element and asks for
 * the sprite, CloseBase starts the fade-out, and OnUpdate hides the element when the animator has
 * reached "end". _isOpen tells what was asked for last, so it is already false while the picture
 * still fades.
 */
namespace Qel.Client.App;

/// <summary>A picture behind the window of a pack, which makes an event of it.</summary>
public sealed class ShopDialogPixBase : QelElement
{
    /// <summary>Right behind the windows of screens.</summary>
    public const int Order = 790;

    private const string Pictures = "2D/Banner/ShopInfoBG/";

    private readonly Image _imageBG = new() { Stretch = 0, Enabled = false };
    private readonly Animator _animInOut = new()
    {
        States = new()
        {
            Start = "in01", ["in01"] = Motions.FadeIn(0.25f), ["out01"] = Motions.FadeOut(0.2f), ["end"] = Motions.Hidden,
            Transitions = [Transition.After("out01", "end")],
        },
    };

    private bool _isOpen;

    public ShopDialogPixBase()
    {
        (Stretch, IsShown) = (0, false);
        With = [_animInOut];
        Children = [_imageBG];
    }

    public void OpenBase(string fileName)
    {
        (_isOpen, IsShown, _imageBG.Enabled) = (true, true, false);
        // The image was disabled just before, so the former banner doesn't show while this one
        // loads.
        SpriteManager.GetSprite(Pictures + fileName, _imageBG.Reveal);
        _animInOut.Play("in01", 0);
    }

    public void CloseBase()
    {
        // A second call during the fade-out stops here and doesn't start the fade again.
        if (!_isOpen || !IsShown)
            return;

        _isOpen = false;
        _animInOut.Play("out01", 0);
    }

    protected override void OnUpdate()
    {
        if (!_isOpen && _animInOut.State == "end")
            IsShown = false;
    }
}
