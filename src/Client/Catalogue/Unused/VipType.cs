/*
 * Turns the period of a pass record into a known length; 30 gives Period_30, but 14 gives None.
 */
namespace Qel.Client.App;

/// <summary>How many days a pass runs.</summary>
public enum VipType
{
    None,
    Period_7 = 7,
    Period_30 = 30,
}

public static class MstShopVipRecordExtensions
{
    public static VipType GetVipType(this MstShopVipRecord self) =>
        Enum.IsDefined((VipType)self.Period) ? (VipType)self.Period : VipType.None;
}
