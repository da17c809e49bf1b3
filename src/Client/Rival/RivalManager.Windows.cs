namespace Qel.Client.App;

/// <summary>Explains the league.</summary>
public sealed partial class RivalManager
{
    public void OnClickInfo() => ShowInfo(RivalInfoDialogRenew.Tab.Base, needMyRank: false, showHowTo: true);

    public void OnClickInfoActiveCheck() => ShowInfo(RivalInfoDialogRenew.Tab.Base, needMyRank: false, showHowTo: false);

    public void OnClickRankingRewardArena() => ShowInfo(RivalInfoDialogRenew.Tab.Arena, needMyRank: true, showHowTo: false);

    public void OnClickRankingRewardSeason() => ShowInfo(RivalInfoDialogRenew.Tab.Season, needMyRank: true, showHowTo: false);

    /// <summary>While one enters, the page explains itself.</summary>
    private void OpenInfo()
    {
        if (_state.Current == RivalState.State.ActiveCheck)
            OnClickInfoActiveCheck();
        else
            OnClickInfo();
    }

    /// <summary>Nothing opens where no season is known.</summary>
    private void ShowInfo(RivalInfoDialogRenew.Tab tab, bool needMyRank, bool showHowTo)
    {
        if (_state.GetInitInfoDialog(tab, needMyRank, showHowTo) is { } param)
        {
            DialogManager.OpenModeless(
                new Dialog.Element<RivalInfoDialogRenew>(MstMessageEnum.RivalReague, () => new RivalInfoDialogRenew()) { ContentsInit = contents => contents.Init(param) },
                templateType: DialogManager.DialogTemplateType.Rival);
        }
    }
}
