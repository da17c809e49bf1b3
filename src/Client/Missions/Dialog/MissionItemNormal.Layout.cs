/*
 * Builds the tree of a mission row once: icon, text above gauge, deck button, two rewards, and the
 * panel with the claim button and the stamp. Init later changes what these parts show, not the
 * tree. The animator sits on the slip inside the row, not on the row itself.
 */
namespace Qel.Client.App;

public partial class MissionItemNormal
{
    /// <summary>From one row to the next.</summary>
    internal const float Pitch = Tall + Gap;

    internal const float Gap = 8;

    /// <summary>
    /// Height of the row itself. With the gap the pitch is 106 + 8 = 114, and the animator moves a
    /// row up by that much, so a change here changes the motion too.
    /// </summary>
    private const float Tall = 106;

    private readonly Label _info = new()
    {
        Font = Fonts.Strong, Fit = (15, Fonts.Strong.Size), Grow = 1,
        Height = 42, Alignment = Anchor.MiddleLeft, Wraps = true,
    };
    private readonly RestTime _firstTimeText = new()
    {
        Font = Fonts.Caption, Fit = (15, 18), Width = 170, Height = 42, Alignment = Anchor.MiddleRight,
    };
    /// <summary>
    /// ShowIcon turns it on unless the mission can be claimed.
    /// </summary>
    private readonly VexoUIDecorator _iconDecorator = new() { SaturateStrength = 0.7f };
    private readonly Image _missionIcon;
    private readonly Label _achievement = new() { Font = Fonts.Tag, Stretch = 0, Alignment = Anchor.MiddleCenter };
    /// <summary>
    /// It needs its picture from the start, as ShowProgress swaps the sprite of the fill without
    /// checking for null.
    /// </summary>
    private readonly QelUIGauge _achieveGauge = new(Art.GaugeSky) { Stretch = 0 };
    private readonly OvButton _btnCard;
    private readonly OvButton _btnGet;
    /// <summary>
    /// By index, these stand for RewardId1 and RewardId2 of the record.
    /// </summary>
    private readonly MissionReward[] _rewards = [new(), new()];
    private readonly MissionItemNormalAnimator _animator = new();
    private readonly Row _slip;

    public MissionItemNormal()
    {
        Height = Tall;
        _missionIcon = new Image { Width = 76, Height = 76, PreserveAspect = true, With = [_iconDecorator] };
        _btnCard = new OvButton(Art.IconDeck, ButtonLook.RoundSky, OnClickCheckCard);
        // OnClickGet is an iterator, so a plain call would run none of it; StartRoutine does.
        _btnGet = new OvButton(Words.Of("受けとる"), ButtonLook.Leaf, () => StartRoutine(OnClickGet())) { Stretch = 0 };
        _slip = new Row
        {
            Back = Art.Slip, Stretch = 0, Padding = new Border(18, 8, 14, 8), Gap = 8, Align = Align.Center, With = [_animator],
            Children =
            [
                _missionIcon,
                new Column
                {
                    Grow = 1, Gap = 4, Align = Align.Stretch,
                    Children =
                    [
                        new Row { Gap = 8, Align = Align.Center, Children = [_info, _firstTimeText] },
                        new Panel { Height = 30, Children = [_achieveGauge, _achievement] },
                    ],
                },
                _btnCard, .. _rewards, ButtonRoot,
            ],
        };
        ButtonRoot.Add(_btnGet);
        // The animator's clips find the stamp by this name, so both sides have to use the
        // constant.
        ButtonRoot.Add(new Image(Art.IconCheck) { Name = MissionItemNormalAnimator.Stamp, Width = 80, Height = 80, Color = Inks.Leaf });
        Add(_slip);
    }

    /// <summary>What the player can do about the mission stands here.</summary>
    protected Panel ButtonRoot { get; } = new() { Width = 186, Height = 66 };

    /// <summary>The button that claims the rewards, even if it can't be pressed yet.</summary>
    protected bool IsGetShown { set => _btnGet.IsShown = value; }
}
