namespace Qel.Client.App;

/// <summary>A thing that lies in a card pack, with the least and the most of it.</summary>
public sealed class CardPackRewardItem : ItemUI
{
    public CardPackRewardItem()
    {
        Icon = new Image { Width = 64, Height = 64, PreserveAspect = true };
        Num = new Label { Font = Fonts.Strong };
        Layout = new Column { Gap = 2, Align = Align.Center, Children = [Icon, Num] };
    }
}
