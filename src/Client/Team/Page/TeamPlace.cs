namespace Qel.Client.App;

/// <summary>A thing in the team's tent that leads somewhere. It stands over a plate with its name and how things are with it.</summary>
public sealed class TeamPlace : QelElement
{
    private const float PlateHeight = 114;

    private readonly Row _badges = new() { Anchor = Anchor.UpperRight, X = 8, Y = 14, Gap = 4, IsOutsideLayout = true };
    private readonly Dictionary<TeamTopBadge.IconKind, TeamTopBadge> _balloons = [];

    /// <param name="name">Stands on the plate.</param>
    /// <param name="open">Where it leads.</param>
    /// <param name="thing">Covers the room above the plate.</param>
    /// <param name="state">The second line on the plate.</param>
    /// <param name="badges">What there may be to do.</param>
    public TeamPlace(string name, Action open, Element thing, Element state, params TeamTopBadge.IconKind[] badges)
    {
        thing.Stretch = new Border(0, PlateHeight - 12, 0, 0);
        var plate = new Column
        {
            Back = Art.Wood, Padding = new Border(18, 8, 18, 10), Align = Align.Stretch, Pack = Align.Center,
            Children = [new Label(name) { Font = Fonts.Label, Height = 36, Fit = (15, 26), Alignment = Anchor.MiddleCenter }, state],
        };
        (plate.Rect.AnchorMin, plate.Rect.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
        plate.Rect.Pivot = new(0.5f, 0);
        (plate.Rect.SizeDelta, plate.Rect.AnchoredPosition) = (new(0, PlateHeight), default);
        Children =
        [
            new OvButton(open)
            {
                Stretch = 0, Se = OvButton.SeType.Tap,
                With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
                Children = [thing, plate, _badges],
            },
        ];
        foreach (var kind in badges)
            _balloons[kind] = _badges.Add(new TeamTopBadge { IsShown = false });
    }

    /// <summary>How far below the upper edge they float.</summary>
    public float BadgeDrop { init => _badges.Y = -value; }

    public void ShowBadge(TeamTopBadge.IconKind kind, bool isShown)
    {
        _balloons[kind].Initialize(kind);
        _balloons[kind].IsShown = isShown;
    }
}
