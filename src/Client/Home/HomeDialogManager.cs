namespace Qel.Client.App;

/// <summary>Opens the windows that home shares with other screens.</summary>
public sealed class HomeDialogManager : SingletonBehaviour<HomeDialogManager>
{
    /// <summary>The player has fallen into that league.</summary>
    public IEnumerator ShowRankDownDialog(long rankId) =>
        DialogManager.OpenModal(new Dialog.Element<LeagueDialogRankDown>(MstMessageEnum.Message_00108, () => new LeagueDialogRankDown())
        {
            ContentsInit = contents => contents.Init(rankId),
        });
}
