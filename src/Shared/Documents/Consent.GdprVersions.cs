namespace Qel.Shared.GdprVersions;

/// <summary>Current versions of the consent documents.</summary>
[Record]
public partial class GdprVersionsData
{
    /// <summary>Legal pages.</summary>
    public int L { get; set; }
    /// <summary>Age gates by country.</summary>
    public int C { get; set; }
}
