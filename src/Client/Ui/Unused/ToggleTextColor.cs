/// <summary>Stands on a label and colours it as a toggle is on or off.</summary>
public sealed class ToggleTextColor(OvToggle linkToggle) : Component
{
    public Color On { get; init; } = Inks.Ink;

    public Color Off { get; init; } = Inks.SoftInk;

    public void OnChangeToggle()
    {
        if (SceneObject.Get<TextElement>() is { } label)
            label.Color = linkToggle.IsOn ? On : Off;
    }

    protected override void OnStart()
    {
        linkToggle.Changed += _ => OnChangeToggle();
        OnChangeToggle();
    }
}
