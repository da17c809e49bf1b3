namespace Qel.Client;

public static class RandomExtensions
{
    /// <summary>
    /// Mixes arrays and lists in place; the same state of the generator gives the same order. Name the class for an array:
    /// generators have a method of their own for these, which mixes them differently.
    /// </summary>
    public static void Shuffle<T>(this Random rng, IList<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            var k = rng.Next(n--);
            (list[n], list[k]) = (list[k], list[n]);
        }
    }
}
