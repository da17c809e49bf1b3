namespace Qel.Content.Master.Battles;

/// <summary>How many leagues there are. So many at a time share a stadium, from the lowest up.</summary>
internal static class Leagues
{
    public const int Count = 16;

    public const int OfStadium = 4;
}
