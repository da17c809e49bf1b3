/*
 * Shows the player's final places in his group and in the league after a season. The constructor
 * lays out the window, and Init writes the two places, picks the colour behind the arena and
 * stores when the next entry begins. OnUpdate then waits for that time and has the manager kick
 * the player out. Emblem, arena name and date come from components attached to their elements, so
 * Init passes nothing to them.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>How the last season has ended for the player, until the next one can be entered.</summary>
public sealed class RivalResult : QelElement
{
    /// <summary>
    /// After a kick-out the next one is put off by this much, or OnUpdate would ask again in each
    /// frame.
    /// </summary>
    private static readonly TimeSpan _once = TimeSpan.FromDays(10);

    private readonly Label _arenaRank = MakePlace(84);
    private readonly MastersSetting _mastersSetting = new(MakePlace(50));
    private readonly Column _objNoArenaInfo;
    private readonly Image _bg;
    /// <summary>
    /// Until Init has run, this value can't be passed, so the page doesn't close itself.
    /// </summary>
    private DateTimeOffset _nextActiveCheck = DateTimeOffset.MaxValue;

    public RivalResult()
    {
        (Width, Height) = (560, 500);
        _bg = new Image(Art.Slip)
        {
            Width = 490, Height = 132,
            Children = [new Row
            {
                Stretch = new Border(20, 6, 20, 10), Gap = 16, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    new Image { Width = 110, Height = 110, With = [new RivalEmblem(RivalEmblem.ImageType.Full)] },
                    new Label { Font = Fonts.Title, With = [new RivalArenaName()] },
                ],
            }],
        };
        _objNoArenaInfo = new Column
        {
            Gap = 2, Align = Align.Center,
            Children =
            [
                new Words("つぎのシーズン") { Font = Fonts.Caption },
                new Label { Font = Fonts.Head, Height = 36, With = [new RivalTime(RivalTime.Time.NextCheckStart, RivalTime.Format.Date)] },
            ],
        };
        Children =
        [
            new Image(Art.WindowRival) { Stretch = 0, IsTarget = true },
            new Column
            {
                Stretch = new Border(30, 26, 30, 30), Gap = 8, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    _bg,
                    new Row { Gap = 16, Align = Align.Center, Children = [new Words("グループの順位") { Font = Fonts.Head }, _arenaRank] },
                    new Row
                    {
                        Gap = 16, Align = Align.Center,
                        Children = [new Words("グループの リーグ順位") { Font = Fonts.Head }, _mastersSetting.RankText],
                    },
                    _objNoArenaInfo,
                ],
            },
            RivalManager.MakeInfoButton(static () => RivalManager.Instance.OnClickInfo()),
        ];
    }

    /// <summary>
    /// With needCutIn the arena gets the active colour and the date of the next season is hidden;
    /// without it the colour is the inactive one and the date shows.
    /// </summary>
    public void Init(InitParam param, bool needCutIn)
    {
        (_arenaRank.Text, _mastersSetting.RankText.Text) = (Write(param.RivalRankOrder), Write(param.MastersRankOrder));
        _nextActiveCheck = param.NextActiveCheck;
        _bg.Color = RivalColorManager.Parse(needCutIn ? RivalColorManager.ActiveBGColor : RivalColorManager.NonActiveBGColor);
        _objNoArenaInfo.IsShown = !needCutIn;
    }

    /// <summary>The page asks once.</summary>
    protected override void OnUpdate()
    {
        if (TimeUtil.ServerTime <= _nextActiveCheck)
            return;

        _nextActiveCheck = TimeUtil.ServerTime + _once;
        RivalManager.Instance.KickOut();
    }

    /// <summary>
    /// Places count from 1, so 0 and negative numbers mean that there is none: 0 gives "-", 12
    /// gives "12".
    /// </summary>
    private static string Write(int order) => order < 1 ? "-" : order.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Static, because the field initializers call it before the constructor's body runs. The font
    /// is copied with another size, 84 for the group's place and 50 for the league's.
    /// </summary>
    private static Label MakePlace(float size) => new() { Font = Fonts.Display with { Size = size, Color = Inks.Gold } };

    private sealed record MastersSetting(Label RankText);

    /// <param name="RivalRankOrder">The place in the group.</param>
    /// <param name="MastersRankOrder">That in the league.</param>
    /// <param name="NextActiveCheck">When one can enter the next season.</param>
    public readonly record struct InitParam(int RivalRankOrder, int MastersRankOrder, DateTimeOffset NextActiveCheck);
}
