namespace Qel.Client.App;

/// <summary>A window about trophies that has nothing of its own yet.</summary>
public sealed class TeamTrophyInfo : DialogContents
{
    public void Init()
    {
    }
}
