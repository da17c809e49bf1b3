/*
 * Checks how runs of wins, further tries and rewards are booked in the event. The tests on runs
 * and rewards build a TriArena directly over a UserData and a PlayerState, while
 * Players_can_ask_for_anything sends requests to a started World. Play turns a string of moves
 * into battles: it moves the shared clock, puts each result into PlayerState.LastBattle and lets
 * Book settle it. As Arena makes a new TriArena for each move, progress has to live in the user
 * and the state.
 */
using Qel.Content.Master;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server.Tests;

/// <summary>Three wins in a row on each of five days.</summary>
public sealed class TriArenaTests : IAsyncLifetime
{
    private const int Events = 400;
    private const int FirstDay = 9;

    private readonly World _world = new();
    private readonly Clock _clock = new();
    private readonly MasterData _master;

    /// <summary>The first battle day, an hour after its begin.</summary>
    private readonly DateTime _start;

    public TriArenaTests()
    {
        _start = RivalCalendar.StartOf(RivalCalendar.NumberAt(TestDay.Start), FirstDay).AddHours(1);
        _clock.Now = _start;
        _master = new MasterData(_world.Options with { Time = _clock });
        _world.Options = _world.Options with { Time = _clock, StartLeague = 6 };
    }

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>
    /// W is a win, L a loss, D a draw, X a loss that doesn't count, "-" the next day,
    /// "!" puts three wins of today away, a number tries that day again.
    /// </summary>
    [Theory]
    [InlineData("WWW", "3 0 0 0 0", 1)]
    [InlineData("WWLWD", "2 0 0 0 0", 1)] // a draw changes nothing
    [InlineData("WLLWW-WWW", "2 3 0 0 0", 2)]
    [InlineData("WXWL", "2 0 0 0 0", 1)]
    [InlineData("WWW!WL", "3 0 0 0 0", 1)] // one may go on, and loses nothing
    [InlineData("W-1WWW", "3 0 0 0 0", 2)]
    [InlineData("W-1WL", "1 0 0 0 0", 2)] // the other try is over
    [InlineData("W-1W-WW", "3 0 0 0 0", 3)] // it goes on tomorrow
    [InlineData("W-W1", "1 1 0 0 0", 2)] // not while a run of today is on
    [InlineData("WWW-1W", "3 1 0 0 0", 2)] // there is nothing more to win
    [InlineData("-WWW!W1WL", "1 3 0 0 0", 2)] // nor in a fourth win today, so a past day needn't wait for it
    [InlineData("1W", "1 0 0 0 0", 1)]
    [InlineData("2W", "1 0 0 0 0", 1)] // that is tomorrow
    public void Runs_of_wins_belong_to_their_days(string moves, string best, int day)
    {
        // Take W-1W-WW: a win on day 1, then on day 2 another try for day 1 with a win, then two
        // more wins on day 3. The three wins of that try count for day 1, so the records read 3 0
        // 0 0 0 though today is day 3.
        var (user, state) = (Player(), new PlayerState());
        Play(user, state, moves);
        var now = Arena(user, state).Describe();
        Assert.Equal(best, string.Join(' ', now.DailyRecordList!.Select(record => record.HighScoreWinStreak)));
        Assert.Equal((day, false, day), (now.Day, now.IsReChallange, now.ChallangeDay));
    }

    /// <summary>Whatever players do, every reward comes once, and only another try on a past day costs something.</summary>
    [Fact]
    public void Each_reward_comes_once()
    {
        var dice = new Random(7);
        var totals = _master.Rows<MstTriTotalWinRewardRecord>().Where(row => row.LeagueId == 6).Select(row => row.TotalWinCount).ToArray();
        for (var round = 0; round < Events; round++)
        {
            // Play has moved the clock on in the round before.
            _clock.Now = _start;
            var user = Player();
            var state = new PlayerState();
            var moves = string.Concat(Enumerable.Range(0, 60).Select(_ => "WWWWWLD!12345-"[dice.Next(14)]));
            var (rewards, tries) = Play(user, state, moves);
            var now = Arena(user, state, _start.AddDays(4)).Describe();
            var ofTotal = rewards.Where(item => item.Tag == EnumAddType.TriTotalWinReward).ToArray();
            var ofStreaks = rewards.Where(item => item.Tag == EnumAddType.TriDailyWinStreakReward);
            // One pack stands for one counted win; a win that brought its reward again would make
            // the packs outnumber TotalWinCnt.
            Assert.Equal(now.TotalWinCnt, ofStreaks.Count(IsPack));
            // A total reward can consist of several items. Before the first pack each item counts
            // as one reward, from there on only the packs do: item, item, pack, item makes 2 + 1 =
            // 3. That has to match the number of totals reached.
            Assert.Equal(
                totals.Count(total => total <= now.TotalWinCnt),
                ofTotal.TakeWhile(item => !IsPack(item)).Count() + ofTotal.Count(IsPack));
            var crystals = rewards
                .Where(item => item.ItemId == (int)MstItemEnum.FREECRYSTAL && item.ItemType == MstItemTypeEnum.ITEM)
                .Sum(item => item.ItemCount);
            // Player starts with exactly 1000 and each bought try takes 30. Two tries and 50
            // crystals won, for instance, leave 1000 - 60 + 50 = 990.
            Assert.Equal(1000 - 30 * tries + crystals, Items.Count(user, MstItemEnum.FREECRYSTAL));
        }

        static bool IsPack(ItemModel item) => item.ItemType == MstItemTypeEnum.AUTOCARDPACK;
    }

    /// <summary>A new season may have put the player below the league that once opened the event to him.</summary>
    [Fact]
    public void Wins_bring_something_in_every_league()
    {
        foreach (var league in _master.Rows<MstLeagueRecord>())
        {
            var user = Player();
            user.DisplayData!.LeagueId = league.LeagueId;
            var (rewards, _) = Play(user, new(), "WW");
            Assert.Contains(rewards, item => item.Tag == EnumAddType.TriTotalWinReward);
        }
    }

    [Fact]
    public async Task Players_can_ask_for_anything()
    {
        var device = await Device.Enter(_world);
        await device.Fetch();
        var user = (await Ask()).TriArenaUserData!;
        Assert.Equal((6, 1, 1, 5), (user.LeagueId, user.Day, user.ChallangeDay, user.DailyRecordList!.Length));
        // Day 1 is today and has no three wins to put away, which gets a code of its own; 0 is no
        // day and 2 is still to come, so both get a plain -1.
        Assert.Equal(AppResCode.TriNotReChallange, await Again(1));
        Assert.Equal(-1, (int)await Again(0));
        Assert.Equal(-1, (int)await Again(2));
        Assert.Equal(-1, (int)await Enter(deck: 0));
        Assert.Equal(1, (int)await Enter(deck: 1));
        Assert.Equal(1, (await device.Ask<ProtocolCmdAppTriArenaGetMatchingResponse>(
            new ProtocolCmdAppTriArenaGetMatchingRequest())).ResCode);
        // The league's queue doesn't know him.
        Assert.Equal((int)AppResCode.MatchingTimedOut, (await device.Ask<ProtocolCmdAppGetMatchingResponse>(
            new ProtocolCmdAppGetMatchingRequest())).ResCode);
        Assert.Equal(CancelState.Success, (await device.Ask<ProtocolCmdAppTriArenaGetMatchingResponse>(
            new ProtocolCmdAppTriArenaGetMatchingRequest { Cancel = true })).Cancel);
        Assert.Equal((int)AppResCode.BattleInvalid, (await device.Ask<ProtocolCmdAppTriArenaGetBattleResultResponse>(
            new ProtocolCmdAppTriArenaGetBattleResultRequest())).ResCode);

        // The battle days are 0 to 4 days after _start, so five days on the event is over.
        await _world.Restart(() => _clock.Now = _start.AddDays(5));
        await device.LogIn();
        Assert.Equal((int)AppResCode.TriClosed, (await Ask()).ResCode);
        Assert.Equal(AppResCode.TriClosed, await Again(1));
        Assert.Equal(AppResCode.TriClosed, await Enter(deck: 1));

        // StartLeague shapes new players, so a new device has to enter. The local functions use
        // the variable device, and so speak for the new one once it is assigned.
        await _world.Restart(() => (_clock.Now, _world.Options) = (_start, _world.Options with { StartLeague = 2 }));
        device = await Device.Enter(_world);
        await device.Fetch();
        Assert.Equal(AppResCode.TriNotUnlocked, await Enter(deck: 1));

        Task<ProtocolCmdAppTriArenaGetUserInfoResponse> Ask() =>
            device.Ask<ProtocolCmdAppTriArenaGetUserInfoResponse>(new ProtocolCmdAppTriArenaGetUserInfoRequest());

        async Task<AppResCode> Again(int day) =>
            (AppResCode)(await device.Ask<ProtocolCmdAppTriArenaReChallangeResponse>(
                new ProtocolCmdAppTriArenaReChallangeRequest { Day = day })).ResCode;

        async Task<AppResCode> Enter(sbyte deck) =>
            (AppResCode)(await device.Ask<ProtocolCmdAppTriArenaBattleEntryResponse>(
                new ProtocolCmdAppTriArenaBattleEntryRequest { CurrentDeckId = deck })).ResCode;
    }

    private static UserData Player()
    {
        var user = NewPlayer.Create(6);
        // Takes away whatever the new player was given, so that the 1000 are exact and the crystal
        // sums can be checked.
        Items.Take(user, MstItemEnum.FREECRYSTAL, Items.Count(user, MstItemEnum.FREECRYSTAL));
        Items.Give(user, MstItemEnum.FREECRYSTAL, 1000, default);
        return user;
    }

    private TriArena Arena(UserData user, PlayerState state, DateTime? time = null) =>
        new(new(_master, new(time ?? _clock.Now, TimeSpan.Zero)), user, state);

    /// <returns>All that the battles have brought, and how many tries were bought.</returns>
    private (List<ItemModel> Rewards, int Tries) Play(UserData user, PlayerState state, string moves)
    {
        var (rewards, tries) = (new List<ItemModel>(), 0);
        foreach (var move in moves)
        {
            var arena = Arena(user, state);
            if (move == '-')
            {
                // The fifth day is the last, so "-" changes nothing there and the clock stays
                // within the event.
                _clock.Now = _clock.Now.AddDays(_clock.Now < _start.AddDays(4) ? 1 : 0);
            }
            else if (move is '!' or >= '1' and <= '5')
            {
                var today = arena.Describe().Day;
                var day = move == '!' ? today : move - '0';
                // TryAgain comes first in the condition so that it runs for each such move, even
                // for "!" on today, which is free and isn't counted. A refused try isn't counted
                // either.
                tries += arena.TryAgain(day, out _) && day < today ? 1 : 0;
            }
            else if (arena.Streak < TriArenaRules.Wins)
            {
                // Reached only while the run is short of Wins, so a fourth W straight after WWW is
                // skipped. X becomes a loss like L and differs only by IsInvalid.
                var result = move switch { 'W' => WinState.Win, 'D' => WinState.Draw, _ => WinState.Lose };
                state.LastBattle = new() { Result = result, IsInvalid = move == 'X', Type = BattleType.TriArena };
                // Book settles LastBattle, so that must be set before. The rewards are found there
                // afterwards and must be collected before the next battle replaces the object.
                arena.Book(_clock.Now);
                rewards.AddRange(state.LastBattle.Rewards ?? []);
            }
        }

        return (rewards, tries);
    }
}
