using System.Globalization;

namespace Qel.Client.App;

/// <summary>How much food a unit of the team is to get.</summary>
public sealed class TeamDialogBondsUnitReinforce : DialogContents
{
    private readonly ComUseItemInfo _useItem = new() { Height = 140, MinSize = new(520, 140) };
    private readonly Label _possession = new() { Font = Fonts.Label };
    private readonly TeamCounterAssist _counter = new(1, 10);

    public TeamDialogBondsUnitReinforce() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
        Children =
        [
            _useItem,
            new Row
            {
                Back = Art.NightTag, Height = 54, Padding = new Border(18, 4, 22, 6), Gap = 8, Align = Align.Center,
                Children = [new Image(Art.IconBait) { Width = 40, Height = 40 }, _possession],
            },
            new Row
            {
                Gap = 8, Align = Align.Center,
                Children =
                [
                    new OvButton("0", ButtonLook.Milk, _counter.Min) { Width = 84, Height = 52 },
                    _counter,
                    new OvButton("MAX", ButtonLook.Sky, _counter.Max) { Width = 104, Height = 52 },
                ],
            },
        ],
    };

    /// <summary>What the player has chosen.</summary>
    public int UsePoint => _counter.CurrentPoint;

    /// <param name="cardId">The unit.</param>
    /// <param name="currentExp">What it has on its level.</param>
    /// <param name="maxExp">What it needs for the next one.</param>
    /// <param name="possesionEnergy">Food that the player has.</param>
    public void Initialize(long cardId, int currentExp, int maxExp, int possesionEnergy)
    {
        _useItem.Initialize(MasterdataManager.Get<MstCardRecord>(cardId), currentExp, maxExp);
        _possession.Text = possesionEnergy.ToString(CultureInfo.InvariantCulture);
        _counter.Initialize(0, 0, Math.Max(0, Math.Min(maxExp - currentExp, possesionEnergy)));
    }
}
