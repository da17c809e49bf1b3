/*
 * Reports another user, records tutorial progress and records the result of a gym battle. The
 * three exchanges are independent and share only the app envelope, which supplies the sender's
 * UserId and SessionId. Both Complete replies return rewards and changed user data.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(3204, "/api/system/ReportUser")]
public partial class ProtocolCmdAppReportUserRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// The user being reported; the reporting one is UserId of the envelope.
    /// </summary>
    public long ReportUserId { get; set; }
    /// <summary>Never set.</summary>
    public long TypeId { get; set; }
}

[Record]
[Command(3205)]
public partial class ProtocolCmdAppReportUserResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(7000, "api/tutorial/Complete")]
public partial class ProtocolCmdAppTutorialCompleteRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Step the client has reached. The reply answers with NowCompStep, which can be compared with
    /// it.
    /// </summary>
    public TutorialStep Step { get; set; }
    /// <summary>Reached by skipping.</summary>
    public bool Skip { get; set; }
}

[Record]
[Command(7001)]
public partial class ProtocolCmdAppTutorialCompleteResponse : ProtocolCmdAppResponse
{
    public List<ItemModel>? RewardItems { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdatedUserData { get; set; }
    /// <summary>Step on record at the server.</summary>
    public TutorialStep NowCompStep { get; set; }
}

[Record]
[Command(7002, "api/gym/Complete")]
public partial class ProtocolCmdAppGymCompleteRequest : ProtocolCmdAppRequest
{
    public long GymId { get; set; }
    /// <summary>
    /// Outcome of the battle, sent as the client's own report along with GymId.
    /// </summary>
    public WinState WinStatus { get; set; }
}

[Record]
[Command(7003)]
public partial class ProtocolCmdAppGymCompleteResponse : ProtocolCmdAppResponse
{
    public List<ItemModel>? RewardItems { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdatedUserData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}
