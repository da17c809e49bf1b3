/*
 * Draws a down icon whose animator floats it while it points and hides it otherwise. SetActive
 * writes two flags and then fires one trigger, without which the state table changes nothing. Each
 * update switches the arrow off once the linked card is dead or its scene object is inactive, but
 * nothing here switches it on again.
 */
namespace Qel.Client.App;

/// <summary>An arrow that points at a card. It goes when the card does.</summary>
public sealed class UnitArrowManager : Element
{
    private const string On = "On";
    private const string Show = "Show";

    private static readonly AnimatorStates _states = new()
    {
        Start = "Off",
        ["Off"] = Motions.Hidden,
        ["Pointing"] = Motions.Float(height: 10, seconds: 0.8f),
        Transitions =
        [
            new("Off", "Pointing") { Trigger = "Update", Switch = Show },
            new("Pointing", "Off") { Trigger = "Update", Switch = Show, IsOn = false },
        ],
    };

    private readonly Animator _animator = new() { States = _states };
    private readonly UnitFrame _linkUnit;

    public UnitArrowManager(UnitFrame linkUnit)
    {
        _linkUnit = linkUnit;
        (Width, Height, IsOutsideLayout) = (56, 56, true);
        With = [new Image(Art.IconDown), _animator];
    }

    public void SetActive(bool isOn)
    {
        // Without this return, OnUpdate would fire the trigger again at each update for as long as
        // the card is gone.
        if (_animator.GetBool(On) == isOn && _animator.GetBool(Show) == isOn)
            return;

        _animator.SetBool(On, isOn);
        _animator.SetBool(Show, isOn);
        _animator.SetTrigger("Update");
    }

    protected override void OnUpdate()
    {
        if (!_linkUnit.IsAlive() || !_linkUnit.SceneObject.IsActive)
            SetActive(false);
    }
}
