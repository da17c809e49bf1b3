/*
 * Opens the league's info dialog. The click handlers differ only in the first tab and two flags,
 * and all go through ShowInfo.
 */
namespace Qel.Client.App;

/// <summary>Explains the league.</summary>
public sealed partial class RivalManager
{
    public void OnClickInfo() => ShowInfo(RivalInfoDialogRenew.Tab.Base, needMyRank: false, showHowTo: true);

    public void OnClickInfoActiveCheck() => ShowInfo(RivalInfoDialogRenew.Tab.Base, needMyRank: false, showHowTo: false);

    /// <summary>
    /// The gift button on the player's row leads here, or to the season's tab when the row shows
    /// Masters.
    /// </summary>
    public void OnClickRankingRewardArena() => ShowInfo(RivalInfoDialogRenew.Tab.Arena, needMyRank: true, showHowTo: false);

    public void OnClickRankingRewardSeason() => ShowInfo(RivalInfoDialogRenew.Tab.Season, needMyRank: true, showHowTo: false);

    /// <summary>On the corner of a panel that leaves no other place for it.</summary>
    internal static OvButton MakeInfoButton(Action show) =>
        new(Art.IconInfo, ButtonLook.RoundMilk, show)
        {
            Anchor = Anchor.UpperRight, X = 12, Y = 12, Width = 60, Height = 60, Se = OvButton.SeType.Info01,
        };

    /// <summary>Nothing opens where no season is known.</summary>
    private void ShowInfo(RivalInfoDialogRenew.Tab tab, bool needMyRank, bool showHowTo)
    {
        // A null parameter means there is nothing to explain, and the tap passes silently.
        // Otherwise the dialog opens modeless, and its contents get the parameter once they are
        // made.
        if (_state.GetInitInfoDialog(tab, needMyRank, showHowTo) is { } param)
        {
            DialogManager.OpenModeless(
                new Dialog.Element<RivalInfoDialogRenew>(MstMessageEnum.RivalReague, () => new RivalInfoDialogRenew())
                {
                    ContentsInit = contents => contents.Init(param),
                },
                templateType: DialogManager.DialogTemplateType.Rival);
        }
    }
}
