namespace Qel.Shared.Chat;

/// <summary>One message of the team chat.</summary>
[Record]
public partial class MsgData
{
    /// <summary>Identity within the team's log.</summary>
    public long Idx { get; set; }
    public long UserId { get; set; }
    /// <summary>First id is the picture shown.</summary>
    public long[]? IconIds { get; set; }
    /// <summary>Unread.</summary>
    public long MsgNo { get; set; }
    public string? Msg { get; set; }
    /// <summary>ChatMsgType value.</summary>
    public int MsgType { get; set; }
    /// <summary>Unread.</summary>
    [JsonOnly]
    public long MsgParam { get; set; }
    /// <summary>Unread.</summary>
    [JsonOnly]
    public long MsgParam2 { get; set; }
    /// <summary>Unread.</summary>
    [JsonOnly]
    public string? MsgParamText { get; set; }
    /// <summary>Null for types without contents.</summary>
    public IMsgContentsData? MsgContentsData { get; set; }
    /// <summary>Unread.</summary>
    public int BanCnt { get; set; }
    public DateTimeOffset SendTime { get; set; }
    /// <summary>Non-zero: not shown.</summary>
    public int Hide { get; set; }
}

/// <summary>Message text per language; unused.</summary>
[Record]
public partial class MsgTemplateLocalize
{
    public ChatMsgType MsgType { get; set; }
    public Dictionary<LanguageType, string>? LangTemplateDictionary { get; set; }
}
