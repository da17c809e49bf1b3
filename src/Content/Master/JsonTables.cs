using System.Text;
using Qel.Shared.Master;
using Qel.Shared.Serialization;

namespace Qel.Content.Master;

/// <summary>The tables under Tables/, a file for each: an array with a row on each line. Columns left out are 0 or empty.</summary>
internal static class JsonTables
{
    public static IEnumerable<IMasterRecord> All()
    {
        var assembly = typeof(JsonTables).Assembly;
        var tables =
            from name in assembly.GetManifestResourceNames()
            where name.Contains(".Tables.", StringComparison.Ordinal)
            select $"\"{name.Split('.')[^2]}\":{new StreamReader(assembly.GetManifestResourceStream(name)!).ReadToEnd()}";

        // Together they are a master pack.
        var pack = Records.FromJson<MasterPack>(Encoding.UTF8.GetBytes($"{{{string.Join(',', tables)}}}"))!;
        return pack.Tables.SelectMany(table => table ?? []);
    }
}
