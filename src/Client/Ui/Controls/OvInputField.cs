namespace Qel.Client.App;

/// <summary>A field to write in, as it looks in the whole game.</summary>
public sealed class OvInputField : InputField
{
    public OvInputField()
    {
        SceneObject.Add(new Image(Art.Field) { IsTarget = true });
        (Font, HintColor, Height) = (Fonts.Body, Inks.SoftInk, 64);
    }
}
