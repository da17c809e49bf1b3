namespace Qel.Shared.GdprAgegate;

/// <summary>Age gates of all countries.</summary>
[Record]
public partial class GdprCountryData
{
    [JsonName("countries")]
    public List<GdprAgegateData>? AgegateList { get; set; }
}

/// <summary>Age gate of one country.</summary>
[Record]
public partial class GdprAgegateData
{
    /// <summary>Country code, lower case.</summary>
    [JsonName("id")]
    public string? Id { get; set; }
    /// <summary>Younger users get the restricted consent.</summary>
    [JsonName("age")]
    public int Age { get; set; }
    /// <summary>"consent" makes the client ask for the age.</summary>
    [JsonName("type")]
    public string? Type { get; set; }
}
