namespace Qel.Engine;

/// <summary>Children side by side, from left to right.</summary>
public class Row() : Line(0);

/// <summary>Children one below the other.</summary>
public class Column() : Line(1);

/// <summary>Children one after the other along an axis.</summary>
public abstract class Line(int along) : Group
{
    private readonly List<Demand> _demands = [];
    private readonly List<float> _sizes = [];

    /// <summary>Space between two children.</summary>
    public float Gap
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Where the children stand across the line.</summary>
    public Align Align
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Where the children stand along the line when none of them takes the space that is left over.</summary>
    public Align Pack
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    } = Align.Start;

    protected internal override Demand Measure(int axis)
    {
        var whole = Demand.None;
        var items = Items;
        foreach (var item in items)
        {
            var demand = DemandOf(item, axis);
            whole = axis == along
                ? new Demand(whole.Min + demand.Min, whole.Preferred + demand.Preferred, whole.Grow + demand.Grow)
                : new Demand(
                    Math.Max(whole.Min, demand.Min),
                    Math.Max(whole.Preferred, demand.Preferred),
                    Math.Max(whole.Grow, demand.Grow));
        }

        var around = PaddingAt(axis) + (axis == along ? Gap * Math.Max(0, items.Count - 1) : 0);
        return new Demand(whole.Min + around, whole.Preferred + around, whole.Grow);
    }

    internal override void Arrange(int axis)
    {
        var items = Items;
        if (items.Count == 0)
            return;

        _demands.Clear();
        foreach (var item in items)
            _demands.Add(DemandOf(item, axis));

        var space = Rect.Size[axis] - PaddingAt(axis);
        if (axis == along)
            ArrangeAlong(items, space);
        else
            ArrangeAcross(items, space);
    }

    /// <summary>The share of the leftover space counts along the line only.</summary>
    private Demand DemandOf(Rect item, int axis)
    {
        var demand = Layouts.DemandOf(item, axis);
        if (axis != along)
            return demand;

        foreach (var component in item.SceneObject.ComponentList)
        {
            if (component is Element { Grow: > 0 } element)
                return demand with { Grow = element.Grow };
        }

        return demand with { Grow = 0 };
    }

    private void ArrangeAcross(List<Rect> items, float space)
    {
        var axis = 1 - along;
        for (var i = 0; i < items.Count; i++)
        {
            var demand = _demands[i];
            var fills = demand.Grow > 0 || demand.Preferred == 0
                || (Align == Align.Stretch && float.IsNaN(items[i].Wish[axis]));
            var size = fills ? Math.Max(space, demand.Min) : Math.Clamp(space, demand.Min, demand.Preferred);
            items[i].Arrange(axis, PaddingBefore(axis) + Offset(Align, space - size), size);
        }
    }

    private void ArrangeAlong(List<Rect> items, float space)
    {
        space -= Gap * (items.Count - 1);
        var left = ShareOut(space);
        var place = PaddingBefore(along) + (left > 0 ? Offset(Pack, left) : 0);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Arrange(along, place, _sizes[i]);
            place += _sizes[i] + Gap;
        }
    }

    private static float Offset(Align align, float left) => align switch
    {
        Align.Start => 0,
        Align.End => left,
        _ => left / 2,
    };

    /// <summary>Sizes along the line. Answers how much space is left.</summary>
    private float ShareOut(float space)
    {
        _sizes.Clear();
        var (preferred, min) = (0f, 0f);
        foreach (var demand in _demands)
        {
            _sizes.Add(demand.Preferred);
            preferred += demand.Preferred;
            min += demand.Min;
        }

        if (preferred <= space)
            return GrowInto(space) ? 0 : space - preferred;

        // Everything gives way in proportion, down to its smallest size.
        var part = preferred > min ? Math.Clamp((space - min) / (preferred - min), 0, 1) : 0;
        for (var i = 0; i < _sizes.Count; i++)
            _sizes[i] = _demands[i].Min + (_demands[i].Preferred - _demands[i].Min) * part;
        return 0;
    }

    /// <summary>Growing children share what the others leave; one that needs more than its share gets that.</summary>
    private bool GrowInto(float space)
    {
        var (shares, rest) = (0f, space);
        for (var i = 0; i < _demands.Count; i++)
        {
            shares += _demands[i].Grow;
            rest -= _demands[i].Grow > 0 ? 0 : _sizes[i];
        }

        if (shares == 0)
            return false;

        for (var i = 0; i < _demands.Count; i++)
        {
            var demand = _demands[i];
            if (demand.Grow == 0 || rest * demand.Grow / shares >= demand.Preferred)
                continue;

            _demands[i] = demand with { Grow = 0 };
            rest -= demand.Preferred;
            shares -= demand.Grow;
            // Less is left for the others, so look at them again.
            i = -1;
        }

        for (var i = 0; i < _demands.Count; i++)
        {
            if (_demands[i].Grow > 0)
                _sizes[i] = rest * _demands[i].Grow / shares;
        }

        return true;
    }
}
