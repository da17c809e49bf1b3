/*
 * Shows any number of pictures as dialog contents with six stamps that are given new ids. The
 * constructor sets the scroller and layout, then calls Init; each Stamp swaps its picture in
 * UpdateId.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Dialog contents with many pictures on few places, to be turned like a book.</summary>
internal sealed class StampBook : ContentsScroller
{
    private const int Places = 6;

    /// <summary>
    /// Lets callers write new StampBook(15) without an object initializer. The compiler then trusts
    /// this constructor to set each required member, so one added to the base must be set here by
    /// hand.
    /// </summary>
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public StampBook(int pictures)
    {
        (Width, Height, MaxIconNum, IconTemplate) = (820, 560, Places, new Template<Stamp>(() => new Stamp()));
        Scroller = new ListScroller
        {
            Sheet = new Engine.Grid { Columns = 3, CellSize = new(140, 150), Spacing = new(24, 16), Align = Anchor.MiddleCenter },
        };
        Layout = new Column { Padding = WindowLook.Page, Align = Align.Stretch, Children = [Scroller] };
        // Comes last, once the scroller and layout exist. Ids start at 0, so the message adds one.
        Init(pictures, id => ModelessManager.ShowMessage($"{id + 1}"), null);
    }

    protected override ListScroller Scroller { get; }

    private sealed class Stamp : ScrolledContentsBase
    {
        private readonly Image _picture = new() { Stretch = 8, PreserveAspect = true };

        public Stamp()
        {
            With = [new Image(Art.Slip) { IsTarget = true }, new OvButton(OnClick) { Se = OvButton.SeType.Tap }];
            Children = [_picture];
        }

        public override void UpdateId(int id)
        {
            // The base takes the id first, then the picture follows it.
            base.UpdateId(id);
            _picture.Sprite = CardCell.PictureOf(id);
        }
    }
}
