/*
 * Wraps one `UserData` record and works out its answers anew at each read, so that screens needn't
 * deal with missing parts. Names, points and team facts come through `Display`, while items, cards
 * and passes come from the record itself. `SetUserData` puts another record behind the same
 * object, which is how `UserDataSingleton` follows the game's current one; `CheckUpdate` has the
 * record that is already held brought up to date instead. Some answers also depend on whoever
 * plays, and for these the code asks `UserDataSingleton`.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Answers what screens want to know of a player's record, the own one or another's.</summary>
public sealed class UserDataMediator(UserData userData)
{
    /// <summary>
    /// Compared with `ThreeBonusReward` in a pass's master row; a pass with another value there, or
    /// without a row, doesn't count.
    /// </summary>
    private const int ThreeBonusOfVips = 2;

    /// <summary>
    /// Held by reference and not copied, so changes that others make to the same record show here
    /// at once.
    /// </summary>
    private UserData _userData = userData;

    public long UserId => Display.UserId;

    public int Level => (int)Display.Level;

    public long LeagueId => Display.LeagueId;

    public long MaxLeagueId => Display.MaxLeagueId;

    public long Point => Display.Point;

    public long MaxPoint => Display.MaxPoint;

    public long WinCnt => Display.WinCnt;

    public string? UserName => Display.UserName;

    public string? Message => Display.Message;

    public long Exp => Display.Exp;

    public long IconId => Display.IconId;

    public long TitleId => Display.TitleId;

    public long TitleCount => Display.TitleCount;

    public string? UploadIconUrl => Display.UploadIconUrl;

    public TeamBondsUnitData[]? TeamUnits => Display.TeamUnits;

    public long TeamId => Display.TeamId;

    public string? TeamName => Display.TeamName;

    public long TeamPoint => Display.TotalTeamPoint;

    public int TeamPosition => Display.TeamPosition;

    /// <summary>
    /// An id of 0 stands for no team, and `TeamInfoChange` sets just that.
    /// </summary>
    public bool BelongTeam => TeamId > 0;

    public bool IsJoinTeam => BelongTeam;

    public bool IsLeader => TeamPosition == (int)MstPostEnum.LEADER;

    public bool IsSub => TeamPosition == (int)MstPostEnum.SUB_LEADER;

    public bool IsMyself => IsSame(UserId);

    public SavingTimeModel? SavingTime => _userData.SavingTime;

    public MasteryData? MasteryData => _userData.MasteryData;

    public int RemainSetNameCount => _userData.RemainSetNameCount ?? 0;

    public TowerData[]? Towers => _userData.Towers;

    public IconDataModel[]? Icons => _userData.Icons;

    public DeckData[]? Deckes => _userData.Deckes;

    public CardData[]? Cards => _userData.Cards;

    public CardCntDataModel[]? CardCnts => _userData.CardCnts;

    public StampDeckData[]? StampDeck => _userData.StampDeck;

    /// <summary>
    /// A record without display data reads as a fresh, empty one, so numbers are 0 and names take
    /// their defaults instead of a null failing.
    /// </summary>
    private DisplayData Display => _userData.DisplayData ?? new DisplayData();

    /// <summary>
    /// Checked against the server's clock at each call, so a pass drops out without any update. The
    /// limit itself still counts: one that ends at 12:00:00 runs at exactly 12:00:00.
    /// </summary>
    private IEnumerable<VipDataModel> RunningVips => _userData.Vips?.Where(vip => vip.LimitDateTime >= TimeUtil.ServerTime) ?? [];

    /// <summary>Whoever plays has come as far as that league.</summary>
    public bool IsReachLeague(MstLeagueIdEnum leagueValue)
    {
        // Rows are matched by the enum member's name as text, so renaming a member breaks the
        // match.
        var league = MasterdataManager.Get<MstLeagueIdRecord>().Records?.FirstOrDefault(row => row.Value == leagueValue.ToString());
        // Without a matching row the bar is 0, which a player in league 0 already meets.
        return UserDataSingleton.Instance.userData.LeagueId >= (league?.Id ?? 0);
    }

    public bool IsVip() => RunningVips.Any();

    /// <summary>One of these passes runs.</summary>
    public bool IsVip(params MstShopVipEnum[] vipId) => RunningVips.Any(vip => vipId.Contains((MstShopVipEnum)vip.VipId));

    /// <summary>A running pass has a pack of its own for three wins.</summary>
    public bool IsVipThreeBonusEnable() =>
        RunningVips.Any(vip => MasterdataManager.Get<MstShopVipRecord>(vip.VipId) is { ThreeBonusReward: ThreeBonusOfVips });

    public VipDataModel? GetVip(MstShopVipEnum type) => GetVip((long)type);

    /// <summary>The pass, running or over.</summary>
    public VipDataModel? GetVip(long id) => _userData.Vips?.FirstOrDefault(vip => vip.VipId == id);

    public bool HaveItem(MstItemEnum item) => GetItemValue(item) > 0;

    /// <summary>
    /// Takes the first entry with that id and doesn't sum several; a missing list or entry gives 0.
    /// `GetGold` widens to long before adding, so 2,000,000,000 and 1,000,000,000 make
    /// 3,000,000,000.
    /// </summary>
    public int GetItemValue(MstItemEnum itemType) => _userData.Items?.FirstOrDefault(item => item.ItemId == (int)itemType)?.ItemCount ?? 0;

    /// <summary>Bought and earned gold.</summary>
    public long GetGold() => (long)GetItemValue(MstItemEnum.GOLD) + GetItemValue(MstItemEnum.FREEGOLD);

    /// <summary>Bought and earned crystals.</summary>
    public int GetCrystal() => GetItemValue(MstItemEnum.CRYSTAL) + GetItemValue(MstItemEnum.FREECRYSTAL);

    /// <summary>Cards that stand for any of their rarity.</summary>
    public int GetCraftCard(int rarity) => GetItemValue(CraftRates.CurrencyOf(rarity));

    /// <summary>How often the card was crafted.</summary>
    public int GetCardCraftCnt(long cardId) => _userData.CraftCardCountDatas?.FirstOrDefault(count => count.CardId == cardId)?.Cnt ?? 0;

    /// <summary>That is whoever plays.</summary>
    public bool IsSame(long userId) => userId == UserDataSingleton.Instance.userData.UserId;

    public void SetUserData(UserData userData) => _userData = userData;

    /// <summary>Takes over what another record has; nobody is told.</summary>
    public void CheckUpdate(UserData userData) => DataManager.UpdateUserData(_userData, userData);

    /// <summary>
    /// Written into the display data that the record holds, so whoever shares the record sees the
    /// new position too.
    /// </summary>
    public void PositionChange(int newPos) => Display.TeamPosition = newPos;

    /// <summary>The player has left the team.</summary>
    public void TeamInfoChange() => (Display.TeamPosition, Display.TeamId, Display.TeamName) = (0, 0, "");
}
