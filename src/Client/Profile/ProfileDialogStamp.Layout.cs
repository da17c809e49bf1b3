/*
 * Lays out the stamp dialog: the places used in battle above, the owned stamps below, both as
 * pages of icons in a StampScroller. The constructor builds the two lists empty; Fill gives them
 * their number of stamps and their click handlers later. One marker serves both lists, since just
 * one choice is marked at a time.
 */
namespace Qel.Client.App;

public sealed partial class ProfileDialogStamp
{
    private const int Slots = 4;
    private const int Columns = 8;

    private readonly StampScroller _assigningScroller = new(Slots, Slots, 108);
    private readonly StampScroller _inventoryScroller = new(2 * Columns, Columns, 90);
    /// <summary>
    /// The negative inset lets it stick out by 4 around the icon it is added to. Select moves it
    /// from icon to icon.
    /// </summary>
    private readonly Image _selectMarkerTf = new(Art.Marker) { Stretch = -4, IsShown = false };

    public ProfileDialogStamp()
    {
        (Width, Height) = (960, 640);
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons with { Top = 84 }, Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Words("バトルで つかう スタンプ") { Font = Fonts.Caption, Height = 26, Alignment = Anchor.MiddleCenter },
                _assigningScroller,
                new Words("もっている スタンプ") { Font = Fonts.Caption, Height = 26, Alignment = Anchor.MiddleCenter },
                _inventoryScroller,
            ],
        };
        Add(_selectMarkerTf);
    }

    /// <summary>Pages of stamps.</summary>
    private sealed class StampScroller : ContentsScroller
    {
        private const float Gap = 8;
        private const float PageIcons = 56;

        [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
        public StampScroller(int places, int columns, float size)
        {
            (MaxIconNum, IconTemplate) = (places, new Template<StampIcon>(() => new StampIcon()));
            Scroller = new ListScroller
            {
                Sheet = new Engine.Grid
                {
                    Columns = columns, CellSize = new(size, size), Spacing = new(Gap, Gap), Align = Anchor.MiddleCenter,
                },
            };
            // Whole rows are counted, so places must be a multiple of columns. The upper list gets
            // (108 + 8) * 1 + 56 = 172, the lower one, with 16 places in 8 columns, (90 + 8) * 2 +
            // 56 = 252.
            Height = (size + Gap) * (places / columns) + PageIcons;
            Layout = new Column { Align = Align.Stretch, Children = [Scroller] };
        }

        public IEnumerable<StampIcon> Icons => IconList.Cast<StampIcon>();

        protected override ListScroller Scroller { get; }

        /// <summary>One page needs no icons to choose it.</summary>
        public void Fill(int stamps, Action<int> onClick, Action<int> onChangePage)
        {
            Init(stamps, onClick, onChangePage);
            Scroller.PageIconParent.IsShown = stamps > MaxIconNum;
            // Takes the strip of page icons off the present height, so Fill counts on being called
            // once for each scroller. Four stamps in the upper list leave 172 - 56 = 116.
            Height -= stamps > MaxIconNum ? 0 : PageIcons;
        }
    }
}
