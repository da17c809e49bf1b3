/*
 * Sets up the manager's scene objects and the list of window templates, from which
 * OpenAndWaitForClose picks by key and creates a new window under _dialogRoot for each opening.
 */
namespace Qel.Client.App;

public sealed partial class DialogManager
{
    private readonly SceneObject _dialogRoot = new("Dialogs");

    public DialogManager()
    {
        // The effect hangs beside _dialogRoot, not in it: ForceCloseAll and EmergencyDestroyAll go
        // through the children of _dialogRoot and so leave it alone.
        var backEffect = new DialogBackEffect();
        backEffect.SceneObject.SetParent(SceneObject);
        _dialogRoot.SetParent(SceneObject);
        SceneObject.Add(new DisplaySaturationManager(backEffect));
    }

    /// <summary>Draws all windows. Without one they lie over everything.</summary>
    public Camera? Camera { get; init; }

    /// <summary>The windows to choose from.</summary>
    public IReadOnlyList<TypeAndTemplate> DialogTemplates { get; init; } =
    [
        new(DialogTemplateType.Common, new(() => new OvDialog(WindowLook.Common))),
        new(DialogTemplateType.Team, new(() => new OvDialog(WindowLook.Team))),
        new(DialogTemplateType.Rival, new(() => new OvDialog(WindowLook.Rival))),
    ];

    public sealed record TypeAndTemplate(DialogTemplateType Key, Template<OvDialog> Value)
        : KeyAndValue<DialogTemplateType, Template<OvDialog>>(Key, Value);
}
