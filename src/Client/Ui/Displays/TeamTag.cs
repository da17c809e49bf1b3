namespace Qel.Client.App;

/// <summary>A player's team: its emblem and its name.</summary>
public sealed class TeamTag : QelElement
{
    /// <param name="font">Of the name.</param>
    /// <param name="height">Of the emblem.</param>
    public TeamTag(Font font, float height)
    {
        Height = height;
        Emblem = new Image { Width = height, Height = height, PreserveAspect = true, Enabled = false };
        Label = new PlainLabel { Font = font, Height = height, Grow = 1, Fit = (15, font.Size), Alignment = Anchor.MiddleLeft };
        Layout = new Row { Gap = 4, Align = Align.Center, Children = [Emblem, Label] };
    }

    public Image Emblem { get; }

    public PlainLabel Label { get; }
}
