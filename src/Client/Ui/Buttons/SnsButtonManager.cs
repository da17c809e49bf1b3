namespace Qel.Client.App;

/// <summary>The button that shares a picture of the screen.</summary>
public sealed partial class SnsButtonManager : SingletonBehaviour<SnsButtonManager>
{
    public OvButton? Button { get; init; }

    public static void SetActiveButton(bool flag)
    {
        if (Exists && Instance.Button is OvButton button && button.IsAlive())
            button.IsShown = flag;
    }
}
