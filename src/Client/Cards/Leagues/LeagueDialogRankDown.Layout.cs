/*
 * Builds the window for a fall in league: a headline, the former emblem beside the larger new one,
 * and three rows of limits. The new emblem and the value in each row get an Animator with the same
 * two states, which waits until the trigger in Down is set. A row sets its own trigger in Show,
 * and only when its value has fallen; the emblem's is set by StartAnimation.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class LeagueDialogRankDown
{
    /// <summary>Lets what has become less sink.</summary>
    private const string Down = "is_down01";

    private readonly Label _fromToRank = new() { Font = Fonts.Strong, Height = 36, Alignment = Anchor.MiddleCenter, Fit = (16, 23) };
    private readonly LeagueEmblem _prevEmblem = new(100);
    private readonly LeagueEmblem _currEmblem = new(130);
    private readonly Limit _playerLevelMax = new(Art.IconSmile, Words.Of("プレイヤーレベルの上限"));
    private readonly Limit _cardLevelMax = new(Art.IconDeck, Words.Of("カードレベルの上限"));
    private readonly Limit _drawUnitNum = new(Art.IconPencil, Words.Of("ドローカードの 数"));
    private readonly Animator _anim;

    public LeagueDialogRankDown()
    {
        _anim = _currEmblem.SceneObject.Add(new Animator { States = Sinking(Motions.Drop()) });
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Center,
            Children =
            [
                _fromToRank,
                new Row
                {
                    Height = 180, Gap = 32, Align = Align.Center,
                    Children =
                    [
                        _prevEmblem, new Image(Art.IconNext) { Width = 48, Height = 48 }, _currEmblem,
                    ],
                },
                _playerLevelMax, _cardLevelMax, _drawUnitNum,
            ],
        };
    }

    /// <summary>
    /// The single transition leads from Wait to Down and none leads back, so an instance sinks once
    /// and later triggers find nothing to start.
    /// </summary>
    private static AnimatorStates Sinking(Clip clip) => new()
    {
        Start = "Wait",
        ["Wait"] = Motions.Still,
        ["Down"] = clip,
        Transitions = [Transition.On("Wait", "Down", Down)],
    };

    /// <summary>Something that the league limits.</summary>
    private sealed class Limit : Element
    {
        private readonly Label _value = new() { Font = Fonts.Head, Width = 90, Alignment = Anchor.MiddleRight };
        private readonly Animator _anim;

        public Limit(Sprite icon, string name)
        {
            (Width, Height) = (520, 56);
            _anim = _value.SceneObject.Add(new Animator { States = Sinking(Motions.Drop(24)) });
            SceneObject.Add(new Image(Art.Slip));
            Layout = new Row
            {
                Padding = new Border(18, 4), Gap = 16, Align = Align.Center,
                Children = [new Image(icon) { Width = 40, Height = 40 }, new Label(name) { Font = Fonts.Body, Grow = 1 }, _value],
            };
        }

        /// <summary>
        /// Compares the two values and marks only a loss: 12 to 10 writes "10", colours it and lets
        /// it sink, while 10 to 10 or 10 to 12 just writes the new value. The colour isn't set
        /// back, so a row is meant to be filled once.
        /// </summary>
        public void Show(int former, int now)
        {
            _value.Text = now.ToString(CultureInfo.InvariantCulture);
            if (now >= former)
                return;

            _value.Font = _value.Font with { Color = Inks.Loss };
            _anim.SetTrigger(Down);
        }
    }
}
