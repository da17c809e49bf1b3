namespace Qel.Client.App;

/// <summary>By which tokens the marketing service knows this game and its milestones.</summary>
public sealed class AttributionParameter
{
    public List<AttributionData> AttributionDtaList { get; set; } = [];

    /// <summary>For products that have no token of their own.</summary>
    public string PurchaseToken { get; set; } = "";
}
