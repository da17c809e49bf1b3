namespace Qel.Client.App;

/// <summary>A thing that lies in a card pack, with the least and the most of it.</summary>
public sealed class CardPackRewardItem : ItemUI
{
    public CardPackRewardItem()
    {
        (Width, Height) = (116, 96);
        Icon = new Image { Anchor = Anchor.UpperCenter, Width = 66, Height = 66, PreserveAspect = true };
        Num = new Label
        {
            Anchor = Anchor.LowerCenter, Width = 116, Height = 32, Font = Fonts.Label,
            Fit = (15, 24), Alignment = Anchor.MiddleCenter,
        };
        Children = [Icon, Num];
    }
}
