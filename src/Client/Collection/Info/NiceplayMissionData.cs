using System.Globalization;

namespace Qel.Client.App;

/// <summary>A goal of a card: its badge, what to do, how far the player is, and what it brings.</summary>
public sealed class NiceplayMissionData : QelElement
{
    private readonly Image _grade = new() { Width = 84, Height = 84, PreserveAspect = true };
    private readonly Label _name = new() { Font = Fonts.Caption, Fit = (15, 19), Height = 24, Alignment = Anchor.MiddleLeft };
    private readonly Label _missionName = new() { Font = Fonts.Strong, Fit = (15, 21), Alignment = Anchor.MiddleLeft, Wraps = true };
    private readonly QelUIGauge _achieveGauge = new(Art.GaugeSky) { Stretch = 0 };
    private readonly Label _achieveGaugeText = new() { Font = Fonts.Tag, Stretch = 0, Alignment = Anchor.MiddleCenter };
    private readonly Panel _achieveDataRoot;
    private readonly Label _nodataText = new() { Font = Fonts.Caption, Fit = (15, 19), Alignment = Anchor.MiddleLeft };
    private readonly MissionReward _reward = new() { TellsHow = true };
    private readonly Image _received = new(Art.IconCheck) { Anchor = Anchor.MiddleCenter, Width = 64, Height = 64, Color = Inks.Leaf };
    private readonly OvButton _receiveButton;

    /// <param name="isNamed">The card's name stands above, as where goals of several cards are listed.</param>
    public NiceplayMissionData(bool isNamed = false)
    {
        _achieveDataRoot = new Panel { Height = 30, Children = [_achieveGauge, _achieveGaugeText] };
        _receiveButton = new OvButton(ButtonLook.Leaf, () => OnClickReceive?.Invoke()) { Width = 146, Height = 64 };
        _reward.Add(_received);
        (_name.IsShown, _missionName.Height) = (isNamed, isNamed ? 46 : 56);
        (_nodataText.Wraps, _nodataText.Height) = (!isNamed, isNamed ? 30 : 42);
        Layout = new Row
        {
            Gap = 16, Align = Align.Center,
            Children =
            [
                _grade,
                new Column { Grow = 1, Gap = 2, Align = Align.Stretch, Children = [_name, _missionName, _achieveDataRoot, _nodataText] },
                _reward,
                _receiveButton,
            ],
        };
    }

    /// <summary>The player presses the button.</summary>
    public event Action? OnClickReceive;

    public NicePlayGoal? Goal { get; private set; }

    /// <summary>From here a claimed reward flies.</summary>
    public Transform IconTransform => _reward.Transform;

    /// <param name="card">Whose goal it is.</param>
    /// <param name="goal">Null if the card has none here.</param>
    /// <param name="details">What the button says where it leads to the place to claim; elsewhere it claims.</param>
    public void Show(MstCardRecord card, NicePlayGoal? goal, string details = "")
    {
        Goal = goal;
        IsShown = goal is not null;
        if (goal is null)
            return;

        _grade.Sprite = SpriteManager.Instance.GetItemMissionGradeIcon(goal.Row.Level);
        _name.Text = card.Name ?? "";
        _missionName.Text = goal.Row.DisplayText ?? "";
        ShowProgress(goal, NoteOn(card, goal.Row.Level));
        if (goal.Reward is { } reward)
            _reward.Show(reward.ItemType, reward.ItemId, reward.ItemCount);
        _received.IsShown = goal.IsReceived;
        _receiveButton.Look = goal.IsClaimable ? ButtonLook.Leaf : ButtonLook.Milk;
        _receiveButton.Text = details.Length == 0 && goal.IsClaimable ? Words.Of("受けとる") : details;
        _receiveButton.IsShown = _receiveButton.Text.Length > 0;
    }

    /// <summary>Why the player doesn't see how far he is, or null if he does.</summary>
    private static string? NoteOn(MstCardRecord card, int level) =>
        CardCalcurator.GetLevel(card) >= level ? null
        : CardCalcurator.IsOwned(card) ? Message.Get(MstMessageEnum.NiceplayNoData)
        : CardCalcurator.CheckRank(card) ? Words.Of("まだ もっていません")
        : Message.Get(MstMessageEnum.UnlockLeague, card.GetUnlockLeagueRecord()?.GetName());

    private void ShowProgress(NicePlayGoal goal, string? note)
    {
        _achieveDataRoot.IsShown = note is null;
        _nodataText.IsShown = note is not null;
        _nodataText.Text = note ?? "";
        _achieveGauge.Value = (float)goal.Count / goal.Target;
        _achieveGauge.FillImage!.Sprite = goal.IsReached ? Art.GaugeLeaf : Art.GaugeSky; // it was made with one
        _achieveGaugeText.Text = string.Create(CultureInfo.InvariantCulture, $"{goal.Count}/{goal.Target}");
    }
}
