/*
 * Maps assets to the code that stores them, through one shared list of formats. Writing looks a
 * format up by the asset's type, reading by the kind stored in the archive. AssetFormat<T> bridges
 * the untyped calls to the typed Write and Load that a concrete format supplies.
 */
namespace Qel.Engine;

/// <summary>How one kind of asset is written to an archive and read from it.</summary>
public abstract class AssetFormat
{
    private static readonly List<AssetFormat> _all =
    [
        new SheetFormat(), new MeshFormat(), new ModelFormat(), new TextFormat(), new BytesFormat(),
    ];

    public abstract string Kind { get; }

    public abstract Type Type { get; }

    /// <summary>Other parts of the program bring formats of their own.</summary>
    public static void Register(AssetFormat format) => _all.Add(format);

    /// <summary>
    /// Null for an unknown kind, which Archive.Read reports as damage. The first match wins, so a
    /// format registered later can't replace an earlier one of the same kind.
    /// </summary>
    public static AssetFormat? For(string kind) => _all.Find(format => format.Kind == kind);

    /// <summary>
    /// Also accepts types derived from a format's type, so a broad format early in the list hides a
    /// narrower one after it.
    /// </summary>
    public static AssetFormat For(Type type) =>
        _all.Find(format => format.Type.IsAssignableFrom(type))
        ?? throw new ArgumentException($"{type.Name} has no format.", nameof(type));

    internal abstract void Write(BinaryWriter writer, object asset);

    internal abstract object Read(BinaryReader reader, string name);
}

/// <inheritdoc/>
public abstract class AssetFormat<T> : AssetFormat where T : class
{
    public override Type Type => typeof(T);

    internal override void Write(BinaryWriter writer, object asset) => Write(writer, (T)asset);

    internal override object Read(BinaryReader reader, string name) => Load(reader, name);

    protected abstract void Write(BinaryWriter writer, T asset);

    protected abstract T Load(BinaryReader reader, string name);
}
