using Qel.Client.Native;

namespace Qel.Client.App;

/// <summary>What the server has said about the player.</summary>
public sealed partial class DataManager : SingletonBehaviour<DataManager>
{
    /// <summary>The player's record.</summary>
    public UserData? User { get; set; }

    /// <summary>The server's time at the last login.</summary>
    public DateTimeOffset LastLoginTime { get; private set; }

    /// <summary>The player has bet on the battle that he watches.</summary>
    public bool IsBetted { get; set; }

    /// <summary>Says how the game's files are written; comes before the first of them.</summary>
    public static void Initialize() => (Serializer.Cryptor, Serializer.Validator) = (new OvCryptor(), new DefaultValidator());

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        if (!MasterdataManager.InstanceOrNull.IsAlive())
            SceneObject.Add<MasterdataManager>();
        MasterdataAccessor.Instance.InitializeLoader();
        MasterdataLocalizer.Instance = new LocalizeText.Localizer();
        MasterdataManager.Instance.LoadCache();
    }

    protected override void OnSingletonDestroy() => Config.Prefs.Save();
}
