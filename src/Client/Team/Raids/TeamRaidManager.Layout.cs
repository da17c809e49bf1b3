/*
 * Builds the raid page that the rest of the class fills with data. The constructor makes the
 * difficulty buttons, the claim button and the rows that are switched later, then MakeBoard sets
 * them into one board together with the labels and images made by the field initializers. The
 * board lies in an inner panel that carries the animator, so sliding concerns that panel while
 * IsShown belongs to the page itself. DifficultyButton holds an open and a locked face and chooses
 * between them each time it is given data.
 */
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

public sealed partial class TeamRaidManager
{
    /// <summary>
    /// This many buttons are made whatever the server sends; one without data stays blank. Each
    /// looks up its emblem and name by index plus one, so a higher count also needs an emblem and a
    /// difficulty record for the new number.
    /// </summary>
    private const int Difficulties = 3;
    /// <summary>
    /// Larger than the board's width of 1180, so a full slide carries the board further than its
    /// own width.
    /// </summary>
    private const float Way = 1400;

    /// <summary>
    /// Indexed by AnimState, so the order must follow it: In is 0 and Out is 1. It has to stand
    /// above _states, whose initializer reads it, because static fields are set in the order of the
    /// text.
    /// </summary>
    private static readonly string[] _stateNames = ["Raid_Main_in", "Raid_Main_out"];

    private static readonly AnimatorStates _states = new()
    {
        Start = _stateNames[0],
        [_stateNames[0]] = Motions.SlideIn(x: Way, seconds: 0.3f),
        [_stateNames[1]] = Motions.SlideOut(x: Way, seconds: 0.25f),
    };

    private readonly Animator _animator = new() { States = _states };
    private readonly Label _time = new() { Font = Fonts.Label };
    private readonly RaidStamina _stamina = new();
    private readonly DifficultyButton[] _difficultyButtons;
    private readonly Image _character = new() { Stretch = new Border(0, 0, 0, 56), PreserveAspect = true, Enabled = false };
    private readonly Label[] _characterName =
    [
        new() { Stretch = new Border(20, 4, 20, 8), Font = Fonts.Title, Fit = (15, 31), Alignment = Anchor.MiddleCenter },
        new() { Font = Fonts.Tag, IsShown = false },
    ];

    private readonly Label _information = new()
    {
        Font = Fonts.Lead, Height = 58, Fit = (15, 27), Wraps = true, Alignment = Anchor.MiddleLeft,
    };
    private readonly Label _currentPoint = new() { Font = Fonts.Title };
    private readonly Label _nextPoint = new() { Font = Fonts.Label };
    /// <summary>
    /// Gives way, together with the gauge, to the claim button once the reward can be claimed;
    /// ShowReward does the switching.
    /// </summary>
    private readonly Row _normaRoot;
    private readonly QelUIGauge _pointGauge = new(Art.GaugeLeaf) { Grow = 1, Height = 34 };
    private readonly OvButton _rewardGetButton;
    private readonly MissionReward _nextReward = new();
    /// <summary>
    /// Hidden as a whole when masterdata has no record for the current reward.
    /// </summary>
    private readonly Row _rewardStatusRoot;

    public TeamRaidManager()
    {
        (Stretch, IsShown) = (0, false);
        // The index is the lambda's own parameter, so each button keeps its own value. A shared
        // loop variable would leave all of them opening the last index.
        _difficultyButtons = [.. Enumerable.Range(0, Difficulties)
            .Select(index => new DifficultyButton(index, () => OpenRaidModeSelect(index)))];
        _rewardGetButton = new OvButton(Words.Of("受けとる"), ButtonLook.Leaf, OpenRaidGetReward) { Width = 230 };
        _normaRoot = new Row
        {
            Gap = 8, Align = Align.Center,
            Children = [_currentPoint, new Label("/") { Font = Fonts.Label }, _nextPoint, new Label("pt") { Font = Fonts.Tag }],
        };
        _rewardStatusRoot = new Row
        {
            Back = Art.NightTag, Height = 104, Padding = new Border(22, 6, 20, 8), Gap = 16, Align = Align.Center,
            Children =
            [
                _nextReward,
                new Column { Grow = 1, Gap = 4, Align = Align.Stretch, Pack = Align.Center, Children = [_normaRoot, _pointGauge] },
                _rewardGetButton,
            ],
        };
        // This comes last because MakeBoard reads the buttons and rows assigned above; called
        // earlier, it would find those fields still null.
        Children = [new Panel { Stretch = 0, With = [_animator], Children = [MakeBoard()] }];
    }

    /// <summary>
    /// Places elements that the fields already hold and makes only the decoration and the plain
    /// buttons itself. Whatever has to change later needs a field, since nothing here can be
    /// reached again by name.
    /// </summary>
    private Board MakeBoard() => new(Message.Get(MstMessageEnum.Raid))
    {
        Width = 1180, Height = 560, Y = 6,
        Page = new Row
        {
            Gap = 16, Align = Align.Stretch,
            Children =
            [
                new Panel
                {
                    Width = 380,
                    Children =
                    [
                        new Image(Art.Glade) { Stretch = 0 }, _character,
                        new Image(Art.ClothRed)
                        {
                            Anchor = Anchor.LowerCenter, Y = 8, Width = 350, Height = 64,
                            Children = [_characterName[0]],
                        },
                        _characterName[1],
                    ],
                },
                new Column
                {
                    Grow = 1, Gap = 8, Align = Align.Stretch,
                    Children =
                    [
                        new Row
                        {
                            Height = 56, Gap = 16, Align = Align.Center,
                            Children =
                            [
                                new Row
                                {
                                    Back = Art.NightTag, Height = 52, Padding = new Border(16, 4, 20, 6),
                                    Gap = 8, Align = Align.Center,
                                    Children =
                                    [
                                        new Image(Art.IconClock) { Width = 34, Height = 34 },
                                        new Words("あと") { Font = Fonts.Tag },
                                        _time,
                                    ],
                                },
                                new Panel { Grow = 1 }, _stamina,
                                new OvButton(Art.IconCross, ButtonLook.RoundMilk, Leave),
                            ],
                        },
                        _information,
                        new Row { Gap = 8, Height = 136, Align = Align.Stretch, Children = _difficultyButtons },
                        _rewardStatusRoot,
                        new Row
                        {
                            Pack = Align.End,
                            Children = [new OvButton(Words.Of("ごほうび いちらん"), ButtonLook.Sky, OpenRaidRewardList)
                            {
                                Icon = Art.IconGift, Width = 290, Height = 58,
                            }],
                        },
                    ],
                },
            ],
        },
    };

    /// <summary>A way into the raid, or a lock before it.</summary>
    public sealed class DifficultyButton : Element
    {
        private readonly OvButton _challengeLevelButton;
        private readonly OvButton _challengeLevelLockButton;
        private readonly Row _clearImage;
        private readonly Label _clearText = new(Words.Of("クリア！")) { Font = Fonts.Tag };

        /// <summary>
        /// Both faces are made once and kept. Only the open one calls the given action; the locked
        /// one just tells the player to clear the raid before it.
        /// </summary>
        public DifficultyButton(int index, Action open)
        {
            Grow = 1;
            _challengeLevelButton = new OvButton(ButtonLook.Gold, open) { Stretch = 0 };
            _challengeLevelButton.Add(MakeFace(index, isOpen: true));
            _challengeLevelLockButton = new OvButton(ButtonLook.Milk, () => ModelessManager.ShowMessage(Words.Of("まえの レイドを クリアしてね")))
            {
                Stretch = 0,
            };
            _challengeLevelLockButton.Add(MakeFace(index, isOpen: false));
            _clearImage = new Row
            {
                Anchor = Anchor.UpperLeft, X = -6, Y = 12, Back = Art.NightTag, Height = 36,
                Padding = new Border(12, 2, 14, 4), Align = Align.Center, Children = [_clearText],
            };
            Children = [_challengeLevelButton, _challengeLevelLockButton, _clearImage];
        }

        /// <summary>Without data there is no such way.</summary>
        public void Show(DifficultyData? data)
        {
            // Null data fails all three patterns, so nothing is left to see or press. The first
            // two exclude each other, which they must, as both buttons stretch over the same area.
            // Data that is Open and Complete, for example, shows the gold button with a gold tag,
            // while data with another open status shows the lock.
            _challengeLevelButton.IsShown = data is { OpenStatus: SubjugationOpenStatus.Open };
            _challengeLevelLockButton.IsShown = data is { OpenStatus: not SubjugationOpenStatus.Open };
            // Depends on the clear status alone and not on the lock.
            _clearImage.IsShown = data is { ClearStatus: not SubjugationClearStatus.None };
            _clearText.Color = data?.ClearStatus == SubjugationClearStatus.Complete ? Inks.Gold : Color.White;
        }

        /// <summary>
        /// Runs twice for each button, while the page is being built, so masterdata must be loaded
        /// by then: the name is read here once and not renewed by Show. A missing record leaves the
        /// label empty.
        /// </summary>
        private static Column MakeFace(int index, bool isOpen)
        {
            var emblem = new Image { Width = 78, Height = 78, PreserveAspect = true, Enabled = false };
            // Index 0 gives Emblem_Raid01, as D2 pads the number to two digits. The sprite is
            // handed to Reveal, so the face can be put together without waiting for it.
            SpriteManager.GetSprite($"2D/Team/TeamRaid/Emblem_Raid{index + 1:D2}", emblem.Reveal);
            var name = MasterdataManager.Get<MstSubjugationDifficultyRecord>(index + 1)?.Name ?? "";
            return new()
            {
                Align = Align.Center, Gap = 2,
                Children =
                [
                    isOpen ? emblem : new Image(Art.IconLock) { Width = 78, Height = 78 },
                    new Label(name)
                    {
                        Font = isOpen ? Fonts.Label : Fonts.Strong, Width = 180, Height = 36,
                        Fit = (15, 26), Alignment = Anchor.MiddleCenter,
                    },
                ],
            };
        }
    }
}
