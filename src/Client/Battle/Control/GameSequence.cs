namespace Qel.Client.App;

/// <summary>Takes a battle from its hand-over to its result, one state after another.</summary>
public sealed partial class GameSequence : SingletonBehaviour<GameSequence>
{
    private readonly StateMachine<State> _stateMachine = new(State.Init);

    public enum State
    {
        Init,
        StartWait,
        Battle,
        BattleEnd,
        Result,
        Error,
        BattleTutorial,
        BattleTutorialEnd,
    }

    public bool IsDuringaBattle => _stateMachine.Current is State.Battle or State.BattleTutorial;

    public bool IsnotBattle => !IsDuringaBattle;

    protected override void OnSingletonAwake()
    {
        _stateMachine.RegisterRoutine(State.Init, UpdateInit);
        _stateMachine.RegisterRoutine(State.StartWait, UpdateStartWait);
        _stateMachine.Register(State.Battle, EnterBattle, UpdateBattle, ExitBattle);
        _stateMachine.RegisterRoutine(State.BattleEnd, UpdateBattleEnd);
        _stateMachine.RegisterRoutine(State.Result, UpdateResult);
        _stateMachine.RegisterRoutine(State.Error, UpdateError);
    }

    protected override void OnUpdate() => _stateMachine.Update();
}
