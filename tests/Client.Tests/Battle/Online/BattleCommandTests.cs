/*
 * Plays the game server for what the client asks around a battle: its result, the cards' mastery,
 * the outcome of a bet and the room of a raid. A test scripts the reply to one kind of request
 * through Answer, which leaves other kinds to Reply, and then drives the client's routine frame by
 * frame. Such a routine either finishes or stops in a dialog that nobody here closes, so the waits
 * for results end at whichever comes first.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

/// <summary>What the game server is asked before and after a battle.</summary>
public sealed class BattleCommandTests : OnlineBattle
{
    private const int NotSettled = 3;

    /// <summary>The server may still compute the battle's end. Below zero an answer has that code, without a result.</summary>
    [Theory]
    [InlineData(new[] { 1 }, 1, false)]
    [InlineData(new[] { 0, 0, 1 }, 3, false)]
    [InlineData(new[] { 0, 0, 0 }, 3, true)]
    [InlineData(new[] { -2002 }, 1, true)] // the battle has broken off
    public void A_result_is_asked_for_three_times(int[] answers, int asked, bool isGivenUp)
    {
        var count = 0;
        Answer<ProtocolCmdAppGetBattleResultRequest>(() =>
        {
            var answer = answers[count++];
            // An answer of 0 or 1 gives the code 1, and only 1 makes the result valid. An answer
            // of -2002 gives the code 2002, so the client gives up after one request instead of
            // asking again.
            return new ProtocolCmdAppGetBattleResultResponse
            {
                ResCode = Math.Max(1, -answer), IsValid = answer == 1,
                Result = (byte)WinState.Lose, HomeDeadTower = 3, VisitorDeadTower = 1,
            };
        });
        var mediator = Load();
        var start = Time.Now;
        var result = DataManager.Instance.StartRoutine(mediator.BattleResult(new()))!;
        StepUntil(() => result.IsOver || DialogManager.IsOpen());

        Assert.Equal((asked, isGivenUp), (count, DialogManager.IsOpen()));
        // At least five seconds lie between two requests: three of them take ten or more, while a
        // single one may be over at once.
        Assert.True(Time.Now - start >= 5 * (asked - 1));
        if (!isGivenUp)
            Assert.Equal((WinState.Lose, 3, 1), (mediator.GetBattleResult(), mediator.GetHomeDeadTower(), mediator.GetVisitorDeadTower()));
    }

    /// <summary>The player has fought with his second deck.</summary>
    [Fact]
    public void Mastery_is_told_of_the_deck_that_has_fought()
    {
        var (user, mastery) = (DataManager.Instance.User!, new MasteryData { CardMasteryDatas = [new() { CardId = 4, MasteryLevel = 2 }] });
        user.Deckes = [user.Deckes![0], new() { Cards = [new() { CardId = 4 }] }];
        user.DisplayData!.MaxLeagueId = 9;
        // The stored number counts from zero, so 1 picks the second deck, whose only card is the 4
        // expected below.
        Config.Prefs.SetInt("App.Customize.DeckNum", 1);
        Answer<ProtocolCmdAppGetBattleResultRequest>(
            () => new ProtocolCmdAppGetBattleResultResponse
            {
                ResCode = 1, IsValid = true,
                UpdatedUserData = new() { MasteryData = mastery },
            });
        var mediator = Load();
        Run(mediator.BattleResult(new()));
        Assert.Equal([4L], mediator.GetResultMasteryData()!.Cards.Select(card => card.CardId));
    }

    [Theory]
    [InlineData(true, 2, 3, false)]
    [InlineData(true, 99, 31, true)] // after half a minute the player goes home
    [InlineData(false, 0, 0, false)] // nothing was bet
    public void A_bets_result_is_waited_for(bool hasBet, int unsettled, int asked, bool isGivenUp)
    {
        var count = 0;
        // With two unsettled answers the first two requests get 3 and the third gets 0, which
        // makes three. With 99 the half minute runs out before anything is settled.
        Answer<ProtocolCmdAppGetBetResultRequest>(() => new ProtocolCmdAppGetBetResultResponse
        {
            ResCode = 1, Status = count++ < unsettled ? NotSettled : 0, HomeDeadTower = 2,
        });
        var mediator = Load(home: 9, mode: GAME_MODE.Watching);
        if (hasBet)
            Run(mediator.BattleBet(TeamType.TType_Visitor, () => { }));
        // Without a bet this routine has to end by itself, with no request and no dialog.
        var result = DataManager.Instance.StartRoutine(mediator.BattleBetResult())!;
        StepUntil(() => result.IsOver || DialogManager.IsOpen());

        // How often it is asked in half a minute depends on how long the answers take.
        Assert.InRange(count, isGivenUp ? 2 : asked, asked);
        Assert.Equal(isGivenUp, DialogManager.IsOpen());
        if (hasBet && !isGivenUp)
            Assert.Equal(2, mediator.GetHomeDeadTower());
    }

    [Theory]
    [InlineData(1, 9, "子オオカミ団")]
    [InlineData(2, 0, null)] // refused
    public void A_raid_shows_its_opponent_at_once(int resCode, long room, string? opponent)
    {
        // The refused row sends room 9 as well, so the expected 0 shows that the client takes no
        // room from an answer with a bad code.
        Answer<ProtocolCmdAppSubjugationBattleEntryRequest>(() => new ProtocolCmdAppSubjugationBattleEntryResponse
        {
            ResCode = resCode, RoomId = 9,
        });
        Run(ProtocolHome.Instance.RequestRaidCreateRoom(detailsId: 1, singleBattle: true, deckId: 1));
        var info = ProtocolHome.Instance.MatchingInfo;
        Assert.Equal((room, opponent), (info.RoomId, info.Names?[1]));
        Assert.Equal((opponent is not null, opponent is null ? 0 : 10101), (ProtocolHome.Instance.IsRoomCreate, info.MapId));
    }

    private static void Run(System.Collections.IEnumerator routine)
    {
        var run = DataManager.Instance.StartRoutine(routine);
        // A null routine counts as finished too, since the pattern holds the wait only while there
        // is a routine that isn't over.
        StepUntil(() => run is not { IsOver: false });
    }

    private void Answer<TRequest>(Func<IProtocolCommonResponse> answer) =>
        Wire.Answer = request => request is TRequest ? answer() : Reply(request);
}
