using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Qel.Shared.Battle;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server;

/// <summary>Reads and writes the messages of the battle socket, fixed structures byte by byte.</summary>
internal static class BattleFrame
{
    public const int LargestRequest = 464;

    private static readonly Dictionary<RequestCode, int> _sizes = new()
    {
        [RequestCode.JoinPlayer] = Unsafe.SizeOf<JoinPlayerData>(),
        [RequestCode.CharacterEntry] = Unsafe.SizeOf<CharacterEntryData>(),
        [RequestCode.DrawEntry] = Unsafe.SizeOf<DrawEntryData>(),
        [RequestCode.JoinAudience] = Unsafe.SizeOf<JoinAudienceData>(),
        [RequestCode.AudienceBet] = Unsafe.SizeOf<AudienceBetData>(),
        [RequestCode.Reconnect] = Unsafe.SizeOf<ReconnectData>(),
        [RequestCode.KeepAlive] = Unsafe.SizeOf<KeepAliveData>(),
        [RequestCode.Stamp] = Unsafe.SizeOf<UserStampData>(),
        [RequestCode.AudienceStamp] = Unsafe.SizeOf<AudienceStampData>(),
    };

    /// <summary>False for what is no request, or has another length than its code says.</summary>
    public static bool TryReadHeader(ReadOnlySpan<byte> frame, out RequestHeader header) =>
        MemoryMarshal.TryRead(frame, out header) && header.MCode == Mark && _sizes.GetValueOrDefault(header.RequestNo) == frame.Length;

    /// <summary>The answer to a request that says no more than its code.</summary>
    public static byte[] Bare(RequestCode request, long room, int error = 0) => Write(request, room, [], error);

    public static byte[] Write(RequestCode request, long room, ReadOnlySpan<byte> body, int error = 0)
    {
        var header = new ResponseHeader
        {
            MCode = Mark, ResponseNo = (ResponseCode)(request + 10000), ErrorCode = (ErrorCode)error, RoomId = (uint)room,
        };
        var frame = new byte[Unsafe.SizeOf<ResponseHeader>() + body.Length];
        MemoryMarshal.Write(frame, header);
        body.CopyTo(frame.AsSpan(Unsafe.SizeOf<ResponseHeader>()));
        return frame;
    }

    /// <summary>A block of a cycle with one entry, or none.</summary>
    public static byte[] Block(ResultHeaderData header, ReadOnlySpan<byte> entry = default)
    {
        header.TotalSize = (ushort)(Unsafe.SizeOf<ResultHeaderData>() + entry.Length);
        var block = new byte[header.TotalSize];
        MemoryMarshal.Write(block, header);
        entry.CopyTo(block.AsSpan(Unsafe.SizeOf<ResultHeaderData>()));
        return block;
    }

    public static ReadOnlySpan<byte> BytesOf<T>(in T value) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value));
}
