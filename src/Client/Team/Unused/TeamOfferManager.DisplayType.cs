namespace Qel.Client.App;

public sealed partial class TeamOfferManager
{
    /// <summary>Whether a team still has to answer.</summary>
    public enum DisplayType
    {
        InOffer,
        NoOffer,
    }
}
