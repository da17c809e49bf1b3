using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>Runs the layouts in which something has changed, once before each picture.</summary>
public static class Layouts
{
    /// <summary>Layouts that wait for each other's sizes are given up after so many rounds.</summary>
    private const int MostRounds = 8;

    private static List<Rect> _marked = [];
    private static List<Rect> _running = [];
    private static int _round;

    /// <summary>Arranges an element and everything in it at once, for code that needs the sizes now.</summary>
    public static void Rebuild(Element element)
    {
        Settle(element.Rect);
        RunMarked(below: element.SceneObject);
    }

    internal static void Mark(Rect rect)
    {
        rect.SettledIn = 0; // it has to be settled again, even in a round that has done so already
        if (rect.IsLayoutMarked)
            return;

        rect.IsLayoutMarked = true;
        _marked.Add(rect);
    }

    internal static void Run() => RunMarked(below: null);

    internal static void Clear() => _marked.Clear();

    /// <summary>What all components on an object together want along an axis; a size set by hand goes first.</summary>
    internal static Demand DemandOf(Rect rect, int axis)
    {
        var (min, preferred, grow) = (0f, 0f, 0f);
        foreach (var component in CollectionsMarshal.AsSpan(rect.SceneObject.ComponentList))
        {
            if (component is not Element { Enabled: true } element)
                continue;

            var demand = element.Measure(axis);
            min = Math.Max(Math.Max(min, demand.Min), element.MinSize[axis]);
            preferred = Math.Max(preferred, demand.Preferred);
            grow = Math.Max(grow, demand.Grow);
        }

        return float.IsNaN(rect.Wish[axis])
            ? new Demand(min, Math.Max(min, preferred), grow)
            : new Demand(rect.Wish[axis], rect.Wish[axis]);
    }

    private static void RunMarked(SceneObject? below)
    {
        for (var round = 0; round < MostRounds && _marked.Count > 0; round++)
        {
            (_marked, _running) = (_running, _marked);
            _round++;
            foreach (var rect in _running)
            {
                rect.IsLayoutMarked = false;
                if (Remaining(rect) is not { } remaining)
                    continue;
                if (below is null || rect.SceneObject.IsWithin(below))
                    SettleOnce(Outermost(remaining));
                else
                    Mark(rect);
            }

            _running.Clear();
            if (below is not null)
                return;
        }
    }

    /// <summary>Who is hidden leaves his place to the others.</summary>
    private static Rect? Remaining(Rect rect) => rect switch
    {
        { SceneObject.IsActive: true } => rect,
        { Parent: Rect { SceneObject.IsActive: true } parent } when GroupOf(parent, rect) is not null => parent,
        _ => null,
    };

    /// <summary>All that was marked below a rectangle is in order when it has been settled.</summary>
    private static void SettleOnce(Rect rect)
    {
        if (rect.SettledIn == _round)
            return;

        rect.SettledIn = _round;
        Settle(rect);
    }

    /// <summary>The topmost rectangle whose layout depends on this one.</summary>
    private static Rect Outermost(Rect rect)
    {
        while (rect.Parent is Rect parent && GroupOf(parent, rect) is not null)
            rect = parent;
        return rect;
    }

    /// <summary>The element on the parent that decides over a child's rectangle.</summary>
    private static Element? GroupOf(Rect parent, Rect child)
    {
        foreach (var component in CollectionsMarshal.AsSpan(parent.SceneObject.ComponentList))
        {
            if (component is Element { IsRunning: true } element && element.Arranges(child))
                return element;
        }

        return null;
    }

    /// <summary>Widths first, from the outside in; then heights, which depend on them.</summary>
    private static void Settle(Rect rect)
    {
        for (var axis = 0; axis < 2; axis++)
        {
            Hug(rect, axis);
            ArrangeBelow(rect, axis);
        }
    }

    /// <summary>A rectangle that nobody has sized takes the size of its content.</summary>
    private static void Hug(Rect rect, int axis)
    {
        if (!float.IsNaN(rect.Wish[axis]) || rect.AnchorMin[axis] != rect.AnchorMax[axis])
            return;
        if (DemandOf(rect, axis) is { Preferred: > 0 } demand)
            rect.Resize(axis, demand.Preferred);
    }

    private static void ArrangeBelow(Rect rect, int axis)
    {
        var components = rect.SceneObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Element { IsRunning: true } element)
                element.Arrange(axis);
        }

        var children = rect.SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { IsActive: true, Transform: Rect child } && GroupOf(rect, child) is not null)
                ArrangeBelow(child, axis);
        }
    }
}
