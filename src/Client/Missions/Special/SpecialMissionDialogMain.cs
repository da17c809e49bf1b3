namespace Qel.Client.App;

/// <summary>The missions of sheets and events, a tab for each.</summary>
public sealed class SpecialMissionDialogMain : DialogContents
{
    public void Init()
    {
    }
}
