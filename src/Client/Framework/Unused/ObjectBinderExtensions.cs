namespace Qel.Client;

public static class ObjectBinderExtensions
{
    /// <inheritdoc cref="ObjectBinder.ActivateSceneObject"/>
    public static void ActivateSceneObject(this ObjectBinder self, string name, bool value = true) => self.ActivateSceneObject(name, value);

    /// <summary>Writes on a label, if the binder knows it.</summary>
    public static void SetUIText(this ObjectBinder self, string name, string text)
    {
        if (self.FindObject<TextElement>(name) is var label && label.IsAlive())
            label.Text = text;
    }
}
