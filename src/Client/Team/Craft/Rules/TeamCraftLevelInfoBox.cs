/*
 * Shows one pot with its chance of coming at a level, in one of two states: the picture with a
 * percentage and an info button, or a faint picture alone. The constructor builds both once and
 * ties the button to whatever _open holds. Initialize then chooses the state, sets the sprite and
 * replaces _open, so the same box can be filled again for another level.
 */
namespace Qel.Client.App;

/// <summary>How often a level brings a pot. A tap tells what is in it.</summary>
public sealed class TeamCraftLevelInfoBox : QelElement
{
    private readonly Image _onBoxImage = new() { Y = 14, Width = 78, Height = 78, PreserveAspect = true };
    private readonly Image _offBoxImage = new() { Width = 66, Height = 66, PreserveAspect = true, Color = Inks.Ink with { A = 0.2f } };
    private readonly Label _ratio = new() { Anchor = Anchor.LowerCenter, Y = -2, Font = Fonts.Strong };
    private readonly OvButton _infoButton = new(Art.IconInfo, ButtonLook.RoundSky)
    {
        Anchor = Anchor.UpperRight, X = 2, Y = 2, Width = 42, Height = 42,
    };
    private readonly Panel _onRoot;
    private Action? _open;

    public TeamCraftLevelInfoBox()
    {
        (Width, Height) = (132, 112);
        _onRoot = new() { Stretch = 0, Children = [_onBoxImage, _ratio] };
        Children = [_onRoot, _offBoxImage, _infoButton];
        _infoButton.Clicked += () => _open?.Invoke();
    }

    private static SpriteSheet? Pots => Assets.Find<SpriteSheet>("2D/Team/Pots");

    /// <param name="boxRecord">Without one nothing changes.</param>
    /// <param name="ratio">In percent.</param>
    public void Initialize(MstInkpotRecord? boxRecord, int ratio)
    {
        if (boxRecord is null)
            return;

        // The ratio is a whole percentage: 1 shows the pot with "1%", while 0 leaves the faint
        // picture and no button.
        var canCome = ratio >= 1;
        _onRoot.IsShown = canCome;
        _infoButton.IsShown = canCome;
        _offBoxImage.IsShown = !canCome;
        // Type 3 looks for "Team_TreasureBox03_01". Without the sheet both sprites become null.
        _onBoxImage.Sprite = _offBoxImage.Sprite = Pots?.Find($"Team_TreasureBox{boxRecord.Type:00}_01");
        _ratio.Text = $"{ratio}%";
        // The reward is looked up here and not at the tap, so the masterdata must be loaded by
        // now.
        _open = canCome ? OpenRewardDialog(boxRecord) : null;
    }

    /// <summary>Does nothing for a pot whose contents nobody has described for the player's league.</summary>
    public Action OpenRewardDialog(MstInkpotRecord record)
    {
        // An unknown reward gives null, which differs from the card pack type and so ends in the
        // empty action as well.
        var reward = MasterdataManager.Get<MstInkpotRewardRecord>(record.RewardId);
        if (reward?.ItemType != (long)MstItemTypeEnum.AUTOCARDPACK
            || ShopDataSingleton.GetCardPackData(reward.ItemId) is not { } pack)
        {
            return static () => { };
        }

        return () => this.OpenTeamWindow(new Dialog.Element<TeamDialogCraftBoxReward>(
            MstMessageEnum.CraftBoxInfoTitle, () => new TeamDialogCraftBoxReward())
        {
            ContentsInit = contents => contents.Initialize(record, pack),
        });
    }
}
