/*
 * Takes the battle server's frames apart and lets the game follow them. ProcessingRecieveData
 * checks the header and passes the frame on as an error, a sign of life, a body or a bare header.
 * Live bodies and recorded battles both go through RecieveResultData, which gives one block's
 * orders to the current mediator; Rebuild uses it to fill an emptied order list before the battle
 * is computed again. Whether the opponent is there is only noted when a block comes in, and
 * TellOfOpponent turns it into a message. Once GameErrorManager holds an error, further frames are
 * ignored.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Qel.Shared.Battle;
using static Qel.Client.App.GameErrorManager;
using static Qel.Shared.Battle.WebSocketConstants.ResponseCode;

namespace Qel.Client.App;

/// <summary>What the server says, and what follows from it.</summary>
public sealed partial class WebSocketGame
{
    /// <summary>An opponent who keeps coming and going is no news for so long.</summary>
    private const float SecondsBetweenNews = 30;

    private static readonly int _headerSize = Marshal.SizeOf<ResponseHeader>();

    private bool _hasComplained;
    private bool _isOpponentAway;
    /// <summary>
    /// What the player was last told. A message is due while this differs from _isOpponentAway, the
    /// server's latest word.
    /// </summary>
    private bool _isToldAway;
    private double _quietUntil;

    /// <summary>Why the server refuses something. All below 0 end the battle.</summary>
    public enum ErrorCode
    {
        None = 0,
        AudienceFull = 1,

        /// <summary>The server speaks to another connection of this player.</summary>
        SocketChanged = 2,

        /// <summary>Not yet; how long to wait follows.</summary>
        AudienceRetry = 3,
        GameFinished = 4,
        NoUse2 = 5,
        RoomIdNotFound = 6,
        ReconnectJoinPlayer = 8,
        UnknownRoom = -1,
        UnknownUid = -2,
        OutOfRange = -3,
        UnknownStatus = -4,
        ReplayCantGet = -5,
        UnknownBattle = -6,
        UnknownError = -99,
    }

    private static ErrorType Error { get => GameErrorManager.Instance.Error; set => GameErrorManager.Instance.Error = value; }

    /// <summary>Takes all orders of a recorded battle.</summary>
    public static void RecieveResultRecord(ReadOnlySpan<byte> record)
    {
        if (!MemoryMarshal.TryRead(record, out ResultRecordHeaderData header))
            return;

        var blocks = record[Marshal.SizeOf<ResultRecordHeaderData>()..];
        // The smaller of the stated size and what is there: a RecordSize of 500 with 300 bytes
        // left gives 300. The comparison is unsigned, and its result fits an int because it can't
        // exceed the span's length.
        blocks = blocks[..(int)Math.Min(header.RecordSize, (uint)blocks.Length)];
        // Ends at the first block that answers 0, which is also what an empty rest gives. Any
        // other answer is at least a header long, so the rest keeps shrinking.
        while (RecieveResultData(blocks) is > 0 and var size)
            blocks = blocks[size..];
    }

    /// <summary>Takes the orders of a cycle. Answers the length of its block; 0 if that isn't whole.</summary>
    public static int RecieveResultData(ReadOnlySpan<byte> block)
    {
        // The lower bound lets CycleBlock slice behind the header and keeps callers moving
        // forward; the upper one keeps the block inside the data.
        if (!MemoryMarshal.TryRead(block, out ResultHeaderData header)
            || header.TotalSize < Marshal.SizeOf<ResultHeaderData>()
            || header.TotalSize > block.Length)
        {
            return 0;
        }

        var mediator = ServerMediator.Current;
        // Three kinds of block: DataKind other than 0 brings orders; with 0, a cycle number
        // releases a pause, and no cycle number starts the battle.
        if (header.DataKind != 0)
        {
            // Cut to its own length, so that sections with wrong sizes can't reach into the block
            // behind it.
            var orders = new CycleBlock(header, block[..header.TotalSize]);
            // Leaves before the mediator is touched, so a broken block changes nothing.
            if (!orders.IsWhole)
                return 0;

            if (!mediator.IsBattleStarted())
                Log.Error("WebSocket : recv data before starting");
            ServerMediator.Instance.AudienceNum = header.AudienceNum;
            mediator.NoteServerCycle(header.TotalCycleNo);
            orders.GiveTo(mediator);
        }
        else if (header.CycleNo != 0)
        {
            mediator.RecvServerOrder(new ServerOrderPauseRelease(0, header.CycleNo, header.TotalCycleNo));
        }
        else
        {
            mediator.RecvBattleStart();
        }

        return header.TotalSize;
    }

    private void ProcessingRecieveData(byte[] frame)
    {
        // The battle has failed already.
        if (Error != ErrorType.None || !MemoryMarshal.TryRead(frame, out ResponseHeader header))
            return;

        var body = frame.AsSpan(_headerSize);
        // The order counts. An error goes first, so a keep-alive answer that carries one doesn't
        // reset the watch. A DebugFlag goes to TakeBody even when empty, and a JoinPlayer without
        // a body is passed over.
        if (header.MCode != WebSocketConstants.Mark)
            Complain($"WebSocket : wrong MCode:{header.MCode} MyMCode:{WebSocketConstants.Mark}");
        else if (header.RoomId != RoomId)
            Complain($"WebSocket : wrong RoomId:{header.RoomId} MyRoomId:{RoomId}");
        else if (header.ErrorCode != 0)
            TakeError((ErrorCode)header.ErrorCode, header.ResponseNo, body);
        else if (header.ResponseNo == KeepAlive)
            _socket.ResetKeepAlive();
        else if (body.Length > 0 || header.ResponseNo == DebugFlag)
            TakeBody(header.ResponseNo, body);
        else if (header.ResponseNo != JoinPlayer)
            TakeBareHeader(header.ResponseNo, frame.Length);
    }

    /// <summary>Once is enough: what is wrong with one message may be wrong with thousands.</summary>
    private void Complain(string line)
    {
        if (!_hasComplained)
            Log.Error(line);
        _hasComplained = true;
    }

    private void TakeError(ErrorCode code, WebSocketConstants.ResponseCode answer, ReadOnlySpan<byte> body)
    {
        Log.Error($"WebSocket : ErrorCode:{(int)code}, resCode:{answer}");
        // A waiting callback goes before any reading of the code. It is cleared before it runs, so
        // that it serves once and may itself set a new one.
        if (answer == Reconnect && ReconnectErrorCallback is { } callback)
        {
            ReconnectErrorCallback = null;
            callback();
        }
        else if (code == ErrorCode.SocketChanged)
        {
            _requestReconnect = true;
        }
        else if (code == ErrorCode.AudienceRetry && BinaryPrimitives.TryReadInt16LittleEndian(body, out var wait))
        {
            // Ends a retry that still waits, so that two of them can't both ask for a seat. It
            // stops this object's other routines as well.
            StopAllRoutines();
            StartRoutine(RetryJoinAudience(wait));
        }
        else
        {
            Error = ErrorOf(code, answer);
        }
    }

    /// <summary>
    /// What isn't listed goes by its sign: UnknownUid (-2) becomes Fatal, while RoomIdNotFound (6)
    /// leaves Error as it is. UnknownRoom (-1) in answer to Reconnect is Fatal too, as only the two
    /// joins have errors of their own.
    /// </summary>
    private static ErrorType ErrorOf(ErrorCode code, WebSocketConstants.ResponseCode answer) => (code, answer) switch
    {
        (ErrorCode.AudienceFull, _) => ErrorType.AudienceFull,
        (ErrorCode.GameFinished, _) => ErrorType.GameFinished,
        (ErrorCode.UnknownRoom or ErrorCode.UnknownBattle, JoinPlayer) => ErrorType.UnknownRoomPlayer,
        (ErrorCode.UnknownRoom or ErrorCode.UnknownBattle, JoinAudience) => ErrorType.UnknownRoomAudience,
        _ => code < 0 ? ErrorType.Fatal : Error,
    };

    /// <param name="wait">In ten-thousandths of a second, of which only whole seconds count.</param>
    private IEnumerator RetryJoinAudience(short wait)
    {
        // Whole-number division: 25000 waits 2 seconds, 9999 none. A short ends at 32767, so 3
        // seconds is the longest wait; negative values count as 0.
        yield return Wait.Seconds(Math.Max(wait / 10000, 0));
        // Without a noted seat nobody was joining as audience, and nothing is sent.
        if (_audience is { } seat)
            Send(CreateJoinAudience(seat.First, seat.Second, seat.IsSupporter));
    }

    private void TakeBody(WebSocketConstants.ResponseCode answer, ReadOnlySpan<byte> body)
    {
        switch (answer)
        {
            case CharacterEntry or DrawEntry or DebugFlag or Stamp:
                // Takes one block only. An answer other than 0 proves that a full header is there,
                // which the Read below relies on.
                if (RecieveResultData(body) == 0)
                    Complain($"WebSocket : broken block in {answer}");
                else
                    FollowOpponent(MemoryMarshal.Read<ResultHeaderData>(body));
                break;
            case JoinPlayer:
                Rebuild(body);
                break;
            // The condition holds for both answers: without ReconnectCalc their bodies are
            // dropped.
            case JoinAudience or Reconnect when ReconnectCalc:
                Rebuild(body);
                GameSequence.Instance.ReconnectInit();
                break;
            case AudienceStamp:
                ShowAudienceStamps(body);
                break;
        }
    }

    /// <summary>A block without orders tells who is there. Who plays wants to know why his opponent stands still.</summary>
    private void FollowOpponent(in ResultHeaderData header)
    {
        var game = GameManager.Instance;
        // Bets and audience stamps don't matter here; placements, draws and stamps must all be 0.
        // In modes other than Normal the opponent isn't followed.
        if (header is not { DataKind: not 0, DispositionNum: 0, DrawNum: 0, StampNum: 0 } || game.GameMode != GAME_MODE.Normal)
            return;

        var opponent = game.MyTeam == TeamType.TType_Home ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01;
        // One bit for each player, at the place of the PlayerType value; a set bit means away. For
        // a value of 2 the mask is 4, so 5 says away and 3 says present.
        _isOpponentAway = (header.paddingU16 & 1 << (int)opponent) != 0;
    }

    private void TellOfOpponent()
    {
        // Only bad news is held back. Told at 100 that he is away, the player hears of a return at
        // 105 at once, but of a new absence at 110 not before 130, and not at all if it has ended
        // by then.
        if (_isOpponentAway == _isToldAway || (_isOpponentAway && Time.Now < _quietUntil)
            || !BattleLogicManager.Exists || BattleLogicManager.Instance.IsEnd)
        {
            return;
        }

        _isToldAway = _isOpponentAway;
        if (_isToldAway)
            _quietUntil = Time.Now + SecondsBetweenNews;
        ModelessManager.ShowMessage(Words.Of(_isToldAway ? "相手の 通信が 切れました" : "相手が もどってきました"));
    }

    /// <summary>Without anything behind it, a header tells that the battle begins or that it is over.</summary>
    private static void TakeBareHeader(WebSocketConstants.ResponseCode answer, int size)
    {
        var mediator = ServerMediator.Current;
        // Only an answer to Reconnect, with IsReconnect off and no battle begun, starts the
        // battle; every other bare header ends it as finished.
        if (answer != Reconnect || ServerMediator.IsReconnect || mediator.IsBattleStarted())
        {
            Error = ErrorType.GameFinished;
            return;
        }

        Log.Info($"WebSocket : already finished : battleStart:False, isReconnect:False, ResNo:{answer}, size:{size}");
        mediator.RecvBattleStart();
    }

    /// <summary>Computes the battle anew from all that has happened in it.</summary>
    private static void Rebuild(ReadOnlySpan<byte> record)
    {
        // A record too short for its header leaves the present orders and the battle untouched.
        if (!MemoryMarshal.TryRead(record, out ResultRecordHeaderData header))
            return;

        var mediator = ServerMediator.Current;
        // The record holds the orders from the beginning, so those already in the list would
        // otherwise be there twice.
        mediator.ClearOrderList();
        RecieveResultRecord(record);
        // Needs the complete list, so it follows the reading. The steps after it work on the
        // recomputed battle and must stay behind it.
        BattleLogicManager.Instance.ReCalcLogic(header.TotalCycleNo);
        mediator.DropLostDraws();
        GameManager.Instance.ResetBattleObject();
        mediator.RecalcRegistId();
    }

    private static void ShowAudienceStamps(ReadOnlySpan<byte> body)
    {
        // Drops an incomplete record at the end: with records of 8 bytes, 20 bytes give 16.
        var whole = body.Length / Marshal.SizeOf<AudienceStampRecord>() * Marshal.SizeOf<AudienceStampRecord>();
        foreach (ref readonly var stamp in MemoryMarshal.Cast<byte, AudienceStampRecord>(body[..whole]))
        {
            // Places with an id of 0 or less hold no stamp.
            if (stamp.StampId > 0)
                ChatManager.Instance.SetAudienceStamp((TeamType)stamp.TeamType, stamp.StampId);
        }
    }
}
