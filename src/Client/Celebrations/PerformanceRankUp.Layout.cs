/*
 * Lays out the league-up screen in layers: the sky with the new emblem, a flash, and a body with
 * the league's name, points, limits and congratulation. The constructor only builds; Init fills in
 * texts and emblems. The flash runs on its own animator, while RankUpTimeline moves the rest and
 * finds the body, the limits and the balloon by name, so these names must match there.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class PerformanceRankUp
{
    /// <summary>
    /// Length of the flash in seconds. OnUpdate brings in the new stadium once more than half of it
    /// has passed, here after 0.8 seconds, so a change here moves that moment too.
    /// </summary>
    private const float Entrance = 1.6f;

    /// <summary>The new league's emblem, between the word and its name.</summary>
    private const float EmblemSize = 236;

    private const float EmblemPlace = 90;

    /// <summary>From one star of an emblem to the next.</summary>
    private const float StarStep = EmblemSize * 34 / 128;

    private readonly Label _fromToRank = new()
    {
        Y = -72, Width = 760, Height = 70, Font = Fonts.Display with { Size = 56 }, Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _pointNow = new() { Font = Fonts.Label };
    private readonly Label _pointMax = new() { Font = Fonts.Tag };
    private readonly Label _congBalloon = new() { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter };
    private readonly Image _prevEmblem = new() { X = -340, Y = 60, Width = 130, Height = 130, PreserveAspect = true, Enabled = false };
    private readonly Image _currEmblem = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    /// <summary>
    /// RankUpTimeline.Bind looks for this name to let a risen limit hop. Init feeds this and the
    /// card limit from the same LvCap, so both rise together.
    /// </summary>
    private readonly Limit _playerLevelMax = new("01_PlayerLv", Art.IconSmile, Words.Of("プレイヤーレベルの上限"));
    private readonly Limit _cardLevelMax = new("02_CardLv", Art.IconDeck, Words.Of("カードレベルの上限"));
    private readonly Limit _drawUnitNum = new("03_DrawUnit", Art.IconPencil, Words.Of("ドローカードの 数"));
    /// <summary>
    /// At most one of the three rows is used: GetNullStar picks it by the digit in the league's
    /// name, and the timeline shows it from 2.2 seconds on.
    /// </summary>
    private readonly Row _nullStar_01 = MakeStars(1);
    private readonly Row _nullStar_02 = MakeStars(2);
    private readonly Row _nullStar_03 = MakeStars(3);
    private readonly Animator _anim;

    /// <param name="color">Of the league that the player leaves; it fills the sky.</param>
    public PerformanceRankUp(Color color)
    {
        Stretch = 0;
        var flash = new Image(Color.White) { Stretch = 0 };
        var emblem = new Panel
        {
            Width = EmblemSize, Height = EmblemSize,
            Children = [_currEmblem, _nullStar_01, _nullStar_02, _nullStar_03],
        };
        // The emblem belongs to the sky and not to the body, so it doesn't move when the body
        // grows or drops in, and it fades out with the sky.
        Sky = new Celebration(color, Words.Of("リーグアップ！"), emblem) { Place = new(0, EmblemPlace) };
        Children = [Sky, flash, MakeBody()];
        // The opacity follows half a sine wave: 0 at the start, 0.9 in the middle, 0 at the end.
        // Its peak falls where OnUpdate changes the stadium.
        _anim = SceneObject.Add(new Animator
        {
            States = new() { Start = "In", ["In"] = new Clip((pose, t) => pose[flash].Fade(0.9f * MathF.Sin(t * MathF.PI)), Entrance) },
        });
    }

    internal Celebration Sky { get; }

    /// <summary>
    /// A star is 236 * 34 / 128 = 62.69 wide, so three of them take about 188 of the row's 236.
    /// </summary>
    private static Row MakeStars(int count) => new() // on the stars of the emblem itself
    {
        Y = -EmblemSize * 0.4f, Width = EmblemSize, Height = StarStep, Pack = Align.Center, IsShown = false,
        Children = [.. Enumerable.Range(0, count).Select(_ => new Image(Art.IconStar) { Width = StarStep, Height = StarStep })],
    };

    private Panel MakeBody()
    {
        var congratulation = new Panel
        {
            Name = RankUpTimeline.Balloon, Anchor = Anchor.LowerCenter, Y = 8, Width = 640, Height = 72,
            Children = [new Image(Art.Balloon) { Stretch = 0 }, _congBalloon],
        };
        _congBalloon.Stretch = new Border(24, 8);
        // Bind relies on finding this name, and the balloon has to stay below this panel, because
        // the body's clips reach it from here.
        return new Panel
        {
            Name = "null_TRS", Width = 1000, Height = 700,
            Children =
            [
                _prevEmblem, new Image(Art.IconNext) { X = -218, Y = 60, Width = 64, Height = 64 }, _fromToRank,
                new Row { Y = -133, Height = 32, Gap = 4, Align = Align.End, Children = [_pointNow, _pointMax] },
                new Row { Y = -214, Height = 104, Gap = 16, Children = [_playerLevelMax, _cardLevelMax, _drawUnitNum] },
                congratulation,
            ],
        };
    }

    /// <summary>Something that the league limits, and whether it is more now.</summary>
    private sealed class Limit : Element
    {
        private readonly Label _value = new() { Font = Fonts.Head with { Size = 32 } };
        private readonly Label _diff = new(Words.Of("そのまま")) { Font = Fonts.Caption };
        private readonly Image _arrow = new(Art.IconUp) { Width = 34, Height = 34, Color = Inks.Leaf, IsShown = false };

        public Limit(string name, Sprite icon, string text)
        {
            (Name, Width, Height) = (name, 250, 104);
            SceneObject.Add(new Image(Art.Paper));
            Layout = new Column
            {
                Padding = new(12, 10), Gap = 2, Align = Align.Center,
                Children =
                [
                    new Label(text) { Font = Fonts.Caption, Width = 216, Height = 28, Fit = (15, 20), Alignment = Anchor.MiddleCenter },
                    new Row
                    {
                        Height = 50, Gap = 8, Align = Align.Center,
                        Children = [new Image(icon) { Width = 44, Height = 44 }, _value, _arrow, _diff],
                    },
                ],
            };
        }

        /// <summary>Answers whether it has risen.</summary>
        public bool Show(int former, int now)
        {
            // From 40 to 45, the arrow replaces the words and the answer is true; from 40 to 40,
            // the words stay, and Bind mutes this limit's sound.
            _value.Text = now.ToString(CultureInfo.InvariantCulture);
            if (former >= now)
                return false;

            _diff.IsShown = false;
            _arrow.IsShown = true;
            return true;
        }
    }
}
