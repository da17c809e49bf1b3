/*
 * Builds the look of the lesson button: the number, the reward and the title inside one gold
 * button, with an animator over them. The constructor makes the parts once, and the other half of
 * the class later fills in the numbers, picks the reward cell and plays the animator's states by
 * name. ShowNumber needs _maxGymNum to be set beforehand, since it writes the total too.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class GymInfoButton
{
    private const float RewardSize = 74;

    private readonly Label _txtMissionNo = new() { Font = Fonts.Display, Width = 60, Height = 62, Alignment = Anchor.LowerRight };
    private readonly Label _txtMissionNum = new() { Font = Fonts.Tag, Width = 46, Height = 52, Alignment = Anchor.LowerLeft };
    private readonly ItemUI _rewardItem = ItemUI.MakeReward(RewardSize);
    private readonly CardUI _rewardCard = CardUI.MakeReward();
    private readonly Image _rewardCardPack = new() { Width = 96, Height = 96, PreserveAspect = true, IsShown = false };
    private readonly Animator _animClearEff;

    /// <param name="checkInput">The page answers the player.</param>
    public GymInfoButton(Func<bool> checkInput)
    {
        _checkInput = checkInput;
        (Width, Height) = (255, 175);
        _rewardCard.Transform.LocalScale = Vector3.One * 0.72f;
        // The numbers are told in the window.
        foreach (var count in new[] { _rewardItem.Num, _rewardCard.CountText }.OfType<Label>())
            count.IsShown = false;
        var number = new Row { Width = 108, Height = 62, Children = [_txtMissionNo, _txtMissionNum] };
        // The three cells share one panel, and SetRewardIcon hides them all before it fills the
        // one that fits the reward.
        var reward = new Panel { Width = 96, Height = 100, Children = [_rewardItem, _rewardCard, _rewardCardPack] };
        // The button itself is silent because OpenDialog plays the tap sound. A press that
        // _checkInput turns down therefore makes no sound.
        GymButton = new OvButton(ButtonLook.Gold, ShowGymDialog)
        {
            Stretch = 12, Se = OvButton.SeType.None,
            Contents = new Column
            {
                Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    new Row { Align = Align.Center, Children = [number, reward] },
                    new Label(Message.Get(MstMessageEnum.BeginnerMission))
                    {
                        Font = Fonts.Tag, Width = 190, Height = 30, Fit = (15, 24), Alignment = Anchor.MiddleCenter,
                    },
                ],
            },
        };
        // InitGymInfo plays "loop01" and PlayNextTutorialEffect plays "change01", so these names
        // must match theirs. After "change01" the transition leads back to the steady pulse.
        _animClearEff = SceneObject.Add(new Animator
        {
            States = new AnimatorStates
            {
                Start = "loop01",
                ["loop01"] = Motions.Pulse(0.03f, 1.6f).On(GymButton),
                ["change01"] = Motions.Together(Motions.Pop().On(number), Motions.Grow(0.5f).On(reward)),
                Transitions = [Transition.After("change01", "loop01")],
            },
        });
        Children = [GymButton];
    }

    public OvButton GymButton { get; }

    private void ShowNumber(int order)
    {
        // Order 3 of 10 is written as "3" in the large label and "/10" in the small one.
        _txtMissionNo.Text = order.ToString(CultureInfo.InvariantCulture);
        _txtMissionNum.Text = string.Create(CultureInfo.InvariantCulture, $"/{_maxGymNum}");
    }
}
