/*
 * Builds the picture dialog: on the left the current and the next picture with the buttons, on the
 * right the scroller with a page of 18 icons. The icons, both pictures, the marker and the
 * scroller are fields, because the dialog's other methods fill and move them after construction.
 * The buttons lead to OnPushUserIcon and OnPushOkOriginal.
 */
namespace Qel.Client.App;

public sealed partial class ProfileDialogChangeIcon
{
    private const int Columns = 6;
    /// <summary>
    /// Three rows of six Columns. Paging divides by this number, and as many icons are created, so
    /// the two stay in step.
    /// </summary>
    private const int ICON_NUM = 18;
    private const float Cell = 100;

    private readonly Image _currentIcon = MakePicture();
    private readonly Image _nextIcon = MakePicture();
    private readonly ProfileDialogUserIcon[] _iconList = [.. Enumerable.Range(0, ICON_NUM).Select(_ => new ProfileDialogUserIcon())];
    private readonly ListScroller _scroller;
    private readonly Image _selectMarkerTf = new(Art.Marker) { Stretch = -4, IsShown = false };

    public ProfileDialogChangeIcon()
    {
        (Width, Height) = (1160, 600);
        _scroller = new ListScroller
        {
            ScrollWidth = 420,
            Sheet = new Engine.Grid
            {
                Columns = Columns, CellSize = new(Cell, Cell), Spacing = new(8),
                Align = Anchor.MiddleCenter, Children = _iconList,
            },
        };
        Layout = new Row
        {
            Padding = WindowLook.Page with { Top = 84 }, Gap = 24, Align = Align.Stretch,
            Children =
            [
                new Column
                {
                    Width = 270, Gap = 16, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            // Both frames show the same picture until the player chooses; after
                            // that only the larger one, on the right, changes.
                            Gap = 8, Align = Align.Center,
                            Children =
                            [
                                MakeFrame(_currentIcon, 96),
                                new Image(Art.IconNext) { Width = 34, Height = 34 },
                                MakeFrame(_nextIcon, 132),
                            ],
                        },
                        new OvButton(Words.Of("じぶんの 絵"), ButtonLook.Sky, OnPushUserIcon) { Width = 264, Height = 56, Icon = Art.IconFind },
                        new Words("パソコンの なかの 絵や しゃしんも つかえるよ")
                        {
                            Font = Fonts.Caption, Width = 260, Height = 56,
                            Wraps = true, Alignment = Anchor.UpperCenter,
                        },
                        new OvButton("OK", ButtonLook.Gold, OnPushOkOriginal) { Width = 260, Height = 84, Se = OvButton.SeType.Fix01 },
                    ],
                },
                _scroller,
            ],
        };
        // Hidden at first and held by the dialog itself; ShowMarker later adds it to the chosen
        // icon.
        Add(_selectMarkerTf);
    }

    /// <summary>
    /// Starts disabled, as there is no sprite yet; ShowCurrent, OnClick and Pick bring one through
    /// Reveal.
    /// </summary>
    private static Image MakePicture() => new() { Stretch = 14, PreserveAspect = true, Enabled = false };

    /// <summary>
    /// The backing's inset grows with the frame, 13.44 at 96 and 18.48 at 132, while the picture
    /// keeps its own of 14.
    /// </summary>
    private static Panel MakeFrame(Image picture, float size) => new()
    {
        Width = size, Height = size,
        Children = [new Image(Inks.Sky) { Stretch = size * 0.14f }, picture, new Image(Art.FaceFrame) { Stretch = 0 }],
    };
}
