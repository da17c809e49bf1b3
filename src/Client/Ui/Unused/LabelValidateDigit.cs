namespace Qel.Client.App;

/// <summary>Lets only digits into the field on its object, wide ones too.</summary>
public sealed class LabelValidateDigit : Component
{
    protected override void OnCreated()
    {
        if (SceneObject.Get<InputField>() is { } field)
            field.Validator = (_, _, typed) => char.IsDigit(typed) ? typed : '\0';
    }
}
