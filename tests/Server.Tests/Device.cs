/*
 * Packs requests, posts them to the world's server and unpacks the replies, keeping the ids in
 * between. Register must come before LogIn, which sends the account it got, and LogIn before
 * whatever needs a session. Ask is the whole way there and back: Pack puts stamp, user and session
 * on the request, Post sends the bytes, and Read turns the answer into an object. Tests that want
 * to tamper with a message call these steps one by one.
 */
using System.Net.Http.Headers;
using Qel.Shared.Common;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Tests;

/// <summary>Talks to the server as a client does, with the ids that a client keeps.</summary>
internal sealed class Device(World world)
{
    /// <summary>
    /// Shared by all devices and counted up with Interlocked, because tests may run at the same
    /// time.
    /// </summary>
    private static long _ticks;

    public string? AccountId { get; set; }

    public string? Uuid { get; set; }

    public string? TransferId { get; set; }

    /// <summary>
    /// Stays 0 until LogIn, and the session id null; requests sent before that carry just these.
    /// </summary>
    public long UserId { get; set; }

    public string? SessionId { get; set; }

    /// <summary>A device whose player stands before home.</summary>
    public static async Task<Device> Enter(World world)
    {
        var device = new Device(world);
        await device.Register();
        await device.LogIn();
        return device;
    }

    public async Task Register()
    {
        var reply = await Ask<ProtocolCmdRegisterUserResponse>(new ProtocolCmdRegisterUserRequest { Platform = 2 });
        AccountId = reply.AccountId;
        Uuid = reply.Uuid;
        TransferId = reply.TransferId;
    }

    public async Task<ProtocolCmdLoginResponse> LogIn(LanguageType language = LanguageType.English)
    {
        // The ids of the reply are taken over whatever its ResCode says, so later requests go out
        // under the newest session.
        var reply = await Ask<ProtocolCmdLoginResponse>(new ProtocolCmdLoginRequest
        {
            AccountId = AccountId, Uuid = Uuid,
            SecureId = new AppSecureIdTool().ComputeSecureId(AccountId),
            Platform = 2, Language = (int)language,
        });
        (UserId, SessionId) = (reply.UserId, reply.SessionId);
        return reply;
    }

    public async Task<UserData> Fetch() =>
        (await Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest())).UserData!;

    public async Task<int> SetTransferPassword(string password) =>
        (await Ask<ProtocolCmdRegisterTransferPasswordResponse>(new ProtocolCmdRegisterTransferPasswordRequest
        {
            TransferId = TransferId, Uuid = Uuid, Password = password,
        })).ResCode;

    /// <summary>
    /// Leaves the ids of this device as they are; a caller who wants to go on with the moved
    /// account must set them from the reply.
    /// </summary>
    public Task<ProtocolCmdTransferResponse> Move(string? transferId, string password) =>
        Ask<ProtocolCmdTransferResponse>(new ProtocolCmdTransferRequest { TransferId = transferId, Password = password, IsAgree = 1 });

    /// <summary>
    /// Wants exactly this type, but doesn't look at ResCode, so tests of refusals can use it too.
    /// </summary>
    public async Task<TReply> Ask<TReply>(IProtocolCommonRequest request) where TReply : IProtocolCommonResponse =>
        Assert.IsType<TReply>(Read(await Post(Pack(request))));

    /// <summary>The bytes of a request with the client's stamp. Two requests never have the same.</summary>
    public byte[] Pack(IProtocolCommonRequest request)
    {
        // Starts from a fixed time and adds one tick per request, so the stamp has nothing to do
        // with the world's clock.
        request.Timestamp = new DateTimeOffset(2026, 12, 24, 9, 0, 0, TimeSpan.FromHours(9)).AddTicks(Interlocked.Increment(ref _ticks));
        request.UserId = UserId;
        request.SessionId = SessionId;
        // Messages belong to one of two families, each packed through its own interface. Read
        // tries both in the same order.
        return request is IProtocolData data ? Records.Pack(data) : Records.Pack((IProtocolCmd)request);
    }

    public async Task<byte[]> Post(byte[] message)
    {
        using var content = new ByteArrayContent(message);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/x-msgpack");
        // The path says nothing about the command, which the server has to find in the message.
        using var response = await world.Http.PostAsync("/api//any/path", content);
        // Refusals also come with status 200; they show in the ResCode of the reply.
        Assert.Equal(200, (int)response.StatusCode);
        Assert.Equal("application/x-msgpack", response.Content.Headers.GetValues("Content-Type").Single());
        return await response.Content.ReadAsByteArrayAsync();
    }

    /// <summary>
    /// The cast to object is needed because the two interfaces have no common type for the ??
    /// operator.
    /// </summary>
    public static IProtocolCommonResponse Read(byte[] reply) =>
        (IProtocolCommonResponse?)(Records.Unpack<IProtocolData>(reply) as object ?? Records.Unpack<IProtocolCmd>(reply))!;
}
