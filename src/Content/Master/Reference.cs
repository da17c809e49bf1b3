/*
 * Checks that ids held in one master table name rows that exist in another. From or Numbered picks
 * the columns, To adds the table they point to, and BrokenIn on the finished Reference reads the
 * tables and gives a line of text for each id that leads nowhere.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master;

/// <summary>Columns of one table that hold ids of another; 0 names no row.</summary>
internal sealed class Reference(Type table, Func<IMasterRecord, IEnumerable<long>> ids, Type target)
{
    public static Columns From<TRecord>(params Func<TRecord, long>[] columns) where TRecord : IMasterRecord =>
        new(typeof(TRecord), row => columns.Select(column => column((TRecord)row)));

    /// <summary>Columns that differ by a number only; the name has {0} in its place.</summary>
    public static Columns Numbered<TRecord>(string name) where TRecord : IMasterRecord
    {
        // Tries the numbers 0 to 15; GetProperty gives null for a name that doesn't exist and
        // OfType drops it, so columns may count from 0 or 1 and end anywhere up to 15. A column
        // numbered 16 or higher would need a longer range.
        var columns = Enumerable.Range(0, 16).Select(number => typeof(TRecord).GetProperty(string.Format(name, number)))
            .OfType<System.Reflection.PropertyInfo>().ToArray();
        // Convert takes ints, longs and enums alike and turns null into 0, so an empty column
        // counts as naming no row.
        return new(typeof(TRecord), row => columns.Select(column => Convert.ToInt64(column.GetValue(row))));
    }

    public IEnumerable<string> BrokenIn(MasterTables tables)
    {
        // Gathered at the call, while the query below runs only as its result is read. A set keeps
        // each look-up quick however many rows there are.
        var known = tables.Get(target).Select(row => row.Id).ToHashSet();
        // One line for each bad column, so a row with two of them appears twice. If the target has
        // rows 1 and 2, a row holding 0, 2 and 5 is reported for 5 only.
        return
            from row in tables.Get(table)
            from id in ids(row)
            where id != 0 && !known.Contains(id)
            select $"{table.Name} {row.Id}: {target.Name} has no row {id}.";
    }

    /// <summary>
    /// The half-made reference, which knows its source but not its target. To is apart from From so
    /// that callers name only the target type there and the record type before.
    /// </summary>
    internal sealed record Columns(Type Table, Func<IMasterRecord, IEnumerable<long>> Ids)
    {
        public Reference To<TTarget>() where TTarget : IMasterRecord => new(Table, Ids, typeof(TTarget));
    }
}
