/*
 * Builds the controls of the dialog once, in field initialisers and in the constructor; a change
 * of league only refills them and shows or hides sections. The head row with arrows, emblem, name
 * and season time stays in place, while the sections below it scroll. Arrows, question buttons and
 * pack cells lead back into ChangeLeague, OnTapInfo and OnTapCardPack.
 */
namespace Qel.Client.App;

public sealed partial class LeagueInfoDialog
{
    private const float PackSize = 84;

    private readonly LeagueEmblem _emblem = new(60);
    private readonly Label _leagueName = new()
    {
        Font = Fonts.Head, Width = 240, Height = 44, Fit = (16, 32), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _timeNum = new() { Font = Fonts.Label };
    private readonly Label _timeUnit = new() { Font = Fonts.Tag };
    /// <summary>
    /// Made in the constructor, because it holds _timeNum and _timeUnit, and a field initialiser
    /// can't refer to other instance fields.
    /// </summary>
    private readonly Row _time;
    /// <summary>
    /// The buttons and pack lists come from instance methods, which a field initialiser can't call,
    /// so the constructor sets them. MakeItems is static and can therefore be used right here.
    /// </summary>
    private readonly OvButton _leftButton;
    private readonly OvButton _rightButton;
    private readonly ScrollView _view;

    private readonly LeagueInfoSlots<LeagueInfoMap> _mapList = new(new(150, 190), () => new LeagueInfoMap()) { Spacing = new(16) };
    private readonly Label _lvCapCard = new() { Font = Fonts.Head, Width = 70, Alignment = Anchor.MiddleRight };
    private readonly Label _lvCapPlayer = new() { Font = Fonts.Head, Width = 70, Alignment = Anchor.MiddleRight };
    private readonly OvButton _lvCapCardButton;
    private readonly OvButton _lvCapPlayerButton;
    private readonly LeagueInfoSlots<LeagueInfoCard> _cardList = new(LeagueInfoCard.Size, () => new LeagueInfoCard());
    private readonly LeagueInfoSlots<LeagueInfoItem> _reachRewardList = MakeItems();
    private readonly LeagueInfoSlots<PackCell> _battleRewardList;
    private readonly LeagueInfoSlots<PackCell> _seasonRewardTreasureList;
    private readonly LeagueInfoSlots<LeagueInfoItem> _seasonRewardItemList = MakeItems();
    private readonly Label _winGoldNum = new() { Font = Fonts.Head };
    private readonly Label _winGoldPerDay = new() { Font = Fonts.Caption };

    /// <summary>The sections that some leagues don't have.</summary>
    private readonly LeagueInfoSection _cards, _reachRewards, _battleRewards, _seasonRewards, _winGold;

    public LeagueInfoDialog()
    {
        (Width, Height) = (980, 640);
        (_leftButton, _rightButton) = (MakeArrow(Art.IconBack, -1), MakeArrow(Art.IconNext, 1));
        (_lvCapCardButton, _lvCapPlayerButton) = (MakeQuestion(0), MakeQuestion(1));
        (_battleRewardList, _seasonRewardTreasureList) = (MakePacks(), MakePacks());
        // ShowTime hides this whole row when there is no season record, so the fixed words go
        // together with the number and its unit.
        _time = new Row
        {
            Back = Art.NightTag, Height = 52, Padding = new Border(18, 4, 20, 6), Gap = 8, Align = Align.Center,
            Children =
            [
                new Image(Art.IconClock) { Width = 32, Height = 32 },
                new Words("シーズン おわりまで") { Font = Fonts.Tag, Width = 150, Height = 30, Fit = (15, 21) },
                _timeNum, _timeUnit,
            ],
        };
        // A section takes its lists into its children while it is built, so the pack lists have to
        // be made before this point.
        _cards = new(Art.IconDeck, Words.Of("でてくる カード"), _cardList);
        _reachRewards = new(Art.IconGift, Words.Of("はじめて とどいた ごほうび"), _reachRewardList);
        _battleRewards = new(Art.IconRival, Words.Of("勝つと もらえる 宝箱"), _battleRewardList);
        // Packs and items have a list each, since only the pack cells can be tapped. The section
        // stays as long as one of the two has something to show.
        _seasonRewards = new(Art.IconCrown, Words.Of("シーズンの ごほうび"), _seasonRewardTreasureList, _seasonRewardItemList);
        _winGold = new(Art.IconCoin, Words.Of("勝つと もらえる ゴールド"), new Row
        {
            Gap = 8, Align = Align.Center, Children = [_winGoldNum, _winGoldPerDay],
        });
        // The map and limit sections have no field because nothing switches them. When a league
        // has no maps the grid disappears, but its heading stays.
        _view = new ScrollView
        {
            Grow = 1, Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar(),
            Content = new Column
            {
                Gap = 8, Padding = new Border(4, 10), Align = Align.Stretch,
                Children =
                [
                    new LeagueInfoSection(Art.IconFind, Words.Of("マップ"), _mapList),
                    new LeagueInfoSection(
                        Art.IconLevel, Words.Of("レベルの上限"),
                        MakeLimit(Art.IconDeck, "カードレベルの上限", _lvCapCard, _lvCapCardButton),
                        MakeLimit(Art.IconSmile, "プレイヤーレベルの上限", _lvCapPlayer, _lvCapPlayerButton)),
                    _cards, _reachRewards, _battleRewards, _seasonRewards, _winGold,
                ],
            },
        };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Gap = 24, Height = 84, Align = Align.Center, Pack = Align.Center,
                    Children = [_leftButton, _emblem, _leagueName, _rightButton, _time],
                },
                _view,
            ],
        };
    }

    /// <summary>
    /// The way is the step that goes to ChangeLeague: -1 for the league before, 1 for the one
    /// after.
    /// </summary>
    private OvButton MakeArrow(Sprite icon, int way) =>
        new(icon, ButtonLook.RoundSky, () => ChangeLeague(way)) { Width = 68, Height = 68, Se = OvButton.SeType.Slide };

    /// <summary>
    /// The type has to match OnTapInfo, which takes 0 for the card limit and anything else for the
    /// player's, and picks the button beside which the text opens.
    /// </summary>
    private OvButton MakeQuestion(int type) => new(Art.IconInfo, ButtonLook.RoundMilk, () => OnTapInfo(type))
    {
        Width = 48, Height = 48, Se = OvButton.SeType.Info01,
    };

    /// <summary>
    /// A cell is 96 wide and 112 high, 12 and 28 more than the 84 with which the item inside is
    /// made.
    /// </summary>
    private LeagueInfoSlots<PackCell> MakePacks() => new(new(PackSize + 12, PackSize + 28), () => new PackCell(OnTapCardPack));

    private static LeagueInfoSlots<LeagueInfoItem> MakeItems() => new(new(84, 100), () => new LeagueInfoItem());

    /// <summary>
    /// The name grows into what the fixed width leaves over, so number and button stand at the
    /// right end and line up between the two rows.
    /// </summary>
    private static Row MakeLimit(Sprite icon, string name, Label value, OvButton question) => new()
    {
        Width = 560, Height = 52, Gap = 8, Align = Align.Center,
        Children = [new Image(icon) { Width = 38, Height = 38 }, new Words(name) { Font = Fonts.Body, Grow = 1 }, value, question],
    };

    /// <summary>A card pack that tells what is in it.</summary>
    private sealed class PackCell : Element
    {
        /// <summary>
        /// The item only draws; taps belong to the button that is stretched over it.
        /// </summary>
        private readonly LeagueInfoItem _item = new(PackSize);
        private int _pack;

        public PackCell(Action<int> open)
        {
            Layout = _item;
            // The lambda reads _pack when it is tapped, not when the cell is made, so a cell that
            // has been filled again opens the pack it shows now.
            Add(new OvButton(() => open(_pack)) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] });
        }

        public void Show(MstItemTypeEnum type, int pack, int count)
        {
            _pack = pack;
            _item.Init(type, pack, count);
        }
    }
}
