namespace Qel.Shared.Protocol;

/// <summary>How a notice is shown.</summary>
public enum NotificationType
{
    Invalid,
    Large,
    Small,
}

/// <summary>One published notice.</summary>
[Record]
public partial class NotificationInfo
{
    /// <summary>Unread.</summary>
    public LanguageType LanguageType { get; set; }
    public long NotificationId { get; set; }
    public NotificationType NotificationType { get; set; }
    public string? Title { get; set; }
    /// <summary>Picture of a Large notice.</summary>
    public string? BannerFileName { get; set; }
    /// <summary>One dialog per group.</summary>
    public long NotificationGroupId { get; set; }
    public string? Message { get; set; }
    /// <summary>Icon of a Small notice.</summary>
    public string? IconFileName { get; set; }
    /// <summary>Page behind the detail button.</summary>
    public string? LinkUrl { get; set; }
    /// <summary>Highest comes first in its group.</summary>
    public long Priority { get; set; }
}

[Record]
[Command(3202, "api/system/GetNotification")]
public partial class ProtocolCmdAppGetNotificationRequest : ProtocolCmdAppRequest
{
    public LanguageType LanguageType { get; set; }
}

[Record]
[Command(3203)]
public partial class ProtocolCmdAppGetNotificationResponse : ProtocolCmdAppResponse
{
    public NotificationInfo[]? NotificationList { get; set; }
    /// <summary>Last change of the news pages.</summary>
    public DateTimeOffset InfoLastUpdateTime { get; set; }
    public long PresentCount { get; set; }
}
