namespace Qel.Client.App;

/// <summary>Shows one digit by the picture on its object, such as a card's cost.</summary>
public sealed class NumImageCounter : Component
{
    /// <summary>A picture for each digit.</summary>
    public required IReadOnlyList<Sprite> Numbers { get; init; }

    public void Change(int num)
    {
        if (num >= 0 && num < Numbers.Count && SceneObject.Get<Image>() is { } image)
            image.Sprite = Numbers[num];
    }
}
