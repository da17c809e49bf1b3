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

    /// <summary>These cards can be had from now on. The window opens once it can show them all.</summary>
    public IEnumerator ShowCardUnlockDialog(List<long> cards)
    {
        var pictures = cards.Select(MasterdataManager.Get<MstCardRecord>).OfType<MstCardRecord>()
            .Select(card => SpriteManager.GetCardIcon(card)).ToList();
        foreach (var picture in pictures)
            yield return picture.WaitForLoading();
        Audio.Se.Play(Audio.SeConstants.se_unlock);
        var window = new Dialog.Element<CardUnlockDialog>(MstMessageEnum.LeagueCardUnlock, () => new CardUnlockDialog(cards.Count))
        {
            ContentsInit = contents => contents.Initialize(cards),
            ShowCloseButton = false, EnableCloseButton = false, EnableCloseCollision = false,
        };
        yield return DialogManager.OpenModal(window.Ok());
    }

    /// <summary>Who begins needs a name, so the window has no other way out. It proposes one.</summary>
    public IEnumerator ShowUserNameDialog() => DialogManager.OpenModal(
        new Dialog.Element<ProfileDialogUpdateString>(MstMessageEnum.SetPlayerNameTitle, () => new ProfileDialogUpdateString())
        {
            ContentsInit = static contents =>
            {
                contents.Message.Text = Message.Get(MstMessageEnum.SetPlayerName);
                contents.Init(
                    ProfileDialogUpdateString.StrType.UserName, Message.GetRandomUserName(new Random()), 1, ProfileTextRule.LongestName,
                    responseCallback: null, first: true);
            },
            ShowCloseButton = false, EnableCloseButton = false, EnableCloseCollision = false,
        }.Ok());

    /// <summary>Tells all about a card.</summary>
    /// <param name="id">The card's.</param>
    /// <param name="enableLevelUp">The player can raise it there.</param>
    /// <param name="lvUpCallback">Called after every level-up.</param>
    /// <param name="closeCallback">Called when the window has closed.</param>
    /// <param name="setLevel">Shows it at this level, if above 0.</param>
    /// <param name="firstPage">The tab that it opens with.</param>
    public void ShowUnitInfoDialog(
        long id, bool enableLevelUp, Action? lvUpCallback = null, Action? closeCallback = null, int setLevel = -1, int firstPage = 0) =>
        DialogManager.OpenModeless(
            TellAbout(enableLevelUp, lvUpCallback, contents =>
            {
                if (setLevel > 0)
                    contents.Init(id, setLevel, firstPage: firstPage);
                else
                    contents.Init(id, firstPage: firstPage);
            }),
            onEndProcess: closeCallback);

    /// <summary>The same for one that a league brings.</summary>
    public void ShowUnitInfoDialogLeague(long id) => DialogManager.OpenModeless(
        TellAbout(enableLevelUp: false, null, contents => contents.Init(id, level: 1, UnitInfoDialog.Opener.League)));

    /// <summary>The same for one of a deck that can be chosen.</summary>
    public void ShowUnitInfoDialogChoice(long id, int lv) => DialogManager.OpenModeless(
        TellAbout(enableLevelUp: false, null, contents => contents.Init(id, lv, UnitInfoDialog.Opener.Choice)));

    /// <summary>The same for a caller that waits until the player has seen it.</summary>
    public IEnumerator ShowUnitInfoDialogModal(long id, bool enableLevelUp) =>
        DialogManager.OpenModal(TellAbout(enableLevelUp, null, contents => contents.Init(id)));

    private static Dialog.Element<UnitInfoDialog> TellAbout(bool enableLevelUp, Action? lvUpCallback, Action<UnitInfoDialog> init) =>
        new("", () => new UnitInfoDialog())
        {
            ContentsInit = contents =>
            {
                contents.LevelUpAction = lvUpCallback;
                if (!enableLevelUp)
                    contents.DisableLevelUp();
                init(contents);
            },
        };
}
