/*
 * Sets a round mission button above its label and adds a count badge; Refresh brings the badge and
 * the button's look up to date together.
 */
namespace Qel.Client.App;

/// <summary>The league page's way to the missions. It shines while a reward can be claimed.</summary>
internal sealed class MissionEntry : QelElement
{
    private readonly OvButton _button;
    private readonly CommonBatch _batch = new() { X = -14, Y = 4 };

    public MissionEntry(Action open)
    {
        _button = new OvButton(Art.IconMission, ButtonLook.RoundSky, open) { Width = 84, Height = 84 };
        Layout = new Column
        {
            Width = 130, Align = Align.Center, Children = [_button, new Label(Message.Get(MstMessageEnum.Mission)) { Font = Fonts.Tag, Height = 28 }],
        };
        Add(_batch);
    }

    public void Refresh()
    {
        // SetCount takes the number and its result picks the look, so badge and button follow the
        // same count.
        var isGettable = _batch.SetCount(CommonBatch.Type.Special, CommonBatch.Notation.Number, MissionDataSingleton.GettableRewardNumNormalOrNice);
        _button.Look = isGettable ? ButtonLook.RoundGold : ButtonLook.RoundSky;
    }
}
