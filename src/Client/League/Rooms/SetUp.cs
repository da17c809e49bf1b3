/*
 * Shows the settings of a room and lets the owner change them in windows. The caller passes the
 * settings to Init and connects the buttons with InitButtonCallback; a tap then leads through
 * RoomMatchMain back to ShowMap, ShowRule or ShowWatch, each of which returns a routine that opens
 * a window. The RoomMatchMain.Data passed in is changed in place, and the button's picture or name
 * is set again with it. A map is written at each tap, rule and watchers only when their window is
 * confirmed.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>What holds in a room: map, rule, watchers. Each opens a window, to choose or just to see.</summary>
public sealed partial class SetUp : QelElement
{
    public void Init(bool isOwner, RoomMatchMain.Data data)
    {
        _mapData.IsOpen = _ruleData.IsOpen = _watchData.IsOpen = isOwner;
        ShowMap(data.SelectMapId);
        ShowRule(data);
        ShowWatch(data);
    }

    public void InitButtonCallback(Action map, Action rule, Action watch)
    {
        // Adds and doesn't replace, so call it once: after a second call one tap would run both
        // actions.
        _mapData.OvButton.Clicked += map;
        _ruleData.OvButton.Clicked += rule;
        _watchData.OvButton.Clicked += watch;
    }

    /// <summary>What is settled can't be changed any more.</summary>
    public void Disable()
    {
        foreach (var row in new[] { _mapData, _ruleData, _watchData })
            row.OvButton.ForgetListeners();
    }

    /// <summary>
    /// Both windows get a plain Ok without a handler, since nothing about the map is left to take
    /// over at the end; the cast gives the two branches a common type.
    /// </summary>
    public IEnumerator ShowMap(bool isOwner, RoomMatchMain.Data data) =>
        Open((isOwner ? ChooseMap(data) : (Dialog.Element)TellOfMap(data)).Ok(seName: "se_fix_01"));

    public IEnumerator ShowRule(bool isOwner, RoomMatchMain.Data data)
    {
        var chooser = new Dialog.Element<Rule>(MstMessageEnum.Message_00160, () => new Rule(isOwner, data.SelectRuleId));
        return Open(chooser.Ok(Take, "se_fix_01"));

        bool Take(Dialog window)
        {
            // A guest's confirmation comes here too, but Selected is still the value that went in,
            // so the rule stays the same.
            data.SelectRuleId = chooser.Shown.SelectRuleId;
            ShowRule(data);
            return true;
        }
    }

    public IEnumerator ShowWatch(bool isOwner, RoomMatchMain.Data data)
    {
        var now = data.WatchEnable ? Watch.WatchState.Allow : Watch.WatchState.Deny;
        var chooser = new Dialog.Element<Watch>(MstMessageEnum.Message_00162, () => new Watch(isOwner, now));
        return Open(chooser.Ok(Take, "se_fix_01"));

        bool Take(Dialog window)
        {
            data.WatchEnable = chooser.Shown.SelectWatchState == Watch.WatchState.Allow;
            ShowWatch(data);
            return true;
        }
    }

    private static IEnumerator Open(Dialog.Element window) => DialogManager.OpenModal(window);

    /// <summary>The choice holds as soon as it is made.</summary>
    private Dialog.Element<Map> ChooseMap(RoomMatchMain.Data data) => new(MstMessageEnum.Message_00159, () => new Map())
    {
        ContentsInit = chooser =>
        {
            chooser.Init(data.SelectMapId);
            chooser.ChangeMapIdEvent += map =>
            {
                data.SelectMapId = map;
                ShowMap(map);
            };
        },
    };

    private Dialog.Element<MapInfoDialog> TellOfMap(RoomMatchMain.Data data) => new(MstMessageEnum.LeagueMapInfo, () =>
    {
        var description = new MapInfoDialog();
        description.Init(data.SelectMapId);
        // Takes the icon from the button's own picture, which Init has set by then.
        description.SetIcon(_mapImage.GetIcon());
        return description;
    });

    private void ShowMap(long map) => _mapImage.SetIcon(map, isRandom: map == 0, selectCallback: null);

    /// <summary>
    /// Any rule but DEFAULT gets the title that the Rule window gives to EVENT.
    /// </summary>
    private void ShowRule(RoomMatchMain.Data data) => _ruleData.SettingName = Message.Get(
        data.SelectRuleId == (long)MstRoommatchRuleBaseEnum.DEFAULT ? MstMessageEnum.Message_00144 : MstMessageEnum.Message_00147);

    private void ShowWatch(RoomMatchMain.Data data) =>
        _watchData.SettingName = Message.Get(data.WatchEnable ? MstMessageEnum.Message_00165 : MstMessageEnum.Message_00166);
}
