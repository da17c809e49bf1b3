using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>
/// Parameters that change for a time, in percent. Several changes of one parameter add up; how far is bounded by the
/// battle rule. A change works from the cycle after it came.
/// </summary>
internal static class Changes
{
    public static void Add(
        in Battle battle, ref AddParameterData data, AddParamID id, uint source, float percent, float seconds)
    {
        if (percent == 0 || seconds <= 0)
            return;

        ref var parameter = ref data.addParameterArray[(int)id];
        var addsUp = percent > 0 ? battle.Rule.buffDuplicate != 0 : battle.Rule.debuffDuplicate != 0;
        var values = MemoryMarshal.CreateSpan(ref parameter.addValueArray[0], GlobalConstants.ADD_UNIT_PARAMETER_NUM_MAX);
        ref var value = ref PlaceFor(values, source, addsUp);
        var isRenewed = value.valid && value.uid == source && !addsUp;
        value = new()
        {
            valid = true, uid = source, value = percent, lifeTime = isRenewed ? MathF.Max(value.lifeTime, seconds) : seconds,
        };
        parameter.lifeTime = MathF.Max(parameter.lifeTime, seconds);
    }

    /// <summary>Lets a cycle of what runs pass and gives its sum, in percent.</summary>
    public static float Pass(ref AddParameterData data, AddParamID id)
    {
        ref var parameter = ref data.addParameterArray[(int)id];
        var isChanged = parameter.lifeTime > 0;
        (parameter.calcValue, parameter.lifeTime) = (0, 0);
        if (!isChanged)
            return 0;

        foreach (ref var value in MemoryMarshal.CreateSpan(ref parameter.addValueArray[0], GlobalConstants.ADD_UNIT_PARAMETER_NUM_MAX))
        {
            if (!value.valid)
                continue;
            parameter.calcValue += value.value;
            if (Cycles.Ends(ref value.lifeTime))
                value = default;
            parameter.lifeTime = MathF.Max(parameter.lifeTime, value.lifeTime);
        }
        return parameter.calcValue;
    }

    /// <summary>The sum of all changes, in percent.</summary>
    public static float Sum(ref AddParameterData data, AddParamID id) => data.addParameterArray[(int)id].calcValue;

    /// <summary>The factor that a sum makes, within the bounds of a rule.</summary>
    public static float Factor(float sum, float least, float most) => Math.Clamp(100 + sum, least, most) / 100;

    /// <summary>The same source's earlier change, else a free place, else that of the change that ends first.</summary>
    private static ref AddValue PlaceFor(Span<AddValue> values, uint source, bool addsUp)
    {
        var best = 0;
        for (var i = 0; i < values.Length; i++)
        {
            if (!addsUp && values[i].valid && values[i].uid == source)
                return ref values[i];
            if (values[i].lifeTime < values[best].lifeTime)
                best = i;
        }
        return ref values[best];
    }
}
