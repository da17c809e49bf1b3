namespace Qel.Shared.GdprLegals;

/// <summary>Legal page addresses of one country.</summary>
[Record]
public partial class GdprLegalsData
{
    /// <summary>Privacy policy.</summary>
    [JsonName("PP")]
    public string? PpUrl { get; set; }
    /// <summary>Terms of use.</summary>
    [JsonName("TOU")]
    public string? TouUrl { get; set; }
}
