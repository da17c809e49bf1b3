namespace Qel.Client.App;

/// <summary>Rivals have one map at a time, and rules that go with it.</summary>
public sealed class RivalLeagueTimelineMapSelector : TimelineMapSelectorBase
{
    private readonly MapIcon _mapIcon = new(AnimatorStates.None) { Width = 150, Height = 190 };
    private readonly RivalRuleIcon[] _rivalRuleIcons = [new() { IsShown = false }, new() { IsShown = false }];

    public RivalLeagueTimelineMapSelector() =>
        Layout = new Row { Gap = 8, Align = Align.Center, Children = [_mapIcon, .. _rivalRuleIcons] };

    public override void InitSelector(IReadOnlyList<long> list)
    {
        if (list is [var map, ..])
            _mapIcon.SetIcon(map);
    }

    /// <summary>An id that is 0 or unknown leaves its place empty.</summary>
    public void InitRuleSelector(params ReadOnlySpan<long> ruleIds)
    {
        for (var i = 0; i < _rivalRuleIcons.Length; i++)
        {
            var rule = i < ruleIds.Length && ruleIds[i] != 0 ? MasterdataManager.Get<MstRivalRuleIconRecord>(ruleIds[i]) : null;
            _rivalRuleIcons[i].IsShown = rule is not null;
            if (rule is not null)
                _rivalRuleIcons[i].Init(rule);
        }
    }
}
