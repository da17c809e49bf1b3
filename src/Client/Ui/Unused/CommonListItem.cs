/// <summary>A row of any list: its pictures, its texts and a toggle that may belong to a group.</summary>
public sealed class CommonListItem : Element
{
    public IReadOnlyList<Image> Images { get; init; } = [];

    /// <summary>For the screen to fill.</summary>
    public IReadOnlyList<Label> Texts { get; init; } = [];

    public Toggle? Toggle { get; init; }

    public ToggleGroup? ToggleGroup { get; init; }

    /// <summary>Pictures without a sprite keep theirs.</summary>
    public void InitImage(params IReadOnlyList<Sprite> sprites)
    {
        foreach (var (image, sprite) in Images.Zip(sprites))
            image.Sprite = sprite;
    }

    public void InitToggle(bool isOn)
    {
        if (!Toggle.IsAlive() || !ToggleGroup.IsAlive())
            return;

        Toggle.Group = ToggleGroup;
        Toggle.IsOn = isOn;
    }
}
