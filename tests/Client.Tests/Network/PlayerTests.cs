/*
 * Checks what DataManager and the user data reader work out from small hand-made master tables and
 * scripted server answers. The constructor fills MasterdataManager from _tables and then has the
 * season's setting looked up. Tests either ask static lookups for leagues and maps, let
 * Wire.Answer reply to a call and inspect Data, or set Data.User directly and read it through
 * UserDataSingleton. All dates are relative to one moment, so what is over, open or still to come
 * is fixed when the class is first used.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>What the game makes of the player's record and of the season's tables.</summary>
public sealed class PlayerTests : ServerWorld
{
    /// <summary>
    /// Must stand above _tables: static fields are initialised in the order they are written, and
    /// the tables reckon their dates from it.
    /// </summary>
    private static readonly DateTime _now = TimeUtil.LocalTime.UtcDateTime;

    /// <summary>
    /// Season 1 is over and season 2 runs, so only leagues 1 and 2, with SettingId 2, count; league
    /// 9 belongs to the old one. Map rules 1 and 2 are both open, 1 being the default, and rule 3
    /// begins tomorrow. The two point groups share the border at 100. The bonuses differ in type
    /// and start so that their sorting can be seen.
    /// </summary>
    private static readonly Dictionary<Type, IMasterRecord[]> _tables = new()
    {
        [typeof(MstLeagueSeasonBaseRecord)] =
        [
            new MstLeagueSeasonBaseRecord { Id = 1, Start = _now.AddDays(-2), End = _now.AddDays(-1), SettingId = 1 },
            new MstLeagueSeasonBaseRecord { Id = 2, Start = _now.AddDays(-1), End = _now.AddDays(1), SettingId = 2 },
        ],
        [typeof(MstLeagueRecord)] =
        [
            new MstLeagueRecord { Id = 1, SettingId = 1, LeagueId = 9 },
            new MstLeagueRecord { Id = 2, SettingId = 2, LeagueId = 1, PtFrom = 0, PtMax = 100 },
            new MstLeagueRecord { Id = 3, SettingId = 2, LeagueId = 2, PtFrom = 100, PtMax = 200 },
        ],
        [typeof(MstLeagueMapRuleBaseRecord)] =
        [
            new MstLeagueMapRuleBaseRecord { Id = 1, Start = _now.AddDays(-1), End = _now.AddDays(1), IsDefault = 1 },
            new MstLeagueMapRuleBaseRecord { Id = 2, Start = _now.AddDays(-1), End = _now.AddDays(1) },
            new MstLeagueMapRuleBaseRecord { Id = 3, Start = _now.AddDays(1), End = _now.AddDays(2) },
        ],
        [typeof(MstLeagueMatchGroupPtRecord)] =
        [
            new MstLeagueMatchGroupPtRecord { Id = 5, ThresholdMax = 100 },
            new MstLeagueMatchGroupPtRecord { Id = 6, ThresholdMin = 100, ThresholdMax = 200 },
        ],
        [typeof(MstLeagueMapRuleRecord)] =
        [
            new MstLeagueMapRuleRecord { Id = 1, MatchGroupId = 5, MapId = 10 },
            new MstLeagueMapRuleRecord { Id = 2, MatchGroupId = 5, MapId = 20 },
            new MstLeagueMapRuleRecord { Id = 2, MatchGroupId = 5, MapId = 21 },
            new MstLeagueMapRuleRecord { Id = 2, MatchGroupId = 6, MapId = 30 },
        ],
        [typeof(MstLoginBonusRecord)] =
        [
            new MstLoginBonusRecord { Id = 1, LoginBonusType = 1, StartTime = _now },
            new MstLoginBonusRecord { Id = 2, LoginBonusType = 2, StartTime = _now.AddDays(-1) },
            new MstLoginBonusRecord { Id = 3, LoginBonusType = 2, StartTime = _now },
            new MstLoginBonusRecord { Id = 4, LoginBonusType = 2, StartTime = _now },
        ],
        [typeof(MstCardRecord)] = [new MstCardRecord { Id = 1, Rarity = 2 }],
        [typeof(MstUnitGrowMaterialRecord)] =
        [
            new MstUnitGrowMaterialRecord { Id = 1, RCardNum = 1 }, new MstUnitGrowMaterialRecord { Id = 2, RCardNum = 2 },
            new MstUnitGrowMaterialRecord { Id = 3, RCardNum = 4 },
        ],
    };

    public PlayerTests()
    {
        // A type without a table yields null. The tables must be in before InitSettingId, which
        // picks the setting of the running season from them.
        MasterdataManager.Fill(type => _tables.GetValueOrDefault(type));
        Data.InitSettingId();
    }

    /// <summary>
    /// With Ban 0 the reports hear the user id and then the country, joined as "5 JP"; with Ban 1
    /// they hear neither. CrashReports is static and is set back to null before the check.
    /// </summary>
    [Theory]
    [InlineData(0, "5 JP")]
    [InlineData(1, "")]
    public void Crash_reports_hear_who_plays_unless_he_may_not(long ban, string heard)
    {
        var reports = new Reports();
        GdprManager.CrashReports = reports;
        Wire.Answer = request => request is ProtocolCmdLoginRequest
            ? new ProtocolCmdLoginResponse { ResCode = 1, UserId = 5, Country = "JP", Ban = ban }
            : new ProtocolCmdRegisterKestoIdResponse { ResCode = 1 };
        Run(Data.Login());
        GdprManager.CrashReports = null;
        Assert.Equal(heard, string.Join(' ', reports.Heard));
    }

    /// <summary>
    /// League 0 lies below the lowest and is raised to 1, with 0 points to reach. From league 1 the
    /// next begins at 100. League 2 is the highest, so its own PtMax of 200 is given. League 9 is
    /// unknown to this season: it is lowered to 2, and its next point is 100.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 1, 100)]
    [InlineData(2, 2, 200)] // nothing lies above
    [InlineData(9, 2, 100)] // of another season
    public void Leagues_are_those_of_the_season(long league, long nearest, long next)
    {
        Assert.Equal(nearest, DataManager.ClampLeagueId(league));
        Assert.Equal(next, DataManager.GetNextLeagueReachPoint(league));
    }

    /// <summary>
    /// Rule 2 is open and takes precedence over the default, so map 10 does not appear. Both ends
    /// of a group's range belong to it: 100 fits groups 5 and 6 and takes the first, 200 still fits
    /// group 6, and 201 fits none, which gives an empty list and no error.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 20, 21 })]
    [InlineData(100, new[] { 20, 21 })] // both groups know it: the first counts
    [InlineData(200, new[] { 30 })]
    [InlineData(201, new int[0])]
    public void Maps_follow_points_and_occasion(int point, int[] maps) => Assert.Equal(maps, DataManager.GetLeagueMapIds(point));

    [Fact]
    public void Rewards_are_sorted_by_what_they_are_for()
    {
        ItemModel pack = new() { ItemType = MstItemTypeEnum.CARDPACK, Tag = EnumAddType.LoginBonus };
        Wire.Answer = _ => new ProtocolCmdAppUserDataResponse
        {
            ResCode = 1,
            UserData = new() { Cards = [new() { CardId = 1, Level = 1 }], CardCnts = [new() { CardId = 1, CrntCnt = 5, TotalUseCnt = 3 }] },
            LoginBonusData = [.. new long[] { 1, 2, 3, 4, 99 }.Select(id => new LoginBonusData { Id = id })],
            Rewards =
            [
                pack, new() { Tag = EnumAddType.RankingReward }, new() { Tag = EnumAddType.SeasonReward },
                Event(7), Event(8), Event(7),
            ],
        };
        Run(Data.SendGetUserData());
        // Id 99 is in no table and drops out. The rest are ordered by type downwards, then by
        // later start, then by id: 3 and 4 started now, 2 a day earlier, and 1 has the lower type.
        Assert.Equal([3, 4, 2, 1], Data.LoginBonusData!.Select(bonus => bonus.Id));
        Assert.True(pack.IsEqual(Assert.Single(Data.LoginRewards!)));
        Assert.True(pack.IsEqual(Assert.Single(Data.CreateStackCards()))); // only packs are opened
        // Event rewards are grouped by the bonus id in their sub parameters: 7 came twice, 8 once.
        // Season rewards come before ranking rewards although they arrived the other way round.
        Assert.Equal([(7, 2), (8, 1)], Data.EventLoginRewards!.Select(bonus => (bonus.Key, bonus.Value.Count)));
        Assert.Equal([EnumAddType.SeasonReward, EnumAddType.RankingReward], Data.SeasonRewards!.Select(reward => reward.Tag));
        // Five cards in hand plus 1 and 2, the RCardNum of the first two materials, which together
        // are also the TotalUseCnt of 3.
        Assert.Equal(5 + 1 + 2, Data.User!.CardCnts![0].TotalCnt);

        // Handing back the opened packs takes them off the stack.
        Data.UpdateStackCards([pack]);
        Assert.Empty(Data.CreateStackCards());

        static ItemModel Event(long bonus) => new()
        {
            Tag = EnumAddType.EventLoginBonus, SubParamDic = new() { [EnumSubParamType.TargetEventLoginBonusId] = bonus },
        };
    }

    /// <summary>
    /// Gold is the sum of items 1 and 4, 100 + 50. An empty array replaces the cards, while the
    /// items, absent from the update, stay. RemainSetNameCount stays at 3 even though the update
    /// says 1. The reader was fetched before the update and still shows the current state.
    /// </summary>
    [Fact]
    public void Updates_replace_what_they_hold_and_leave_the_rest()
    {
        Data.User = new()
        {
            Cards = [new()],
            Items = [new() { ItemId = 1, ItemCount = 100 }, new() { ItemId = 4, ItemCount = 50 }],
            RemainSetNameCount = 3,
        };
        var reader = UserDataSingleton.Instance.userData;
        Assert.Equal((150, 0), (reader.GetGold(), reader.GetCrystal()));
        Data.CheckUpdateUserData(new() { Cards = [], RemainSetNameCount = 1 });
        Assert.Equal((0, 150, 3), (Data.User.Cards.Length, reader.GetGold(), reader.RemainSetNameCount));
    }

    /// <summary>
    /// A pass whose limit is the present moment has already run out. Only the gold pass is held, so
    /// asking for another kind gives false even while it lasts.
    /// </summary>
    [Theory]
    [InlineData(1, true, false)]
    [InlineData(0, false, false)]
    [InlineData(-1, false, false)]
    public void Passes_run_out(int hoursLeft, bool isVip, bool isOther)
    {
        Data.User = new()
        {
            Vips = [new() { VipId = (long)MstShopVipEnum.GOLDVIP, LimitDateTime = TimeUtil.ServerTime.AddHours(hoursLeft) }],
        };
        var reader = UserDataSingleton.Instance.userData;
        Assert.Equal(
            (isVip, isVip, isOther),
            (reader.IsVip(), reader.IsVip(MstShopVipEnum.GOLDVIP), reader.IsVip(MstShopVipEnum.CRAFTVIP)));
    }
}
