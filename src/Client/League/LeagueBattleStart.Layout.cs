/*
 * Builds the battle button with its title, the row for the day's gold and the balloon beside it.
 * The constructor only places them: the gold row starts hidden, and InitBattleStartButton decides
 * later what shows.
 */
namespace Qel.Client.App;

public sealed partial class LeagueBattleStart
{
    /// <summary>At the left shoulder of the toadstool, where it covers nothing that is pressed.</summary>
    private readonly MenuFooterInfoBalloon _battleStartBalloon = new() { Anchor = Anchor.UpperLeft, X = 56, Y = -44, FreeSide = -1 };
    /// <summary>
    /// ShowFace writes the gold won so far here and the day's limit with a slash into the next
    /// label, so together they read like 150/500.
    /// </summary>
    private readonly Label _battleStartGoldCurrent = new() { Font = Fonts.Tag };
    private readonly Label _battleStartGoldMax = new() { Font = Fonts.Tag };
    private readonly Element _battleStartGold;

    /// <param name="checkInput">Whether the page answers now.</param>
    public LeagueBattleStart(Func<bool> checkInput)
    {
        // Only kept here; StartNetBattle asks it at each tap, so the answer is that of the moment.
        _checkInput = checkInput;
        (Width, Height) = (346, 230);
        _battleStartGold = new Row
        {
            Anchor = Anchor.LowerCenter, Y = 66, Height = 44, Back = Art.Amount,
            Padding = new Border(10, 2, 20, 4), Gap = 2, Align = Align.Center, IsShown = false,
            Children = [new Image(Art.IconCoin) { Width = 44, Height = 44 }, _battleStartGoldCurrent, _battleStartGoldMax],
        };
        // The gold row lies inside the button, while the balloon is a child of the page element
        // itself.
        Children =
        [
            new LeagueBattleStartButton(StartNetBattle)
            {
                Anchor = Anchor.LowerCenter,
                Children =
                [
                    new Row
                    {
                        Anchor = Anchor.UpperCenter, Y = -42, Gap = 8, Align = Align.Center,
                        Children =
                        [
                            new Image(Art.IconRival) { Width = 72, Height = 72 },
                            new Words("バトル") { Font = Fonts.Display, Fit = (24, 54) },
                        ],
                    },
                    _battleStartGold,
                ],
            },
            _battleStartBalloon,
        ];
    }
}
