using Qel.Shared.User;

namespace Qel.Client.App;

/// <summary>What the server has said about the player.</summary>
public sealed partial class DataManager : SingletonBehaviour<DataManager>
{
    /// <summary>The player's record.</summary>
    public UserData? User { get; set; }

    /// <summary>The player has bet on the battle that he watches.</summary>
    public bool IsBetted { get; set; }

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;
}
