namespace Qel.Client;

/// <summary>Gives several graphics one colour out of a list.</summary>
public sealed class ColorExchangeSerial(IReadOnlyList<Color> colorList, params IReadOnlyList<Graphic> images) : QelBehaviour
{
    /// <summary>Without a colour of that number nothing changes.</summary>
    public void ChangeColor(int index)
    {
        if (index < 0 || index >= colorList.Count)
            return;

        foreach (var image in images)
            image.Color = colorList[index];
    }
}
