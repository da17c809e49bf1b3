namespace Qel.Client.App;

/// <summary>
/// The prologue: a picture book in pencil, until its colours come back. A tap completes the page, the next one turns it. What
/// the game still has to make of its content comes meanwhile.
/// </summary>
public sealed partial class TutorialStorySequence : Component, IStateOwner<TutorialStorySequence.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Story);
    private SkipPlayableBehaviour? _behaviour;

    /// <summary>The first page lies open, and nobody asks whether to skip all this.</summary>
    private bool _isRunning;

    public enum State
    {
        Story,
    }

    /// <summary>A page is on.</summary>
    public void SkipPage(SkipPlayableBehaviour behaviour) => _behaviour = behaviour;

    public void OnSkip()
    {
        if (_behaviour is not { } page)
            return;

        _page.Touch = Input.PointerPosition;
        if (page.Skip)
        {
            if (page.WaitSkip)
                Audio.Se.Play(Audio.SeConstants.se_page_turn_01);
            page.WaitSkip = false;
        }

        page.Skip = true;
    }

    protected override void OnStart()
    {
        LoadPictures();
        StartRoutine(Open());
    }

    protected override void OnUpdate()
    {
        if (_isRunning)
            _stateMachine.Update();
        _tapToNext.IsShown = _behaviour is { Skip: true, WaitSkip: true };
    }

    protected override void OnDestroyed()
    {
        ReleasePictures();
        if (!TutorialGuide.Exists)
            return;

        TutorialManager.EnableSkipButton(false);
        TutorialManager.SkipAction = null;
    }

    /// <summary>The title, if there was one, turns over and uncovers the first page.</summary>
    private IEnumerator Open()
    {
        yield return Wait.Until(() => _pictures.Count > 0 || _loads.TrueForAll(load => load.IsDone || load.IsError));
        if (Components.Find<BookTable>() is { } table)
        {
            Audio.Se.Play(Audio.SeConstants.se_page_turn_02);
            yield return table.StartRoutine(table.TurnAway(() => _page.IsShown = true));
            table.Leave();
        }

        _page.IsShown = true;
        Selection.Select(_cover.SceneObject);
        TutorialManager.SkipAction = () => StartRoutine(Skip());
        TutorialManager.EnableSkipButton(true);
        Run(true);
    }

    private IEnumerator Story()
    {
        Audio.Bgm.Play(Audio.BgmConstants.bgm_prologue);
        yield return DataManager.Instance.SendTutorialComplete(TutorialStep.ComicView, skip: false);
        yield return Wait.Until(() => _colorTimingObject.IsActive);
        TutorialManager.EnableSkipButton(false);
        Audio.Bgm.Stop();
        Audio.Se.Play(Audio.SeConstants.se_tutorial_color);
        yield return Wait.Until(() => !_director.IsPlaying);
        yield return GoHome(isSkipped: false);
    }

    /// <summary>Asks whether to skip the story, which stands still meanwhile, and for good after a yes.</summary>
    private IEnumerator Skip()
    {
        if (!_isRunning || _colorTimingObject.IsActive)
            yield break;

        Run(false);
        var isWanted = false;
        yield return TutorialManager.AskToSkip(MstMessageEnum.TutorialStorySkip, isSure => isWanted = isSure);
        if (isWanted)
            yield return GoHome(isSkipped: true);
        else
            Run(true);
    }

    private void Run(bool isRunning)
    {
        _isRunning = isRunning;
        if (isRunning)
            _director.Play();
        else
            _director.Pause();
    }

    private IEnumerator GoHome(bool isSkipped)
    {
        Connecting.Instance.SetTouchBlock(true, this);
        yield return DataManager.Instance.SendTutorialComplete(TutorialStep.Donu, isSkipped);
        yield return DataManager.Instance.SendTutorialComplete(TutorialStep.DemoBattleEnd, skip: false);
        SequenceManager.Instance.LoadHome();
        Connecting.Instance.SetTouchBlock(false, this);
    }
}
