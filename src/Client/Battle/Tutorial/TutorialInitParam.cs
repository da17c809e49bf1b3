/*
 * Holds what a scripted battle starts with: how it opens and ends, its map, and the name, level,
 * cards, tower and land of both sides. Of fills it from a master data row, with the help of the
 * deck extensions. An instance made without Of keeps the defaults, with opening and result
 * switched on.
 */
namespace Qel.Client.App;

/// <summary>How a lesson is set up, and with what both sides play.</summary>
public sealed class TutorialInitParam
{
    public bool FadeInWhite { get; set; }

    /// <summary>The battle opens as usual.</summary>
    public bool StartAction { get; set; } = true;

    /// <summary>A result follows.</summary>
    public bool BattleResult { get; set; } = true;

    public bool Init { get; set; }

    public long mapID { get; set; }

    public string? playername1 { get; set; }

    public int playerlevel1 { get; set; }

    public List<CardData> cards1 { get; set; } = [];

    /// <summary>
    /// Null until it is set; Of gives empty tower data for a missing deck.
    /// </summary>
    public TowerData? tower1 { get; set; }

    public int towerLand1 { get; set; }

    public string? playername2 { get; set; }

    public int playerlevel2 { get; set; }

    public List<CardData> cards2 { get; set; } = [];

    public TowerData? tower2 { get; set; }

    public int towerLand2 { get; set; }

    /// <summary>
    /// Flags count only when they are 1, but BattleResult goes by whether its column has content.
    /// Each land is used twice, as the side's land and as its tower's lane.
    /// </summary>
    public static TutorialInitParam Of(MstBtltutInitparamRecord record) => new()
    {
        FadeInWhite = record.FadeinWhite == 1, StartAction = record.StartAction == 1, BattleResult = !record.BattleResult.IsNullOrEmpty(),
        Init = record.Init == 1, mapID = record.MapId,
        playername1 = record.Player1name, playerlevel1 = record.Palyer1level, towerLand1 = record.Player1land,
        cards1 = record.GetPlayer1deck().GetCards(), tower1 = record.GetPlayer1deck().GetTower(record.Player1land),
        playername2 = record.Player2name, playerlevel2 = record.Palyer2level, towerLand2 = record.Player2land,
        cards2 = record.GetPlayer2deck().GetCards(), tower2 = record.GetPlayer2deck().GetTower(record.Player2land),
    };
}
