namespace Qel.Client.App;

/// <summary>The ways to the player's missions.</summary>
public sealed partial class LeagueManager
{
    /// <summary>Tells how many rewards wait there. Events wait until the player knows the game.</summary>
    public void UpdateMissionButton()
    {
        _missions.Invites = _missions.Badge.SetCount(
            CommonBatch.Type.Special, CommonBatch.Notation.Number, MissionDataSingleton.GettableRewardNumNormalOrNice);
        _missions.IsLocked = !TutorialManager.IsFinishedAllGym();
        _specialMissions.Init();
        _specialMissions.IsShown &= TutorialManager.IsFinished() && TutorialManager.IsFinishedAllGym();
    }

    /// <summary>Tells how the lesson has ended that was just played.</summary>
    /// <param name="callback">Hears whether the player goes on to the next one.</param>
    public IEnumerator ShowGymResult(Action<bool> callback) => GymInfo.ShowGymResult(callback);

    /// <summary>With the last lesson the way to them goes, and the missions open.</summary>
    public void ChangeGymMode(bool gym)
    {
        UnlockService.ChangeGymMode(gym);
        UpdateMissionButton();
        InitInformationButton();
    }

    /// <summary>One mission dialog at a time is enough.</summary>
    public void MissionButtonEnable(bool isEnabled) => _missions.Interactable = _specialMissions.Interactable = isEnabled;

    public void ShowMissionDialog()
    {
        if (!CheckInput())
            return;

        if (TutorialManager.IsFinishedAllGym())
        {
            OpenMissions(new Dialog.Element<MissionDialogMain>(MstMessageEnum.Mission, () => new MissionDialogMain())
            {
                ContentsInit = contents => contents.Init(),
            });
            return;
        }

        Audio.Se.Play(Audio.SeConstants.se_cannot);
        ModelessManager.ShowMessage(MstMessageEnum.MissionWarning);
    }

    /// <summary>Those of events and sheets.</summary>
    public void ShowSpecialMissionDialog()
    {
        if (!CheckInput())
            return;

        OpenMissions(new Dialog.Element<SpecialMissionDialogMain>(
            MstMessageEnum.SpecialMission, () => new SpecialMissionDialogMain())
        {
            ContentsInit = contents => contents.Init(),
        });
    }

    /// <summary>What has come of a lesson is still to be shown.</summary>
    private void InitGymButton()
    {
        if (!TutorialManager.IsGym)
            TutorialManager.UpdateClearedGymData();
        GymInfo.InitGymInfo();
        UnlockService.SetGymMode(TutorialManager.IsFinished() && !TutorialManager.IsFinishedAllGym());
    }

    private void OpenMissions(Dialog.Element window)
    {
        MissionButtonEnable(false);
        DialogManager.OpenModeless(window, onEndProcess: () => MissionButtonEnable(true));
    }
}
