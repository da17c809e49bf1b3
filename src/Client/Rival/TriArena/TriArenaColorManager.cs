namespace Qel.Client.App;

/// <summary>The colours of the page that mean something.</summary>
public static class TriArenaColorManager
{
    /// <summary>By the group of rivals in whose arena a league plays.</summary>
    private static readonly Color[] _mastersTextColor = [Color.White, Inks.Gold, Inks.Sky, Inks.Leaf, Color.White];

    /// <summary>Of the arrow behind the last win in a row.</summary>
    public static Color ArrowColor => Inks.Gold;

    public static Color GetMastersTextColor(MstLeagueIdEnum leagueId) => _mastersTextColor[(int)TriArenaManager.GetArenaId(leagueId)];
}
