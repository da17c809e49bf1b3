/*
 * Drives a card pack from its slot to its contents. BeginOpen, 5000, names a slot to start; Open,
 * 5010, names the slot and the way of opening, and returns the items obtained. For a pack that
 * offers two cards, Choice, 5012, sends the picked card, and the items of its reply are shown
 * instead of those from Open. Replies carry only the changed parts of the user data, so merge them
 * into the known state rather than replacing it.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(5000, "api/cardpack/BeginOpen")]
public partial class ProtocolCmdAppCardPackBeginOpenRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Matches CardPackDataModel.SlotId, which runs from 0 to 4.
    /// </summary>
    public int SlotId { get; set; }
}

[Record]
[Command(5001)]
public partial class ProtocolCmdAppCardPackBeginOpenResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdatedUserData { get; set; }
}

[Record]
[Command(5010, "api/cardpack/Open")]
public partial class ProtocolCmdAppCardPackOpenRequest : ProtocolCmdAppRequest
{
    public int SlotId { get; set; }
    /// <summary>Never set.</summary>
    public bool UseCrystal { get; set; }
    /// <summary>
    /// Left unset it is TIME, the member with value 0, so any other way must be set explicitly.
    /// </summary>
    public ProtocolCmdAppCardPackOpenRequest.OpenType openType { get; set; }
    /// <summary>Never set.</summary>
    public bool Dummy { get; set; }
}

public partial class ProtocolCmdAppCardPackOpenRequest
{
    /// <summary>Way of opening a card pack.</summary>
    public enum OpenType
    {
        /// <summary>
        /// Values follow position, TIME 0 to IMMEDIATE 3, so inserting or reordering members would
        /// change the numbers of those after it.
        /// </summary>
        TIME,
        CRISTAL,
        TICKET,
        IMMEDIATE,
    }
}

[Record]
[Command(5011)]
public partial class ProtocolCmdAppCardPackOpenResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdatedUserData { get; set; }
    /// <summary>Pack contents obtained.</summary>
    public List<ItemModel>? LottedItems { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
    /// <summary>Unread.</summary>
    public bool OpenAdjusted { get; set; }
}

[Record]
[Command(5012, "api/cardpack/Choice")]
public partial class ProtocolCmdAppCardPackChoiceRequest : ProtocolCmdAppRequest
{
    /// <summary>Card picked of the two offered.</summary>
    public long CardId { get; set; }
}

[Record]
[Command(5013)]
public partial class ProtocolCmdAppCardPackChoiceResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdatedUserData { get; set; }
    /// <summary>Shown in place of the opening's items.</summary>
    public List<ItemModel>? LottedItems { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
}
