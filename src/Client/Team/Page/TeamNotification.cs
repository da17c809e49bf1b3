namespace Qel.Client.App;

public static class TeamNotification
{
    /// <summary>Reminds members of their team's craft machine as soon as it takes cards again.</summary>
    public static void ScheduleCraftMachine()
    {
        if (UserDataSingleton.Instance.userData.IsJoinTeam)
        {
            Notification.Schedule(
                Notification.Type.CraftMachine,
                AppTimeUtil.GetNextCraftMachineResetTime(TimeUtil.ServerTime),
                Message.Get(MstMessageEnum.LocalCraftMachine));
        }
    }
}
