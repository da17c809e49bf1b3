namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    /// <summary>The machine's page comes in the place of the tent.</summary>
    private IEnumerator Craft()
    {
        ModelessManager.ShowWarningMessage();
        ChangeState(State.Home);
        yield break;
    }

    /// <summary>The player leaves it by another way than its own.</summary>
    private void HideCraft()
    {
    }
}
