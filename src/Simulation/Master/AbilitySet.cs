namespace Qel.Simulation;

/// <summary>Up to four abilities that come with a hit, small enough for the work memory.</summary>
internal readonly record struct AbilitySet(ulong Ids)
{
    public AbilitySet(int first, int second) : this(0) => Ids = default(AbilitySet).With(second).With(first).Ids;

    public bool IsEmpty => Ids == 0;

    public int First => (int)(Ids & ushort.MaxValue);

    public AbilitySet Rest => new(Ids >> 16);

    public AbilitySet With(int id) => id is > 0 and <= ushort.MaxValue ? new(Ids << 16 | (uint)id) : this;

    public AbilitySet With(AbilitySet others)
    {
        var all = this;
        for (; !others.IsEmpty; others = others.Rest)
            all = all.With(others.First);
        return all;
    }
}
