/*
 * Shows the total-win rewards of an event for one band of up to four leagues, and lets the player
 * page through the bands. Init comes first: it gathers the bands from the master data, picks the
 * one that holds the given league and makes a page icon for each. Arrows and icons both end in
 * AddIndex, which redraws title, colours and items, and Init calls it with 0 for the first
 * drawing. The four items are made once and then refilled, or hidden where a band has fewer
 * leagues.
 */
namespace Qel.Client.App;

/// <summary>What the wins of an event bring, for four leagues at a time.</summary>
public sealed class TriArenaInfoTotalScoreReward : QelElement
{
    /// <summary>Leagues of a band; the first one names it.</summary>
    private const int Band = 4;

    private readonly Label _arenaText = new()
    {
        Font = Fonts.Head, Stretch = new Border(14, 4, 14, 10), Fit = (15, 28), Alignment = Anchor.MiddleCenter,
    };
    private readonly Row _pageIconRoot = new() { Gap = 8 };
    private readonly Item[] _listItem = [new(), new(), new(), new()];
    private readonly List<PageIconManager> _pageIconManagerList = [];
    /// <summary>
    /// Kept from Init, since InitList needs the event and the player's league again at each change
    /// of page.
    /// </summary>
    private long _seasonId;
    private long _leagueId;
    /// <summary>
    /// The key is the id of a band's first league, the value holds those of its leagues that have
    /// rewards, so one to four ids.
    /// </summary>
    private KeyValuePair<long, long[]>[] _bands = [];
    private int _currentIndex;

    public TriArenaInfoTotalScoreReward() => Layout = new Column
    {
        Gap = 8, Align = Align.Center,
        Children =
        [
            new Row
            {
                Gap = 8, Height = 56, Align = Align.Center,
                Children =
                [
                    Arrow(Art.IconBack, -1),
                    new Panel { Width = 340, Height = 50, Back = Art.Slip, Children = [_arenaText] },
                    Arrow(Art.IconNext, 1),
                    _pageIconRoot,
                ],
            },
            new Row { Gap = 8, Align = Align.Start, Children = _listItem },
        ],
    };

    internal int Page => _currentIndex;

    internal IReadOnlyList<KeyValuePair<long, long[]>> Bands => _bands;

    public void Init(long triArenaId, long leagueId)
    {
        (_seasonId, _leagueId) = (triArenaId, leagueId);
        // One reward row is enough for a league to count; Distinct keeps a league with several
        // rows from filling several items.
        var rewarded = MasterdataManager.All<MstTriTotalWinRewardRecord>().Select(row => row.LeagueId).Distinct().ToArray();
        // A band starts where the id leaves 1 when divided by four: 1, 5, 9 and so on. With
        // rewards for leagues 5, 6 and 9 the result is 5 with [5, 6] and 9 with [9]; band 1 drops
        // out, so an index in this array can't be worked out from a league id alone.
        _bands =
        [
            .. from league in MasterdataManager.All<MstLeagueIdRecord>()
               where league.Id > 0 && league.Id % Band == 1
               let leagues = rewarded.Where(id => id >= league.Id && id < league.Id + Band).ToArray()
               where leagues.Length > 0
               select KeyValuePair.Create(league.Id, leagues),
        ];
        // FindIndex gives -1 for a league that is in no band; the first band is shown then.
        _currentIndex = Math.Max(0, Array.FindIndex(_bands, band => band.Value.Contains(leagueId)));
        // Init runs again whenever the tab is shown, and without this the icons of the last time
        // would stay in the row beside the new ones.
        _pageIconManagerList.ForEach(icon => icon.SceneObject.Destroy());
        _pageIconManagerList.Clear();
        for (var i = 0; i < _bands.Length; i++)
        {
            var icon = _pageIconRoot.Add(new PageIconManager());
            icon.Init(i + 1);
            // Icons count from 1, AddIndex wants a step. On index 3, page 2 gives 2 - 1 - 3 = -2
            // and so index 1. The current index is read at the tap, not when the icon is made.
            icon.AddListener(page => AddIndex(page - 1 - _currentIndex));
            _pageIconManagerList.Add(icon);
        }

        AddIndex(0);
    }

    /// <summary>After the last band comes the first.</summary>
    public void AddIndex(int step)
    {
        // Without bands the remainder below would divide by zero.
        if (_bands.Length == 0)
            return;

        // The length is added first because a remainder in C# keeps the minus sign. With three
        // bands, a step of -1 from 0 gives 2, and a step of 1 from 2 gives 6 % 3 = 0. A step back
        // may be no longer than the current index plus the length.
        _currentIndex = (_currentIndex + step + _bands.Length) % _bands.Length;
        _pageIconManagerList.ForEach(icon => icon.IsSelected(_currentIndex + 1));
        var (key, leagues) = _bands[_currentIndex];
        var title = TitleColorOf(_currentIndex);
        var ground = RivalColorManager.Parse(MasterdataManager.Get<MstLeagueIdRecord>(key)?.Color) with { A = 0.5f };
        _arenaText.Text = MasterdataManager.Get<MstLeagueIdRecord>(key)?.GetName() + Message.Get(MstMessageEnum.League);
        _arenaText.Color = title;
        for (var i = 0; i < _listItem.Length; i++)
        {
            // A band with two leagues hides the last two items. Those keep their old contents,
            // which is why each shown item is filled anew below.
            _listItem[i].IsShown = i < leagues.Length;
            _listItem[i].SetColors(title, ground);
            if (i < leagues.Length)
                InitList(_listItem[i], leagues[i]);
        }
    }

    public void InitList(Item item, long leagueId) => item.Init(new(_seasonId, -1, (MstLeagueIdEnum)leagueId), leagueId == _leagueId);

    /// <summary>That of an arena of rivals, the lowest for the first band.</summary>
    private static Color TitleColorOf(int band)
    {
        // Sorted downwards, so the first band takes the group with the highest MlOrderFrom. Bands
        // beyond the last group share its colour: with three groups, band 5 takes index 2. With no
        // groups the index is -1, ElementAtOrDefault gives null, and Parse gets null.
        var arenas = MasterdataManager.All<MstRivalGroupRecord>()
            .Where(group => group.Id > 0)
            .OrderByDescending(group => group.MlOrderFrom).ToArray();
        return RivalColorManager.Parse(arenas.ElementAtOrDefault(Math.Min(band, arenas.Length - 1))?.TextColor);
    }

    private OvButton Arrow(Sprite icon, int step) =>
        new(icon, ButtonLook.RoundSky, () => AddIndex(step)) { Width = 52, Height = 52, Se = OvButton.SeType.Slide };

    /// <summary>The rewards of a league. The player's own stand out.</summary>
    public sealed class Item : Column
    {
        private readonly Label _titleText = new()
        {
            Font = Fonts.Strong, Stretch = new Border(4, 0), Fit = (15, 21), Alignment = Anchor.MiddleCenter,
        };
        private readonly Image _titleBg = new(Color.White) { Width = 190, Height = 30 };
        private readonly TriArenaTotalReward _rewards = new(TriArenaTotalReward.InWindow);

        public Item()
        {
            _titleBg.Add(_titleText);
            Padding = new Border(8, 10);
            Gap = 4;
            Align = Align.Center;
            Back = Art.Hollow;
            Children = [_titleBg, _rewards];
        }

        public void SetColors(Color title, Color ground) => (_titleText.Color, _titleBg.Color) = (title, ground);

        public void Init(TriArenaTotalReward.InitParam param, bool isOwn)
        {
            // Set in both cases, since the same item shows another league after a change of page.
            Back = isOwn ? Art.HollowChosen : Art.Hollow;
            _titleText.Text = Message.Get(
                MstMessageEnum.LeagueReward,
                MasterdataManager.Get<MstLeagueIdRecord>((long)param.MastersLeagueId)?.GetName());
            _rewards.Init(param);
        }
    }
}
