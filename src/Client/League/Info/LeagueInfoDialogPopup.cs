namespace Qel.Client.App;

/// <summary>Explains a word of the league's information, beside its button.</summary>
public sealed class LeagueInfoDialogPopup : QelElement
{
    private const float Widest = 460;
    private const float Edge = 24;

    private readonly Label _message = new() { Stretch = Edge, Font = Fonts.Body, Alignment = Anchor.MiddleCenter };

    public LeagueInfoDialogPopup()
    {
        (X, Y) = (55, 30);
        Children = [new Image(Art.Balloon) { Stretch = 0, IsTarget = true }, _message];
    }

    public void Init(string message)
    {
        _message.Text = message;
        Rect.Size = GetWindowSize();
        _message.Stretch = Edge;
    }

    /// <summary>As wide as the longest line, which breaks if there is no room for it.</summary>
    private Vector2 GetWindowSize()
    {
        _message.Wraps = false;
        var width = MathF.Min(_message.PreferredWidth, Widest);
        _message.Wraps = true;
        _message.Width = width;
        return new(width + 2 * Edge, _message.PreferredHeight + 2 * Edge);
    }
}
