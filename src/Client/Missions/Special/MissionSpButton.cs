namespace Qel.Client.App;

/// <summary>Names the event or sheet that it leads to.</summary>
public sealed class MissionSpButton : QelElement
{
    public const float Wide = 130;

    private readonly OvButton _button;
    private readonly CommonBatch _batch = new() { X = -18, Y = 4, Sprites = CommonBatch.Gifts };
    private readonly Label _title = new() { Font = Fonts.Tag, Fit = (15, 21), Width = Wide + 20, Height = 28, Alignment = Anchor.MiddleCenter };

    public MissionSpButton()
    {
        _button = new OvButton(Art.IconStar, ButtonLook.RoundSky, () => ButtonEvent?.Invoke()) { Width = 84, Height = 84 };
        Layout = new Column { Width = Wide, Align = Align.Center, Children = [_button, _title, _batch] };
    }

    public event Action? ButtonEvent;

    public enum Type
    {
        None,
        Tearoff,
        Sp,
    }

    /// <param name="type">What is behind it.</param>
    /// <param name="title">Its name.</param>
    /// <param name="isBatch">There is something to claim.</param>
    public void Init(Type type, string title, bool isBatch)
    {
        _button.Icon = type switch { Type.Tearoff => Art.IconMission, Type.Sp => Art.IconStar, _ => null };
        _button.Look = isBatch ? ButtonLook.RoundGold : ButtonLook.RoundSky;
        _title.Text = title;
        _batch.ForceSetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Exclamation, isBatch ? 1 : 0);
    }
}
