namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private IEnumerator Trophy()
    {
        yield return Refresh(_ => ModelessManager.ShowWarningMessage());
        ChangeState(State.Home);
    }
}
