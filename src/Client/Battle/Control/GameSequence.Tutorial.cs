/*
 * Runs a battle under the control of a lesson's script. Each frame updates the script and then the
 * same battle logic as an ordinary battle, until the script ends or the player has confirmed that
 * he wants to skip. Leaving the state removes the skip button and stores the result; the end
 * routine then reports the step and chooses between the result screen and home. The skip button
 * borrows shared settings of TutorialManager, which are put back when it is hidden.
 */
namespace Qel.Client.App;

/// <summary>A battle that is a lesson: its script decides when it is over.</summary>
public sealed partial class GameSequence
{
    /// <summary>
    /// Where the skip button stood before the lesson moved it. Null means that there is nothing to
    /// put back.
    /// </summary>
    private Vector3? _skipButtonPosition;
    /// <summary>
    /// The player has confirmed the skip. This ends the battle state, marks the report as skipped
    /// and leads home without a result.
    /// </summary>
    private bool _isBackToHome;
    private bool _isAsking;

    private static BattleTutorialManager Tutorial => BattleTutorialManager.Instance;

    /// <summary>
    /// Sends nothing for TutorialStep.Invalid, so callers can pass on whatever step they were
    /// given.
    /// </summary>
    private static IEnumerator Report(TutorialStep step, bool isSkipped)
    {
        if (step != TutorialStep.Invalid)
            yield return DataManager.Instance.SendTutorialComplete(step, isSkipped);
    }

    private void EnterBattleTutorial()
    {
        BeginBattle();
        if (!TutorialManager.IsGym)
            ShowSkipButton();
    }

    private void UpdateBattleTutorial()
    {
        if (GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None)
        {
            _stateMachine.Next(State.Error);
            return;
        }

        // The script waits while the question is open; the battle is still driven each frame and
        // stands still through Pause.
        if (!_isAsking)
            Tutorial.TutorialUpdate();
        DriveBattle();
        if (_isBackToHome || (Tutorial.IsEnd() && !GameManager.Instance.ExistDeadTower()))
            _stateMachine.Next(State.BattleTutorialEnd);
    }

    private void ExitBattleTutorial()
    {
        HideSkipButton();
        ExitBattle();
        TutorialManager.BattleTutorialResult = BattleLogicManager.Instance.BattleResult;
    }

    private IEnumerator UpdateBattleTutorialEnd()
    {
        yield return Report(BattleTutorialManager.GetNextTutorialStep(Tutorial.TutorialIndex), _isBackToHome);
        // A skipped or scripted end can come before the logic has a result, and then there is no
        // end to present.
        if (BattleLogicManager.Instance.IsEnd)
            yield return EndPresentation();
        // Who has skipped the battle has no result.
        if (!_isBackToHome && Tutorial.InitParam is null or { BattleResult: true })
            _stateMachine.Next(State.Result);
        else
            SequenceManager.Instance.LoadHome();
    }

    /// <summary>The very first battle leads on into its story.</summary>
    private static IEnumerator EndPresentation()
    {
        if (Tutorial.TutorialIndex != MstBtltutInitparamEnum.STEP0_BATTLE)
            return BattleUiManager.Instance.BattleEnd();

        BattleUiManager.Instance.BattleEndUI();
        // An empty routine, so the caller can yield on it as on the other one and goes straight
        // on.
        return Enumerable.Empty<object>().GetEnumerator();
    }

    /// <summary>
    /// Continues the lesson on the result screen. The battle state no longer updates the script by
    /// then, so this loop does it once a frame until the script ends.
    /// </summary>
    private static IEnumerator ExplainResult()
    {
        if (!BattleTutorialManager.IsPlaying() || Tutorial.InitParam is not { BattleResult: true })
            yield break;

        Tutorial.InitResult();
        while (!Tutorial.IsEnd())
        {
            Tutorial.TutorialUpdate();
            yield return null;
        }
    }

    /// <summary>It stands where other battles have their menu.</summary>
    private void ShowSkipButton()
    {
        _skipButtonPosition = TutorialManager.SkipButtonPosition;
        var menuButton = BattleUiManager.Instance.GetCamera().WorldToScreen(Tutorial.RtMenuButton.Position);
        TutorialManager.SkipButtonPosition = menuButton with { Z = 0 };
        TutorialManager.SkipAction = () => StartRoutine(Skip());
        TutorialManager.EnableSkipButton(true);
    }

    /// <summary>Its question goes with it.</summary>
    private void HideSkipButton()
    {
        // Makes a second call harmless: Skip, the state's exit and the leaving of the scene can
        // each come here.
        if (_skipButtonPosition is not { } place)
            return;

        TutorialManager.EnableSkipButton(false);
        TutorialManager.SkipAction = null;
        TutorialManager.SkipButtonPosition = place;
        _skipButtonPosition = null;
        DialogManager.ForceCloseAll();
    }

    /// <summary>Battle and lesson stand still behind the question.</summary>
    private IEnumerator Skip()
    {
        // Kept so that a "no" gives back the pause that the lesson may have set itself.
        var wasPaused = GameManager.Instance.Pause;
        _isAsking = GameManager.Instance.Pause = true;
        yield return TutorialManager.AskToSkip(MstMessageEnum.TutorialSkip, isSure => _isBackToHome = isSure);
        (_isAsking, GameManager.Instance.Pause) = (false, wasPaused);
        if (!_isBackToHome)
            yield break;

        // Hidden at once, before the next update sees the flag and leaves the state.
        HideSkipButton();
        Tutorial.ForceEnd();
    }

    /// <summary>Nothing of the lesson outlives the scene.</summary>
    private void LeaveTutorial()
    {
        if (DramaManager.Exists)
            DramaManager.Instance.Stop();
        // When the game closes, the overlays may be gone already.
        if (!TutorialGuide.Exists || !DialogManager.Exists)
            return;

        HideSkipButton();
        TutorialManager.DisableTouchBlock(immediate: true);
    }
}
