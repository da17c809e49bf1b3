/*
 * Shows an event's head line: league and remaining time on the left, wins, map, rules and an info
 * button on the right. The constructor only builds the layout; Init then fills it from the
 * parameters, the season's master row and TriArenaManager. Nothing here counts time down or
 * follows the wins, so a caller passes later changes through SetTime and SetTotalWinCnt. Init also
 * copies the event's map and rules into ProtocolHome.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What the event is about: league, wins so far, map and rules.</summary>
public sealed class TriArenaTop : QelElement
{
    /// <summary>
    /// Scales the icon and, separately, the panel that holds its place in the row: 150 by 190
    /// becomes 78 by 98.8, which fits the height of 114. Both uses must change together.
    /// </summary>
    private const float MapScale = 0.52f;

    private readonly Label _txtTotalWinCnt = new()
    {
        Font = Fonts.Display with { Color = Inks.Gold },
        Width = 74, Height = 60, Fit = (20, 48), Alignment = Anchor.MiddleLeft,
    };
    private readonly Label _txtCurLeague = new()
    {
        Font = Fonts.Label, Width = 250, Height = 34, Fit = (15, 26), Alignment = Anchor.MiddleLeft,
    };
    private readonly Label _time = new() { Font = Fonts.Tag, Width = 216, Height = 28, Fit = (15, 21), Alignment = Anchor.MiddleLeft };
    private readonly RivalRuleButton _ruleBtnMain = new();
    private readonly RivalRuleButton _ruleBtnSub = new();
    private readonly CommonMapIcon _mapIcon = new() { EnableSelect = false, ShowsName = false, Transform = { LocalScale = new(MapScale) } };
    /// <summary>
    /// Read by the info button when it is pressed, not when it is built, so the button explains the
    /// event of the latest Init.
    /// </summary>
    private long _curSeasonId;

    /// <param name="showInfo">Explains an event.</param>
    public TriArenaTop(Action<long> showInfo)
    {
        (Width, Height) = (650, 114);
        Children =
        [
            new Image(Art.Cloth) { Stretch = 0, IsTarget = true },
            new Column
            {
                Anchor = Anchor.MiddleLeft, X = 22, Gap = 4,
                Children =
                [
                    _txtCurLeague,
                    new Row
                    {
                        Gap = 8, Height = 28, Align = Align.Center,
                        Children = [new Image(Art.IconClock) { Width = 28, Height = 28 }, _time],
                    },
                ],
            },
            new Row
            {
                Anchor = Anchor.MiddleRight, X = -14, Gap = 8, Align = Align.Center,
                Children =
                [
                    new Image(Art.IconStar) { Width = 54, Height = 54 }, _txtTotalWinCnt,
                    new Panel { Width = 150 * MapScale, Height = 190 * MapScale, Children = [_mapIcon] }, _ruleBtnMain, _ruleBtnSub,
                    new OvButton(Art.IconInfo, ButtonLook.RoundMilk, () => showInfo(_curSeasonId))
                    {
                        Width = 52, Height = 52, Se = OvButton.SeType.Info01,
                    },
                ],
            },
        ];
    }

    public void Init(TriArenaTotalReward.InitParam param)
    {
        _curSeasonId = param.SeasonId;
        // Without a master row for the id, the map, the rules and ProtocolHome stay as they were,
        // while the wins, time and league below are still set.
        if (MasterdataManager.Get<MstTriBaseRecord>(param.SeasonId) is { } season)
        {
            InitRuleMapIcon(season.MainRuleIconId, season.SubRuleIconId, season.StageId);
            var home = ProtocolHome.Instance;
            home.RivalMapId = season.StageId;
            home.RivalMainRuleId = season.MainRuleIconId;
            home.RivalSubRuleId = season.SubRuleIconId;
        }

        SetTotalWinCnt(param.TotalWinCnt);
        SetTime(TriArenaManager.Instance.GetCurrentEventStateString());
        // A league without a master row gets the general league title; its colour still comes from
        // the id.
        _txtCurLeague.Text = MasterdataManager.Get<MstLeagueIdRecord>((long)param.MastersLeagueId) is { } league
            ? league.GetName() + Message.Get(MstMessageEnum.League) : Message.Get(MstMessageEnum.MastersLeagueTitle);
        _txtCurLeague.Color = TriArenaColorManager.GetMastersTextColor(param.MastersLeagueId);
    }

    /// <summary>A rule that is 0 has no place.</summary>
    public void InitRuleMapIcon(long ruleMain, long ruleSub, long mapId)
    {
        foreach (var (button, rule) in new[] { (_ruleBtnMain, ruleMain), (_ruleBtnSub, ruleSub) })
        {
            button.IsShown = rule != 0;
            // Also runs for a hidden button, which then gets rule 0.
            button.SetRule(rule);
        }

        _mapIcon.SetIcon(mapId, isRandom: false, selectCallback: null);
    }

    public void SetTotalWinCnt(long winCnt) => _txtTotalWinCnt.Text = winCnt.ToString(CultureInfo.InvariantCulture);

    public void SetTime(string text) => _time.Text = text;
}
