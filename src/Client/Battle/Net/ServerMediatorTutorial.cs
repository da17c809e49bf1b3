/*
 * Answers a battle's questions about players, cards, towers and rewards with what the current
 * lesson prescribes, and hands the rest to the local battle it derives from. Three switches,
 * looked up by TutorialIndex at each call, decide for each side whether the lesson, the computer
 * or the base class answers. Scripted cards and towers come from the first deck of what
 * GetPlayerData returns, so a change there reaches them as well.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>A lesson: a battle against the computer, but who fights with what and where is written.</summary>
public sealed class ServerMediatorTutorial(Random dice) : ServerMediatorLocal(dice)
{
    private const int Points = 5;
    private const int FirstLeague = 1;

    /// <summary>
    /// Filled at the first request and kept, so a later change of TutorialIndex doesn't alter a
    /// list already given out.
    /// </summary>
    private IReadOnlyList<CardData>? _homeCardList;
    private IReadOnlyList<CardData>? _visitorCardList;

    private bool HasOwnPlayer => BattleTutorialManager.UsePlayer1Param(TutorialIndex);

    private bool HasOwnRival => BattleTutorialManager.UsePlayer2Param(TutorialIndex);

    private bool HasComputer => BattleTutorialManager.UsePlayer2Com(TutorialIndex);

    public override IEnumerator Init()
    {
        yield return base.Init();
        // Comes after the base class's Init, so that a record found here has the last word;
        // without one TrainingComRec stays as it was.
        if (MasterdataManager.Get<MstTrainingComRecord>(BattleTutorialManager.GetTrainingComId(TutorialIndex)) is { } opponent)
            TrainingComRec = opponent;
    }

    /// <summary>
    /// On the visitor's side a written rival goes before the computer when both switches are on.
    /// </summary>
    public override UserData? GetPlayerData(PlayerType player) => GameManager.GetTeamType(player) == TeamType.TType_Home
        ? HasOwnPlayer ? BattleTutorialManager.GetPlayerData(TutorialIndex) : base.GetPlayerData(player)
        : HasOwnRival ? BattleTutorialManager.GetRivalData(TutorialIndex) : HasComputer ? Greet(Computer) : base.GetPlayerData(player);

    /// <summary>In the order in which they are written, so that the lesson knows who is where.</summary>
    public override IReadOnlyList<CardData> GetCardList(PlayerType player) => player switch
    {
        PlayerType.PType_Home01 when HasOwnPlayer => _homeCardList ??= CardsOf(GetPlayerData(player)),
        PlayerType.PType_Visitor01 when HasOwnRival => _visitorCardList ??= CardsOf(GetPlayerData(player)),
        PlayerType.PType_Visitor01 when HasComputer => CardsOf(Deck),
        _ => base.GetCardList(player),
    };

    public override IReadOnlyList<NicePlayData>? GetNicePlayList(PlayerType player) => null;

    public override TowerData GetTowerData(PlayerType player)
    {
        var isScripted = GameManager.GetTeamType(player) == TeamType.TType_Home ? HasOwnPlayer : HasOwnRival;
        // A side that isn't scripted, or whose data yields no tower, gets the base class's. Deckes
        // may be null, but a list that is there must hold a deck.
        return (isScripted ? GetPlayerData(player)?.Deckes?[0].Tower : null) ?? base.GetTowerData(player);
    }

    public override int GetTowerLandId(PlayerType player) => 1;

    public override long GetMapId() => BattleTutorialManager.GetMapId(TutorialIndex);

    public override LeagueResultData GetLeagueResultData() => new() { BasePoint = Points, NewLeagueId = FirstLeague };

    public override List<ItemModel> GetRewardItems() =>
        [new() { ItemType = MstItemTypeEnum.CARDPACK, ItemId = 1, ItemCount = 1, Tag = EnumAddType.BattleReward }];

    public override long GetComDeckID() => HasComputer ? base.GetComDeckID() : 1;

    public override long GetModeRuleId() => BattleTutorialManager.GetModeRuleId();

    /// <summary>Lessons don't know of the deck that the player has chosen.</summary>
    private protected override DeckData PlayersDeck() => User.Deckes is [var first, ..] ? first : base.PlayersDeck();

    /// <summary>
    /// Writes into the object it is given and returns that same one; DisplayData must be set.
    /// </summary>
    private static UserData Greet(UserData opponent)
    {
        opponent.DisplayData!.Message = "よろしくお願いします"; // created above
        return opponent;
    }

    private static CardData[] CardsOf(UserData? player) => player?.Deckes?[0].Cards ?? [];
}
