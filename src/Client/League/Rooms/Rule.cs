/*
 * Offers the two rules as toggle buttons, and hands the chosen one to SetUp.ShowRule through
 * SelectRuleId when the window is confirmed. For a guest the list holds only the button of ruleId,
 * so the same value comes back.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Chooses the rule of a room. Guests only see which one holds.</summary>
public sealed class Rule : DialogContents
{
    private readonly RoomMatchToggleButtons _ruleButtonList;

    public Rule(bool isOwner, long ruleId) => Layout = _ruleButtonList = new(
        isOwner, (int)ruleId, marksFormer: true,
        new((int)MstRoommatchRuleBaseEnum.DEFAULT, Message.Get(MstMessageEnum.Message_00144), Message.Get(MstMessageEnum.Message_00146)),
        new((int)MstRoommatchRuleBaseEnum.EVENT, Message.Get(MstMessageEnum.Message_00147), Message.Get(MstMessageEnum.Message_00149)));

    public long SelectRuleId => _ruleButtonList.Selected;
}
