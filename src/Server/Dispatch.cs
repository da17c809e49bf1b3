/*
 * Turns the bytes of a request into those of its reply. Read decodes them into an IncomingMessage,
 * which goes to Answer; that takes the lock on server.Turn and has Reply make the answer unless
 * _former supplies one. Reply turns failures into refusals, and Carry runs the command in one
 * store transaction. For a player's command CarryForPlayer loads him, runs it and saves him. Every
 * reply passes through Finish, whose code decides whether the transaction holds.
 */
using Microsoft.Data.Sqlite;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>Has a message's command carried out, wholly or not at all, and fills in what all replies have in common.</summary>
internal sealed class Dispatch(GameServer server)
{
    /// <summary>Code of a refusal that says nothing more.</summary>
    public const int Refused = -1;

    /// <summary>
    /// Commands leave ResCode at 0 when all went well, and Finish makes it 1. Compare with this
    /// only after Finish.
    /// </summary>
    private const int Success = 1;
    /// <summary>
    /// 256 &lt;&lt; 10 is 262,144, the limit given to Records.Open.
    /// </summary>
    private const int LargestMessage = 256 << 10;

    /// <summary>
    /// Keyed by the bytes of the request, so one that is sent again unchanged can get its earlier
    /// reply.
    /// </summary>
    private readonly FormerReplies _former = new(server.Options.Time);

    /// <summary>Of a damaged request remains at best what it was to be. Only players have theirs read as a whole.</summary>
    public IncomingMessage Read(byte[] bytes)
    {
        // Set step by step, so that the catch below can still pass on the command if only the rest
        // is damaged.
        var command = Command.Unknown;
        try
        {
            var (id, plain) = Records.Open(bytes, LargestMessage);
            command = Command.All.GetValueOrDefault(id, command);
            var sender = command.NeedsPlayer ? Command.ReadSender(plain) : null;
            // Without a session only the sender is kept; CarryForPlayer looks the session up again
            // and refuses.
            return new(bytes, command, sender is null || IsPlaying(sender) ? command.Read(plain) : sender);
        }
        catch (RecordFormatException)
        {
            return new(bytes, command, null);
        }
    }

    public byte[] Answer(IncomingMessage message)
    {
        // Messages are answered one at a time, so commands may change shared server state without
        // locks of their own.
        lock (server.Turn)
        {
            // Who has missed the reply for good learns at the next login what has become of it.
            return _former.GetOrAdd(message.Bytes, () => Pack(Reply(message)))
                ?? Pack(Refuse(message.Command, (int)ServiceResCode.DoubleLogin));
        }
    }

    /// <summary>
    /// Data replies have their own packing; anything else has to be an IProtocolCmd, or the cast
    /// throws.
    /// </summary>
    private static byte[] Pack(IProtocolCommonResponse reply) =>
        reply is IProtocolData data ? Records.Pack(data) : Records.Pack((IProtocolCmd)reply);

    private bool IsPlaying(IProtocolCommonRequest sender)
    {
        lock (server.Turn)
            return server.Sessions.Find(sender.SessionId, sender.UserId) is not null;
    }

    private IProtocolCommonResponse Reply(IncomingMessage message)
    {
        var (_, command, request) = message;
        if (request is null || !command.IsKnown)
            return Refuse(command, Refused);

        try
        {
            return Carry(message, request);
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Store.Full)
        {
            // Only a full disk ends up here; other database errors fall through to the general
            // case.
            server.Options.Log($"Nothing can be saved, as the disk is full: {request.GetType().Name}");
            return Refuse(command, CommonResCode.DiskFull);
        }
        catch (Exception e)
        {
            // The client would send a request without a reply again and again.
            server.Options.Log($"{request.GetType().Name}: {e}");
            return Refuse(command, (int)ServiceResCode.ConnectionError);
        }
    }

    private IProtocolCommonResponse Carry(IncomingMessage message, IProtocolCommonRequest request)
    {
        var command = message.Command;
        IProtocolCommonResponse reply = null!; // the transaction runs at once
        // Runs ahead of the transaction, so a refusal of the command doesn't undo it.
        if (command.NeedsPlayer)
            server.Computers.Settle();
        server.Store.Transact(() =>
        {
            reply = command.NeedsPlayer
                ? CarryForPlayer(message, request) : Finish(command.Run(new Caller(server, message), request));
            // Any other code returns false, so a refused command leaves nothing behind in the
            // store.
            return reply.ResCode == Success;
        });
        return reply;
    }

    private IProtocolCommonResponse CarryForPlayer(IncomingMessage message, IProtocolCommonRequest request)
    {
        var command = message.Command;
        if (server.Sessions.Find(request.SessionId, request.UserId) is not { } session)
            return Refuse(command, (int)ServiceResCode.DoubleLogin);
        // A session can still be there when its account has moved to another device, so the
        // account is checked on its own.
        if (server.Accounts.Find(session.AccountId) is not { HasMoved: false } account)
            return Refuse(command, (int)ServiceResCode.UuidCheckFailure);

        var (user, state) = server.Players.Load(session.UserId, session.Language);
        var player = new Player(server, session, account, user, state, message);
        // Finish has to come before the comparison below, as a command's 0 only becomes Success
        // there.
        var reply = Finish(command.Run(player, request), player.Language);
        if (reply.ResCode == Success)
        {
            // Team data and the common parts of the reply are filled in before saving, so what
            // this changes in the user is saved too.
            server.Teams.Describe(user.DisplayData!, player.Language);
            command.Reply.FillIn(reply, player);
            server.Players.Save(user, state);
        }
        return reply;
    }

    /// <summary>
    /// No language is passed, so the default text of these refusals is English.
    /// </summary>
    private IProtocolCommonResponse Refuse(Command command, int code) => Finish(command.Reply.New(code));

    private IProtocolCommonResponse Finish(IProtocolCommonResponse reply, LanguageType language = LanguageType.English)
    {
        // 0 becomes 1, while a code such as -1 stays and gets a message below.
        var code = reply.ResCode == 0 ? Success : reply.ResCode;
        var message = reply.Message;
        if (code != Success)
        {
            // Refusals often set nothing but a code, so the lists are filled in here. A message
            // set by the command is kept.
            EmptyLists.FillIn(reply);
            message ??= language == LanguageType.Japanese ? "いまはできません。" : "That isn't possible now.";
        }

        switch (reply)
        {
            // The two families of replies share no setter here, so each gets time, code and
            // message separately; only this one carries the master version.
            case ProtocolCmdAppResponse ofApp:
                (ofApp.ServerTime, ofApp.MasterVersion) = (server.Now, server.MasterData.Version);
                (ofApp.ResCode, ofApp.Message) = (code, message);
                break;
            case ProtocolCmdResponse ofFramework:
                (ofFramework.ServerTime, ofFramework.ResCode, ofFramework.Message) = (server.Now, code, message);
                break;
        }
        return reply;
    }
}
