namespace Qel.Client.App;

/// <summary>The picture of a stage that a timeline lets jump and shine.</summary>
public sealed class MapIcon : QelElement
{
    private readonly CommonMapIcon _commonMapIcon = new() { EnableSelect = false };

    public MapIcon(AnimatorStates states)
    {
        Anim = SceneObject.Add(new Animator { States = states });
        Layout = _commonMapIcon;
    }

    public Animator Anim { get; }

    public Rect IconRect => Rect;

    public void SetIcon(long stageId) => _commonMapIcon.SetIcon(stageId, isRandom: false, selectCallback: null);
}
