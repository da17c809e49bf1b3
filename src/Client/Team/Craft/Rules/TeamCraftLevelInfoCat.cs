/*
 * Shows one level of the machine as a row: its picture, the team power it asks for and a box for
 * each of the first four pots. The constructor builds the row once, and Initialize overwrites its
 * contents whenever the row gets another level. The chances come from joining the level's lottery
 * rows with the pots by id.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>One of Tovrin's levels, with the chance of each pot.</summary>
public sealed class TeamCraftLevelInfoCat : QelElement
{
    private const int Boxes = 4;

    private readonly Image _currentFrameRoot = new(Art.SlipChosen) { Stretch = 0, IsShown = false };
    private readonly Label _catLevel = new() { Font = Fonts.Head };
    private readonly Label _requireTeamPower = new() { Font = Fonts.Body };
    private readonly Image _catImage = new() { Width = 112, Height = 112, PreserveAspect = true, Enabled = false };
    private readonly TeamCraftLevelInfoBox[] _boxes = [.. Enumerable.Range(0, Boxes).Select(_ => new TeamCraftLevelInfoBox())];
    private readonly ColorExchangeBundle _currentColorExchangeBundle;
    /// <summary>
    /// The picture request of the latest Initialize, kept so that the next one can cancel it.
    /// </summary>
    private LoadState<object>? _catLoader;

    public TeamCraftLevelInfoCat()
    {
        Height = 128;
        var paper = new Image(Art.Slip);
        _currentColorExchangeBundle = new([new ColorExchangeImage(paper) { EnableColor = Color.Rgb(0xFFF3C4) }]);
        With = [paper, _currentColorExchangeBundle];
        Children =
        [
            _currentFrameRoot,
            new Row
            {
                Stretch = new Border(18, 6, 14, 8), Gap = 8, Align = Align.Center,
                Children = [_catImage, new Column { Width = 196, Gap = 2, Children = [_catLevel, _requireTeamPower] }, .. _boxes],
            },
        ];
    }

    public void Initialize(MstCraftmachineRecord catRecord, bool isCurrentLv)
    {
        _currentFrameRoot.IsShown = isCurrentLv;
        _currentColorExchangeBundle.ChangeColor(0, isCurrentLv, false);
        _catLevel.Text = $"Lv.{catRecord.Lv}";
        // Formatted without regard to the device's culture: 12000 reads "12,000" everywhere,
        // followed by the unit.
        _requireTeamPower.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"{catRecord.PowerLimit:#,0}{Message.Get(MstMessageEnum.TeamPowerPt)}{Words.Of("～")}");
        _catLoader?.Cancel(); // the row may have shown another level
        _catLoader = SpriteManager.GetCraftCat($"TeamCtaftCat{catRecord.Lv:00}_01", _catImage.Reveal);
        var lots = MasterdataManager.All<MstInkpotLotteryRecord>().Where(lot => lot.Id == catRecord.InkpotLotteryId).ToArray();
        // Ordering by type puts the same pot in the same column on all rows. Zip stops at the
        // shorter side, so a box without a pot isn't touched. A pot without a lottery row gets 0,
        // which its box shows as not coming.
        foreach (var (box, pot) in _boxes.Zip(MasterdataManager.All<MstInkpotRecord>().OrderBy(pot => pot.Type)))
            box.Initialize(pot, Array.Find(lots, lot => lot.InkpotId == pot.Id)?.Rate ?? 0);
    }
}
