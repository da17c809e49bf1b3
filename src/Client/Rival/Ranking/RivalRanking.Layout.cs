/*
 * Builds the list's window with its two tabs and works out where rows go. The constructor nests
 * the roots into the scrolled content; the rows themselves are added to _iconRoot later, by Init.
 * ArrangeSetting gives Arrange the height of the content and the middle of each row, with one row
 * taller than the rest.
 */
namespace Qel.Client.App;

public sealed partial class RivalRanking
{
    public const float Wide = 380;

    /// <summary>The bookmarks stand out to the right.</summary>
    public const float TabWidth = 98;

    private readonly ScrollView _scrollRect;
    private readonly Panel _content;
    /// <summary>
    /// Has no size and sits at the top centre, so the negative offsets of the rows run down from
    /// the top of the list.
    /// </summary>
    private readonly Panel _iconRoot = new() { Anchor = Anchor.UpperCenter, Width = 0, Height = 0 };
    /// <summary>
    /// Holds no rows. Arrange only reads its rotation and turns the rows' positions by it.
    /// </summary>
    private readonly Panel _rotatedRoot = new() { Width = 0, Height = 0 };
    private readonly ShopTabButton _tabRival;
    private readonly ShopTabButton _tabMasters;
    private readonly Color _rivalColor = Inks.Cloth;
    private readonly Image _mastersBackGround = new(Art.Hollow) { Stretch = 12, IsShown = false };

    public RivalRanking()
    {
        Width = Wide;
        _tabRival = MakeTab(Art.IconRival, "ライバル", RankingType.Rival, 0);
        _tabMasters = MakeTab(Art.IconLeague, "リーグ", RankingType.Masters, 1);
        // The content has to exist before the scroll view that takes it, and both roots before the
        // content.
        _content = new Panel { Width = Wide - 36, Children = [_rotatedRoot, _iconRoot] };
        _scrollRect = new ScrollView { Stretch = new Border(18, 20, 18, 22), Movement = ScrollMovement.Clamped, Content = _content };
        Children =
        [
            _tabRival, _tabMasters,
            new Image(Art.WindowRival) { Stretch = 0, IsTarget = true, Children = [_mastersBackGround, _scrollRect] },
        ];
    }

    /// <summary>
    /// place counts from 0 and moves a tab down by 96: the first is at -34, the second at -130.
    /// </summary>
    private ShopTabButton MakeTab(Sprite icon, string name, RankingType type, int place) =>
        new(icon, Words.Of(name), () => OnPointerDownTabRanking((int)type))
        {
            Anchor = Anchor.UpperRight, X = TabWidth, Y = -34 - place * 96, Width = TabWidth + 12, Height = 88,
        };

    /// <summary>Heights of the rows, above and below their middles.</summary>
    private static class ArrangeSetting
    {
        private const float ScrollMarginUpper = 4;
        private const float ScrollMarginLower = 4;
        private const float PlayerHeightUpper = 51;
        private const float PlayerHeightLower = 51;
        private const float OtherHeightUpper = 31;
        private const float OtherHeightLower = 31;
        private const float Player = PlayerHeightUpper + PlayerHeightLower;
        private const float Other = OtherHeightUpper + OtherHeightLower;

        /// <summary>
        /// One row is counted with the player's height: ten members need 4 + 4 + 102 + 62 * 9 =
        /// 668.
        /// </summary>
        public static float HeightOf(int count) => ScrollMarginUpper + ScrollMarginLower + Player + Other * (count - 1);

        /// <summary>The middle of a row, from the top of the list.</summary>
        public static float OffsetOf(int place, int playersPlace) => place.CompareTo(playersPlace) switch
        {
            < 0 => -Other * (place - 1) - OtherHeightUpper,
            > 0 => -Other * (place - 2) - Player - OtherHeightUpper,
            _ => -Other * (place - 1) - PlayerHeightUpper,
        };
    }
}
