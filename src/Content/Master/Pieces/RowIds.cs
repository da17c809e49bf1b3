namespace Qel.Content.Master.Pieces;

/// <summary>Finds the known id of a row by its code name; rows without one get a place behind the known ones.</summary>
internal static class RowIds
{
    public static int Of<TEnum>(string code, int spare) where TEnum : struct, Enum =>
        Enum.TryParse<TEnum>(code, out var known) ? Convert.ToInt32(known) : spare;
}
