/*
 * Stores a string with its length in front, as BinaryWriter and BinaryReader agree on it.
 */
namespace Qel.Engine;

internal sealed class TextFormat : AssetFormat<string>
{
    public override string Kind => "text";

    protected override void Write(BinaryWriter writer, string asset) => writer.Write(asset);

    protected override string Load(BinaryReader reader, string name) => reader.ReadString();
}
