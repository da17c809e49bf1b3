/*
 * Finds a container by name and passes the colour lookup on to it.
 */
namespace Qel.Client;

/// <summary>Containers of colours by name. What isn't there is white.</summary>
public sealed class ColorContainerManager(params (string Name, ColorContainer Container)[] containers)
{
    public Color GetColor(string containerName, string colorName) => Find(containerName)?.GetColor(colorName) ?? Color.White;

    public Color GetColor(string containerName, int colorIndex) => Find(containerName)?.GetColor(colorIndex) ?? Color.White;

    /// <summary>
    /// With no match the default tuple comes back, so its container is null and callers fall back
    /// to white.
    /// </summary>
    private ColorContainer? Find(string name) => Array.Find(containers, each => each.Name == name).Container;
}
