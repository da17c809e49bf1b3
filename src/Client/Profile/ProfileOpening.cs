/*
 * Brings the player's own profile and those of others into one modeless dialog. The own one opens
 * at once from the local user data and can be edited. For another player a routine first asks the
 * server by user id, and the dialog opens read-only once a profile with a deck has come back. Both
 * ways end in Open, which hands player, deck settings and edit right to the dialog's contents.
 */
namespace Qel.Client.App;

/// <summary>Opens a player's profile, from wherever he is met.</summary>
public static class ProfileOpening
{
    extension(HomeDialogManager home)
    {
        /// <summary>The player's own, which he can change there.</summary>
        public void ShowUserInfoDialog() =>
            Open(UserDataSingleton.Instance.userData, new() { Cost = true, Saturation = false, ExpGauge = false }, canEdit: true);

        /// <summary>That of somebody else, of whom only the id needs to be known.</summary>
        public void ShowUserInfoDialog(UserData userData) => home.StartRoutine(GetOtherProfile(userData));

        /// <summary>The same.</summary>
        public void ShowUserInfoDialog(long userId) => home.ShowUserInfoDialog(new UserData { DisplayData = new() { UserId = userId } });
    }

    private static IEnumerator GetOtherProfile(UserData userData)
    {
        // The callback fills this while the routine waits on the call, so it is read only after
        // the yield.
        DisplayData? profile = null;
        var call = DataManager.Instance.GetOtherProfile(userData.DisplayData?.UserId ?? 0, found => profile = found);
        yield return call;
        // No reply ends the routine without a message from here; a reply that lacks the profile or
        // its deck gets one below.
        if (call.Reply is null)
            yield break;

        if (profile is not { DeckData: not null })
        {
            yield return DialogManager.Tell(MstMessageEnum.Message_00109, MstMessageEnum.Message_00110, DialogManager.DialogType.System);
            yield break;
        }

        // Writes into the caller's object: the display data that may have held just an id becomes
        // the full profile, which the mediator then wraps.
        userData.DisplayData = profile;
        var config = new DeckViewController.Config
        {
            Cost = false, Saturation = false, ExpGauge = false, Deck = profile.DeckData, LeagueId = profile.LeagueId,
        };
        Open(new UserDataMediator(userData), config, canEdit: false);
    }

    private static void Open(UserDataMediator player, DeckViewController.Config config, bool canEdit) => DialogManager.OpenModeless(
        new Dialog.Element<ProfileDialogMain>(MstMessageEnum.Message_00115, () => new ProfileDialogMain())
        {
            ContentsInit = contents =>
            {
                contents.Init(player, config, canEdit);
                if (player.IsMyself)
                    TutorialManager.ShowPicture(TutorialManager.Picture.Profile);
            },
        });
}
