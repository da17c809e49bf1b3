/*
 * Shows one raid mission with its text and reward, and over them either a lock with the time left
 * or a check mark. Initialize compares the opening time with the server's clock and calls
 * SetOpenTime only for a mission that is still closed. The grid hands a row new missions by index,
 * so Initialize sets each of these switches both ways and leaves none from the mission before.
 */
using System.Globalization;
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>A mission of a raid. Some open only later.</summary>
public sealed class TeamRaidMissionListItem : QelElement
{
    private readonly Image _emblem = new() { Width = 70, Height = 70, PreserveAspect = true };
    private readonly Label _description = new()
    {
        Font = Fonts.Strong, Grow = 1, Height = 60, Fit = (15, 23), Wraps = true, Alignment = Anchor.MiddleLeft,
    };
    private readonly MissionReward _reward = new();
    private readonly Image _clearRoot = new(Art.IconCheck)
    {
        Anchor = Anchor.MiddleRight, X = -18, Width = 74, Height = 74, Color = Inks.Leaf,
    };
    private readonly Panel _offRoot;
    private readonly Label _openNumber = new() { Font = Fonts.Title };
    private readonly Label _openUnit = new() { Font = Fonts.Tag };

    public TeamRaidMissionListItem()
    {
        Height = 104;
        _offRoot = new Panel
        {
            Stretch = 0,
            Children =
            [
                new Image(Art.NightTag) { Stretch = 0 },
                new Row
                {
                    Stretch = new Border(16, 4), Gap = 8, Pack = Align.Center, Align = Align.Center,
                    Children = [new Image(Art.IconLock) { Width = 44, Height = 44 }, _openNumber, _openUnit],
                },
            ],
        };
        Children =
        [
            new Image(Art.Slip) { Stretch = 0 },
            new Row { Stretch = new Border(18, 8, 110, 8), Gap = 8, Align = Align.Center, Children = [_emblem, _description, _reward] },
            _clearRoot, _offRoot,
        ];
    }

    public void Initialize(MissionData mission)
    {
        _emblem.Reveal(RaidStamina.Sign("MissionEmblem_Raid01"));
        var record = MasterdataManager.Get<MstSubjugationMissionRecord>(mission.MissionId);
        _description.Text = MasterdataLocalizer.Localize(record?.Name) ?? "";
        _reward.IsShown = record is not null;
        if (record is not null)
            _reward.Show((int)record.ItemType, record.ItemId, record.ItemCount);
        // Without a record the default time, in the year 1, is used. The difference is then far
        // below zero, so the mission counts as open and shows no lock.
        var rest = (record?.OpenTime.InUtc() ?? default) - TimeUtil.ServerTime;
        _offRoot.IsShown = rest > TimeSpan.Zero;
        // Lock and check mark exclude each other: a mission that hasn't opened shows the lock even
        // if its status is Clear.
        _clearRoot.IsShown = rest <= TimeSpan.Zero && mission.ClearStatus == SubjugationMissionClearStatus.Clear;
        if (_offRoot.IsShown)
            SetOpenTime(rest);
    }

    /// <summary>Says how long the mission stays closed.</summary>
    public void SetOpenTime(TimeSpan span)
    {
        // Takes the largest unit that isn't zero and drops the rest: 1 day 5 hours gives 1 in
        // days, 23 hours 50 minutes gives 23 in hours. Under a minute the minutes are 0, which Max
        // raises to 1, so a closed mission never reads 0.
        var (number, unit) = span switch
        {
            { Days: >= 1 } => (span.Days, MstMessageEnum.Days),
            { Hours: >= 1 } => (span.Hours, MstMessageEnum.Hours),
            _ => (Math.Max(1, span.Minutes), MstMessageEnum.Minutes),
        };
        _openNumber.Text = number.ToString(CultureInfo.InvariantCulture);
        // The unit goes in after Words.Of has given its text, so {0} may stand wherever that text
        // puts it.
        _openUnit.Text = Words.Of("{0}で解放").Replace("{0}", $"<color=#F8A100>{Message.Get(unit)}</color>", StringComparison.Ordinal);
    }
}
