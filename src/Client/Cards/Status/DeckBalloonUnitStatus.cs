namespace Qel.Client.App;

/// <summary>What a balloon says about a friend that a card brings.</summary>
public sealed class DeckBalloonUnitStatus : BalloonContents
{
    private const int Columns = 2;
    private const float RowWidth = 340;
    private const float Gap = 8;

    /// <summary>The tail hangs so far from the middle.</summary>
    private const float TailPlace = 0.3f;

    private const float Margin = 26;

    public DeckBalloonUnitStatus(IReadOnlyCollection<UnitStatusInfo> info, bool canLevelUp)
    {
        var rows = new Engine.Grid { Columns = Columns, CellSize = new(RowWidth, DeckItemUnitStatus.RowHeight), Spacing = new(Gap, 0) };
        UnitStatusCollector.ShowStatus(rows, info, canLevelUp);
        Layout = rows;
    }

    /// <summary>A balloon that points to a place on the screen, from the side where there is more room.</summary>
    internal static Balloon.Element PointingTo(Vector2 place, IReadOnlyCollection<UnitStatusInfo> info, bool canLevelUp)
    {
        var isBelow = place.Y > 0;
        var distance = (info.Count + Columns - 1) / Columns * DeckItemUnitStatus.RowHeight / 2 + Margin * 2;
        return new()
        {
            Size = new(place.X - (RowWidth * Columns + Gap) * TailPlace, place.Y + (isBelow ? -distance : distance), 0, 0),
            IsTailLeft = false, IsTailUp = isBelow, Contents = () => new DeckBalloonUnitStatus(info, canLevelUp),
        };
    }
}
