/*
 * Stores a sprite sheet as its texture, a count and the sprites, and loads it in the same order.
 * Sprites are written without their texture, so the texture is read first and handed to each of
 * them. The texture's own name isn't stored either; it takes the name given to Load.
 */
using System.Collections.Immutable;
using System.Numerics;

namespace Qel.Engine;

internal sealed class SheetFormat : AssetFormat<SpriteSheet>
{
    public override string Kind => "sheet";

    protected override void Write(BinaryWriter writer, SpriteSheet asset)
    {
        Write(writer, asset.Texture);
        writer.Write(asset.Sprites.Length);
        foreach (var sprite in asset.Sprites)
            Write(writer, sprite);
    }

    protected override SpriteSheet Load(BinaryReader reader, string name)
    {
        var texture = ReadTexture(reader, name);
        var sprites = ImmutableArray.CreateBuilder<Sprite>();
        for (var left = reader.ReadInt32(); left > 0; left--)
            sprites.Add(ReadSprite(reader, texture));
        return new SpriteSheet(texture, sprites.ToImmutable());
    }

    private static void Write(BinaryWriter writer, Texture texture)
    {
        // Writing needs the pixels in memory, so a texture that no longer holds them is refused
        // before anything is written.
        if (texture.Pixels is not { } pixels)
            throw new ArgumentException($"Only the device has the pixels of '{texture.Name}'.", nameof(texture));

        writer.Write(texture.Width);
        writer.Write(texture.Height);
        writer.Write((byte)texture.Filter);
        writer.Write((byte)texture.Wrap);
        writer.Write(texture.HasMipmaps);
        writer.WriteBlock<byte>(pixels);
    }

    private static Texture ReadTexture(BinaryReader reader, string name)
    {
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        var (filter, wrap) = ((TextureFilter)reader.ReadByte(), (TextureWrap)reader.ReadByte());
        var (hasMipmaps, pixels) = (reader.ReadBoolean(), reader.ReadBlock<byte>());
        // Four bytes make a pixel, so 64 x 64 needs 16384. As an int, 65536 x 65536 would wrap to
        // 0 and match an empty block.
        if (width <= 0 || height <= 0 || (long)width * height * 4 != pixels.Length)
            throw new ArgumentException($"{pixels.Length} bytes are no picture of {width} x {height}");

        var texture = new Texture(width, height, pixels)
        { Name = name, Filter = filter, Wrap = wrap, HasMipmaps = hasMipmaps, IsFinished = true };
        texture.MakeSmaller();
        return texture;
    }

    private static void Write(BinaryWriter writer, Sprite sprite)
    {
        writer.Write(sprite.Name);
        writer.WriteBlock([sprite.Area]);
        // Border comes first and margin second; ReadSprite tells them apart only by index.
        writer.WriteBlock([sprite.Border, sprite.Margin]);
        writer.WriteBlock([sprite.Pivot]);
        writer.Write(sprite.PixelsPerUnit);
    }

    private static Sprite ReadSprite(BinaryReader reader, Texture texture)
    {
        var name = reader.ReadString();
        var area = reader.ReadBlock<Area>()[0];
        var sides = reader.ReadBlock<Border>();
        // Initializers run from top to bottom, so the pivot is read before the pixels per unit, as
        // they were written. Swapping those two lines would misread the stream.
        return new Sprite(texture, area)
        {
            Name = name,
            Border = sides[0],
            Margin = sides[1],
            Pivot = reader.ReadBlock<Vector2>()[0],
            PixelsPerUnit = reader.ReadSingle(),
        };
    }
}
