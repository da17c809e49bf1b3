namespace Qel.Client.App;

/// <summary>Opens any window by itself, with data made for it.</summary>
public sealed class DialogEditManager : Component
{
    private readonly StateMachine<State> _stateMachine = new(State.Wait);

    public DialogEditManager() => _stateMachine.RegisterRoutine(State.Test, DialogTest);

    public enum State
    {
        Wait,
        Test,
    }

    public required IReadOnlyList<DialogTemplate> Templates { get; init; }

    /// <summary>The window that was opened last.</summary>
    public int Index { get; private set; }

    /// <summary>A button for each window.</summary>
    public void DrawGui()
    {
        for (var i = 0; i < Templates.Count; i++)
        {
            if (!DebugGui.Button(Templates[i].Name + " ダイアログ テスト"))
                continue;

            Index = i;
            _stateMachine.Next(State.Test);
        }
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private IEnumerator DialogTest()
    {
        if (!DialogManager.Exists)
        {
            _stateMachine.Next(State.Wait);
            yield break;
        }

        Templates[Index].Open();
        yield return null;
        yield return Wait.Until(() => !DialogManager.Exists || !DialogManager.IsOpen());
        _stateMachine.Next(State.Wait);
        yield return null;
    }
}

/// <summary>A window, and how it is opened.</summary>
public sealed record DialogTemplate(string Name, Action Open);
