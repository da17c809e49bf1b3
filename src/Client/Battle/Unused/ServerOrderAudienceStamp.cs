namespace Qel.Client.App;

/// <summary>A spectator shows a stamp in a certain cycle. Servers tell of stamps beside the orders.</summary>
public sealed class ServerOrderAudienceStamp(ushort seqNo, int updateCount, int totalCount)
    : ServerOrder(OrderType.AudienceStamp, seqNo, updateCount, totalCount)
{
    public required TeamType Teamtype { get; init; }

    public required int StampId { get; init; }

    public override int RegistLogic()
    {
        if (ChatManager.Exists)
            ChatManager.Instance.SetAudienceStamp(Teamtype, StampId, TotalCount);
        return 0;
    }
}
