namespace Qel.Client;

/// <summary>Finds the masks above something on a canvas.</summary>
public static class CustomMaskUtilities
{
    /// <summary>How many objects above it mask, up to and including the last one.</summary>
    public static int GetStencilDepth<T>(SceneObject place, SceneObject? stopAfter) where T : Mask
    {
        var masks = new List<T>();
        GetMaskParentComponents(place, stopAfter, masks);
        return masks.Count;
    }

    /// <summary>Adds these masks to a list, the nearest first.</summary>
    public static void GetMaskParentComponents<T>(SceneObject place, SceneObject? stopAfter, List<T> masks) where T : Mask
    {
        if (place == stopAfter)
            return;

        for (var above = place.Parent; above.IsAlive(); above = above == stopAfter ? null : above.Parent)
        {
            if (above.Get<T>() is { IsMasking: true } mask)
                masks.Add(mask);
        }
    }
}
