/*
 * Lays out a card's picture, type and texts in a row above a list of figures. Init fills the upper
 * part at most once per instance, while InitStatus hands the list to DrawStatusCollector for the
 * given level and ClearStatus empties it. The two halves share no state, so neither call has to
 * wait for the other.
 */
namespace Qel.Client.App;

/// <summary>What the player can draw with a card: a picture, a few words, and the figures below.</summary>
public sealed class UnitInfoDialogDrawInfo : Element
{
    private readonly Image _image = new() { Width = 190, Height = 126, Enabled = false };
    private readonly Image _type = new() { Width = 44, Height = 44, Enabled = false };
    private readonly Label _titleText = new() { Font = Fonts.Head, Fit = (16, 27), Height = 34 };
    private readonly Label _typeText = new() { Font = Fonts.Caption };
    private readonly Label _imageText = new() { Font = Fonts.Body, Fit = (15, 20), Height = 52, Wraps = true };
    private readonly StatusList _unitStatusRoot = new();
    private bool _isInit;

    public UnitInfoDialogDrawInfo() => Layout = new Column
    {
        Gap = 8, Align = Align.Stretch,
        Children =
        [
            new Row
            {
                Gap = 16, Align = Align.Center,
                Children =
                [
                    _image,
                    new Column
                    {
                        Grow = 1, Gap = 2, Align = Align.Stretch,
                        Children = [_titleText, new Row { Gap = 8, Align = Align.Center, Children = [_type, _typeText] }, _imageText],
                    },
                ],
            },
            _unitStatusRoot,
        ],
    };

    /// <summary>Does nothing for a card whose first unit doesn't draw, and only once for others.</summary>
    public void Init(long id)
    {
        // The flag is set only at the end, so a card that is missing, or whose first unit has
        // DrawId 0, leaves the way free for a later call. After one success another id is ignored
        // too: picture and texts stay those of the first card.
        if (_isInit
            || MasterdataManager.Get<MstCardRecord>(id) is not { } card
            || card.GetFirstUnit() is not { DrawId: not 0 })
        {
            return;
        }

        SpriteManager.GetDrawType(id, _type.Reveal);
        SpriteManager.GetDrawPic(id, _image.Reveal);
        _titleText.Text = card.DrawName ?? "";
        _typeText.Text = card.DrawLinePath ?? "";
        _imageText.Text = card.DrawFlavorText ?? "";
        _isInit = true;
    }

    public void InitStatus(long id, int level, bool levelUp) =>
        _unitStatusRoot.Fill(rows => DrawStatusCollector.ShowAllStatus(rows, id, level, levelUp));

    public void ClearStatus() => _unitStatusRoot.Clear();
}
