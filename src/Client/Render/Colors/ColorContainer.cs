/*
 * Looks up a colour by name or by position in a fixed list.
 */
namespace Qel.Client.App;

/// <summary>Colours by name. What isn't there is white.</summary>
public sealed class ColorContainer(params (string Name, Color Color)[] colors)
{
    public Color GetColor(string colorName)
    {
        // An unknown name gives -1, which the other overload turns into white.
        var index = Array.FindIndex(colors, color => color.Name == colorName);
        return GetColor(index);
    }

    public Color GetColor(int index) => index >= 0 && index < colors.Length ? colors[index].Color : Color.White;
}
