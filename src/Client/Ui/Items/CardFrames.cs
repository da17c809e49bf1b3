namespace Qel.Client.App;

/// <summary>What lies around the picture of a card, wherever one shows.</summary>
internal static class CardFrames
{
    public static Sprite Of(MstCardRecord card) => card.IsTower() ? Art.CardFrameTower : (MstRarityEnum)card.Rarity switch
    {
        MstRarityEnum.R => Art.CardFrameR,
        MstRarityEnum.SR => Art.CardFrameSR,
        MstRarityEnum.HR => Art.CardFrameHR,
        _ => Art.CardFrameN,
    };
}
