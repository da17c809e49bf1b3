/*
 * Describes a payment by type, id and count, made from a tuple by implicit conversion or by a
 * factory that fixes the count at 1. Equality by value lets MissionRows merge equal payments and
 * look up their row.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Missions;

/// <summary>What a mission pays. Missions that pay alike share a row.</summary>
internal sealed record Reward(MstItemTypeEnum Type, long Id, int Count)
{
    public static implicit operator Reward((MstItemEnum Item, int Count) reward) =>
        new(MstItemTypeEnum.ITEM, (long)reward.Item, reward.Count);

    public static Reward Title(long id) => new(MstItemTypeEnum.ACHIEVE, id, 1);

    public static Reward Icon(long id) => new(MstItemTypeEnum.PROFILEICON, id, 1);

    public static Reward Stamp(long id) => new(MstItemTypeEnum.STAMP, id, 1);

    public static implicit operator Reward((MstCardEnum Card, int Copies) reward) =>
        new(MstItemTypeEnum.CARD, (long)reward.Card, reward.Copies);
}
