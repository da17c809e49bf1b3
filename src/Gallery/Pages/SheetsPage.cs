/*
 * Shows a mission sheet above a panel that refills it. Build places the home data, the performance
 * manager and the mission samples ahead of the page that holds both. On each press the panel
 * copies its selectors into its data, has TearoffMissionDebug set the missions, and hands the
 * first entry of MissionDataSingleton to the sheet. Panel and sheet thus exchange missions through
 * shared singletons, not directly.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.MissionDef;

namespace Qel.Game;

/// <summary>A sheet of missions on any of its days, with as many of them claimed or done as the panel below it says.</summary>
internal static class SheetsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        var sheet = new TearoffMissionMain { Stretch = new Border(24, 18, 30, 18) };
        return
        [
            new SceneObject("Home") { With = [new HomeDataManager()] },
            new SpecialPerformanceManager().SceneObject,
            MissionSamples.Make(new()),
            Toolkit.MakePage(
                "Sheets",
                new Image(Art.Paper) { Width = 1070, Height = 506, Y = 70, Children = [sheet] },
                new DebugPanel(sheet) { Anchor = Anchor.LowerCenter, Y = 30 }),
        ];
    }

    private sealed class DebugPanel : QelElement
    {
        /// <summary>
        /// The order matters: the index of the active toggle is used as an index into this array.
        /// </summary>
        private static readonly MissionClearStatus[] _states =
        [
            MissionClearStatus.Inprogress, MissionClearStatus.Clear, MissionClearStatus.Gotreward,
        ];

        private readonly TearoffMissionDebug.Data _data = new() { ToDay = 3, Count = 4 };
        private readonly CommonCountSelector _toDay = new();
        private readonly CommonCountSelector _count = new();
        /// <summary>
        /// The labels are made from _states, which keeps toggles and states equal in number.
        /// Switching a toggle does nothing by itself, as the callback is empty; the choice is read
        /// when Show runs.
        /// </summary>
        private readonly CommonToggles _status = new(2, [.. _states.Select(state => $"{state}")], _ => { }) { Width = 380, Height = 56 };
        private readonly TearoffMissionMain _sheet;

        public DebugPanel(TearoffMissionMain sheet)
        {
            _sheet = sheet;
            // The selectors take their first values from _data, day 3 and a count of 4, so both
            // must lie within the limits given here.
            _toDay.Init(_data.ToDay, 1, 7);
            _count.Init(_data.Count, 0, 21);
            Layout = new Row
            {
                Gap = 16, Align = Align.Center,
                Children = [_toDay, _count, _status, new OvButton("Show", ButtonLook.Gold, Show) { Width = 130, Height = 64 }],
            };
        }

        /// <summary>
        /// Fills the sheet once at the start, so it is not empty until the first press.
        /// </summary>
        protected override void OnStart() => Show();

        private void Show()
        {
            (_data.ToDay, _data.Count) = ((int)_toDay.Current, (int)_count.Current);
            // Toggle index 1, for example, sets missions that are Clear. This comes before the
            // singleton is read below, which would otherwise yield the missions of the last press.
            TearoffMissionDebug.Instance.SetMission(_data.ToDay, _states[_status.GetActiveToggleIndex()], _data.Count);
            // The pattern matches only a list with at least one entry; with none, the sheet keeps
            // what it had.
            if (MissionDataSingleton.TearOffDatas is [var made, ..])
                _sheet.Init(made);
        }
    }
}
