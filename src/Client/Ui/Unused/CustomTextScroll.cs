/*
 * Holds two copies of a text side by side in a row that slides to the left inside a cropped area.
 * SetData measures the text and decides whether it runs at all. From then on ViewUpdate, called by
 * the owner, first waits and then moves the row, until ResetPosition starts the next round.
 */
namespace Qel.Client.App;

/// <summary>Lets a text run by that is too long for its place. Its owner moves it on every frame.</summary>
public sealed class CustomTextScroll : Crop
{
    private readonly Label[] _meshText = [MakeCopy(), MakeCopy()];
    private readonly Row _scrollParent;
    private ScrollState _state;
    private float _width;
    private float _timer;
    private bool _isScroll;

    public CustomTextScroll()
    {
        _scrollParent = new Row { Gap = 64, Anchor = Anchor.MiddleLeft, Children = _meshText };
        Children = [_scrollParent];
        Height = 40;
    }

    public enum ScrollState
    {
        Wait,
        Scroll,
    }

    /// <summary>Units a frame.</summary>
    public float ScrollSpeed { get; init; } = 1;

    /// <summary>The text stands still for so long before it runs.</summary>
    public float ScrollWaitTimeMSec { get; init; } = 1000;

    public Font Font { set => Array.ForEach(_meshText, text => text.Font = value); }

    public void SetData(string text)
    {
        foreach (var copy in _meshText)
            copy.Text = text;
        _width = _meshText[0].PreferredWidth;
        // Compared only here, so the element needs its Width before SetData is called. A text that
        // fits hides the second copy and stays still.
        _isScroll = _width >= Width;
        _meshText[1].IsShown = _isScroll;
    }

    public void ResetPosition() => (_timer, _state, _scrollParent.X) = (0, ScrollState.Wait, 0);

    public void ViewUpdate()
    {
        if (!_isScroll)
            return;

        _timer += Time.Delta;
        if (_state == ScrollState.Wait)
        {
            if (_timer >= ScrollWaitTimeMSec / 1000)
                _state = ScrollState.Scroll;
            return;
        }

        _scrollParent.X -= ScrollSpeed;
        // After one text and one gap the second copy stands where the first began, so the jump
        // back to 0 isn't seen. A text 300 wide with the gap of 64 jumps at -364, then waits
        // again.
        if (_scrollParent.X <= -(_width + _scrollParent.Gap))
            ResetPosition();
    }

    private static Label MakeCopy() => new() { Font = Fonts.Body };
}
