/*
 * Answers who fights in a lesson, and on which map and rules, from the lesson's master data
 * record. The public methods look the record up through RecordOf at each call and keep nothing.
 * Without a record the switches are false, the numbers fall back to defaults and the player data
 * is null.
 */
namespace Qel.Client.App;

/// <summary>Who fights in a lesson, and where.</summary>
public sealed partial class BattleTutorialManager
{
    /// <summary>
    /// Player2use picks the second side: 1 makes UsePlayer2Param true, 2 makes UsePlayer2Com true,
    /// and another value neither.
    /// </summary>
    private const int Scripted = 1;
    private const int Computer = 2;
    private const int UsualMap = 10101;
    private const int Icon = 10001;
    private const int Title = 41001;

    /// <summary>
    /// Any positive value will do here. A missing record gives null, and null &gt; 0 is false.
    /// </summary>
    public static bool UsePlayer1Param(MstBtltutInitparamEnum index) => RecordOf(index)?.Player1use > 0;

    public static bool UsePlayer2Param(MstBtltutInitparamEnum index) => RecordOf(index)?.Player2use == Scripted;

    public static bool UsePlayer2Com(MstBtltutInitparamEnum index) => RecordOf(index)?.Player2use == Computer;

    public static bool UseParam(MstBtltutInitparamEnum index) => RecordOf(index)?.Init > 0;

    /// <summary>
    /// The default stands in only for a missing record; a MapId of 0 in an existing one is returned
    /// as 0.
    /// </summary>
    public static int GetMapId(MstBtltutInitparamEnum index) => RecordOf(index)?.MapId ?? UsualMap;

    public static int GetTrainingComId(MstBtltutInitparamEnum index) => RecordOf(index)?.Trainingcomid ?? 1;

    /// <summary>The rules of the lesson that runs.</summary>
    public static int GetModeRuleId() => RecordOf(Exists ? Instance.TutorialIndex : default)?.ModeRule ?? 1;

    public static UserData? GetPlayerData(MstBtltutInitparamEnum index) => RecordOf(index) is not { } record ? null : UserOf(
        record.Player1name, record.Palyer1level, record.Player1league, record.GetPlayer1deck(), record.Player1land);

    public static UserData? GetRivalData(MstBtltutInitparamEnum index) => RecordOf(index) is not { } record ? null : UserOf(
        record.Player2name, record.Palyer2level, record.Player2league, record.GetPlayer2deck(), record.Player2land);

    /// <summary>
    /// A record whose Id isn't positive counts as missing, so callers need to check only for null.
    /// </summary>
    private static MstBtltutInitparamRecord? RecordOf(MstBtltutInitparamEnum index) =>
        MasterdataManager.Get<MstBtltutInitparamRecord>((long)index) is { Id: > 0 } record ? record : null;

    /// <summary>
    /// Both sides get the same greeting, title and icon. The tower depends on the land as well as
    /// on the deck.
    /// </summary>
    private static UserData UserOf(string? name, int level, int league, MstBtltutDeckRecord? deck, int land) => new()
    {
        DisplayData = new() { UserName = name, Level = level, LeagueId = league, Message = "よろしくおねがいします！", TitleId = Title, IconId = Icon },
        Deckes = [new DeckData { Cards = [.. deck.GetCards()], Tower = deck.GetTower(land) }],
    };
}
