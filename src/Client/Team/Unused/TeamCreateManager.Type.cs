namespace Qel.Client.App;

public sealed partial class TeamCreateManager
{
    /// <summary>What the form is for.</summary>
    public enum Type
    {
        Create,
        Edit,
    }
}
