namespace Qel.Client.App;

/// <summary>The way to the first lessons. It is there until the last one is done.</summary>
public sealed class GymInfoButton : QelElement
{
    public GymInfoButton()
    {
        (Width, Height) = (255, 175);
        GymButton = new OvButton(ButtonLook.Gold, static () => { })
        {
            Stretch = 12,
            Contents = new Column
            {
                Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    new Image(Art.IconPen) { Width = 84, Height = 84 },
                    new Label(Message.Get(MstMessageEnum.BeginnerMission)) { Font = Fonts.Tag, Width = 210, Fit = (14, 24), Alignment = Anchor.MiddleCenter },
                ],
            },
        };
        Children = [GymButton];
    }

    public OvButton GymButton { get; }
}
