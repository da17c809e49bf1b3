/*
 * Builds the window once, in the constructor: the portrait on the left, the tabs on the right, and
 * under them a foot with the level, the progress and the buttons. Nothing made here knows the card
 * yet. ShowLevel, ShowData and the states of the tabs fill, show or hide these pieces through the
 * fields each time a card or level is shown. The buttons of the foot only start the states LevelUp
 * and LevelChange; MakeProgress and MakeLevelUp put the foot's parts together.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class UnitInfoDialog
{
    /// <summary>
    /// The right column gets what these leave: 1110 - 350 - 2 * 34 - 20 = 672 wide and 604 - 34 -
    /// 36 = 534 high. Less the foot of 92 and a gap of 8, 434 remain for the tabs.
    /// </summary>
    private const float PortraitWidth = 350;
    private const float PortraitHeight = 488;
    private const float FootHeight = 92;
    private const float Margin = 34;

    private readonly TitleRibbon _name = new(WindowLook.Common);
    private readonly UnitInfoPortrait _portrait;
    private readonly StatusList _unitStatusRoot = new();
    private readonly UnitInfoDialogDrawInfo _drawInfo = new();
    private readonly UnitInfoDialogFeatureInfo _featureInfo = new();
    private readonly UnitInfoDialogNicePlay _nicePlay;
    private readonly TabListManager _tabListManager;

    // How far it has come
    private readonly CardUI _cardUi;
    private readonly Label _level = new() { Font = Fonts.Head };
    private readonly Label _towerResource = new() { Font = Fonts.Strong };
    private readonly Row _towerResourceRoot;
    private readonly Panel _cardExpRoot = new() { Width = 208, Height = 30 };

    // What can be done with it
    private readonly OvButton _enableLevelSelectButton;
    private readonly OvButton _lvUpButton;
    private readonly OvButton _lvUpButtonNoGold;
    private readonly OvButton _lvUpButtonCant;
    /// <summary>
    /// One tag for each form of the level-up button, in the order possible, too dear, not yet.
    /// ShowData writes the same price into all three, so the form that ShowLevelUp picks is already
    /// right.
    /// </summary>
    private readonly PriceTag[] _lvUpGold = [new(), new(), new()];
    private readonly OvButton _webButton;
    private readonly UnitInfoPurchase _purchase;

    /// <summary>
    /// Made here are the pieces that need this window, its methods or other pieces. Each must exist
    /// before the list that takes it in, or that list would get null.
    /// </summary>
    public UnitInfoDialog()
    {
        (Width, Height) = (1110, 604);
        _portrait = new UnitInfoPortrait(OpenModelStudioDialog)
        {
            Anchor = Anchor.LowerLeft, X = Margin, Y = Margin, Width = PortraitWidth, Height = PortraitHeight,
        };
        _nicePlay = new UnitInfoDialogNicePlay(this);
        // The pages stand in the order of TabList, because OnChangeTab and SetActiveTab go by the
        // index. Index 1 is TabList.Draw and starts the state that fills _drawInfo; with two pages
        // swapped, the wrong one would be filled or switched off.
        _tabListManager = new TabListManager
        {
            Pages =
            [
                (Words.Of("つよさ"), _unitStatusRoot), (Message.Get(MstMessageEnum.Draw), _drawInfo),
                (Message.Get(MstMessageEnum.Feature), _featureInfo), (Words.Of("名場面"), _nicePlay),
            ],
        };
        _towerResourceRoot = new Row
        {
            Gap = 4, Align = Align.Center,
            Children = [new Image(Art.IconStone) { Width = 30, Height = 30 }, _towerResource],
        };
        // Comes after _towerResourceRoot, which MakeProgress places beside the level.
        _cardUi = MakeProgress();
        _enableLevelSelectButton = new OvButton(Words.Of("ほかのレベル"), ButtonLook.Sky, OnTapLevelChange) { Width = 146, Height = 52 };
        _lvUpButton = MakeLevelUp(ButtonLook.Leaf, _lvUpGold[0]);
        _lvUpButtonNoGold = MakeLevelUp(ButtonLook.Milk, _lvUpGold[1]);
        _lvUpButtonCant = MakeLevelUp(ButtonLook.Leaf, _lvUpGold[2]);
        // It shares OnTapLevelUp with the other two, so a tap would start LevelUp and could ask
        // about the league's cap for nothing. The one without gold stays open to taps, as LevelUp
        // then tells what is lacking.
        _lvUpButtonCant.Interactable = false;
        _webButton = _portrait.Add(new OvButton(Art.IconNews, ButtonLook.RoundMilk, OpenWeb)
        {
            Anchor = Anchor.LowerRight, X = -10, Y = 116, Width = 52, Height = 52, IsShown = false,
        });
        _purchase = new UnitInfoPurchase(this) { IsShown = false };
        Children =
        [
            _portrait,
            new Column
            {
                Anchor = Anchor.LowerRight, X = -Margin, Y = Margin, Gap = 8, Align = Align.Stretch,
                Width = Width - PortraitWidth - Margin * 2 - 20, Height = Height - Margin - 36,
                Children =
                [
                    _tabListManager,
                    new Row
                    {
                        Height = FootHeight, Gap = 8, Align = Align.Center,
                        Children = [_cardUi, _enableLevelSelectButton, _lvUpButton, _lvUpButtonNoGold, _lvUpButtonCant, _purchase],
                    },
                ],
            },
            _name,
        ];
    }

    /// <summary>The level and the way to the next one.</summary>
    private CardUI MakeProgress()
    {
        // No field keeps these two or the gauge; only the CardUI gets them, and ShowData reaches
        // them through its Set. Gauge and numbers share _cardExpRoot, so ShowLevelUp hides them
        // together.
        var (have, need) = (new Label { Font = Fonts.Tag }, new Label { Font = Fonts.Tag });
        var gauge = new QelUIGauge(Art.GaugeWhite) { Stretch = 0 };
        _cardExpRoot.Add(gauge);
        _cardExpRoot.Add(new Row { Stretch = 0, Pack = Align.Center, Align = Align.Center, Children = [have, need] });
        return new CardUI
        {
            Grow = 1, Height = FootHeight, NextExp = have, MaxExp = need, ExpGauge = gauge,
            Children =
            [
                new Column
                {
                    Stretch = 0, Gap = 8, Pack = Align.Center, Align = Align.Start,
                    Children =
                    [
                        new Row { Height = 36, Gap = 8, Align = Align.Center, Children = [_level, _towerResourceRoot] },
                        _cardExpRoot,
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Hidden at first; ShowLevelUp shows at most one of the three, as their conditions exclude
    /// each other.
    /// </summary>
    private OvButton MakeLevelUp(ButtonLook look, PriceTag price) => new(look, OnTapLevelUp)
    {
        Width = 270, Height = 84, IsShown = false,
        Contents = new Column
        {
            Align = Align.Center,
            Children = [new Label(Message.Get(MstMessageEnum.ConfirmLevelUpTitle)) { Font = Fonts.Label }, price],
        },
    };

    /// <summary>The gold that a level takes, and the experience that it gives the player as soon as he can have it.</summary>
    private sealed class PriceTag : Row
    {
        private readonly Label _gold = new() { Font = Fonts.Tag };
        private readonly Label _getExp = new() { Font = Fonts.Tag };
        /// <summary>
        /// Holds gap, icon and number, so that all of it goes when there is no experience to gain.
        /// </summary>
        private readonly Row _getExpRoot;

        public PriceTag()
        {
            (Gap, Align) = (4, Align.Center);
            _getExpRoot = new Row
            {
                Gap = 4, Align = Align.Center,
                Children = [new Panel { Width = 6 }, Icon(Art.IconExperience), _getExp],
            };
            Children = [Icon(Art.IconCoin), _gold, _getExpRoot];
        }

        /// <summary>
        /// Gold is grouped, experience is not: 12000 and 50 give "12,000" and "+50". ShowData
        /// passes 0 as long as the card can't be raised, and then only the gold is seen.
        /// </summary>
        public void Show(long gold, float exp)
        {
            (_gold.Text, _getExp.Text) = (gold.ToString("N0", CultureInfo.InvariantCulture), "+" + Write(exp));
            _getExpRoot.IsShown = exp > 0;
        }

        private static Image Icon(Sprite sprite) => new(sprite) { Width = 26, Height = 26 };
    }
}
