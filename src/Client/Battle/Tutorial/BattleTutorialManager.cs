namespace Qel.Client.App;

/// <summary>
/// Turns a battle into a lesson: it carries out the commands of a script one after another, and waits where one takes time.
/// It stands in every battle, as the usual result has a script too.
/// </summary>
public sealed partial class BattleTutorialManager : SingletonBehaviour<BattleTutorialManager>
{
    /// <summary>Explains mastery, the first time that the result shows it.</summary>
    public const string ResultMasteryName = "ResultMastery";

    private const int NoScript = -1;

    private static readonly Dictionary<MstBtltutInitparamEnum, (TutorialStep Before, TutorialStep Start, TutorialStep End)> _steps = new()
    {
        [MstBtltutInitparamEnum.STEP0_BATTLE] = (TutorialStep.Donu, TutorialStep.DemoBattleStart, TutorialStep.DemoBattleEnd),
        [MstBtltutInitparamEnum.STEP1_BATTLE] = (TutorialStep.WorldViewEnd, TutorialStep.BattleStart, TutorialStep.BattleEnd),
    };

    private readonly StateMachine<State> _stateMachine = new(State.Init);
    private int _currentIndex = NoScript;
    private BattleTutorialCommandBase? _currentCommand;
    private bool _play;

    public enum State
    {
        Init,
        CheckCommand,
        WaitCommand,
        End,
    }

    /// <summary>The lesson of this battle; <see cref="MstBtltutInitparamEnum.INVALID"/> for a usual one.</summary>
    public MstBtltutInitparamEnum TutorialIndex { get; set; }

    /// <summary>How the lesson is set up; null for a usual battle.</summary>
    public TutorialInitParam? InitParam { get; private set; }

    private static MstBtltutCommandTableRecord[] Rows => MasterdataManager.Get<MstBtltutCommandTableRecord>().Records ?? [];

    public static bool IsPlaying() => Exists && Instance.TutorialIndex != MstBtltutInitparamEnum.INVALID;

    /// <summary>The battle announces faster MP and its stop. The first one of all does without.</summary>
    public static bool UseMpUpUI() => !Exists || Instance.TutorialIndex != MstBtltutInitparamEnum.STEP1_BATTLE;

    public static TutorialStep GetTutorialStep(MstBtltutInitparamEnum index) => StepsOf(index).Before;

    public static TutorialStep GetBattleStartTutorialStep(MstBtltutInitparamEnum index) => StepsOf(index).Start;

    public static TutorialStep GetNextTutorialStep(MstBtltutInitparamEnum index) => StepsOf(index).End;

    /// <summary>The lesson begins with the next update.</summary>
    public void Initialize(MstBtltutInitparamEnum index)
    {
        if (index == MstBtltutInitparamEnum.INVALID)
            return;

        if (GetInitParam(index) is { FadeInWhite: true })
            FadeManager.Instance.White();
        TutorialIndex = index;
        Begin(RecordOf(index)?.CommandTable);
    }

    public TutorialInitParam? GetInitParam(MstBtltutInitparamEnum index) =>
        InitParam ??= RecordOf(index) is { } record ? TutorialInitParam.Of(record) : null;

    /// <summary>Once a frame.</summary>
    public void TutorialUpdate()
    {
        if (_play)
            _stateMachine.Update();
    }

    public bool IsEnd() => _stateMachine.Current == State.End;

    /// <summary>Goes on with what the lesson has to say to its result, if it has.</summary>
    public void InitResult()
    {
        if (RecordOf(TutorialIndex)?.BattleResult is { Length: > 0 } script)
            Begin(script);
    }

    /// <summary>Plays a script to its end.</summary>
    public IEnumerator BattleTutorialPlay(string name)
    {
        Begin(name);
        while (!IsEnd())
        {
            TutorialUpdate();
            yield return null;
        }

        yield return null;
    }

    /// <summary>Nothing of the lesson is left behind.</summary>
    public void ForceEnd()
    {
        if (_currentCommand?.IsEnd() == false)
            _currentCommand.ForceEnd();
        UiDestroy();
        PopupDestroy(false);
        TutorialManager.DisableTouchBlock(immediate: true);
        _stateMachine.Next(State.End);
    }

    public void SendTutorialComplete(TutorialStep step) => StartRoutine(DataManager.Instance.SendTutorialComplete(step, skip: false));

    protected override void OnSingletonAwake()
    {
        Scenes.Place(_words.SceneObject);
        ResultMastery.Lesson = () => BattleTutorialPlay(ResultMasteryName);
        _stateMachine.Register(State.Init, update: () => _stateMachine.Next(_currentIndex == NoScript ? State.End : State.CheckCommand));
        _stateMachine.Register(State.CheckCommand, update: CheckCommand);
        _stateMachine.Register(State.WaitCommand, update: WaitCommand);
        _stateMachine.Register(State.End);
    }

    protected override void OnSingletonDestroy() => ResultMastery.Lesson = null;

    private static (TutorialStep Before, TutorialStep Start, TutorialStep End) StepsOf(MstBtltutInitparamEnum index) =>
        _steps.GetValueOrDefault(index, (TutorialStep.Complete, TutorialStep.Invalid, TutorialStep.Complete));

    private void Begin(string? script)
    {
        _currentIndex = Array.FindIndex(Rows, row => row.Name == script);
        _play = true;
        _stateMachine.Next(_currentIndex == NoScript ? State.End : State.Init);
    }

    /// <summary>What takes no time runs in one frame.</summary>
    private void CheckCommand()
    {
        while (!IsEnd())
        {
            var row = Rows[_currentIndex];
            _currentCommand = BattleTutorialCommandBase.Create(row.Type) ?? _currentCommand;
            _currentCommand?.InitMst(row.Index);
            if (_currentCommand?.IsEnd() == false)
            {
                _stateMachine.Next(State.WaitCommand);
                return;
            }

            GoOn();
        }
    }

    private void WaitCommand()
    {
        _currentCommand!.Update(); // there is one while we wait
        if (!_currentCommand.IsEnd())
            return;

        GoOn();
        if (!IsEnd())
            _stateMachine.Next(State.CheckCommand);
    }

    private void GoOn()
    {
        _currentCommand?.Finish();
        if (Rows[_currentIndex++].Type == MstBtltutCommandEnum.END || _currentIndex >= Rows.Length)
            _stateMachine.Next(State.End);
    }
}
