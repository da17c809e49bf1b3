namespace Qel.Client.App;

/// <summary>Colours a part of a day's button by whether the day is still to come.</summary>
public sealed class RivalButtonDayChangeColor(TextElement? text, Image? image, params Color[] colorTable) : QelBehaviour
{
    public enum State
    {
        DayBefore,
        Today,
        DayAfter,
    }

    public void SetState(State state) => SetSpecialColor(colorTable[(int)state]);

    public void SetSpecialColor(Color color)
    {
        if (text.IsAlive())
            text.Color = color;
        if (image.IsAlive())
            image.Color = color;
    }
}

/// <summary>All such parts of a button.</summary>
public sealed class RivalButtonDayChangeColorManager(params RivalButtonDayChangeColor[] targets) : QelBehaviour
{
    public void SetState(RivalButtonDayChangeColor.State state) => Array.ForEach(targets, target => target.SetState(state));
}
