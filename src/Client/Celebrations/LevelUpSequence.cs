/*
 * Runs one level-up celebration as a small state machine. OnCreated reads the play type once and
 * enters Player or Unit, OnUpdate drives the routine, and both of these routines close with End,
 * which goes back to Idle and sets the Finish flag. The two views are built up front on one
 * canvas, though a run plays just one of them.
 */
namespace Qel.Client.App;

/// <summary>The scene of a new level: it plays what <see cref="LevelUpManager"/> was asked for, and then says that it is over.</summary>
public sealed partial class LevelUpSequence : Component, IStateOwner<LevelUpSequence.State>
{
    /// <summary>In real time.</summary>
    private const float VoiceWaitTime = 0.3f;

    private readonly StateMachine<State> _stateMachine = new(State.Idle);
    private readonly LevelUpUnitView _unitView = new();
    private readonly LevelUpPlayerView _playerView = new();

    public LevelUpSequence() =>
        SceneObject.Add(new Canvas { SortingOrder = 1500, With = [new OvCanvasScaler()], Children = [_unitView, _playerView] });

    public enum State
    {
        Idle,
        Unit,
        Player,
    }

    public static IEnumerable<SceneObject> Build() => [new LevelUpSequence().SceneObject];

    protected override void OnCreated()
    {
        // The routines Idle, Player and Unit bear the names of the states, so rename both
        // together. They are registered before the first Next.
        _stateMachine.SearchAndRegisterRoutine(this);
        _stateMachine.Next(LevelUpManager.Instance.PlayType == LevelUpManager.Type.Player ? State.Player : State.Unit);
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private static IEnumerator Idle()
    {
        yield break;
    }

    private IEnumerator Player()
    {
        Audio.Se.Play(Audio.SeConstants.se_playerrank_up);
        Audio.Voice.Play(Audio.VoiceConstants.voice_levelup);
        yield return _playerView.Play(isPlayer: true);
        End();
    }

    private IEnumerator Unit()
    {
        // Collects the status rows and waits for the model; Play starts the count-ups of these
        // rows, so it has to come after.
        yield return _unitView.LoadUnit(LevelUpManager.Instance.CardId);
        Audio.Se.Play(Audio.SeConstants.se_levelup_card);
        // Runs beside the animation, so that the wait before the voice doesn't hold back Play.
        StartRoutine(Speak(LevelUpManager.Instance.CardId));
        yield return _unitView.Play();
        End();
    }

    private void End()
    {
        _stateMachine.Next(State.Idle);
        LevelUpManager.Instance.Finish = true;
    }

    /// <summary>Who can draw can talk.</summary>
    private static IEnumerator Speak(long cardId)
    {
        yield return Wait.RealSeconds(VoiceWaitTime);
        if (MasterdataManager.Get<MstCardRecord>(cardId)?.IsDraw() == true)
            new UnitVoice((MstUnitEnum)cardId, isEnemy: false).LvUp(new(0.5f));
    }
}
