/*
 * Maps a word to the look of an effect: the name of a picture, one or more tints and a few
 * switches. Of looks the word up in one fixed table and falls back to a plain star. The picture
 * names match properties of EffectPictures, but they are plain strings, so the compiler won't
 * notice when one is renamed. Tints are written as red, green and blue without alpha. Entries are
 * shared between callers, and Colors is an array that can be written to, so treat it as read-only.
 * In the table, Glint and Ray go together with IsLight.
 */
namespace Qel.Content.Effects;

/// <summary>What flies about in an effect, and in which colours. Names of effects tell it: an ice bullet hits with snow.</summary>
internal sealed record Flavour(string Picture, params uint[] Colors)
{
    /// <summary>
    /// The answer for a word that the table doesn't have. It has the same picture and colours as
    /// the entry for Star but is another object, and a record compares its Colors array by
    /// reference, so the two are not equal. Don't compare with the Star entry to find out whether a
    /// word was known.
    /// </summary>
    private static readonly Flavour _plain = new("Star", 0xFFE15A, 0xFFF6C0);

    /// <summary>By a word of the effect's name: what is thrown, what an area does, or who draws.</summary>
    private static readonly Dictionary<string, Flavour> _all = new(StringComparer.OrdinalIgnoreCase)
    {
        // Thrown
        ["Acorn"] = new("Leaf", 0xC98A4E, 0x9A6233),
        ["Arrow"] = new("Feather", 0xFFFFFF, 0xFFD9D0),
        ["Ball"] = new("Puff", 0xFFFFFF, 0xFFE9D0),
        ["Beam"] = new("Glint", 0xFFE15A, 0xFFFFFF) { IsLight = true },
        ["Bomb"] = new("Flame", 0xFFFFFF),
        ["Bubble"] = new("Bubble", 0xBDEBFF, 0xFFD6EC),
        ["Card"] = new("Paper", 0xFFFFFF, 0xFF9A8D),
        ["Cork"] = new("Puff", 0xF0D3A0, 0xFFFFFF),
        ["Flame"] = new("Flame", 0xFFFFFF),
        ["Glow"] = new("Glint", 0x9CF7E0, 0xE8FF9A) { IsLight = true },
        ["Honey"] = new("Drop", 0xFFB52E, 0xFFD454),
        ["Ice"] = new("Snow", 0xDDF8FF, 0xA8DCF8),
        ["Leaf"] = new("Leaf", 0x84D84A, 0xC9F08A),
        ["Note"] = new("Note", 0xC9A0F0, 0x9CE6FF, 0xFFC9D6),
        ["Paint"] = new("Drop", 0xFF5A64, 0x5CC3FF, 0xFFD454, 0x84D84A),
        ["Parcel"] = new("Paper", 0xFFC42E, 0xF0445A, 0x7CE0B8),
        ["Petal"] = new("Blossom", 0xFFC9DC, 0xFFF1DA, 0xFFE08A),
        ["Pie"] = new("Puff", 0xFFF6DC, 0xFFC9D6),
        ["Ring"] = new("Glint", 0xFFC93C, 0xFFF6A8) { IsLight = true },
        ["Rocket"] = new("Star", 0xFF5A64, 0x5CC3FF, 0xFFD454),
        ["Sand"] = new("Puff", 0xF0D89E, 0xE0C080),
        ["Seed"] = new("Leaf", 0xC9F08A, 0xD9A566),
        ["Spark"] = new("Bolt", 0xFFF08A, 0xFFFFFF),
        ["Star"] = new("Star", 0xFFE15A, 0xFFF6C0),

        // What areas do
        ["Create"] = new("Star", 0xFFE15A),
        ["Cyclone"] = new("Leaf", 0xC9F08A, 0xE4F6FF),
        ["DisDraw"] = new("Cross", 0xB48AE0, 0x7C5AA8),
        ["SikiDisDraw"] = new("Cross", 0xB48AE0, 0x7C5AA8),
        ["DisEntry"] = new("Cross", 0xFF8A86),
        ["DrawRecover"] = new("Glint", 0x9CE6FF, 0xFFFFFF) { IsLight = true },
        ["DrawShield"] = new("Glint", 0x9CE6FF, 0xBDF0FF) { IsLight = true },
        ["Freeze"] = new("Snow", 0xFFFFFF, 0xA8DCF8),
        ["Heal"] = new("Heart", 0xFFA9C8, 0x9CF07A),
        ["Mouse"] = new("Puff", 0xFFD94A, 0xFFF1DA),
        ["Mummy"] = new("Paper", 0xFFF3DC),
        ["Rage"] = new("Flame", 0xFFFFFF),
        ["SikiFire"] = new("Flame", 0xFFFFFF),
        ["Burn"] = new("Flame", 0xFFFFFF),
        ["Slow"] = new("Drop", 0xB48AE0, 0x9CF07A),
        ["Thunder"] = new("Bolt", 0xFFF08A, 0xFFFFFF),
        ["Trump"] = new("Paper", 0xFFFFFF, 0xFF5A64),
        ["Water"] = new("Drop", 0x7FD4FF, 0xD5F3FF),
        ["Explosion"] = new("Flame", 0xFFFFFF),

        // Who draws
        ["ALICE"] = new("Star", 0xFFE15A, 0xC9A0F0),
        ["AMATERAS"] = new("Ray", 0xFFD454, 0xFFF6A8) { IsLight = true },
        ["PANDORA"] = new("Paper", 0xFFC42E, 0xF0445A, 0x7CE0B8) { Thrown = "Parcel" },
        ["PETER"] = new("Feather", 0xFFFFFF),
        ["GENJOU"] = new("Leaf", 0xFF9FC4, 0x5DB884),
        ["ATHENE"] = new("Feather", 0xF1DDBC, 0xFFC93C),
        ["CENDRILLON"] = new("Glint", 0xBDF0FF, 0xFFFFFF) { IsLight = true },
        ["SNOWQUEEN"] = new("Snow", 0xFFFFFF, 0xA8DCF8),
        ["HEARTQUEEN"] = new("Heart", 0xF0445A, 0xFFF6DC),
        ["SCARLET"] = new("Cross", 0x6A5A86),
        ["MIKUSA"] = new("Drop", 0xFF5A64, 0x5CC3FF, 0xFFD454, 0x84D84A),
        ["ARTEMIS"] = new("Glint", 0xDCE6FF, 0xFFF08A) { IsLight = true },
        ["LAKSHMI"] = new("Glint", 0xFFC93C, 0xFFA9C8) { IsLight = true },
        ["ALICESHADOW"] = new("Star", 0x8A7AC0, 0xFFF08A) { Thrown = "Moon", Rolls = true },
        ["KAGUYA"] = new("Leaf", 0x8ED27A, 0xC9F08A),
        ["BASTET"] = new("Blossom", 0xFFC93C, 0xFF9A8D),
        ["JEANNE"] = new("Feather", 0xFFF8EA, 0x9CE6FF),
        ["SIRENETTA"] = new("Drop", 0x7FD4FF, 0xD5F3FF),
        ["ARTHUR"] = new("Star", 0xFFC93C, 0x9CF07A),
        ["MARLIN"] = new("Bubble", 0x9CF07A, 0xC9F08A),
        ["HOOK"] = new("Flame", 0xFFFFFF),
        ["PIPER"] = new("Note", 0xC9F08A, 0xFFD454),
        ["ABE"] = new("Paper", 0xFFFFFF, 0xFF9A8D),
        ["KOUMEI"] = new("Feather", 0xFFFFFF, 0x9CE6FF),
        ["BIKOU"] = new("Note", 0xFFC93C, 0xC9A0F0),
        ["DJINN"] = new("Glint", 0x9CF7FF, 0xFFFFFF) { IsLight = true },
        ["KIBITU"] = new("Star", 0xFFC93C, 0xFF8A4F),
        ["ROBIN"] = new("Feather", 0xFF7A3C, 0xFFD454),
        ["FAUST"] = new("Paper", 0xFFF8EA, 0xC9F08A),
        ["VISHNU"] = new("Glint", 0xFFC93C, 0x28B8B0) { IsLight = true },
        ["ANUBIS"] = new("Puff", 0xF0D89E, 0xE0C080),
        ["ZEUS"] = new("Bolt", 0xFFF08A, 0xFFFFFF),
        ["SUSANO"] = new("Drop", 0x5CC3FF, 0xFFFFFF) { Thrown = "Anchor", Rolls = true },
        ["ODIN"] = new("Snow", 0xFFFFFF, 0xDDF8FF),
        ["FORTBRICKS"] = new("Shard", 0xF7C65A, 0x8ED27A, 0xF08A6A, 0x8FBFEA),
        ["CASTLEIVY"] = new("Leaf", 0x6FBF4B, 0xC9F08A),
        ["GARUDA"] = new("Feather", 0xFF9438, 0xFFFFFF),
    };

    /// <summary>Light adds to what lies behind and fades; solid things cover it and shrink.</summary>
    public bool IsLight { get; init; }

    /// <summary>What a star sends along its line.</summary>
    public string Thrown { get; init; } = "Star";

    /// <summary>
    /// False unless an entry sets it. In the table only ALICESHADOW and SUSANO do, the ones that
    /// throw a Moon and an Anchor; PANDORA throws a Parcel without it.
    /// </summary>
    public bool Rolls { get; init; }

    /// <summary>
    /// Case is ignored, but the word has to be a whole key: "ice" finds Ice and gives Snow, while
    /// "IceBullet" is not taken apart here and gives the plain star. That is why DisDraw and
    /// SikiDisDraw both have an entry. A null word throws. When adding entries, remember that the
    /// table is filled through its indexer: a key that is there already, in upper or lower case, is
    /// replaced without an error.
    /// </summary>
    public static Flavour Of(string word) => _all.GetValueOrDefault(word, _plain);
}
