namespace Qel.Client.App;

/// <summary>Reads the record of whoever plays.</summary>
public sealed class UserDataSingleton : Singleton<UserDataSingleton>
{
    public UserDataMediator userData { get; } = new(new UserData());

    /// <summary>Reads the record that the game has now. That happens by itself whenever the game gets another one.</summary>
    public void Recreate() => userData.SetUserData(DataManager.Instance.User ?? new UserData());
}
