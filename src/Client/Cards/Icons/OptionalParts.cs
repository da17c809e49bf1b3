using System.Globalization;

namespace Qel.Client.App;

/// <summary>Layouts leave out the parts for which they have no place. What is said to those is lost.</summary>
internal static class OptionalParts
{
    public static void Write(this Label? label, string? text)
    {
        if (label.IsAlive())
            label.Text = text ?? "";
    }

    public static void Write(this Label? label, string format, long number) =>
        label.Write(string.Format(CultureInfo.InvariantCulture, format, number));

    public static void Switch(this Image? image, bool isOn)
    {
        if (image.IsAlive())
            image.Enabled = isOn;
    }

    public static void Appear(this Element? part, bool isShown)
    {
        if (part.IsAlive())
            part.IsShown = isShown;
    }

    public static void Appear(this SceneObject? root, bool isShown)
    {
        if (root.IsAlive())
            root.SetActive(isShown);
    }
}
