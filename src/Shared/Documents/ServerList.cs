namespace Qel.Shared.ServerDef;

/// <summary>Where the servers of an environment are found.</summary>
[Record]
public partial class EnvServer
{
    /// <summary>Environment name.</summary>
    [JsonName("env")]
    public string? Env { get; set; }
    /// <summary>Game API address.</summary>
    [JsonName("game")]
    public string? Game { get; set; }
    /// <summary>Content server address.</summary>
    [JsonName("asset")]
    public string? Asset { get; set; }
    [JsonName("comment")]
    public string? Comment { get; set; }
    /// <summary>User-icon server address.</summary>
    [JsonName("icon")]
    public string? Icon { get; set; }
}

[Record]
public partial class ServerlistJson
{
    [JsonName("serverlist")]
    public List<EnvServer>? Serverlist { get; set; }
}

/// <summary>Maintenance notice, one entry per language.</summary>
[Record]
public partial class MaintenanceMassages
{
    [JsonName("messages")]
    public MaintenanceMessage[]? Messages { get; set; }
}

[Record]
public partial class MaintenanceMessage
{
    /// <summary>"ja" or "en".</summary>
    [JsonName("lang")]
    public string? Lang { get; set; }
    [JsonName("msg")]
    public string? Msg { get; set; }
}
