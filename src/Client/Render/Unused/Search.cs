namespace Qel.Client;

/// <summary>Looks for a value in a list by a comparison of the caller's. -1 where it isn't.</summary>
public static class Search
{
    /// <summary>Below 0 where the element comes before the value, above 0 where it comes after it.</summary>
    public delegate int CompFunc<in TItem, in TValue>(TItem element, TValue value);

    public delegate bool Predicate<in TItem, in TValue>(TItem element, TValue value);

    /// <summary>In a list that is sorted by the same comparison; of equal ones any.</summary>
    public static int binarySearchIndex<TItem, TValue>(IReadOnlyList<TItem> list, TValue value, CompFunc<TItem, TValue> compFunc) =>
        binarySearchIndex(0, list.Count, list, value, compFunc);

    /// <summary>Among the first elements only.</summary>
    public static int binarySearchIndex<TItem, TValue>(
        int num, IReadOnlyList<TItem> list, TValue value, CompFunc<TItem, TValue> compFunc) =>
        binarySearchIndex(0, num, list, value, compFunc);

    /// <summary>Among so many elements from a place on, from which the answer counts.</summary>
    public static int binarySearchIndex<TItem, TValue>(
        int offset, int num, IReadOnlyList<TItem> list, TValue value, CompFunc<TItem, TValue> compFunc)
    {
        var (low, high) = (0, num - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var order = compFunc(list[offset + middle], value);
            if (order == 0)
                return middle;
            if (order < 0)
                low = middle + 1;
            else
                high = middle - 1;
        }

        return -1;
    }

    public static int linearSearchIndex<TItem, TValue>(IReadOnlyList<TItem> list, TValue value, Predicate<TItem, TValue> match) =>
        linearSearchIndex(0, list.Count, list, value, match);

    public static int linearSearchIndex<TItem, TValue>(int num, IReadOnlyList<TItem> list, TValue value, Predicate<TItem, TValue> match) =>
        linearSearchIndex(0, num, list, value, match);

    /// <summary>From a start index on, up to an end that counts from the first element.</summary>
    public static int linearSearchIndex<TItem, TValue>(
        int start, int num, IReadOnlyList<TItem> list, TValue value, Predicate<TItem, TValue> match)
    {
        for (var i = start; i < num; i++)
        {
            if (match(list[i], value))
                return i;
        }

        return -1;
    }
}
