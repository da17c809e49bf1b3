using Qel.Client.AssetBundle;
using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>
/// How far the player has come with his first steps, and what may be offered to him therefore. It lives as long as the
/// app does; what it shows on the screen stands in the folder of the same name under App.
/// </summary>
public sealed partial class TutorialManager : SingletonBehaviour<TutorialManager>
{
    private readonly TutorialAssetList _tutorialAssetList = new();

    /// <summary>The server's value. Until its first reply the game's start says whether the player knows the game.</summary>
    public static TutorialStep Step { get; set; }

    /// <summary>He has got through in this run, and home greets him accordingly.</summary>
    public static bool IsFinishedNow { get; set; }

    /// <summary>The scripted battle that the next battle is; <see cref="MstBtltutInitparamEnum.INVALID"/> for a usual one.</summary>
    public static MstBtltutInitparamEnum BattleTutorialIndex { get; set; }

    /// <summary>How the last scripted battle has ended.</summary>
    public static BATTLE_RESULT BattleTutorialResult { get; set; }

    public static bool IsFinished() => Step == TutorialStep.Complete;

    public static void SetTutorialIndexFromStep() => BattleTutorialIndex = Step switch
    {
        >= TutorialStep.Init and <= TutorialStep.DemoBattleStart => MstBtltutInitparamEnum.STEP0_BATTLE,
        > TutorialStep.Battle2 => MstBtltutInitparamEnum.INVALID,
        _ => MstBtltutInitparamEnum.STEP1_BATTLE,
    };

    /// <summary>How many bytes have to come from the content server.</summary>
    public static long CalcDownloadSize() => Instance._tutorialAssetList.CalcTutorialDownloadSize();

    /// <summary>They come in the background, whatever scene is played.</summary>
    public static void StartDownload()
    {
        AssetBundleManager.Instance.AutoSaveHash = false;
        Instance.StartRoutine(Instance._tutorialAssetList.StartDownload());
        Instance.StartRoutine(Instance._tutorialAssetList.StartSave());
    }

    /// <summary>Ends when nothing is on its way any more.</summary>
    public static IEnumerator StopDownload()
    {
        AssetBundleManager.Instance.AutoSaveHash = true;
        Instance.StopAllRoutines();
        foreach (var request in Http2Manager.Instance.Requests)
            request.Param?.Abort();
        yield return Wait.Until(() => !Http2Manager.Instance.IsLoading);
    }

    public static bool IsTutorialDownloadFinished() => Instance._tutorialAssetList.TutoriaDownloadFinished;

    /// <summary>The opponent of the first battles. He plays with the player's own decks.</summary>
    public static UserData GetDummyRival() => new()
    {
        DisplayData = new DisplayData
        {
            UserName = Words.Of("フェルト"), Message = Words.Of("よろしくおねがいします！"), Level = 1, LeagueId = 1, TitleId = 41001, IconId = 10001,
        },
        Deckes = DataManager.Instance.User?.Deckes,
    };

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        ResetFlag();
    }
}
