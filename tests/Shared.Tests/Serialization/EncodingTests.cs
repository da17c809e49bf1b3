/*
 * Pins the MessagePack and JSON forms of records, down to single bytes where others must read
 * them. Values go through their formatter alone, through Records.PackPlain without compression, or
 * through Records.Pack, which compresses larger data. The helpers at the end let tests write their
 * input as JSON text, which Unpack first converts to MessagePack. Expected names hold only while
 * no localizer is set, hence the collection shared with the tests that set one.
 */
using System.Text;
using MessagePack;
using Qel.Shared.Chat;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;

namespace Qel.Shared.Tests.Serialization;

/// <summary>Bytes and texts that servers and files agree on.</summary>
[Collection("Texts of master records")]
public class EncodingTests
{
    /// <summary>
    /// Numbers take the shortest form: 127 fits in one byte, while 128 and -33 need a type byte
    /// before them. A date in whole seconds takes 4 bytes; one tick more, 100 nanoseconds, needs
    /// the 8-byte form. A DateTimeOffset is a pair of its clock time, packed as if it were UTC, and
    /// its offset in minutes: 0x021C is 540, or 9 hours. A null member is written as C0 and keeps
    /// its key.
    /// </summary>
    public static TheoryData<object, string> Packed => new()
    {
        { 127, "7F" },
        { 128, "CC80" },
        { -33, "D0DF" },
        { 1.5f, "CA3FC00000" },
        { TimeSpan.FromTicks(5), "05" },
        { new DateTime(2020, 1, 2, 3, 4, 5, DateTimeKind.Utc), "D6FF5E0D5DA5" },
        { new DateTime(2020, 1, 2, 3, 4, 5, DateTimeKind.Utc).AddTicks(1), "D7FF000001905E0D5DA5" },
        { new DateTimeOffset(2020, 1, 2, 3, 4, 5, TimeSpan.FromHours(9)), "92D6FF5E0D5DA5CD021C" },
        { default(DateTimeOffset), "92C70CFF00000000FFFFFFF1886E090000" },
        { new List<long>(), "90" },
        { new[] { 1L, -1L }, "9201FF" },
        { new byte[] { 7 }, "C40107" },
        { new MstCardTypeEnum[] { MstCardTypeEnum.BUILDING }, "9102" },
        { new MasterHash { Version = "" }, "82AE5265636F7264547970654E616D65C0A756657273696F6EA0" },
    };

    [Theory]
    [MemberData(nameof(Packed))]
    public void Values_have_the_agreed_bytes(object value, string bytes)
    {
        var buffer = new System.Buffers.ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        // The formatter is looked up by the type of the value itself, since the parameter is only
        // an object, and is called directly, so nothing gets compressed.
        Formatters.Find(value.GetType())!.PackObject(ref writer, value);
        // Until then the last bytes may be missing from the buffer.
        writer.Flush();
        Assert.Equal(bytes, Convert.ToHexString(buffer.WrittenSpan));
    }

    [Fact]
    public void Union_carries_its_members_by_id_and_nothing_else()
    {
        // 92 is a pair, CD03EB the id 1003 and 84 a map of four members. Ten hex digits are these
        // five bytes.
        Assert.Equal("92CD03EB84", Convert.ToHexString(Records.PackPlain<IProtocolData>(new ProtocolCmdAppEchoRequest()))[..10]);
        // A type that has no id in the union is packed as nil, just like null, and doesn't throw.
        Assert.Equal([0xC0], Records.PackPlain<IProtocolData>(new ProtocolCmdAppRoomCreateRequest()));
        Assert.Equal([0xC0], Records.PackPlain<IProtocolData>(null));

        // The unknown id gives null, and its nested content must be skipped whole, or the second
        // pair would be read from the wrong place.
        var read = Unpack<IProtocolData[]>("""[[99999, {"Any": [{}]}], [1002, {"ResCode": 3}]]""")!;
        Assert.Null(read[0]);
        Assert.Equal(3, Assert.IsType<ProtocolCmdAppResponse>(read[1]).ResCode);

        // A pair with a third element is refused, even though its id is known.
        var problem = Assert.Throws<RecordFormatException>(() => Unpack<IProtocolData>("[1002, {}, 1]"));
        Assert.Equal("Invalid Union data was detected. Type:global::Qel.Shared.Protocol.IProtocolData", problem.Message);
    }

    [Fact]
    public void Keys_may_be_missing_unknown_repeated_and_in_any_order()
    {
        const string settings = """{"Unknown": [{"Lang": 1}, 2], "Lang": 1, "BgmVolume": 0.25, "Lang": 2}""";

        // MessagePack sets every member, JSON leaves the others as a new record has them.
        var packed = Unpack<GameSettingModel>(settings)!;
        // Lang comes twice and the last one, 2, wins. The members that are missing end as 0 and
        // false here, but as 1 and true from JSON below.
        Assert.Equal((LanguageType.English, 0.25f, 0f, false), (packed.Lang, packed.BgmVolume, packed.SeVolume, packed.EnableDrawCamera));
        var json = FromJson<GameSettingModel>(settings)!;
        Assert.Equal((LanguageType.English, 0.25f, 1f, true), (json.Lang, json.BgmVolume, json.SeVolume, json.EnableDrawCamera));
        Assert.Equal(0, FromJson<MasterPack>("""{"mst_\u0063ard": [{}]}""")!.MstCard?.Length ?? 0); // nobody writes keys with escapes
    }

    [Fact]
    public void Json_has_names_for_columns_dates_as_texts_and_translations_beside_their_texts()
    {
        var json = Encoding.UTF8.GetString(Records.ToJson(new MstCardRecord
        {
            Id = 5, CardType = MstCardTypeEnum.UNIT, ReleaseTime = new(2024, 2, 29, 4, 5, 6), Name = "剣士",
        }));
        // Members with default values are written too. Name and name show the same text, as no
        // localizer is set.
        Assert.StartsWith("""{"id":5,"development":0,"value":null,"Name":"剣士","number":0""", json);
        Assert.Contains("\"release_time\":\"2024-02-29 04:05:06\"", json);
        Assert.Contains("\"card_type\":\"UNIT\"", json);
        Assert.Contains("\"name\":\"剣士\"", json);
    }

    /// <summary>
    /// Name only fills a gap: with both present, name wins in either order.
    /// </summary>
    [Theory]
    [InlineData("""{"name": "剣士", "Name": "Swordsman"}""", "剣士")]
    [InlineData("""{"Name": "Swordsman", "name": "剣士"}""", "剣士")]
    [InlineData("""{"Name": "Swordsman"}""", "Swordsman")]
    public void Stored_text_wins_over_its_translation(string json, string name) =>
        Assert.Equal(name, FromJson<MstCardRecord>(json)!._name);

    /// <summary>
    /// A number may also stand in quotes, and one without a name, such as 77, is kept rather than
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("\"English\"", LanguageType.English)]
    [InlineData("2", LanguageType.English)]
    [InlineData("\"77\"", (LanguageType)77)]
    public void Json_enumerations_are_names_or_numbers(string json, LanguageType language) =>
        Assert.Equal(language, FromJson<LanguageType>(json));

    /// <summary>
    /// The member is declared by a general type, so the id 4 before the content is what tells the
    /// reader to make a DeckShareData again, in JSON as in MessagePack.
    /// </summary>
    [Fact]
    public void Chat_contents_are_pairs_in_both_forms()
    {
        var message = new MsgData { MsgContentsData = new DeckShareData { CardIds = [3, 4] } };
        var json = Records.ToJson(message);

        Assert.Contains("""MsgContentsData":[4,{"Comment":null,"CardIds":[3,4]}]""", Encoding.UTF8.GetString(json));
        Assert.Equal([3, 4], Assert.IsType<DeckShareData>(Records.FromJson<MsgData>(json)!.MsgContentsData).CardIds!);
        Assert.Equal([3, 4], Assert.IsType<DeckShareData>(Records.Unpack<MsgData>(Records.Pack(message))!.MsgContentsData).CardIds!);
    }

    /// <summary>
    /// Up to 255 bytes the header takes two, so 61 make 63 and stay plain, while 62 make 64 and are
    /// compressed. C9 opens an extension with a 4-byte length; 100,000 zeros shrink so far that its
    /// upper two bytes stay 0.
    /// </summary>
    [Theory]
    [InlineData(61, "C43D")] // 63 bytes in all
    [InlineData(62, "C90000")]
    [InlineData(100_000, "C90000")]
    public void Data_is_compressed_from_64_bytes_on(int length, string start)
    {
        var packed = Records.Pack(new byte[length]);
        Assert.StartsWith(start, Convert.ToHexString(packed));
        Assert.Equal(new byte[length], Records.Unpack<byte[]>(packed));
    }

    [Fact]
    public void Compressed_data_of_the_public_library_can_be_read()
    {
        var options = MessagePackSerializerOptions.Standard.WithCompression(MessagePackCompression.Lz4Block);
        // A hundred numbers of three bytes each lie well above the 64 bytes, so both sides really
        // compress. Each then reads what the other wrote.
        var long100 = Enumerable.Repeat(1000L, 100).ToArray();
        Assert.Equal(long100, Records.Unpack<long[]>(MessagePackSerializer.Serialize(long100, options)));
        Assert.Equal(long100, MessagePackSerializer.Deserialize<long[]>(Records.Pack(long100), options));
    }

    private static T? Unpack<T>(string json) => Records.Unpack<T>(MessagePackSerializer.ConvertFromJson(json));

    private static T? FromJson<T>(string json) => Records.FromJson<T>(Encoding.UTF8.GetBytes(json));
}
