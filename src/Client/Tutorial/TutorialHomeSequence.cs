/*
 * Runs the tour as a state machine whose routines play a story, wait for the player and report the
 * finished steps to the server. The reported step decides where a returning player starts: the
 * introduction, which ends in a battle, the part with pack and deck, or the leagues, which lead on
 * to the name. The skip button starts a routine outside the machine, so that it can go on while
 * _isHeld stops the machine. A confirmed skip goes to the battle or straight to the name, and
 * Finish ends the tour by going back to the title.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Leads a new player through home: to his first battle, and after it to a chest, his deck, the leagues and his name. Only
/// what it points at can be touched. What the player gets on the way is staged: the server has given it to him already.
/// </summary>
public sealed partial class TutorialHomeSequence : Component, IStateOwner<TutorialHomeSequence.State>
{
    /// <summary>Whoever left on the way begins the part anew that he was in.</summary>
    private readonly StateMachine<State> _stateMachine = new(TutorialManager.Step switch
    {
        TutorialStep.BattleEnd or TutorialStep.DramaStart or TutorialStep.CardPack => State.CustomizeDrama,
        TutorialStep.Customize or TutorialStep.PreName => State.LeagueDrama,
        _ => State.IntroDrama,
    });

    /// <summary>
    /// While this is set, OnUpdate does not move the state machine. Skip sets it until the question
    /// is answered; GoToBattle sets it and leaves it so.
    /// </summary>
    private bool _isHeld;

    public TutorialHomeSequence()
    {
        // Whoever comes back after that part has got all of it.
        if (TutorialManager.Step < TutorialStep.Customize)
            Stage();
    }

    public enum State
    {
        IntroDrama,
        Battle2Drama,
        CustomizeDrama,
        LeagueDrama,
        SetNameDrama,
    }

    private static DataManager Data => DataManager.Instance;

    private static LeagueManager League => LeagueManager.Instance;

    protected override void OnCreated()
    {
        // Nothing here calls the state routines directly: registering this object ties them to the
        // machine, whose states bear the same names.
        _stateMachine.SearchAndRegisterRoutine(this);
        TutorialManager.SkipAction = () => StartRoutine(Skip());
        TutorialManager.EnableSkipButton(true);
    }

    protected override void OnUpdate()
    {
        if (!_isHeld)
            _stateMachine.Update();
    }

    protected override void OnDestroyed()
    {
        // When the scene is torn down, the managers may be gone before this component, so each is
        // asked for first. The skip action holds on to this object and has to be cleared with it.
        if (TutorialGuide.Exists)
        {
            TutorialManager.SkipAction = null;
            TutorialManager.EnableSkipButton(false);
            TutorialManager.DisableTouchBlock(immediate: true);
        }

        if (Connecting.Exists)
            Connecting.Instance.SetTouchBlock(false, this);
        if (DramaManager.Exists)
            DramaManager.Instance.Stop();
    }

    /// <summary>
    /// Has no next state: the battle loads another scene, and the tour goes on in a new instance,
    /// which picks its state from the step reached.
    /// </summary>
    private IEnumerator IntroDrama()
    {
        Stage();
        yield return Data.SendTutorialComplete(TutorialStep.WorldViewStart, skip: false);
        yield return DramaManager.Instance.Play(MstTutorialDramaEnum.Step0_introduction).WaitForFinished();
        yield return Data.SendTutorialComplete(TutorialStep.WorldViewEnd, skip: false);
        GoToBattle();
    }

    private IEnumerator CustomizeDrama()
    {
        Stage();
        HomeSequence.SetDisableServiceInTutorial();
        yield return Data.SendTutorialComplete(TutorialStep.DramaStart, skip: false);
        // The pack has to stand on the page before the story starts, as OpenPack points at it at
        // the story's first stop.
        yield return WithoutTouches(SetCardPackData());
        var story = DramaManager.Instance.Play(MstTutorialDramaEnum.Step3_customize);
        yield return OpenPack(story);
        // Leaving after this report still leads back to the start of this routine, since CardPack
        // and DramaStart both choose CustomizeDrama. Only the Customize report below moves a
        // returning player on to the leagues.
        yield return Data.SendTutorialComplete(TutorialStep.CardPack, skip: false);
        yield return ChangeDeck(story);
        yield return RaiseCard(story);
        yield return story.WaitForFinished();
        yield return Data.SendTutorialComplete(TutorialStep.Customize, skip: false);
        _stateMachine.Next(State.LeagueDrama);
    }

    private IEnumerator LeagueDrama()
    {
        TutorialManager.SetTutorialIndexFromStep();
        yield return GoTo(HomeMultiSceneManager.Scene.League);
        var story = DramaManager.Instance.Play(MstTutorialDramaEnum.Step3_menu);
        yield return ShowLeagues(story);
        yield return ShowLessons(story);
        yield return story.WaitForFinished();
        _stateMachine.Next(State.SetNameDrama);
    }

    private IEnumerator SetNameDrama()
    {
        // A player who has skipped these steps hasn't reported them yet.
        yield return Data.SendTutorialComplete(TutorialStep.CardPack, skip: true);
        yield return Data.SendTutorialComplete(TutorialStep.Customize, skip: true);
        TutorialManager.SetTutorialIndexFromStep();
        TutorialManager.EnableSkipButton(false);
        DialogManager.ForceCloseAll();
        // Asks for the page again in each frame until it is the current one, since a skip can come
        // from any page and one request need not be enough.
        while (HomeMultiSceneManager.GetNowPage() != (int)HomeMultiSceneManager.Scene.League)
        {
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
            yield return null;
        }

        // A player who leaves at the name dialog comes back to LeagueDrama, not to this state, as
        // PreName is mapped there.
        yield return Data.SendTutorialComplete(TutorialStep.PreName, skip: false);
        yield return HomeDialogManager.Instance.ShowUserNameDialog();
        yield return Finish();
    }

    private static IEnumerator Finish()
    {
        var gifts = new List<ItemModel>();
        // The callback fills the list while the report is awaited; a null answer becomes an empty
        // list, and the gift window is then left out.
        var report = Data.SendTutorialComplete(TutorialStep.SetName, skip: false, items => gifts = items ?? []);
        yield return report;
        // A refused name step ends here: the player is told and goes to the title, without the
        // closing story and without IsFinishedNow.
        if (report.IsRefused)
        {
            yield return report.TellRefusal();
            TitleSequence.ReturnToTitle(autoLogin: true);
            yield break;
        }

        yield return DramaManager.Instance.Play(MstTutorialDramaEnum.Step3_setname).WaitForFinished();
        if (gifts.Count > 0)
        {
            yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
            {
                ItemList = gifts, Title = Message.Get(MstMessageEnum.ItemGet), EffectFlag = true,
            });
        }
        yield return DialogManager.Tell(MstMessageEnum.TutorialFinishTitle, MstMessageEnum.TutorialFinish);
        TutorialManager.IsFinishedNow = true;
        TitleSequence.ReturnToTitle(autoLogin: true);
    }

    private void GoToBattle()
    {
        // No further step begins while the scene closes.
        _isHeld = true;
        TutorialManager.EnableSkipButton(false);
        TutorialManager.SetTutorialIndexFromStep();
        SequenceManager.Instance.LoadGame();
    }

    /// <summary>What would be skipped stands still behind the question.</summary>
    private IEnumerator Skip()
    {
        // Ignores a second press while the question is open, and a press after the battle has
        // begun to load.
        if (_isHeld)
            yield break;

        _isHeld = true;
        yield return TutorialManager.AskToSkip(MstMessageEnum.TutorialSkip, isSure =>
        {
            // Has to be released before SkipPart, which may hold the machine again through
            // GoToBattle; the other way round, that hold would be lost.
            _isHeld = false;
            if (isSure)
                SkipPart();
        });
    }

    private void SkipPart()
    {
        DramaManager.Instance.Controller?.Stop();
        TutorialManager.DisableTouchBlock();
        Connecting.Instance.SetTouchBlock(false, this);
        // Before the battle, the report is only started and not awaited, and the scene changes at
        // once.
        if (TutorialManager.Step < TutorialStep.BattleEnd)
        {
            Data.StartSendTutorialComplete(TutorialStep.WorldViewEnd, skip: true);
            GoToBattle();
            return;
        }

        // The routine that was cut short does not reach its own tidying up, so pack, deck and
        // league page are put back here, whichever of them it had touched.
        DeleteCardPackData();
        UnlockDeck();
        ShowLeaguePage();
        _stateMachine.Next(State.SetNameDrama);
    }
}
