/*
 * Checks that assets written into an archive come back unchanged, that damage is noticed, and how
 * Assets looks them up in its sources and lets go of them. Write produces a small archive of a
 * sprite sheet, a mesh and a text as bytes, which the tests read back through an Archive, spoil
 * first, or put behind Assets as an ArchiveSource. Tests that take packs run both with and without
 * packing.
 */
using System.Runtime.CompilerServices;

namespace Qel.Engine.Tests;

public class ArchiveTests : World
{
    /// <summary>
    /// The sources in Assets are shared by all tests, so those left by an earlier one must go
    /// first.
    /// </summary>
    public ArchiveTests() => Assets.Clear();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Archive_gives_back_what_was_written(bool packs)
    {
        using var archive = new Archive(new MemoryStream(Write(packs)));

        Assert.Equal(["2D/Faces", "3D/Hill", "Text/Hello"], archive.Entries.Select(entry => entry.Name));
        // Names are found whatever their case, though the entries keep the spelling they were
        // written with.
        var sheet = Assert.IsType<SpriteSheet>(Read(archive, "2d/faces"));
        var sprite = Assert.Single(sheet.Sprites);
        Assert.Equal(("Smile", new Area(1, 2, 30, 20), new Border(1, 2, 3, 4)), (sprite.Name, sprite.Area, sprite.Border));
        Assert.Equal(Enumerable.Range(0, 64 * 64 * 4).Select(i => (byte)(i / 64)), sheet.Texture.Pixels);
        var mesh = Assert.IsType<Mesh>(Read(archive, "3D/HILL"));
        Assert.Equal((3, 2, "Body/Head"), (mesh.Vertices.Length, (int)mesh.Indices[2], mesh.Joints[1]));
        Assert.Equal("やあ", Read(archive, "Text/Hello"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_asset_may_hold_more_than_is_read(bool packs)
    {
        AssetFormat.Register(new LetterFormat());
        var stream = new MemoryStream();
        // Closing the writer completes the archive, so the bytes may be taken only after this
        // block. A MemoryStream still gives them once closed.
        using (var writer = new ArchiveWriter(stream, packs))
            writer.Add("Text/Letter", new Letter(new string('a', 5000)));
        Assert.Equal(5000, Assert.IsType<Letter>(Read(new Archive(new MemoryStream(stream.ToArray())), "Text/Letter")).Text.Length);
    }

    /// <summary>Whichever byte is wrong, and wherever the file was cut: it is told, and nothing else happens.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Damage_is_noticed(bool packs)
    {
        var whole = Write(packs);
        // Every seventh place is tried to keep the test short. The exclusive or with 0x55 changes
        // any byte, and a cut at 0 gives an empty file.
        for (var i = 0; i < whole.Length; i += 7)
        {
            var wrong = (byte[])whole.Clone();
            wrong[i] ^= 0x55;
            // Assert.Throws wants exactly this type, so an EndOfStreamException escaping from a
            // reader would fail the test.
            Assert.Throws<InvalidDataException>(() => ReadAll(wrong));
            Assert.Throws<InvalidDataException>(() => ReadAll(whole[..i]));
        }
    }

    [Fact]
    public void Damaged_assets_come_from_the_next_source()
    {
        var damaged = Write(packs: false);
        // Falls into the data of 2D/Faces. The archive still opens; the damage is noticed when the
        // entry is read, and the source added next is asked.
        damaged[100] ^= 1;
        Assets.Add(new ArchiveSource(new Archive(new MemoryStream(damaged), "old")));
        Assets.Add(new ArchiveSource(new Archive(new MemoryStream(Write(packs: false)), "new")));

        ExpectLog("'2D/Faces' is damaged");
        Assert.Equal("Smile", Assets.Get<Sprite>("2D/Faces").Name);
    }

    [Fact]
    public void Missing_assets_are_marked_and_told_once()
    {
        ExpectLog("2D/Nothing");
        Assert.Null(Assets.Find<Sprite>("2D/Nothing"));
        // A missing name yields the same sprite on each Get, in either spelling, whereas Find
        // gives null.
        Assert.Same(Assets.Get<Sprite>("2D/Nothing"), Assets.Get<Sprite>("2d/nothing"));
    }

    [Fact]
    public void Pictures_go_when_nobody_holds_one_of_their_sheet()
    {
        Assets.Add(new ArchiveSource(new Archive(new MemoryStream(Write(packs: false)))));
        // Fetched in a method that is not inlined, so that no leftover reference in this one keeps
        // the texture alive.
        var texture = TextureOf("2D/Faces");
        Assets.ForgetUnused();
        Assert.False(texture.TryGetTarget(out _));

        // Holding one sprite is enough to keep its sheet: the same object comes back afterwards
        // instead of a newly loaded one.
        var smile = Assets.GetSprite("2D/Faces", "Smile");
        Assets.ForgetUnused();
        Assert.Same(smile, Assets.GetSprite("2D/Faces", "Smile"));
    }

    /// <summary>Holds nothing of it when it returns.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference<Texture> TextureOf(string sheet) => new(Assets.Get<SpriteSheet>(sheet).Texture);

    private static object Read(Archive archive, string name) => archive.Read(archive.Find(name)!);

    /// <summary>
    /// Opens the archive and reads each entry, so damage counts as noticed in whichever of the two
    /// steps it comes to light.
    /// </summary>
    private static void ReadAll(byte[] bytes)
    {
        using var archive = new Archive(new MemoryStream(bytes));
        foreach (var entry in archive.Entries)
            archive.Read(entry);
    }

    private static byte[] Write(bool packs)
    {
        // 64 * 64 * 4 = 16384 bytes divided by 64 run from 0 to 255, so each byte value occurs
        // without overflow, in runs of 64.
        var texture = new Texture(64, 64, [.. Enumerable.Range(0, 64 * 64 * 4).Select(i => (byte)(i / 64))]);
        var smile = new Sprite(texture, new Area(1, 2, 30, 20)) { Name = "Smile", Border = new Border(1, 2, 3, 4) };
        var stream = new MemoryStream();
        using (var writer = new ArchiveWriter(stream, packs))
        {
            writer.Add("2D/Faces", new SpriteSheet(texture, [smile]));
            writer.Add("3D/Hill", new Mesh(new Vertex[3], [0, 1, 2]) { Joints = ["Body", "Body/Head"] });
            writer.Add("Text/Hello", "やあ");
        }

        return stream.ToArray();
    }

    private sealed record Letter(string Text);

    /// <summary>
    /// Writes more than it reads: a string is stored with its length, so Load stops after the text
    /// and leaves "PS" unread. Reading must put up with the rest.
    /// </summary>
    private sealed class LetterFormat : AssetFormat<Letter>
    {
        public override string Kind => "letter";

        protected override void Write(BinaryWriter writer, Letter asset)
        {
            writer.Write(asset.Text);
            writer.Write("PS");
        }

        protected override Letter Load(BinaryReader reader, string name) => new(reader.ReadString());
    }
}
