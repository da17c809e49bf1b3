/*
 * Lays out a banner with the day, the battle button and a round button for the picked deck. `Init`
 * hands the battle button its own parameters, writes the banner, decides whether the deck button
 * may appear and ends with `HideBattleStartButton(false)`, which puts that decision on screen.
 * Later calls of that method hide or show both buttons together.
 */
namespace Qel.Client.App;

/// <summary>What stands over the arena on days of battles: which day it is, and the ways to fight.</summary>
public sealed class RivalTop : QelElement
{
    private readonly Label _bannerMessage = new()
    {
        Width = 226, Height = 42, Font = Fonts.Title, Fit = (17, 31), Alignment = Anchor.MiddleCenter,
    };

    private readonly OvButton _choiceDeckButton;
    private Action? _choiceDeckBtnAction;
    private bool _enableChoiceBtn;

    public RivalTop()
    {
        // Has no sound of its own because `OnClickChoiceDeckButton` plays one; otherwise a tap
        // would sound twice.
        _choiceDeckButton = new OvButton(Art.IconDeck, ButtonLook.RoundSky, OnClickChoiceDeckButton)
        {
            Anchor = Anchor.LowerCenter, X = 128, Y = FooterManager.Height + 214, Width = 84, Height = 84, Se = OvButton.SeType.None,
        };
        Stretch = 0;
        Children =
        [
            new Row
            {
                Anchor = Anchor.UpperCenter, X = Middle - 48, Y = -HeaderManager.Height - 2, Height = 66, Back = Art.Cloth,
                Padding = new Border(16, 8, 16, 12), Align = Align.Center, Children = [_bannerMessage],
            },
            new Panel { Anchor = Anchor.LowerCenter, X = Middle, Width = 0, Height = 0, Children = [_choiceDeckButton, BattleStartButton] },
        ];
    }

    /// <summary>Of the space between days and ranking, from the middle of the screen.</summary>
    internal static float Middle => -54;

    public RivalBattleStartButton BattleStartButton { get; } = new() { Anchor = Anchor.LowerCenter, Y = FooterManager.Height + 8 };

    public void Init(InitParam param)
    {
        // Must come before `HideBattleStartButton(false)` below, which plays the animation for the
        // state worked out here.
        BattleStartButton.Init(param.InitParamStartButton);
        var isOpen = param.BattleTerm == RivalBattleTerm.BattleTerm.Open;
        // Once the day's battles are over the banner speaks of the next day: `ServerDay` 3 gives
        // 4. After the last day this goes beyond `SeasonDayCount`, which selects the text for the
        // season's end.
        var day = param.ServerDay + (param.BattleTerm == RivalBattleTerm.BattleTerm.AfterBattle ? 1 : 0);
        _bannerMessage.Text = isOpen ? Message.Get(MstMessageEnum.RivalTopBanner, day)
            : day > RivalManager.SeasonDayCount ? Message.Get(MstMessageEnum.RivalTopBannerSeasonEnd)
            : Message.Get(MstMessageEnum.RivalTopBannerBeforeBattle, day);

        _choiceDeckBtnAction = param.ChoiceDeckButtonAction;
        // Needs a rule for today, a deck rule of type `CHICE` and a completed choice; a null on
        // the way gives false.
        _enableChoiceBtn = param.InitParamStartButton.Rule is { } rule
            && MasterdataManager.Get<MstRivalDeckRuleRecord>(rule.DeckRuleId)?.Type == MstRivalDeckRuleTypeEnum.CHICE
            && RivalManager.Instance.ChoiceDeckData is { IsChoiceComplete: true };
        HideBattleStartButton(false);
    }

    public void HideBattleStartButton(bool hide)
    {
        BattleStartButton.IsShown = !hide;
        // Replays the current state's animation from its start on each showing, which also sets
        // whether the burst is visible.
        if (!hide)
            BattleStartButton.PlayStateAnimation();
        // The deck button never stands without the battle button, even when it is enabled.
        _choiceDeckButton.IsShown = !hide && _enableChoiceBtn;
    }

    /// <summary>Shows with the next change.</summary>
    public void SetEnableChoiceButton(bool isEnabled) => _enableChoiceBtn = isEnabled;

    public void OnClickChoiceDeckButton()
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
        _choiceDeckBtnAction?.Invoke();
    }

    /// <param name="ServerDay">Today.</param>
    /// <param name="BattleTerm">Whether one can fight today, or could.</param>
    /// <param name="InitParamStartButton">What the button needs.</param>
    /// <param name="ChoiceDeckButtonAction">Shows the deck that was picked.</param>
    public readonly record struct InitParam(
        int ServerDay, RivalBattleTerm.BattleTerm BattleTerm,
        RivalBattleStartButton.InitParam InitParamStartButton,
        Action? ChoiceDeckButtonAction);
}
