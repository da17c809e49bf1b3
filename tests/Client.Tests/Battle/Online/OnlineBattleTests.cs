/*
 * Runs whole battles against Arena and checks how the client keeps in step with a server that is
 * late, far ahead, cut off, refusing or sending damaged data. Most tests start one with Play or
 * Load, let Arena announce orders or fail, and step frames until the client's state shows the
 * effect. What Arena announces also goes into its record, which a client gets when it reconnects
 * or watches; what it merely says is lost if nobody is connected. Orders carry the cycle they are
 * meant for, so their distance from the logic's counter decides what a test is about.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Shared.Battle;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Client.Tests.Battle;

public sealed class OnlineBattleTests : OnlineBattle
{
    /// <summary>
    /// A point just on the player's own half, at z -1 for home and 1 for visitor. It is worked out
    /// at each use, because camera and team are known only once the battle runs.
    /// </summary>
    private static Vector2 Field =>
        OnScreen(GameCamera.Instance.Camera, new(4, 0, GameManager.Instance.MyTeam == TeamType.TType_Home ? -1 : 1));

    [Theory]
    [InlineData(Me, PlayerType.PType_Home01)]
    [InlineData(8, PlayerType.PType_Visitor01)]
    public void A_card_goes_to_the_server_and_comes_back_as_an_order(long home, PlayerType side)
    {
        // Arena doesn't compute where a card lands, so it is told a place on the side of the
        // player who drops it.
        Arena.Place = new() { x = 4, z = side == PlayerType.PType_Home01 ? -6 : 6 };
        Play(home);
        Assert.Equal(side, GameManager.Instance.MyPlayerType);
        Drag(CheapestCard(), Field);
        StepUntil(() => Orders.Count == 1);

        var order = Assert.IsType<ServerOrderUnitSpawn>(Orders[0]);
        Assert.Equal((side, 2), (order.Playertype, order.RegistId));
        StepUntil(() => order.State != ServerOrder.OrderState.Wait);
        Step(20);
        // The MP held back for the card are free again once its order has succeeded, for then the
        // logic itself has charged them.
        Assert.Equal((ServerOrder.OrderState.Success, 0), (order.State, PlayerManager.Instance.GetUseMp(side)));
        Assert.Equal(2, ServerMediator.Instance.AudienceNum);
        Assert.NotEmpty(PlayerManager.Instance.GetUseCards(side));
    }

    [Fact]
    public void Crash_reports_know_the_battle_while_it_lasts()
    {
        var reports = new Reports();
        GdprManager.CrashReports = reports;
        Play();
        Log.Info("A line of the battle");
        GameSequence.Instance.SceneObject.DestroyNow();
        GdprManager.CrashReports = null;
        // The battle's id from Load is reported at the start, and an empty one when the scene is
        // destroyed.
        Assert.Equal(["3", ""], reports.Heard);
        Assert.Contains("A line of the battle", reports.Lines);
    }

    [Fact]
    public void A_refused_card_lies_in_the_hand_again()
    {
        Play();
        Drag(CheapestCard(), Field);
        Assert.NotEqual(0, PlayerManager.Instance.GetUseMp(PlayerType.PType_Home01));
        // Until its order comes, another device of the player has spent all MP.
        foreach (var card in Logic.GetCards(PlayerType.PType_Home01).Take(4))
            Logic.LogicRegistDisposition(PlayerType.PType_Home01, 1000 + (int)card.MstCardEnum, card.MstCardEnum, 12, 2);
        // A late order would undo that.
        Logic.Pause = true;
        // The pause lets the order arrive without being carried out, so the spent MP are sure to
        // count before it. Only then may the logic go on and let it fail.
        StepUntil(() => Orders.Count == 1);
        Logic.Pause = false;
        StepUntil(() => Orders is [{ State: ServerOrder.OrderState.Failed }]);
        Assert.Equal(0, PlayerManager.Instance.GetUseMp(PlayerType.PType_Home01));
    }

    [Fact]
    public void Late_orders_slow_the_clock_instead_of_coming_late_for_ever()
    {
        Play();
        // Arena adds this to the request's cycle, so a card played in cycle 50 would get its order
        // for cycle 47, which the client has already computed.
        Arena.Lead = -3;
        ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, PlayerType.PType_Home01, MstCardEnum.MOUSE, 8, 4);
        StepUntil(() => Orders.Count == 1);
        Step();
        var (cycle, start) = (Logic.TotalCounter, Time.RealNow);
        // The rewind has happened by now, and the next new cycle must be held back for 0.2 to 0.6
        // seconds of real time. That delay gives later orders a chance to arrive before their
        // cycle.
        StepUntil(() => Logic.TotalCounter > cycle);
        Assert.Equal(1, Logic.Rewinds.Count);
        Assert.InRange(Time.RealNow - start, 0.2, 0.6);
    }

    /// <summary>The client must not end ahead of the server by what it has slept.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)] // nobody plays a card, but the server tells how far it is
    public void Who_is_far_behind_hurries_after_the_server(bool hasOrder)
    {
        Play();
        var cycle = (ushort)(Logic.TotalCounter + 30);
        if (hasOrder)
            Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(cycle, Card(PlayerType.PType_Visitor01, registId: 4)));
        else
            Arena.Say(Arena.Frame(ResponseCode.CharacterEntry, Arena.Presence(cycle, away: 0)));
        var before = 0;
        StepUntil(() =>
        {
            // The counter is noted only while there has been no jump, so it keeps the last value
            // from before it. The jump's length is then the counter now minus that value.
            before = Logic.Jumps.Count == 0 ? Logic.TotalCounter : before;
            return Logic.Jumps.Count == 1;
        });

        // The order or presence lies 30 cycles ahead, and the client may pass it by two at most
        // within the frame.
        Assert.InRange(Logic.TotalCounter, cycle, cycle + 2);
        Assert.Equal((1, Logic.TotalCounter - before), Logic.Jumps);
    }

    [Fact]
    public void A_cut_connection_changes_nothing_of_the_battle()
    {
        Play();
        ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, PlayerType.PType_Home01, MstCardEnum.MOUSE, 8, 4);
        StepUntil(() => Orders.Count == 1);
        StepUntil(() => Logic.TotalCounter > 60);
        // The units are kept as objects, not only as numbers, so that the check below notices any
        // that were replaced after the reconnection.
        var units = GameManager.Instance.UnitList.ToDictionary(unit => unit.UnitNo);

        Arena.Cut();
        // Meanwhile the opponent has played a card, and the player tries one.
        Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(40, Card(PlayerType.PType_Visitor01, registId: 4)));
        // The record reaches cycle 70 and holds an order for 40, which the client has already
        // passed. It has to work that card in afterwards.
        Arena.Now = 70;
        ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, PlayerType.PType_Home01, MstCardEnum.TRUMPSWORD, 8, 4);
        // These are the mouse, the opponent's card from the record and the card tried during the
        // cut, whose request must therefore still reach the server.
        StepUntil(() => Orders.Count == 3);
        Step(30);

        Assert.Equal(2, Arena.Connections);
        Assert.Contains(
            GameManager.Instance.UnitList,
            unit => unit.Playertype == PlayerType.PType_Visitor01 && unit.CardId == MstCardEnum.KNIGHTWHITE);
        Assert.All(
            GameManager.Instance.UnitList.Where(unit => units.ContainsKey(unit.UnitNo)),
            unit => Assert.Same(units[unit.UnitNo], unit));
        ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, PlayerType.PType_Home01, MstCardEnum.ALICE, 8, 4);
        StepUntil(() => Orders.Count == 4);
        // The server has had the numbers 2 and 3.
        Assert.InRange(Assert.IsType<ServerOrderUnitSpawn>(Orders[3]).RegistId, 12, 20);
    }

    /// <summary>One draw never got to the server, the other is on its way to its cycle.</summary>
    [Fact]
    public void After_a_cut_only_lost_draws_can_be_asked_for_again()
    {
        Play();
        Assert.True(Draw(registration: 12) && Draw(registration: 13));
        // Both draws must have arrived before the cut, so that what happens to them depends only
        // on the record.
        StepUntil(() => Arena.Heard.Count(message => message.Length == Marshal.SizeOf<DrawEntryData>()) == 2);
        Arena.Cut();
        // Only draw 13 enters the record. Cycle 900 is far ahead, so its order is still waiting
        // when the draws are asked for again.
        Arena.Announce(
            ResponseCode.DrawEntry,
            Arena.Block(900, new ResultDrawData { RegistType = (byte)DrawType.DType_DirectExec, RegistID = 13, UnitNo = 5 }));
        Arena.Now = (ushort)Logic.TotalCounter;
        StepUntil(() => Orders.Count == 1);
        // Draw 12 is missing from the record and may be sent again, while 13 has an order and must
        // be turned down.
        Assert.Equal((true, false), (Draw(registration: 12), Draw(registration: 13)));

        static bool Draw(int registration) => ServerMediator.Current.RegistDrawDirectExecRequest(
            Logic.TotalCounter, PlayerType.PType_Home01,
            new() { RegistId = registration, UnitNo = 5, LinePoint = [default, new(0, 0, 2)] },
            fromDraw: false);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the server doesn't know him any more, so he joins anew
    public void A_restarted_player_comes_back_into_the_battle(bool isRefused)
    {
        // Nobody is connected yet, so the beginning and both cards go only into the record that
        // the client fetches later.
        Arena.Begin();
        Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(30, Card(PlayerType.PType_Visitor01, registId: 4)));
        Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(40, Card(PlayerType.PType_Home01, registId: 9)));
        Arena.Now = 300;
        if (isRefused)
        {
            ExpectLog("WebSocket : ErrorCode");
            // Arena gives this error once and then forgets it, so the join that follows is
            // answered and begins the battle.
            Arena.Errors[RequestCode.Reconnect] = 6;
        }

        Load(reconnect: true);
        StepUntil(() => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle);
        if (isRefused)
            return;

        // The client has computed the missed cycles up to Arena's 300 before the battle counts as
        // running, and may be a few further.
        Assert.InRange(Logic.TotalCounter, 300, 305);
        Step(60);
        PlayerType[] players = [PlayerType.PType_Home01, PlayerType.PType_Visitor01];
        Assert.Equal(2, players.Sum(player => PlayerManager.Instance.GetUseCards(player).Length));
        ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, PlayerType.PType_Home01, MstCardEnum.ALICE, 8, 4);
        StepUntil(() => Orders.Count == 3);
        // The player's last card in the record has the number 9, and the next gets 20. The gap
        // keeps new numbers apart from those that the server may already have had.
        Assert.Equal(20, Assert.IsType<ServerOrderUnitSpawn>(Orders[2]).RegistId);
    }

    [Fact]
    public void Who_comes_back_looks_from_his_own_side_at_once()
    {
        Load(home: 8, reconnect: true);
        // The first message has only just arrived, so the view must be right before the record has
        // been worked through.
        StepUntil(() => !Arena.Heard.IsEmpty);
        Assert.False(GameSequence.Instance.IsDuringaBattle);
        Assert.True(GameCamera.Instance.Transform.Position.Z > 0);
    }

    [Theory]
    [InlineData(RequestCode.JoinPlayer, -6, GameErrorManager.ErrorType.UnknownRoomPlayer)]
    [InlineData(RequestCode.JoinPlayer, -2, GameErrorManager.ErrorType.Fatal)]
    [InlineData(RequestCode.JoinPlayer, 4, GameErrorManager.ErrorType.GameFinished)]
    [InlineData(RequestCode.JoinAudience, -1, GameErrorManager.ErrorType.UnknownRoomAudience)]
    [InlineData(RequestCode.JoinAudience, 1, GameErrorManager.ErrorType.AudienceFull)]
    public void Each_refusal_ends_in_its_window(RequestCode request, int code, GameErrorManager.ErrorType error)
    {
        // Load picks the request by its mode: a spectator joins the audience and a player joins
        // the battle. Arena holds the error ready for whichever comes.
        ExpectLog("WebSocket : ErrorCode");
        Arena.Errors[request] = code;
        Load(mode: request == RequestCode.JoinAudience ? GAME_MODE.Watching : GAME_MODE.Normal);
        StepUntil(() => GameErrorManager.Exists && GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None);
        Assert.Equal(error, GameErrorManager.Instance.Error);
        StepUntil(DialogManager.IsOpen);
    }

    /// <summary>The battle ended without the player: he never joined it, or his connection slept.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_comes_after_the_end_sees_the_result(bool hasJoined)
    {
        Wire.Answer = request => request is ProtocolCmdAppGetBattleResultRequest
            ? new ProtocolCmdAppGetBattleResultResponse { ResCode = 1, IsValid = true, Result = (byte)WinState.Lose, HomeDeadTower = 3 }
            : Reply(request);
        if (hasJoined)
        {
            Play();
            // A CharacterEntry without a body tells a client in the battle that it is over.
            Arena.Say(Arena.Frame(ResponseCode.CharacterEntry, []));
        }
        else
        {
            ExpectLog("WebSocket : ErrorCode");
            // The same news for a player who joins too late: code 4 stands for a finished game.
            Arena.Errors[RequestCode.JoinPlayer] = 4;
            Load();
        }

        // The button can't be used as soon as the window appears, so the click has to wait until
        // it is enabled.
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [{ Button.IsEnable: true }] });
        Step(20);
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
        StepUntil(() => !DialogManager.IsOpen());
        StepUntil(() => Result.Exists);
        Step(100);
        // The three towers come from the game server's answer, since the client hasn't computed
        // this end itself.
        Assert.Equal(3, ServerMediator.Current.GetHomeDeadTower());
    }

    [Fact]
    public void A_server_that_lets_nobody_in_is_asked_five_times()
    {
        Arena.IsOpen = false;
        Load();
        StepUntil(DialogManager.IsOpen);
        // More frames after the window show that the client has stopped trying.
        Step(100);
        Assert.InRange(Arena.Refusals, 5, 6); // the regular look after the connection may fall in between
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(true, false)] // the way to it has gone
    public void Nobody_waits_for_a_server_that_has_gone_before_the_battle_began(bool hasJoined, bool hasNetwork)
    {
        Arena.BeginsAtOnce = false;
        Load();
        // Heard is empty until the client's join arrives. With hasJoined the wait lasts until
        // then; without it, the connection has to be caught before the first message.
        StepUntil(() => Arena.Connections == 1 && Arena.Heard.IsEmpty != hasJoined);
        NetworkManager.ServerUri = new Uri("https://elsewhere.example");
        Native.Device.HasNetwork = () => hasNetwork;
        // The door closes before the cut, or the client could come straight back in.
        Arena.IsOpen = false;
        Arena.Cut();
        StepUntil(DialogManager.IsOpen);
        Assert.False(ServerMediator.Current.IsBattleStarted());
    }

    /// <summary>The server, which alone ends a stop, has gone during it.</summary>
    [Fact]
    public void No_battle_stands_still_for_ever()
    {
        Play();
        // The order lies so far ahead that the client hurries on until the logic stops itself,
        // which the wait below looks for.
        Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(1090, Card(PlayerType.PType_Visitor01, registId: 4)));
        StepUntil(() => Logic.InternalStop);
        Arena.IsOpen = false;
        Arena.Cut();
        StepUntil(() => GameErrorManager.Instance.Error == GameErrorManager.ErrorType.OffLine);
    }

    /// <summary>Everybody else went on while the player's machine slept.</summary>
    [Fact]
    public void A_battle_that_stood_still_when_it_was_over_comes_to_its_result()
    {
        Play();
        Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(1090, Card(PlayerType.PType_Visitor01, registId: 4)));
        StepUntil(() => Logic.InternalStop);
        // A Reconnect answer without a record means that there is no battle left to return to.
        Arena.Say(Arena.Frame(ResponseCode.Reconnect, []));
        StepUntil(DialogManager.IsOpen);

        // The answer has no valid result, which is enough here because only the request for it is
        // checked.
        Wire.Answer = request => request is ProtocolCmdAppGetBattleResultRequest
            ? new ProtocolCmdAppGetBattleResultResponse { ResCode = 1 }
            : Reply(request);
        Step(60);
        Engine.Tests.Hand.Press(Key.Enter);
        StepUntil(() => Wire.Log.Any(path => path.EndsWith("Result", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_spectator_sees_the_battle_from_its_start_beside_his_mate_and_bets()
    {
        // Load gives both teams this name, and emblem 2 is the second team's, so the spectator is
        // expected on the visitor's side.
        var me = DataManager.Instance.User!.DisplayData!;
        (me.TeamName, me.TeamEmblemId) = ("きつね", 2);
        Arena.Begin();
        Arena.Announce(ResponseCode.CharacterEntry, Arena.Block(30, Card(PlayerType.PType_Visitor01, registId: 4)));
        Arena.Now = 100;
        Play(home: 9, mode: GAME_MODE.Watching);
        Step(30);
        Assert.Contains(GameManager.Instance.UnitList, unit => unit.CardId == MstCardEnum.KNIGHTWHITE);
        Assert.Equal(PlayerType.PType_Visitor01, GameManager.Instance.MyPlayerType);

        // TType_Max means that no bet has been made.
        Assert.Equal(TeamType.TType_Max, ServerMediator.Current.BattleBetTeamType());
        var isTaken = false;
        DataManager.Instance.StartRoutine(ServerMediator.Current.BattleBet(TeamType.TType_Visitor, () => isTaken = true));
        StepUntil(() => isTaken);
        Assert.Equal((TeamType.TType_Visitor, 3L), (ServerMediator.Current.BattleBetTeamType(), DataManager.Instance.BettedBattleId));
    }

    [Theory]
    [InlineData(Me, PlayerType.PType_Home01, PlayerType.PType_Visitor01)]
    [InlineData(8, PlayerType.PType_Visitor01, PlayerType.PType_Home01)] // a guest
    public void Who_plays_hears_when_his_opponent_goes_and_comes_back(long home, PlayerType me, PlayerType opponent)
    {
        Play(home);
        // The player's own bit must bring no message, even if the server counts him as away.
        Tell(me);
        Step(20);
        Assert.Equal("", Message());

        Tell(opponent);
        StepUntil(() => Message() == Words.Of("相手の 通信が 切れました"));
        // With no players the sum is 0, so everybody is present again.
        Tell();
        StepUntil(() => Message() == Words.Of("相手が もどってきました"));
        Assert.Empty(Orders);

        // Who goes again at once is no news; if he stays away, it is some time later.
        var first = Time.Now;
        Tell(opponent);
        StepUntil(() => Message() == Words.Of("相手の 通信が 切れました"));
        // The second loss is announced more than 20 seconds after the return, though the server
        // tells of it at once.
        Assert.True(Time.Now - first > 20);

        // Each player who is away sets the bit at his enum value, so two of them give the sum of
        // two different powers of two.
        void Tell(params PlayerType[] away) =>
            Arena.Say(Arena.Frame(
                ResponseCode.CharacterEntry,
                Arena.Presence((ushort)Logic.TotalCounter, away.Sum(player => 1 << (int)player))));

        static string Message() => ModelessManager.Instance.SystemModelessMessage.Peek().SceneObject.GetBelow<Label>()!.Text;
    }

    [Fact]
    public void Damaged_frames_change_nothing()
    {
        ExpectLog("WebSocket : ");
        Play();
        // With the logic paused its state can't move by itself, so any change of the hash would
        // come from a frame.
        Logic.Pause = true;
        var before = StateHash.Of(Logic.WorkPtr);
        // The fixed seed gives the same frames in each run, so a failure can be repeated.
        var dice = new Random(1);
        var good = Arena.Frame(ResponseCode.CharacterEntry, Arena.Block(200, Card(PlayerType.PType_Visitor01, registId: 4)));
        for (var i = 0; i < 20_000; i++)
        {
            // The upper bound is exclusive, so the frame lacks at least its last byte and may even
            // be empty.
            var frame = good[..dice.Next(good.Length)];
            if (frame.Length == Arena.Frame(default, []).Length)
                continue; // a bare header means something

            // Another protocol, another room, or lengths that don't fit.
            if (i % 2 == 0)
                frame = Spoil([.. good], dice);
            // Odd rounds send the shortened frame, even rounds a copy of full length with one byte
            // changed.
            Arena.Say(frame);
            if (i % 500 == 0)
                Step();
        }

        // A socket keeps the order of its messages, so once this frame has become an order, the
        // damaged ones before it have been received. A single order then shows that none of them
        // was taken for one.
        Arena.Say(good);
        StepUntil(() => Orders.Count > 0);
        Assert.Single(Orders);
        Assert.Equal(before, StateHash.Of(Logic.WorkPtr));
        Assert.Equal(GameErrorManager.ErrorType.None, GameErrorManager.Instance.Error);

        static byte[] Spoil(byte[] frame, Random dice)
        {
            int[] places = [0, 1, 2, 3, 12, 13, 14, 15, 17, 25]; // the high bytes of lengths make them too long
            // The value to XOR with runs from 1 to 255 and is never 0, so the byte is sure to
            // change.
            frame[places[dice.Next(places.Length)]] ^= (byte)dice.Next(1, 256);
            return frame;
        }
    }

    /// <summary>
    /// The card lands on its player's own half, at z -6 for home and 6 for visitor. Its cycle is
    /// given separately, to Arena.Block.
    /// </summary>
    private static ResultDispositionData Card(PlayerType player, int registId) => new()
    {
        PlayerType = (byte)player, CardID = (short)MstCardEnum.KNIGHTWHITE, RegistID = registId,
        Pos = new() { x = 8, z = player == PlayerType.PType_Home01 ? -6 : 6 },
    };
}
