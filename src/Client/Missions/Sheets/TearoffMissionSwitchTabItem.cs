using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The mark of a day at the edge of a sheet.</summary>
public sealed class TearoffMissionSwitchTabItem : QelElement
{
    private const string ClearComes = "League_Item_MissionSPList_Tab_Clear_in01";
    private const string ClearStays = "League_Item_MissionSPList_Tab_Clear_loop01";

    private readonly Image _tab = new(Art.Slip) { IsTarget = true };
    private readonly Label _dayText = new()
    {
        Font = Fonts.Strong, Fit = (15, 20), Stretch = new Border(14, 2, 34, 2), Alignment = Anchor.MiddleLeft,
    };
    private readonly CommonBatch _achieveBatch = new() { Anchor = Anchor.MiddleRight, X = 2, Y = 2, Sprites = CommonBatch.Gifts };
    private readonly Animator _clearBatch = new()
    {
        States = new() { Start = ClearStays, [ClearStays] = Motions.Still, [ClearComes] = Motions.Grow(0.5f) },
    };
    private readonly Image _clear;

    /// <param name="choose">The player wants to see the day.</param>
    public TearoffMissionSwitchTabItem(Action choose)
    {
        Height = 44;
        _clear = new Image(Art.IconCheck)
        {
            Anchor = Anchor.MiddleRight, X = -4, Width = 30, Height = 30, Color = Inks.Leaf, With = [_clearBatch],
        };
        With = [_tab, new OvButton(choose) { Se = OvButton.SeType.Slide }];
        Children = [_dayText, _clear, _achieveBatch];
    }

    /// <param name="day">Its number, from 1.</param>
    /// <param name="missions">The missions of the day.</param>
    /// <param name="isNewlyClear">The last of them was claimed just now.</param>
    public void Init(long day, MissionData[] missions, bool isNewlyClear)
    {
        _dayText.Text = Message.Get(MstMessageEnum.DayCount, day);
        _achieveBatch.ForceSetCount(
            CommonBatch.Type.Normal, CommonBatch.Notation.Number,
            missions.Count(mission => mission.Status == (int)MissionClearStatus.Clear));
        _clear.IsShown = TearoffMissionSwitchTabList.IsAllClaimed(missions);
        _clearBatch.Play(isNewlyClear ? ClearComes : ClearStays);
    }

    /// <param name="isChosen">Its missions show.</param>
    /// <param name="ahead">Days from today to this one.</param>
    public void Show(bool isChosen, int ahead)
    {
        _tab.Sprite = isChosen ? Art.SlipChosen : Art.Slip;
        _tab.Color = ahead > 0 ? TearoffMissionContent.DisenableColor : Color.White;
        _dayText.Color = isChosen ? Inks.Ink : ahead == 0 ? Inks.Cloth : Inks.SoftInk;
    }
}
