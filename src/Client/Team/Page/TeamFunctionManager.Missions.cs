namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private IEnumerator Mission()
    {
        ModelessManager.ShowWarningMessage();
        ChangeState(State.Home);
        yield break;
    }
}
