/*
 * Turns the group's data into rows that can be ordered in two ways. Init makes the rows once,
 * numbers the members for both orders and opens the rival tab; both tabs then go through Open to
 * Arrange, which hands out the same rows anew. For the flight, InitRankingInAnimation comes first
 * and StartRankingInAnimation second, which ends with the callback. Init must precede all of this,
 * since the player's row is taken to exist.
 */
namespace Qel.Client.App;

/// <summary>
/// The player's group as a list: by what its members have reached against each other, or by their places in the league. The
/// player's own row is taller. For the season's opening and end all rows fly in.
/// </summary>
public sealed partial class RivalRanking : QelElement
{
    private const string NoCache = "キャッシュなし";

    /// <summary>Sorts members without a place behind all others.</summary>
    private const int NoPlace = 999_999;

    /// <summary>Above this place the list begins at its top.</summary>
    private const int FirstBelow = 5;

    /// <summary>
    /// Used twice: as the pause before the list moves and as the time the move takes.
    /// </summary>
    private const float SecondsToScroll = 0.3f;
    private const int SeenFromTop = 4;

    private RivalRankingItem? _itemPlayer;
    /// <summary>
    /// A fixed pool for everyone but the player. Arrange hides those it does not need, and Rows
    /// leaves hidden ones out.
    /// </summary>
    private RivalRankingItem[] _itemOthers = [];
    private RankingType _currentRanking = RankingType.RankingType_Max;
    private List<RankData> _rankDataList = [];
    private Action? _rivalRankingAnimCallback;

    public enum RankingType
    {
        Rival,
        Masters,

        /// <summary>None.</summary>
        RankingType_Max,
    }

    // asked for only once the rows are made
    private IEnumerable<RivalRankingItem> Rows => _itemOthers.Where(row => row.IsShown).Append(_itemPlayer!);

    public void Init(InitParam param)
    {
        // Later calls reuse the rows and only change their colours and data. If the player's row
        // is gone, the whole set is made again.
        if (!_itemPlayer.IsAlive())
        {
            _itemOthers = [.. Enumerable.Range(0, RivalManager.GroupUserCountMax)
                .Select(_ => _iconRoot.Add(new RivalRankingItem(isPlayer: false)))];
            _itemPlayer = _iconRoot.Add(new RivalRankingItem(isPlayer: true));
        }

        var main = RivalColorManager.GetMastersMainColor(param.MastersLeagueId);
        var text = RivalColorManager.GetMastersTextColor(param.MastersLeagueId);
        foreach (var row in _itemOthers.Append(_itemPlayer))
            row.SetColors(_rivalColor, main, text);

        _rankDataList = [.. param.ArenaRanking.Select(member => RankData.Of(member, param.UserId))];
        // Turns places that may be shared or missing into 1 to n, once for each order. Places 1,
        // 2, 2 and none become 1, 2, 3 and 4, so no two rows lie on each other.
        Renumber(entry => entry.RivalOrderToLayout, (entry, place) => entry.RivalOrderToLayout = place);
        Renumber(entry => entry.MastersOrderToLayout, (entry, place) => entry.MastersOrderToLayout = place);

        // No tab counts as open until the call below opens one.
        _currentRanking = RankingType.RankingType_Max;
        _tabRival.Init(true);
        _tabMasters.Init(true);
        OnClickTabRival(needFocus: true);
    }

    /// <summary>
    /// The array is new but its entries are the ones the list itself uses. After Init they are in
    /// league order, because that numbering ran last.
    /// </summary>
    public RankData[] GetRankingData() => [.. _rankDataList];

    public void OnClickTabRival(bool needFocus) => Open(RankingType.Rival, needFocus);

    public void OnClickTabMasters(bool needFocus) => Open(RankingType.Masters, needFocus);

    public void OnPointerDownTabRanking(int type)
    {
        // A press on the open tab is ignored, so it doesn't throw the list back to its first
        // scroll position. The OnClick methods arrange again in any case.
        if (type != (int)_currentRanking)
            Open((RankingType)type, needFocus: false);
    }

    /// <summary>Takes all rows away, for them to fly in.</summary>
    public void InitRankingInAnimation(RankingType type)
    {
        // Opening comes first, because it decides which rows are shown, and only those are
        // prepared.
        Open(type, needFocus: true);
        foreach (var row in Rows)
            row.InitAnimation();
    }

    /// <summary>The callback runs when the player has seen his place.</summary>
    public void StartRankingInAnimation(Action? callback)
    {
        _rivalRankingAnimCallback = callback;
        _scrollRect.IsShown = true;
        // The flight starts from the top of the list, whatever position Arrange chose.
        _scrollRect.VerticalPosition = 1;
        foreach (var row in Rows)
            row.StartAnimation();
        StartRoutine(WatchRankingIn());
    }

    /// <summary>Who has the same place comes before others if he is the player.</summary>
    private void Renumber(Func<RankData, int> placeOf, Action<RankData, int> number)
    {
        // Equal places put the player first and then go by user id, so the order is the same each
        // time. The sorted list is complete before any number is written; that matters because the
        // sort reads the very property that is overwritten next.
        _rankDataList = [.. _rankDataList.OrderBy(placeOf).ThenByDescending(entry => entry.IsPlayer).ThenBy(entry => entry.UserId)];
        for (var i = 0; i < _rankDataList.Count; i++)
            number(_rankDataList[i], i + 1);
    }

    private void Open(RankingType type, bool needFocus)
    {
        // Anything but Rival is treated as Masters.
        var (tab, other) = type == RankingType.Rival ? (_tabRival, _tabMasters) : (_tabMasters, _tabRival);
        other.Mark(false);
        tab.Mark(true);
        if (needFocus)
            tab.Focus();
        _mastersBackGround.IsShown = type == RankingType.Masters;
        Arrange(type);
    }

    private void Arrange(RankingType type)
    {
        _currentRanking = type;
        var (count, isRival) = (_rankDataList.Count, type == RankingType.Rival);
        _content.Height = ArrangeSetting.HeightOf(count);
        // If the player isn't among the members, place 1 gets the room of the tall row and the
        // list begins at its top.
        var playersPlace = _rankDataList.Find(entry => entry.IsPlayer) is { } own ? PlaceOf(own) : 1;
        var free = new Queue<RivalRankingItem>(_itemOthers);
        // Hidden first, so that it stays hidden if no entry is the player's.
        _itemPlayer!.IsShown = false; // made before anything is arranged
        foreach (var entry in _rankDataList)
        {
            // Members beyond the pool get no row. The player has one of his own and is never
            // skipped.
            if (!entry.IsPlayer && free.Count == 0)
                continue;

            var row = entry.IsPlayer ? _itemPlayer : free.Dequeue();
            row.IsShown = true;
            // What is written is the server's place, so equal members show equal numbers, while
            // the gapless place only decides where the row lies.
            row.SetData(
                type,
                isRival ? entry.RivalOrderFromServer : entry.MastersOrderFromServer,
                isRival ? entry.RivalPoint : entry.MastersPoint);
            row.SetIcon(entry);
            if (!entry.IsPlayer)
            {
                var team = UserDataSingleton.Instance.userData.TeamId;
                // Team 0 means none. Without the check for at least 1, two members without a team
                // would pass as team mates.
                row.ShowTeamIcon(team >= 1 && team == entry.TeamId);
                row.ShowLiveIcon(false);
            }

            var place = PlaceOf(entry);
            // The first number runs against the place: of ten members the last gets 0 and the
            // first gets 9. The position is turned by the same rotation as _rotatedRoot.
            row.InitPosition(
                count - place, count,
                Vector3.Transform(new(0, ArrangeSetting.OffsetOf(place, playersPlace), 0), _rotatedRoot.Transform.LocalRotation));
        }

        foreach (var row in free)
            row.IsShown = false;
        // 1 is the top and 0 the bottom: a player in place 4 sees the top, one in place 5 the end
        // of the list.
        _scrollRect.VerticalPosition = playersPlace < FirstBelow ? 1 : 0;

        int PlaceOf(RankData entry) => isRival ? entry.RivalOrderToLayout : entry.MastersOrderToLayout;
    }

    /// <summary>The list goes to where the player stands, and his row flashes.</summary>
    private IEnumerator WatchRankingIn()
    {
        // Rows is evaluated anew at each check, so only rows shown at that moment are waited for.
        yield return Wait.Until(() => Rows.All(row => !row.IsPlayingAnimation));
        yield return null;
        yield return Wait.Seconds(SecondsToScroll);
        // For a higher AnimationOrder the list stays at the top, where the flight began.
        if (_itemPlayer!.AnimationOrder <= SeenFromTop) // made before anything flies
        {
            for (var seconds = 0f; seconds < SecondsToScroll;)
            {
                seconds += Time.Delta;
                // After 0.15 of 0.3 seconds this is 0.5. The clamp is for the last frame, which
                // may go past the end.
                _scrollRect.VerticalPosition = 1 - Math.Clamp(seconds / SecondsToScroll, 0, 1);
                yield return null;
            }

            _scrollRect.VerticalPosition = 0;
        }

        _itemPlayer.StartPlayerEffectAnimation();
        yield return Wait.Until(_itemPlayer.IsEndPlayerEffectAnimation);
        yield return null;
        // Runs only after the flash has ended. No callback is fine.
        _rivalRankingAnimCallback?.Invoke();
        yield return null;
    }

    /// <param name="UserId">The player.</param>
    /// <param name="ArenaRanking">His group.</param>
    /// <param name="ArenaId">Where it fights.</param>
    /// <param name="MastersLeagueId">The player's league.</param>
    public readonly record struct InitParam(
        long UserId, IReadOnlyList<RivalLeagueGroupUserData> ArenaRanking,
        MstRivalGroupEnum ArenaId, MstLeagueIdEnum MastersLeagueId);

    /// <summary>A member of the group. Places from the server are shown; those to lay out are without gaps.</summary>
    public sealed class RankData
    {
        public string UserName { get; init; } = "";

        public bool IsPlayer { get; init; }

        public long UserId { get; init; }

        public long TeamId { get; init; }

        public long IconId { get; init; }

        public string IconUrl { get; init; } = "";

        public int RivalOrderFromServer { get; init; }

        /// <summary>
        /// Begins as the server's place, or NoPlace for none, and is then overwritten by Renumber.
        /// MastersOrderToLayout works the same way.
        /// </summary>
        public int RivalOrderToLayout { get; set; }

        public long RivalPoint { get; init; }

        public int MastersOrderFromServer { get; init; }

        public int MastersOrderToLayout { get; set; }

        public long MastersPoint { get; init; }

        internal static RankData Of(RivalLeagueGroupUserData member, long player)
        {
            // No stored profile or an unreadable one gives null. The member still gets a row, with
            // a set text for the name and 0 for team and face, while places and points come from
            // the member itself.
            var profile = member.DisplayCache is { Length: > 0 } cache ? Read(cache) : null;
            return new()
            {
                UserName = profile?.UserName ?? Words.Of(NoCache), IsPlayer = member.UserId == player, UserId = member.UserId,
                TeamId = profile?.TeamId ?? 0, IconId = profile?.IconId ?? 0, IconUrl = profile?.UploadIconUrl ?? "",
                RivalOrderFromServer = member.Order,
                RivalOrderToLayout = member.Order < 1 ? NoPlace : member.Order,
                RivalPoint = member.Score,
                MastersOrderFromServer = member.MastersOrder,
                MastersOrderToLayout = member.MastersOrder < 1 ? NoPlace : member.MastersOrder,
                MastersPoint = member.MastersScore,
            };
        }

        /// <summary>A damaged one counts as none.</summary>
        private static DisplayData? Read(byte[] cache)
        {
            // One bad profile must not keep the whole list from opening, so a format error is
            // logged and taken as no profile. Other exceptions still pass through.
            try
            {
                return Records.Unpack<DisplayData>(cache);
            }
            catch (RecordFormatException e)
            {
                Log.Warn($"A rival has no readable profile: {e.Message}");
                return null;
            }
        }
    }
}
