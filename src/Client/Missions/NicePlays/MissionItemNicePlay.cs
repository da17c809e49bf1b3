/*
 * Shows one card as a row: its picture, a star and a goal for each value of
 * MstNiceplaySettingnumEnum. The grid of NicePlayMissionList fills rows through Init, which can
 * run again with another card, so all that depends on the card is set anew there. The picture's
 * button and the goals' OnClickReceive both lead to ShowCardInfo. When that window closes,
 * OnCloseUnitinfo lets the list refresh its rows.
 */
namespace Qel.Client.App;

/// <summary>A card with its goals. Rewards are claimed in the window about the card, which it opens.</summary>
public sealed class MissionItemNicePlay : QelElement
{
    private const float Tall = 124;

    /// <summary>Cards that the player doesn't have stand in the dark.</summary>
    private static readonly Color _disable = new(0.298f, 0.298f, 0.298f);

    private readonly Image _back = new(Art.Slip) { IsTarget = true };
    private readonly Image _whole = new() { Stretch = 4, PreserveAspect = true, Enabled = false };
    private readonly Image _emblem = new(Art.IconStarWhite) { Anchor = Anchor.UpperLeft, X = -8, Y = 8, Width = 34, Height = 34 };
    private readonly NiceplayMissionData[] _missions;
    private LoadState<object>? _iconLoader;
    private MstCardRecord? _card;

    public MissionItemNicePlay()
    {
        // Goals stand in the order of GetValues. Init pairs them with the same call by position,
        // so both must keep one order.
        _missions = [.. Enum.GetValues<MstNiceplaySettingnumEnum>().Select(MakeGoal)];
        (Height, With) = (Tall, [_back]);
        Layout = new Row
        {
            Padding = new Border(16, 8, 18, 10), Gap = 16, Align = Align.Center,
            Children =
            [
                new Panel
                {
                    Width = 100, Height = 100,
                    With = [new Image(Art.Hollow) { IsTarget = true }, new OvButton(ShowCardInfo) { Se = OvButton.SeType.Tap }],
                    Children = [_whole, _emblem],
                },
                .. _missions,
            ],
        };
    }

    /// <summary>The window about the card has closed.</summary>
    public event Action? OnCloseUnitinfo;

    public void Init(MstCardRecord card)
    {
        _card = card;
        ShowPicture(card);
        foreach (var (goal, setting) in _missions.Zip(Enum.GetValues<MstNiceplaySettingnumEnum>()))
            goal.Show(card, NicePlayGoal.Of(card, setting), Message.Get(MstMessageEnum.Detail));
        // Goal is read only after Show has run for this card. One claimable goal is enough for the
        // green slip and one reached goal for the gold star; a null Goal counts for neither.
        _back.Sprite = _missions.Any(goal => goal.Goal is { IsClaimable: true }) ? Art.SlipGreen : Art.Slip;
        _emblem.Color = _missions.Any(goal => goal.Goal is { IsReached: true }) ? Inks.Gold : Inks.Stone;
    }

    private NiceplayMissionData MakeGoal(MstNiceplaySettingnumEnum setting)
    {
        var goal = new NiceplayMissionData(isNamed: true) { Grow = 1 };
        goal.OnClickReceive += ShowCardInfo;
        return goal;
    }

    private void ShowPicture(MstCardRecord card)
    {
        // Without the cancel, a picture still loading for the row's former card could arrive late
        // and replace this card's. The image is switched off meanwhile so that the former face
        // doesn't stay beside the new goals.
        _iconLoader?.Cancel();
        _whole.Enabled = false;
        _whole.Color = CardCalcurator.IsOwned(card) ? Color.White : _disable;
        _iconLoader = SpriteManager.GetCardFace(card.ImageName ?? "", card.CardType, _whole.Reveal);
    }

    private void ShowCardInfo()
    {
        // Until the first Init there is no card, and a tap does nothing.
        if (_card is not null)
        {
            // The handlers are taken at the moment of the tap: one added while the window is open
            // isn't called, and with none the callback is null.
            HomeDialogManager.Instance.ShowUnitInfoDialog(
                _card.Id, enableLevelUp: false, closeCallback: OnCloseUnitinfo,
                firstPage: (int)UnitInfoDialog.TabList.Niceplay);
        }
    }
}
