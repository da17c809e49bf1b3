/*
 * Builds the button of one day with two faces, a small slip for the closed day and a big one for
 * the opened day, and a detail panel beside it. The faces are private classes that make their own
 * trees and hand out the elements that change, so the rest of the class writes to _unselectedRef
 * and _selectedRef without searching the tree. Taps come in as callbacks: OnTapClosed from the
 * small face, Close and OnTapDetail from the big one. Each battle's box decides in Show what is
 * seen of it, while the routines for a finished battle and for another try set the triggers of the
 * animators defined here.
 */
using System.Globalization;
using static Qel.Client.App.RivalBattleResultUtil;

namespace Qel.Client.App;

public sealed partial class RivalBtnDay
{
    public const float Wide = 372;

    private const float HeightClosed = 54;
    private const float HeightOpened = 268;

    /// <summary>
    /// The ground of a battle still to be fought, and of one already played. Show chooses between
    /// them for today, and TryAgain goes back to the first.
    /// </summary>
    private static readonly Color _battleResultBGColorBefore = Color.White;
    private static readonly Color _battleResultBGColorAfter = Inks.Paper;

    /// <summary>
    /// One set of states serves all buttons, while each has its own animator. InitBig and InitSmall
    /// lead to the still state, for a change of size without motion; Big and Small play the pop.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = "Wait", ["Wait"] = Motions.Still,
        ["Rival_BtnDay_Big_in01"] = Motions.Pop(), ["Rival_BtnDay_Big_out01"] = Motions.Pop(0.12f),
        ["Rival_BtnDay_Side"] = Motions.Hop(6),
        Transitions =
        [
            Transition.On("InitBig", null, "Wait"), Transition.On("InitSmall", null, "Wait"),
            Transition.On("Big", null, "Rival_BtnDay_Big_in01"), Transition.On("Small", null, "Rival_BtnDay_Big_out01"),
            Transition.On("Side", null, "Rival_BtnDay_Side"),
        ],
    };

    /// <summary>
    /// Set in the constructor, because the faces take methods of this instance as callbacks, which
    /// a field initializer may not refer to. The same holds for the detail and the colours.
    /// </summary>
    private readonly UnselectReference _unselectedRef;
    private readonly SelectReference _selectedRef;
    private readonly Animator _anim = new() { States = _states };
    private readonly RivalButtonDayChangeColorManager _colors;
    private readonly RivalDayDetail _detail;

    public RivalBtnDay()
    {
        (Width, Height) = (Wide, HeightOpened);
        // Anchors and pivot lie in the upper left corner, so when the height changes the top edge
        // stays and the lower one moves.
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new(0, 1);
        (_unselectedRef, _selectedRef) = (new(OnTapClosed), new(Close, OnTapDetail));
        // Stands 4 to the right of the button, at 372 + 4 = 376, and is hidden at first.
        _detail = new(OnTapDetail) { Anchor = Anchor.UpperLeft, X = Wide + 4, IsShown = false };
        // The title and the grounds of all battles go to one manager, so the day's colours can be
        // changed together. The big face must have been made before this line.
        _colors = new([_selectedRef.Title, .. _selectedRef.BattleResultRef.Select(battle => battle.Background)]);
        With = [_anim, _colors];
        Children = [_unselectedRef.Root, _selectedRef.Root, _detail];
    }

    /// <summary>
    /// The number is put in after Words.Of, which thus gets the same text for each day. If that
    /// text comes back unchanged, day 3 reads "3日目".
    /// </summary>
    private static string TitleOf(int day) => Words.Of("{0}日目").Replace("{0}", day.ToString(CultureInfo.InvariantCulture));

    /// <summary>The small button.</summary>
    private sealed class UnselectReference
    {
        /// <summary>
        /// The marks, labels and checks used here already exist, since property initializers run
        /// before the constructor's body.
        /// </summary>
        public UnselectReference(Action open) => Root = new Image(Art.Slip)
        {
            Anchor = Anchor.UpperLeft, Width = Wide, Height = HeightClosed, IsTarget = true,
            With = [new OvButton(open) { Se = OvButton.SeType.Tap }],
            Children =
            [
                RootEnd, RootToday, RootOther, DayText,
                new Row { Anchor = Anchor.MiddleLeft, X = 132, Height = 30, Gap = 8, Children = CheckMark },
                new Image(Art.IconCrown) { Anchor = Anchor.MiddleRight, X = -104, Width = 26, Height = 26 }, HighScore,
            ],
        };

        public Image Root { get; }

        public Image RootEnd { get; } = MakeMark(Inks.Stone);

        public Image RootToday { get; } = MakeMark(Inks.Gold);

        public Image RootOther { get; } = MakeMark(Inks.Sky);

        public Label DayText { get; } = new()
        {
            Anchor = Anchor.MiddleLeft, X = 36, Width = 118, Height = 30, Font = Fonts.Head, Fit = (15, 26),
        };

        public Label HighScore { get; } = new()
        {
            Anchor = Anchor.MiddleRight, X = -20, Width = 82, Height = 28,
            Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleRight,
        };

        public Image[] CheckMark { get; } =
        [
            .. Enumerable.Range(0, RivalManager.DayBattleCount)
                .Select(_ => new Image(Art.IconCheck) { Width = 26, Height = 26, Color = Inks.Leaf }),
        ];

        /// <summary>
        /// The three marks share place and size and differ only in colour, so they cover one
        /// another and one at a time is enough.
        /// </summary>
        private static Image MakeMark(Color color) => new(color) { Anchor = Anchor.MiddleLeft, X = 16, Width = 9, Height = 34 };
    }

    /// <summary>The big one.</summary>
    private sealed class SelectReference
    {
        /// <summary>
        /// The width of a battle's box. Its height is 78 + 8 = 86, which fits into the row of 88.
        /// </summary>
        private const float Slot = 78;
        private const float RuleSize = 56;

        public SelectReference(Action close, Action detail)
        {
            Title = new(DayText, null, Inks.Ink, Inks.Loss, Inks.SoftInk);
            // Battles are numbered from 1 for the eye but stored from 0: BattleResultRef[0] bears
            // the number 1.
            BattleResultRef = [.. Enumerable.Range(1, RivalManager.DayBattleCount)
                .Select(battle => new BattleResultReference(battle, Slot))];
            TreasureAnim = new Animator { States = _treasureStates };
            // Lies transparent beneath TreasureNow and holds the chest to come. At the end of the
            // rise its sprite is copied to TreasureNow, so it has to be set before that.
            TreasureNext = new Image { Stretch = 0, PreserveAspect = true, Alpha = 0 };
            TreasureNow = new Image { Stretch = 0, PreserveAspect = true };
            // The poses in _treasureStates find this label by the name "Get"; renaming it here
            // alone would break them.
            var got = new Label(Words.Of("ゲット！"))
            {
                Name = "Get", Anchor = Anchor.LowerCenter, Y = -8, Width = 100, Height = 26,
                Font = Fonts.Tag, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
            };
            var treasure = new Panel { Width = 78, Height = 78, With = [TreasureAnim], Children = [TreasureNext, TreasureNow, got] };
            MapIcon.Transform.LocalScale = new(MapScale);
            Root = new Image(Art.SlipChosen)
            {
                Stretch = 0, IsTarget = true,
                Children =
                [
                    new OvButton(close)
                    {
                        // Only this strip of 46 along the top closes the day, which leaves the
                        // rules and the detail button below it free for their own taps.
                        Anchor = Anchor.UpperLeft, Width = Wide, Height = 46,
                        Se = OvButton.SeType.Tap, With = [new HitArea()],
                    },
                    DayText, new Image(Art.IconCrown) { Anchor = Anchor.UpperRight, X = -122, Y = -16, Width = 26, Height = 26 }, HighScore,
                    new Row
                    {
                        Anchor = Anchor.UpperLeft, X = 20, Y = -54, Height = 88, Gap = 8, Align = Align.Center,
                        Children = [.. BattleResultRef.Select(battle => battle.Root), treasure],
                    },
                    new Panel
                    {
                        Anchor = Anchor.LowerLeft, X = 22, Y = 18,
                        Width = 150 * MapScale, Height = 190 * MapScale, Children = [MapIcon],
                    },
                    new Row
                    {
                        Anchor = Anchor.LowerLeft, X = 104, Y = 36, Height = 58,
                        Gap = 8, Align = Align.Center, Children = [RuleMain, RuleSub],
                    },
                    new Words("ポイント")
                    {
                        Anchor = Anchor.LowerRight, X = -24, Y = 78, Width = 110, Height = 24,
                        Font = Fonts.Caption, Fit = (15, 20), Alignment = Anchor.MiddleRight,
                    },
                    Score,
                    new OvButton(Art.IconInfo, ButtonLook.RoundMilk, detail)
                    {
                        Anchor = Anchor.UpperRight, X = 16, Y = 14,
                        Width = 46, Height = 46, Se = OvButton.SeType.Info01,
                    },
                ],
            };
        }

        /// <summary>
        /// Scaling the icon does not change the room it takes in the layout, so its panel is given
        /// the reduced size: 150 and 190 become 75 and 95.
        /// </summary>
        private const float MapScale = 0.5f;

        /// <summary>
        /// The label is seen only in Got; the other states scale it to 0, also Up and Again, which
        /// may begin while it is showing. Up and Again fall back to Rest, and from there ShowGET,
        /// if on, leads to Got. In Got the scale is 1 at t = 0, 1.06 at a quarter, 0.94 at three
        /// quarters and 1 again at the end, so the loop closes without a jump.
        /// </summary>
        private static readonly AnimatorStates _treasureStates = new()
        {
            Start = "Rest",
            ["Rest"] = new((pose, _) => pose["Get"].Scale(0)),
            ["Got"] = new((pose, t) => pose["Get"].Scale(1 + 0.06f * MathF.Sin(t * MathF.Tau)), 1) { Wrap = WrapMode.Loop },
            ["Up"] = Motions.Together(Motions.Drop(40, 0.5f), new((pose, _) => pose["Get"].Scale(0))),
            ["Again"] = Motions.Together(Motions.Shake(), new((pose, _) => pose["Get"].Scale(0))),
            Transitions =
            [
                Transition.On("RankUp", null, "Up"), Transition.On("TryAgain", null, "Again"),
                Transition.On("Reset", null, "Rest"),
                Transition.After("Up", "Rest"), Transition.After("Again", "Rest"),
                new("Rest", "Got") { Switch = "ShowGET" }, new("Got", "Rest") { Switch = "ShowGET", IsOn = false },
            ],
        };

        public Image Root { get; }

        public RivalButtonDayChangeColor Title { get; }

        public Label DayText { get; } = new()
        {
            Anchor = Anchor.UpperLeft, X = 24, Y = -14, Width = 150, Height = 34,
            Font = Fonts.Head with { Size = 30 }, Fit = (15, 30),
        };

        public Label Score { get; } = new()
        {
            Anchor = Anchor.LowerRight, X = -24, Y = 34, Width = 118, Height = 44,
            Font = Fonts.Head with { Size = 36 }, Fit = (18, 36), Alignment = Anchor.MiddleRight,
        };

        public Label HighScore { get; } = new()
        {
            Anchor = Anchor.UpperRight, X = -38, Y = -16, Width = 78, Height = 28,
            Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleRight,
        };

        public BattleResultReference[] BattleResultRef { get; }

        public RivalRuleButton RuleMain { get; } = new(RuleSize);

        public RivalRuleButton RuleSub { get; } = new(RuleSize);

        public CommonMapIcon MapIcon { get; } = new() { EnableSelect = false, ShowsName = false };

        public Image TreasureNow { get; }

        public Image TreasureNext { get; }

        public Animator TreasureAnim { get; }
    }

    /// <summary>One battle of the day.</summary>
    private sealed class BattleResultReference
    {
        /// <summary>
        /// Two labels for the same number, a strong one for a battle still open today and a small
        /// pale one for the rest. Their conditions in Show are exact opposites, so one of them is
        /// seen at a time.
        /// </summary>
        private readonly Label _battleIndexTextActive;
        private readonly Label _battleIndexTextInactive;
        private readonly RivalItemResultLogo _arenaLogo = new(38) { X = 8, Y = 10 };
        private readonly RivalItemResultText _resultText;

        public BattleResultReference(int battle, float size)
        {
            _battleIndexTextActive = MakeNumber(Fonts.Strong);
            _battleIndexTextInactive = MakeNumber(Fonts.Strong with { Size = 20, Color = Inks.SoftInk });
            _resultText = new(size - 8) { Anchor = Anchor.LowerCenter, Y = 8 };
            var ground = new Image(Art.Hollow) { Stretch = 0 };
            // The title hands over a label as the first argument; here there is none, and the
            // image behind the box is coloured instead.
            Background = new(null, ground, _battleResultBGColorBefore, _battleResultBGColorAfter, _battleResultBGColorBefore);
            Root = new Panel
            {
                Width = size, Height = size + 8,
                Children = [ground, _battleIndexTextActive, _battleIndexTextInactive, _arenaLogo, _resultText],
            };

            Label MakeNumber(Font font) => new(battle.ToString(CultureInfo.InvariantCulture))
            {
                Anchor = Anchor.UpperLeft, X = 13, Y = -8, Font = font,
            };
        }

        public Panel Root { get; }

        public RivalButtonDayChangeColor Background { get; }

        /// <summary>
        /// The logo and the text move together: callers set the same trigger, such as "Win" or
        /// "Out", on both.
        /// </summary>
        public Animator[] Anims => [_arenaLogo.Anim, _resultText.Anim];

        /// <summary>
        /// The state matters only for a battle that was played; otherwise logo and text are hidden
        /// and it is not read. A battle of today not yet played shows the strong number alone, and
        /// once played the pale number with its result.
        /// </summary>
        public void Show(bool isToday, bool isPlayed, WinState state)
        {
            _battleIndexTextActive.IsShown = isToday && !isPlayed;
            _battleIndexTextInactive.IsShown = !isToday || isPlayed;
            (_arenaLogo.IsShown, _resultText.IsShown) = (isPlayed, isPlayed);
            if (isPlayed)
            {
                _arenaLogo.SetColor(isToday, state);
                _resultText.SetResult(state);
            }

            // For other days the ground is left alone here and keeps the colour it has.
            if (isToday)
                Background.SetSpecialColor(isPlayed ? _battleResultBGColorAfter : _battleResultBGColorBefore);
        }

        /// <summary>
        /// Gives the box the look of a battle of today still to come. TryAgain calls it only after
        /// the "Out" motions have had their time, since it hides logo and text at once.
        /// </summary>
        public void Clear() => Show(isToday: true, isPlayed: false, WinState.None);
    }
}
