namespace Qel.Client.App;

public sealed partial class DeckEditManager
{
    /// <summary>What a touch on a card does.</summary>
    public enum UnitTouchState
    {
        None,
        Switch,
        Select,
    }

    public enum State
    {
        Init,
        Wait,
        Copy,
    }
}
