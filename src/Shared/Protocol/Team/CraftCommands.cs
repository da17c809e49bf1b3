/*
 * Craft machine, ink pot, unit reinforcement and trophy reward, each as a request and its answer.
 * An even command number marks the request and the next odd one its response, and the request
 * alone carries the path. Responses bring back what was earned plus UpdateUserData, which has to
 * be merged into the user data already held, since it lists changed parts only. The unit list
 * supplies the ids that reinforcement asks for.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(10000, "api/Team/CreateCraftCard")]
public partial class ProtocolCmdAppTeamCreateCraftCardRequest : ProtocolCmdAppRequest
{
    /// <summary>One element per copy fed.</summary>
    public int[]? CardIds { get; set; }
}

[Record]
[Command(10001)]
public partial class ProtocolCmdAppTeamCreateCraftCardResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Same element type as the Gained list of TeamTool.GetCraftResourceInfo, which leaves out
    /// entries with a count of zero.
    /// </summary>
    public List<ItemModel>? EarnedItems { get; set; }
    /// <summary>Unread.</summary>
    public int EarnedExp { get; set; }
    /// <summary>
    /// A flag of its own, so a level-up is known without comparing the user data before and after.
    /// </summary>
    public bool IsPlayerLevelUp { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>
    /// Written with its namespace because Qel.Shared.Subjugation has a MissionData too, for raids.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(10006, "api/Team/OpenInkPot")]
public partial class ProtocolCmdAppTeamInkPotOpenRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(10007)]
public partial class ProtocolCmdAppTeamInkPotOpenResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The request has no members, so the caller learns what the pot held from this list.
    /// </summary>
    public List<ItemModel>? RewardItems { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Unread.</summary>
    public InkpotData? NextInkpotData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(10014, "api/Team/ReinforceUnit")]
public partial class ProtocolCmdAppTeamReinforceUnitRequest : ProtocolCmdAppRequest
{
    /// <summary>TeamUnitData.Idx.</summary>
    public long UnitIdx { get; set; }
    /// <summary>Energy items fed.</summary>
    public int EnergyCnt { get; set; }
}

[Record]
[Command(10015)]
public partial class ProtocolCmdAppTeamReinforceUnitResponse : ProtocolCmdAppResponse
{
    /// <summary>Unread.</summary>
    public TeamUnitData? UnitData { get; set; }
    /// <summary>
    /// Concerns the unit named by UnitIdx, unlike IsPlayerLevelUp in the craft response.
    /// </summary>
    public bool IsLevelUp { get; set; }
    /// <summary>Unread.</summary>
    public int Energy { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
}

[Record]
[Command(10026, "api/Team/GetUnitList")]
public partial class ProtocolCmdAppTeamGetUnitListRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(10027)]
public partial class ProtocolCmdAppTeamGetUnitListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The Idx of an element is what the reinforce request expects as UnitIdx.
    /// </summary>
    public List<TeamUnitData>? UnitDataList { get; set; }
    /// <summary>Unread.</summary>
    public int Energy { get; set; }
}

[Record]
[Command(10036, "api/Team/GetTrophyReward")]
public partial class ProtocolCmdAppGetTeamTrophyRewardRequest : ProtocolCmdAppRequest
{
    /// <summary>TrophyData.TrohpyID.</summary>
    public long TrohpyId { get; set; }
}

[Record]
[Command(10037)]
public partial class ProtocolCmdAppGetTeamTrophyRewardResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Reward of the one trophy named by TrohpyId; TrophyData.Rewardable tells beforehand whether a
    /// claim is still open.
    /// </summary>
    public List<ItemModel>? RewardItems { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Unread.</summary>
    public TrophyData? Trophy { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}
