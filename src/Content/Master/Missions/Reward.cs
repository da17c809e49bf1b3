using Qel.Shared.Master;

namespace Qel.Content.Master.Missions;

/// <summary>What a mission pays. Missions that pay alike share a row.</summary>
internal sealed record Reward(MstItemTypeEnum Type, long Id, int Count)
{
    public static implicit operator Reward((MstItemEnum Item, int Count) reward) => new(MstItemTypeEnum.ITEM, (long)reward.Item, reward.Count);

    public static implicit operator Reward((MstCardEnum Card, int Copies) reward) => new(MstItemTypeEnum.CARD, (long)reward.Card, reward.Copies);
}
