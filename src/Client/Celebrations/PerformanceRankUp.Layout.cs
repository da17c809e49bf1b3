using System.Globalization;

namespace Qel.Client.App;

public sealed partial class PerformanceRankUp
{
    private const float Entrance = 1.6f;

    private readonly Label _fromToRank = new() { Font = Fonts.Display, Height = 62, Alignment = Anchor.MiddleCenter };
    private readonly Label _pointNow = new() { Font = Fonts.Title };
    private readonly Label _pointMax = new() { Font = Fonts.Label };
    private readonly Label _congBalloon = new() { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter };
    private readonly Image _prevEmblem = new() { Width = 110, Height = 110, PreserveAspect = true, Enabled = false };
    private readonly Image _currEmblem = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Limit _playerLevelMax = new("01_PlayerLv", Art.IconSmile, Words.Of("プレイヤーの レベル上限"));
    private readonly Limit _cardLevelMax = new("02_CardLv", Art.IconDeck, Words.Of("カードの レベル上限"));
    private readonly Limit _drawUnitNum = new("03_DrawUnit", Art.IconStar, Words.Of("ドローカードの 枚数"));
    private readonly Row _nullStar_01 = MakeStars(1);
    private readonly Row _nullStar_02 = MakeStars(2);
    private readonly Row _nullStar_03 = MakeStars(3);
    private readonly Animator _anim;

    /// <param name="color">Of the league that the player leaves; its light fills the screen.</param>
    public PerformanceRankUp(Color color)
    {
        Stretch = 0;
        var flash = new Image(Color.White) { Stretch = 0 };
        var rays = new Image(Art.Rays) { Width = 2000, Height = 2000, Color = color with { A = 0.38f }, With = [new Animator { States = new() { Start = "Spin", ["Spin"] = Motions.Spin(40) } }] };
        Children = [new Image(Inks.Night with { A = 0.7f }) { Stretch = 0 }, rays, flash, MakeBody(color)];
        _anim = SceneObject.Add(new Animator { States = new() { Start = "In", ["In"] = new Clip((pose, t) => pose[flash].Fade(0.9f * MathF.Sin(t * MathF.PI)), Entrance) } });
    }

    private static Row MakeStars(int count) => new() // on the stars of the emblem itself
    {
        Anchor = Anchor.LowerCenter, Y = 4, Width = 160, Height = 46, Gap = -4, Pack = Align.Center, IsShown = false,
        Children = [.. Enumerable.Range(0, count).Select(_ => new Image(Art.IconStar) { Width = 42, Height = 42 })],
    };

    private Panel MakeBody(Color color)
    {
        var now = new Panel { Width = 200, Height = 200, Children = [_currEmblem, _nullStar_01, _nullStar_02, _nullStar_03] };
        var body = new Column
        {
            Width = 820, Height = 560, Gap = 10, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Label(Words.Of("リーグアップ！")) { Font = Fonts.Display with { Color = color } },
                new Row { Height = 200, Gap = 26, Align = Align.Center, Children = [_prevEmblem, new Image(Art.IconNext) { Width = 52, Height = 52 }, now] },
                _fromToRank,
                new Row { Height = 40, Gap = 4, Align = Align.End, Children = [_pointNow, _pointMax] },
                new Row { Height = 104, Gap = 16, Children = [_playerLevelMax, _cardLevelMax, _drawUnitNum] },
            ],
        };
        var congratulation = new Panel { Name = RankUpTimeline.Balloon, Anchor = Anchor.LowerCenter, Y = -58, Width = 640, Height = 72, Children = [new Image(Art.Balloon) { Stretch = 0 }, _congBalloon] };
        _congBalloon.Stretch = new Border(24, 8);
        return new Panel { Name = "null_TRS", Width = 820, Height = 600, Y = 20, Children = [body, congratulation] };
    }

    /// <summary>Something that the league limits, and whether it is more now.</summary>
    private sealed class Limit : Element
    {
        private readonly Label _value = new() { Font = Fonts.Title };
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
                    new Row { Height = 50, Gap = 10, Align = Align.Center, Children = [new Image(icon) { Width = 44, Height = 44 }, _value, _arrow, _diff] },
                ],
            };
        }

        /// <summary>Answers whether it has risen.</summary>
        public bool Show(int former, int now)
        {
            _value.Text = now.ToString(CultureInfo.InvariantCulture);
            if (former >= now)
                return false;

            _diff.IsShown = false;
            _arrow.IsShown = true;
            return true;
        }
    }
}
