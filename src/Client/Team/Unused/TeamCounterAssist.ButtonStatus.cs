public sealed partial class TeamCounterAssist
{
    /// <summary>Whether a button is held.</summary>
    public enum ButtonStatus
    {
        Idle,
        Push,
    }
}
