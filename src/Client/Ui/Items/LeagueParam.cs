namespace Qel.Client.App;

/// <summary>What a league asks for and allows, as windows and performances tell it. Of an unknown one nothing is known.</summary>
public sealed record LeagueParam
{
    public string Name { get; init; } = "";

    /// <summary>The highest level of players and cards.</summary>
    public int LvCap { get; init; }

    /// <summary>Cards of a deck that may draw.</summary>
    public int DrawUnitNum { get; init; }

    public int PtTo { get; init; }

    public MstLeagueRecord? MstLeagueRecord { get; init; }

    public MstLeagueIdRecord? MstLeagueIDRecord { get; init; }
}
