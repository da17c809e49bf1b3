using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A message of a team's chat as it is stored. Everybody reads what isn't written by a person in his own language.</summary>
[Record]
internal sealed partial class TeamMessage
{
    /// <summary>Its text is what a person has written, if one has.</summary>
    public MsgData? Data { get; set; }

    /// <summary>What the server says, or a computer.</summary>
    public Sentence Sentence { get; set; }

    /// <summary>Whom and what the sentence names.</summary>
    public List<Mention>? Mentions { get; set; }

    /// <summary>Who has reported it.</summary>
    public List<long>? Reporters { get; set; }

    public ChatMsgType Type => (ChatMsgType)Data!.MsgType;

    /// <summary>What somebody writes, or shows with a word about it.</summary>
    public static TeamMessage Of(DisplayData sender, ChatMsgType type, string text, IMsgContentsData? contents = null) =>
        new() { Data = DataOf(sender, type, text, contents) };

    /// <summary>What is told of somebody, or said by a computer.</summary>
    public static TeamMessage Of(DisplayData sender, ChatMsgType type, Sentence sentence, params IEnumerable<Mention> mentions) =>
        new() { Data = DataOf(sender, type, "", null), Sentence = sentence, Mentions = [.. mentions] };

    /// <summary>The same with something to look at or to answer.</summary>
    public TeamMessage With(IMsgContentsData contents)
    {
        Data!.MsgContentsData = contents;
        return this;
    }

    /// <summary>The same with another picture than the sender's.</summary>
    public TeamMessage WithPicture(long id)
    {
        Data!.IconIds = [id];
        return this;
    }

    private static MsgData DataOf(DisplayData sender, ChatMsgType type, string text, IMsgContentsData? contents) =>
        new() { UserId = sender.UserId, IconIds = [sender.IconId], MsgType = (int)type, Msg = text, MsgContentsData = contents };
}

/// <summary>A name within a sentence.</summary>
[Record]
internal sealed partial class Mention
{
    public MentionKind Kind { get; set; }

    public long Id { get; set; }

    /// <summary>That of a person when he was mentioned, if he had one already, or simply a word.</summary>
    public string? Name { get; set; }

    public static Mention Of(DisplayData player) => new() { Kind = MentionKind.Player, Id = player.UserId, Name = player.UserName };

    public static Mention Of(MstCardEnum card) => new() { Kind = MentionKind.Card, Id = (long)card };

    public static Mention OfLeague(long league) => new() { Kind = MentionKind.League, Id = league };

    /// <summary>A name of the master tables, which are written in Japanese.</summary>
    public static Mention Of(string name) => new() { Kind = MentionKind.Text, Name = name };
}

internal enum MentionKind
{
    Text,
    Player,
    Card,
    League,
}
