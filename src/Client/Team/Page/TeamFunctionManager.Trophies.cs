namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private IEnumerator Trophy()
    {
        ModelessManager.ShowWarningMessage();
        ChangeState(State.Home);
        yield break;
    }
}
