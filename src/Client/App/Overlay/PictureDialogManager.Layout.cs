/*
 * Builds the window of the picture dialog once, in the constructor, and fits it to each request
 * afterwards. ShowTexts and MakePageIcons read _current, so it has to be set before they run.
 * ShowTexts also decides through AllowOk whether the player may confirm at once or has to read on
 * first.
 */
namespace Qel.Client.App;

public sealed partial class PictureDialogManager
{
    /// <summary>Over the game's windows, below those of the app itself.</summary>
    private const int Order = 1950;

    private const float Margin = 48;

    /// <summary>Of the arrow that leads to what has still to be read.</summary>
    private static readonly ButtonStates _calling =
        ButtonStates.Usual with { Wait = new Clip(Beckon, 1.2f) { Wrap = WrapMode.Loop } };

    private readonly Canvas _canvas;
    private readonly Panel _root;
    private readonly Image _viewRoot;
    private readonly Animator _animator = new() { States = PopupStates.Usual };
    private readonly Image _mainTexture = new() { Stretch = 10, PreserveAspect = true, Enabled = false };
    private readonly TitleRibbon _title = new(WindowLook.Common);
    private readonly Label _titleSub = new() { Font = Fonts.Lead, Height = 40, Fit = (16, 27), Alignment = Anchor.MiddleCenter };
    private readonly OvButton _ok;
    private readonly OvButton _cancel;
    private readonly Row _pageIconRoot = new() { Gap = 8, Height = 44, Pack = Align.Center, Align = Align.Center };
    private readonly OvButton _prevButton;
    private readonly OvButton _nextButton;
    /// <summary>
    /// Shares a panel of the OK button's size with that button, so its anchor means the button's
    /// corner and not the row's.
    /// </summary>
    private readonly Image _icon = new(Art.IconLock) { Anchor = Anchor.UpperRight, X = 12, Y = 12, Width = 40, Height = 40 };

    public PictureDialogManager()
    {
        _ok = new OvButton("", ButtonLook.Gold, OnPushOk) { Width = 270, Height = 72 };
        _cancel = new OvButton("", ButtonLook.Milk, OnPushCancel) { Width = 270, Height = 72, Se = OvButton.SeType.Cancel };
        _prevButton = MakeArrow(Art.IconBack, Anchor.MiddleLeft, -1);
        _nextButton = MakeArrow(Art.IconNext, Anchor.MiddleRight, 1);
        _viewRoot = new Image(WindowLook.Common.Frame)
        {
            Width = 860, Height = 660, IsTarget = true, With = [_animator],
            Children =
            [
                new Column
                {
                    Stretch = new Border(Margin, 36, Margin, 74), Gap = 16, Align = Align.Stretch,
                    Children =
                    [
                        _titleSub,
                        new Image(Art.Hollow) { Grow = 1, Children = [_mainTexture, _prevButton, _nextButton] },
                        _pageIconRoot,
                        new Row
                        {
                            Gap = 16, Pack = Align.Center, Align = Align.Center,
                            Children = [_cancel, new Panel { Width = _ok.Width, Height = _ok.Height, Children = [_ok, _icon] }],
                        },
                    ],
                },
                _title,
            ],
        };
        // The root starts hidden, and the shade and the window appear and vanish with it.
        _root = new Panel
        {
            Stretch = 0, IsShown = false,
            Children = [new Image(Inks.Night with { A = 0.68f }) { Stretch = 0, IsTarget = true }, _viewRoot],
        };
        _canvas = SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_root] });
    }

    /// <summary>
    /// From t = 0 to 1 the arrow moves out by 14 twice, at 0.25 and 0.75, and is back at 0 at both
    /// ends, so the loop joins without a jump.
    /// </summary>
    private static void Beckon(Pose pose, float t) => pose.Move(x: 14 * MathF.Abs(MathF.Sin(t * MathF.Tau)));

    /// <summary>
    /// The sign of way serves twice: it pushes the arrow 28 outwards past its side, and it is the
    /// step given to ChangePage.
    /// </summary>
    private OvButton MakeArrow(Sprite icon, Anchor side, int way) =>
        new(icon, ButtonLook.RoundSky, () => ChangePage(way))
        {
            Anchor = side, X = 28 * way, Width = 68, Height = 68, Se = OvButton.SeType.Slide,
        };

    /// <summary>As long as the player can't go on, the next page calls him, and a lock lies on the button. Later a tick does.</summary>
    private void AllowOk(bool isAllowed)
    {
        _ok.SetEnable(isAllowed);
        (_icon.Sprite, _icon.Color) = isAllowed ? (Art.IconCheck, Inks.Leaf) : (Art.IconLock, Color.White);
        (_nextButton.Look, _nextButton.StateAnim!.States) = // buttons with a look have it
            isAllowed ? (ButtonLook.RoundSky, ButtonStates.Usual) : (ButtonLook.RoundGold, _calling);
    }

    private void ShowTexts()
    {
        _title.Text = _current.Title;
        _titleSub.Text = _current.TitleSub;
        _ok.Text = _current.OkText;
        _cancel.Text = _current.CancelText ?? "";
        _titleSub.IsShown = _current.TitleSub.Length > 0;
        var hasPages = _current.ImagePath.Count > 1;
        _pageIconRoot.IsShown = hasPages;
        _prevButton.IsShown = hasPages;
        _nextButton.IsShown = hasPages;
        // Only a forced dialog with several pages starts locked. With one page there is nothing to
        // turn to, so the button is free from the start and already carries the tick.
        AllowOk(!_current.ForceRead || !hasPages);
        _cancel.IsShown = !_current.CancelText.IsNullOrEmpty();
        // AllowOk sets the icon's picture in any case, but without ForceRead it stays hidden.
        _icon.IsShown = _current.ForceRead;
    }

    /// <summary>Many of them get narrower.</summary>
    private void MakePageIcons()
    {
        // Between n icons lie n - 1 gaps, so one gap is added to the width before dividing and
        // taken off each share. For 20 pages that is (860 - 96 + 8) / 20 - 8 = 30.6, and 20 icons
        // with 19 gaps fill exactly 764.
        var room = (_viewRoot.Width - 2 * Margin + _pageIconRoot.Gap) / _current.ImagePath.Count - _pageIconRoot.Gap;
        // Pages count from 1. The loop only adds, so icons of an earlier dialog have to be gone
        // from the row and from _pageIcons before.
        for (var page = 1; page <= _current.ImagePath.Count; page++)
        {
            var icon = _pageIconRoot.Add(new PageIconManager());
            // The room is an upper limit: few pages keep the icon's own width.
            icon.Width = Math.Min(icon.Width, room);
            icon.Init(page);
            // Each icon gets the number of the first page here, not its own.
            icon.IsSelected(1);
            _pageIcons.Add(icon);
        }
    }
}
