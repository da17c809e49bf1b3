/*
 * Builds the player's row and the animation states that the Play methods of the class start by
 * name. The face stands in the middle of the tower's width, and emblem, name and gauge follow to
 * its right. Positions are counted from Wall, so the row follows the tower when its width changes.
 */
namespace Qel.Client.App;

public sealed partial class LeagueRankingContents
{
    public const float Tall = 84;

    private const float Wall = LeagueRankingManager.TowerWidth;

    private readonly PlayerFace _icon = new(76) { Anchor = Anchor.MiddleLeft, X = (Wall - 76) / 2 };
    private readonly LeagueEmblem _emblem = new(56) { Anchor = Anchor.MiddleLeft, X = Wall - 8 };
    /// <summary>
    /// Lies exactly on _emblem, so the new league covers the old one until rankUP02 exchanges them.
    /// </summary>
    private readonly LeagueEmblem _nextEmblem = new(56) { Anchor = Anchor.MiddleLeft, X = Wall - 8 };
    private readonly Label _name = new()
    {
        Anchor = Anchor.UpperLeft, X = Wall + 58, Y = -8, Width = 172, Height = 32,
        Font = Fonts.Label, Fit = (15, 22), Alignment = Anchor.MiddleLeft,
    };
    private readonly Label _point = new() { Font = Fonts.Tag };
    private readonly Label _maxPoint = new() { Font = Fonts.Tiny };
    private readonly Label _addPoint = new()
    {
        Anchor = Anchor.MiddleLeft, X = Wall + 60, Y = 50, Width = 150, Height = 52,
        Font = Fonts.Display, Fit = (20, 40), Color = Inks.Gold, Alignment = Anchor.MiddleCenter,
    };
    private readonly QelUIGauge _gauge = new(Art.GaugeRed) { Anchor = Anchor.LowerLeft, X = Wall + 52, Y = 12, Width = 160, Height = 26 };
    private readonly Animator _animator = new();

    public LeagueRankingContents()
    {
        (Width, Height, Anchor) = (Wall + 244, Tall, Anchor.MiddleLeft);
        // Both labels sit in one centred row on the gauge, so they stay together whatever their
        // lengths.
        _gauge.Add(new Row { Stretch = 0, Pack = Align.Center, Align = Align.Center, Gap = 2, Children = [_point, _maxPoint] });
        With = [_animator];
        Children =
        [
            new Image(Art.Cloth) { Stretch = new Border(Wall / 2, 2, 0, 2) },
            _icon, _emblem, _name, _gauge, _nextEmblem, _addPoint,
        ];
        _animator.States = MakeStates();
    }

    private AnimatorStates MakeStates()
    {
        // Played in each state that doesn't show the element, so that it's hidden there.
        var (noPoints, noEmblem) = (Motions.Hidden.On(_addPoint), Motions.Hidden.On(_nextEmblem));
        // Drops for 0.4 seconds and stays until 1.3, then vanishes; the 2 and 3 seconds that Play
        // is given leave room for that.
        var points = Motions.Drop(34, 0.4f).Then(Motions.Still with { Length = 0.9f }).Then(Motions.Vanish()).On(_addPoint);
        return new()
        {
            Start = "wait", ["wait"] = Motions.Together(noPoints, noEmblem),
            ["pointUP01"] = Motions.Together(points, noEmblem, Motions.Hop(14, 0.4f).On(_icon)),
            ["scaleUp01"] = Motions.Together(points, Motions.Grow(0.5f).Delay(0.9f).On(_nextEmblem), Motions.Hop(24, 0.5f).On(_icon)),
            ["rankUP01"] = noPoints,
            ["rankUP02"] = Motions.Together(noPoints, Motions.Vanish(0.3f).On(_nextEmblem), Motions.Drop(40, 0.5f).On(_emblem)),
        };
    }
}
