/*
 * Builds the elements of one ranking row and writes its place number. The constructor chooses
 * between two layouts: the player's own row is taller, with a gift button and a flash, while
 * another's row opens a profile and can bear two small icons. Everything hangs on one inner body,
 * so the animation can move that body while the row itself keeps its position in the list. The
 * parts that differ live in two nested classes, whose Show methods SetData calls with the place.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class RivalRankingItem
{
    /// <summary>
    /// Both heights below share this width; it is 40 less than the ranking's own.
    /// </summary>
    private const float Wide = RivalRanking.Wide - 40;
    private const float PlayersHeight = 98;
    private const float OthersHeight = 58;

    /// <summary>
    /// The constructor makes exactly one of these two and leaves the other null, so callers reach
    /// both through "?." and only the fitting one answers.
    /// </summary>
    private readonly PlayerSetting? _playerSetting;
    private readonly NonPlayerSetting? _nonPlayerSetting;
    private readonly Image _background = new(Color.White) { Anchor = Anchor.MiddleLeft, X = 7, Width = 6 };
    private readonly PlayerFace _profile;
    private readonly PlainLabel _name = new() { Fit = (15, 21), Font = Fonts.Strong };
    private readonly Label _point = new() { Font = Fonts.Strong with { Size = 18 }, Alignment = Anchor.MiddleRight };

    public RivalRankingItem(bool isPlayer)
    {
        _isPlayer = isPlayer;
        (Width, Height) = (Wide, isPlayer ? PlayersHeight : OthersHeight);
        _profile = new PlayerFace(isPlayer ? 74 : 42) { Anchor = Anchor.MiddleLeft, X = isPlayer ? 82 : 64 };
        // Reads the Height set just above, so it must come after it: 98 gives a bar of 74, and 58
        // one of 34.
        _background.Height = Height - 24;
        (_name.Width, _name.Height) = (isPlayer ? 112 : 138, 26);
        (_point.Width, _point.Height) = (80, 26);
        var body = new Image(isPlayer ? Art.SlipChosen : Art.Slip)
        {
            Stretch = new Border(0, 2), Children = [_background, _profile, _name, _point],
        };
        if (isPlayer)
        {
            // The setting adds its own elements to the body, so it needs the body finished and its
            // parts come after the four given above.
            _playerSetting = new(body);
            (_name.Anchor, _name.X, _name.Y) = (Anchor.UpperLeft, 164, -18);
            (_point.Anchor, _point.X, _point.Y) = (Anchor.LowerLeft, 164, 13);
            (_point.Width, _point.Height) = (92, 36);
            (_point.Font, _point.Fit, _point.Alignment) = (Fonts.Head, (15, Fonts.Head.Size), Anchor.MiddleLeft);
            body.Add(new OvButton(Art.IconGift, ButtonLook.RoundGold, OnClickReward)
            {
                Anchor = Anchor.MiddleRight, X = -10, Width = 60, Height = 60, Se = OvButton.SeType.Tap,
            });
        }
        else
        {
            _nonPlayerSetting = new(body);
            (_name.Anchor, _name.X) = (Anchor.MiddleLeft, 108);
            (_point.Anchor, _point.X) = (Anchor.MiddleRight, -12);
            // Added last, after the number and the icons; the HitArea takes the tap because this
            // button has no picture.
            body.Add(new OvButton(OnClickProfile) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] });
        }

        // The animation remembers the body's position as its resting place when it is made, so the
        // body's layout has to be settled by now. Another's row gets no animator and never
        // flashes.
        _rankingAnim = new RivalRankingItemAnimation(body, isPlayer ? MakeFlash() : null);
        With = [_rankingAnim];
        Children = [body];

        Animator MakeFlash()
        {
            // Alpha 0 keeps the glow unseen until "MyRank" fades it.
            var glow = new Image(Inks.Gold) { Stretch = new Border(6, 8), Alpha = 0 };
            var flash = new Animator
            {
                States = new()
                {
                    Start = "loop", ["loop"] = Motions.Still,
                    ["MyRank"] = new((pose, t) =>
                    {
                        // Growth uses only the part of t from 0 to 0.5, while the glow uses all of
                        // it. Where Hop gives 1, the scale is 1.07 and the glow's alpha 0.55.
                        pose.Scale(1 + 0.07f * Ease.Hop(Ease.Within(t, 0, 0.5f)));
                        pose[glow].Fade(0.55f * Ease.Hop(t));
                    }, 0.8f),
                },
            };
            body.Add(glow);
            // The animator sits on the body's scene object, with the glow as a child of that body.
            body.SceneObject.Add(flash);
            return flash;
        }
    }

    /// <summary>
    /// Shows the player's place as a number with its suffix, or dashes where there is none.
    /// </summary>
    private sealed class PlayerSetting
    {
        private readonly Label _rankNumber = new() { Font = Fonts.Head with { Size = 34 } };
        private readonly Label _rankSuffix = new() { Font = Fonts.Strong with { Size = 17 } };
        private readonly Row _number;
        private readonly Label _noRankObj = new(None)
        {
            Anchor = Anchor.MiddleLeft, X = 24, Font = Fonts.Head, Width = 50, Alignment = Anchor.MiddleCenter,
        };

        public PlayerSetting(Element body)
        {
            _number = new Row
            {
                Anchor = Anchor.MiddleLeft, X = 18, Height = 46, Width = 64,
                Align = Align.End, Pack = Align.Center, Children = [_rankNumber, _rankSuffix],
            };
            body.Add(_number);
            body.Add(_noRankObj);
        }

        /// <summary>
        /// Exactly one of the two is visible. Place 12 shows "12" and its suffix; place 0 shows the
        /// dashes, and the "0" written below stays hidden.
        /// </summary>
        public void Show(int order)
        {
            (_number.IsShown, _noRankObj.IsShown) = (order >= 1, order < 1);
            _rankNumber.Text = order.ToString(CultureInfo.InvariantCulture);
            _rankSuffix.Text = RivalUtil.GetRankOrderSuffix(order);
        }
    }

    /// <summary>
    /// Keeps two rows in the same spot, larger letters for places 1 to 3 and smaller ones for the
    /// rest, and shows one at a time.
    /// </summary>
    private sealed class NonPlayerSetting
    {
        private readonly Label _rankNumberTop = new() { Font = Fonts.Head with { Size = 28 } };
        private readonly Label _rankSuffixTop = new() { Font = Fonts.Strong with { Size = 15 } };
        private readonly Label _rankNumberOther = new() { Font = Fonts.Head };
        /// <summary>
        /// Written once, for place 0. Show only hides or colours it, so all places from 4 on carry
        /// this same suffix.
        /// </summary>
        private readonly Label _rankSuffixOther = new(RivalUtil.GetRankOrderSuffix(0)) { Font = Fonts.Strong with { Size = 15 } };
        private readonly Label _noRankOther = new() { Font = Fonts.Head };
        private readonly Row _rankTopRoot;
        /// <summary>
        /// Holds the places from 4 on and also the dashes for no place, in spite of its name.
        /// </summary>
        private readonly Row _rankOtherTop;

        public NonPlayerSetting(Element body)
        {
            _rankTopRoot = MakePlace(_rankNumberTop, _rankSuffixTop);
            _rankOtherTop = MakePlace(_rankNumberOther, _rankSuffixOther, _noRankOther);
            body.Add(_rankTopRoot);
            body.Add(_rankOtherTop);
            body.Add(TeamIcon);
            body.Add(LiveIcon);
        }

        /// <summary>
        /// Centres at -14 and 14 with a height of 24 leave a gap of 4 between the two icons. Both
        /// start hidden until the row is told to show them.
        /// </summary>
        public Image TeamIcon { get; } = MakeMark(Art.IconTeam, -14);

        public Image LiveIcon { get; } = MakeMark(Art.IconLive, 14);

        public void Show(int order, Color text)
        {
            // Place 2 shows the top row, place 7 the other one with number and suffix. Place 0
            // also takes the other row, but with an empty number, no suffix and the dashes.
            var isTop = order is >= 1 and <= 3;
            (_rankTopRoot.IsShown, _rankOtherTop.IsShown) = (isTop, !isTop);
            _rankNumberTop.Text = _rankNumberOther.Text = order < 1 ? "" : order.ToString(CultureInfo.InvariantCulture);
            _rankSuffixTop.Text = RivalUtil.GetRankOrderSuffix(order);
            (_noRankOther.Text, _rankSuffixOther.IsShown) = (order < 1 ? None : "", order >= 1);
            // Hidden labels are coloured too, so no label keeps the colour of an earlier ranking
            // type.
            foreach (var label in new[] { _rankNumberTop, _rankSuffixTop, _rankNumberOther, _rankSuffixOther, _noRankOther })
                label.Color = text;
        }

        /// <summary>On a corner of the face.</summary>
        private static Image MakeMark(Sprite sign, float height) =>
            new(sign) { Anchor = Anchor.MiddleLeft, X = 84, Y = height, Width = 24, Height = 24, IsShown = false };

        /// <summary>
        /// Top and other places get the same box, so switching between them doesn't shift the
        /// number's area.
        /// </summary>
        private static Row MakePlace(params Element[] parts) => new()
        {
            Anchor = Anchor.MiddleLeft, X = 12, Height = 38, Width = 50,
            Align = Align.End, Pack = Align.Center, Children = parts,
        };
    }
}
