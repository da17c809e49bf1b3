/*
 * Stores a byte array unchanged; the length and bytes written by hand match what ReadBlock
 * expects.
 */
namespace Qel.Engine;

internal sealed class BytesFormat : AssetFormat<byte[]>
{
    public override string Kind => "bytes";

    protected override void Write(BinaryWriter writer, byte[] asset)
    {
        writer.Write(asset.Length);
        writer.Write(asset);
    }

    protected override byte[] Load(BinaryReader reader, string name) => reader.ReadBlock<byte>();
}
