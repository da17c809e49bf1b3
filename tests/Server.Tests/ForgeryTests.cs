/*
 * Sends the server what an honest client would not: cut off, damaged, forged, oversized or
 * senseless messages, and web requests under foreign names. Two things are checked throughout,
 * that an answer or a clean refusal comes back, and that a player's data stays as it was, for
 * which the packed user data is compared before and after. All tests of the class share one world,
 * so each enters players of its own where it needs them.
 */
using MessagePack;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>Whatever arrives gets a reply that a client can read, and moves nothing that isn't the sender's.</summary>
public sealed class ForgeryTests(World world) : IClassFixture<World>
{
    /// <summary>
    /// Found by their attribute, so a new request type is tested without a change here. It needs a
    /// constructor without parameters, as the tests create it by Activator.
    /// </summary>
    private static readonly Type[] _requests =
    [
        .. typeof(CommandAttribute).Assembly.GetTypes().Where(type =>
            type.IsDefined(typeof(CommandAttribute), inherit: false) && type.IsAssignableTo(typeof(IProtocolCommonRequest))),
    ];

    [Fact]
    public async Task Every_request_gets_a_reply_of_its_type()
    {
        var device = await Device.Enter(world);
        foreach (var type in _requests)
        {
            var message = device.Pack((IProtocolCommonRequest)Activator.CreateInstance(type)!);
            var (id, plain) = Records.Open(message, int.MaxValue);
            // A reply's id is one further from zero than that of its request: 2007 is answered by
            // 2008, and -7 would be by -8.
            Assert.Equal(id + Math.Sign(id), Records.Open(await device.Post(message), int.MaxValue).Id);

            // The record is cut off, or something else stands in its place.
            Assert.Equal(id + Math.Sign(id), Records.Open(await device.Post(plain[..^1]), int.MaxValue).Id);
            Assert.Equal(id + Math.Sign(id), Records.Open(await device.Post([.. Head(id), 0xA3, 0x61, 0x62, 0x63]), int.MaxValue).Id);
        }
        Assert.Empty(world.Faults);
    }

    [Fact]
    public async Task Damaged_and_forged_requests_change_nothing()
    {
        var random = new Random(7);
        var device = await Device.Enter(world);
        var before = Records.PackPlain(await device.Fetch());
        var forger = new Device(world)
        {
            UserId = device.UserId,
            SessionId = device.SessionId![..^1] + (device.SessionId[^1] == '0' ? '1' : '0'),
        };
        for (var i = 0; i < 1000; i++)
        {
            var request = (IProtocolCommonRequest)Activator.CreateInstance(_requests[random.Next(_requests.Length)])!;
            // Gives the request a name that would show in the player's data if it were carried
            // out.
            if (request is ProtocolCmdAppSetUserNameRequest name)
                name.Name = "Thief";
            // The damage is done to the plain form, so that it hits the contents of the record.
            var message = Records.Open(forger.Pack(request), int.MaxValue).Plain;
            // Changes 0 to 3 bytes in turn. Every fourth message is therefore undamaged, and only
            // its session is wrong.
            for (var damage = i % 4; damage > 0; damage--)
                message[random.Next(message.Length)] = (byte)random.Next(256);
            Assert.NotEmpty(await forger.Post(message));
        }

        // The player's own session must also have survived, or this Fetch would fail.
        Assert.Equal(before, Records.PackPlain(await device.Fetch()));
        Assert.Empty(world.Faults);
    }

    /// <summary>A player may ask for anything, but gets no battle, place or room by it that isn't his.</summary>
    [Fact]
    public async Task Odd_numbers_in_a_players_own_requests_change_nothing()
    {
        var random = new Random(5);
        var device = await Device.Enter(world);
        await device.Fetch();
        SpendTickets(device.UserId); // else a bet among them might be valid
        var before = Records.PackPlain(await device.Fetch());
        Type[] asking =
        [
            typeof(ProtocolCmdAppLeagueGetRankingDataRequest), typeof(ProtocolCmdAppRoomBattleEntryRequest),
            typeof(ProtocolCmdAppRoomGetInfoRequest), typeof(ProtocolCmdAppRoomGetMatchingRequest),
            typeof(ProtocolCmdAppRoomWatchJoinRequest), typeof(ProtocolCmdAppRoomBattleResultRequest),
            typeof(ProtocolCmdAppGetReplayDataRequest), typeof(ProtocolCmdAppBetCurrentBattleRequest),
            typeof(ProtocolCmdAppGetBattleResultRequest),
        ];
        // Each of the nine types has its turn 222 times or more.
        for (var i = 0; i < 2000; i++)
        {
            var request = (IProtocolCommonRequest)Activator.CreateInstance(asking[i % asking.Length])!;
            // Strings, lists and other references stay as the constructor left them; only plain
            // values are made odd.
            var places = request.GetType().GetProperties().Where(place => place.PropertyType.IsValueType);
            foreach (var place in places.Where(place => place.PropertyType != typeof(DateTimeOffset)))
                place.SetValue(request, OddValue(place.PropertyType, random));
            // Pack comes last and overwrites user, session and stamp, so the request is odd but
            // really the player's own. Its reply may be anything that Post accepts.
            await device.Post(device.Pack(request));
        }
        Assert.Equal(before, Records.PackPlain(await device.Fetch()));
        Assert.Empty(world.Faults);
    }

    /// <summary>
    /// The text names the case when it fails. The second message is only 12 bytes long, so memory
    /// must not be reserved for what it claims. The third would end the whole process if each list
    /// were read by a deeper call, since .NET can't catch a stack overflow.
    /// </summary>
    public static TheoryData<string, byte[]> Bombs => new()
    {
        { "nothing", [] },
        { "2 GB from a few bytes", [0xC9, 0, 0, 0, 6, 99, 0xD2, 0x7F, 0xFF, 0xFF, 0xFF, 0] },
        { "a million lists in each other", [.. Head(2007), 0x81, 0xA1, 0x78, .. Enumerable.Repeat((byte)0x91, 1_000_000), 0xC0] },
    };

    /// <summary>
    /// Each "a" takes two bytes, so 100,000 names make 200 KB and still pass. The last case is
    /// short enough, but its only name is null.
    /// </summary>
    [Theory]
    [InlineData(100_000, "a", 1)]
    [InlineData(200_000, "a", -1)] // a few bytes on the way, but 400 KB when they are unpacked
    [InlineData(1, null, -1)]
    public async Task Lists_of_names_are_short_and_have_names(int count, string? name, int code)
    {
        var request = new ProtocolCmdMasterDataRequest { NameList = [.. Enumerable.Repeat(name, count)!] };
        // Neither device has registered, so this request is answered without any account.
        Assert.Equal(code, Device.Read(await new Device(world).Post(new Device(world).Pack(request))).ResCode);
        Assert.Empty(world.Faults);
    }

    [Fact]
    public async Task Only_players_have_their_requests_read_as_a_whole()
    {
        var (device, dispatch) = (await Device.Enter(world), new Dispatch(world.Host.Server));
        var request = new ProtocolCmdAppGetPresentsRequest { PresentIds = new long[1000] };
        Assert.IsType<ProtocolCmdAppGetPresentsRequest>(dispatch.Read(device.Pack(request)).Request);
        // With a wrong session the same bytes are read only as the base type, so the list of 1000
        // ids isn't built for a stranger. IsType wouldn't accept a derived type here.
        device.SessionId = "x";
        Assert.IsType<ProtocolCmdAppRequest>(dispatch.Read(device.Pack(request)).Request);
    }

    /// <summary>
    /// The cases aren't listed while tests are being discovered, which keeps a message of a million
    /// bytes out of the test list.
    /// </summary>
    [Theory]
    [MemberData(nameof(Bombs), DisableDiscoveryEnumeration = true)]
    public async Task Bombs_are_refused(string what, byte[] message)
    {
        var reply = Device.Read(await new Device(world).Post(message));
        Assert.True(reply.ResCode < 0, what);
        Assert.Empty(world.Faults);
    }

    [Fact]
    public async Task Endless_requests_are_cut_off()
    {
        // 20 MB of zeros. The server may answer or drop the connection, so no exception and most
        // exceptions are fine; only the client's timeout, a TaskCanceledException, means that it
        // was left hanging.
        using var content = new ByteArrayContent(new byte[20 << 20]);
        // Nobody gives up waiting.
        Assert.IsNotType<TaskCanceledException>(await Record.ExceptionAsync(() => world.Http.PostAsync("/", content)));
        // The server must still serve others afterwards.
        Assert.Equal(1, (await new Device(world).Ask<ProtocolCmdResponse>(new ProtocolCmdRequest())).ResCode);
    }

    [Theory]
    [InlineData("Origin", "https://example.org")]
    [InlineData("Host", "example.org")] // a name that its owner points to this machine
    public async Task Pages_of_others_are_kept_out(string header, string value)
    {
        // Accepts any certificate, so that the request reaches the server and the refusal is its
        // 403, not an error in this client.
        using var careless = new HttpClient(new HttpClientHandler
        {
            ServerCertificateCustomValidationCallback = HttpClientHandler.DangerousAcceptAnyServerCertificateValidator,
        });
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(world.Host.Addresses.Pages, "support/En/help.html"))
        {
            Headers = { { header, value } },
        };
        Assert.Equal(403, (int)(await careless.SendAsync(request)).StatusCode);
    }

    /// <summary>
    /// Works on the stored player directly, and takes exactly as many tickets as he has, so none is
    /// left.
    /// </summary>
    private void SpendTickets(long player)
    {
        var (user, state) = world.Host.Server.Players.Load(player);
        Items.Take(user, MstItemEnum.BETTICKET, Items.Count(user, MstItemEnum.BETTICKET));
        world.Host.Server.Players.Save(user, state);
    }

    private static object OddValue(Type type, Random random)
    {
        // Narrower types keep only the low bits: long.MinValue becomes 0 as an int, and 123456
        // becomes 64 as an sbyte. Enums may get numbers that they don't define, and types not
        // named here get their default.
        long[] numbers = [0, 1, 2, 3, -1, 10101, 123456, int.MaxValue, long.MinValue];
        var number = numbers[random.Next(numbers.Length)];
        if (type == typeof(bool))
            return number > 0;
        if (type.IsEnum)
            return Enum.ToObject(type, (int)number);
        return type == typeof(long) ? number
            : type == typeof(int) ? (int)number
            : type == typeof(sbyte) ? (sbyte)number
            : Activator.CreateInstance(type)!;
    }

    /// <summary>The begin of a message, up to its record.</summary>
    private static byte[] Head(int id)
    {
        var buffer = new System.Buffers.ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        // Announces two elements but writes only the id, so the caller has to append the second.
        // Without Flush the bytes wouldn't be in the buffer yet.
        writer.WriteArrayHeader(2);
        writer.Write(id);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }
}
