namespace Qel.Client.App;

/// <summary>A place for one copy of a card that is to be used up.</summary>
public sealed class TeamCraftMaterialIcon : QelElement
{
    private const float CardScale = 0.7f;

    public TeamCraftMaterialIcon()
    {
        (Width, Height) = (CardUI.CardWidth * CardScale, CardUI.CardHeight * CardScale);
        Children = [new Image(Art.Hollow) { Stretch = 0 }, NotSelectIcon, Icon, Button];
    }

    /// <summary>Says that nothing is there.</summary>
    public Image NotSelectIcon { get; } = new(Art.IconPlus) { Width = 36, Height = 36, IsShown = false };

    public CardUI Icon { get; } = TeamCraftCardIcon.MakeCard();

    public OvButton Button { get; } = new() { Stretch = 0, With = [new HitArea()] };
}
