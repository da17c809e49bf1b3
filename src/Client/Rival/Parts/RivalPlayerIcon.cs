/*
 * Shows one group member with face, name, place and points. Two backs are built, one for the
 * player and one for the others, and UpdateIcon shows and fills the one that fits. Face and name
 * are shared by both. Hide acts as a gate: while the content is hidden UpdateIcon does nothing, so
 * the icon has to be unhidden before it is updated.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A member of the group with his face, as the season's opening presents him. The player himself stands out.</summary>
public sealed class RivalPlayerIcon : QelElement
{
    public const float Wide = 164;

    /// <summary>
    /// Holds all content. Hide switches this panel and not the element itself, whose own IsShown is
    /// a separate state.
    /// </summary>
    private readonly Panel _parent;
    private readonly IconSettings _playerSetting = new(isPlayer: true);
    private readonly IconSettings _nonPlayerSetting = new(isPlayer: false);
    private readonly PlayerFace _icon = new(84) { Anchor = Anchor.UpperCenter, Y = -22 };
    private readonly PlainLabel _name = new()
    {
        Anchor = Anchor.LowerCenter, Y = 42, Width = Wide - 16, Height = 26,
        Font = Fonts.Strong, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };

    public RivalPlayerIcon()
    {
        (Width, Height) = (Wide, 176);
        _parent = new Panel { Stretch = 0, Children = [_playerSetting.Base, _nonPlayerSetting.Base, _icon, _name] };
        Children = [_parent];
    }

    public void Hide(bool hide)
    {
        // The two are equal exactly when something has to change: shown is true and hide is true,
        // or both are false. Otherwise the panel is already as wanted and is not touched.
        if (_parent.IsShown == hide)
            _parent.IsShown = !hide;
    }

    public void UpdateIcon(InitParam param)
    {
        // Data that arrives while hidden is dropped and not kept for later, so the caller has to
        // pass it again after Hide(false).
        if (!_parent.IsShown)
            return;

        IsShown = true;
        _name.Text = param.Name;
        // Both backs are set each time, because the same icon may show the player now and someone
        // else next.
        _playerSetting.Base.IsShown = param.IsPlayer;
        _nonPlayerSetting.Base.IsShown = !param.IsPlayer;
        (param.IsPlayer ? _playerSetting : _nonPlayerSetting).Show(param);
        _icon.Show(param.UserId, param.IconId, param.IconUrl);
    }

    /// <param name="IsPlayer">The player himself.</param>
    /// <param name="Name">Written by its owner.</param>
    /// <param name="UserId">0 for nobody.</param>
    /// <param name="IconId">The face.</param>
    /// <param name="IconUrl">That of an uploaded one.</param>
    /// <param name="Order">The place; below 1 for none yet.</param>
    /// <param name="Point">Those of the season.</param>
    /// <param name="MastersOrderToLayout">In which slot he stands.</param>
    public readonly record struct InitParam(
        bool IsPlayer, string Name, long UserId, long IconId, string IconUrl,
        int Order, long Point, int MastersOrderToLayout);

    /// <summary>What differs between the player and others.</summary>
    private sealed class IconSettings
    {
        /// <summary>
        /// Number and suffix share a row with the text for no place. Show always empties one side,
        /// so only the other can be read.
        /// </summary>
        private readonly Label _rankNum = new() { Font = Fonts.Label };
        private readonly Label _rankSuffix = new() { Font = Fonts.Tag };
        private readonly Label _noRankTxt = new() { Font = Fonts.Label };
        private readonly Label _point = new()
        {
            Anchor = Anchor.LowerCenter, Y = 14, Width = 124, Height = 26,
            Font = Fonts.Caption with { Color = Inks.Ink }, Alignment = Anchor.MiddleCenter,
        };

        /// <summary>
        /// The children are fields with initializers, which run before this body, so they exist
        /// when the back is put together.
        /// </summary>
        public IconSettings(bool isPlayer) => Base = new Image(isPlayer ? Art.SlipChosen : Art.Slip)
        {
            Stretch = 0,
            Children =
            [
                _point,
                new Row
                {
                    Anchor = Anchor.UpperLeft, X = -6, Y = 16, Height = 36, Back = Art.NightTag,
                    Padding = new Border(12, 2, 14, 6), Align = Align.End,
                    Children = [_rankNum, _rankSuffix, _noRankTxt],
                },
            ],
        };

        public Image Base { get; }

        public void Show(InitParam param)
        {
            // Order 1 shows "1" and its suffix; order 0 shows "---" alone. The points are written
            // in both cases.
            var hasPlace = param.Order >= 1;
            _rankNum.Text = hasPlace ? param.Order.ToString(CultureInfo.InvariantCulture) : "";
            _rankSuffix.Text = hasPlace ? RivalUtil.GetRankOrderSuffix(param.Order) : "";
            _noRankTxt.Text = hasPlace ? "" : "---";
            _point.Text = param.Point.ToString(CultureInfo.InvariantCulture);
        }
    }
}
