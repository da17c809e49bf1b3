namespace Qel.Client.App;

/// <summary>Where the player goes from the title.</summary>
public sealed partial class TitleSequence
{
    /// <summary>The last step, when nothing is missing any more.</summary>
    public static IEnumerator LoadNext()
    {
        if (TutorialManager.IsFinished())
            Audio.InitAssetBundleSound();
        if (!NativeUtil.HasCameraPermission() && GameSetting.BattleView == GameSetting.BattleViewMode.AR)
            GameSetting.BattleView = GameSetting.BattleViewMode.Popup;
        SequenceManager.Instance.LoadHome();
        yield break;
    }
}
