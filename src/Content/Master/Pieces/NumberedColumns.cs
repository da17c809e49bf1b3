using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Fills columns that differ by a number only, such as Unit1Id to Unit15Id.</summary>
internal static class NumberedColumns
{
    /// <summary>Sets the columns from number 1 on; the name has {0} where the number stands.</summary>
    public static TRecord Fill<TRecord>(this TRecord row, string name, params IEnumerable<object> values)
        where TRecord : IMasterRecord
    {
        var number = 0;
        foreach (var value in values)
        {
            var column = typeof(TRecord).GetProperty(string.Format(name, ++number))
                ?? throw new ArgumentException($"{typeof(TRecord).Name} has no column for value {number} of {name}.", nameof(values));
            column.SetValue(row, column.PropertyType.IsEnum ? value : Convert.ChangeType(value, column.PropertyType));
        }
        return row;
    }
}
