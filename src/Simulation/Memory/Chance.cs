namespace Qel.Simulation;

/// <summary>Random numbers from a state in the work memory: the same orders always bring the same battle.</summary>
internal static class Chance
{
    public static uint Next(ref uint state)
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state;
    }

    public static int Below(ref uint state, int limit) => (int)((ulong)Next(ref state) * (uint)limit >> 32);
}
