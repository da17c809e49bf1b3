namespace Qel.Client.App;

/// <summary>A golden plate on the edge of something, for what deserves to be noticed.</summary>
internal class ResultPlate : Image
{
    private readonly Label _label = new()
    {
        Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter, Stretch = new Border(14, 0, 14, 2),
    };

    /// <param name="japanese">Read in the player's language.</param>
    public ResultPlate(string japanese = "") : base(Art.NamePlateGold)
    {
        (Width, Height) = (230, 46);
        _label.Text = Words.Of(japanese);
        Add(_label);
    }

    public string Text { set => _label.Text = value; }
}
