namespace Qel.Client;

/// <summary>What all lists of the game share.</summary>
internal static class ListFrame
{
    /// <summary>The ink around rows, which the list must not cut off.</summary>
    private static readonly Border _ink = new(-8, -4, -8, -4);

    /// <summary>Gives a scroll view its content.</summary>
    public static void Prepare(ScrollView view)
    {
        view.Content = new Panel();
        view.Grow = 1;
        if (view.Viewport is Crop crop)
            crop.Padding = _ink;
    }
}
