/*
 * Lets a client refresh its tables in two steps: an empty request brings back MasterHashList, then
 * NameList names the tables to fetch and the reply carries them.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(104, "MasterData/MasterHash")]
public partial class ProtocolCmdMasterHashRequest : ProtocolCmdRequest
{
}

[Record]
[Command(105)]
public partial class ProtocolCmdMasterHashResponse : ProtocolCmdResponse
{
    /// <summary>Current version of each server table.</summary>
    public MasterHash[]? MasterHashList { get; set; }
}

[Record]
[Command(128, "MasterData/MasterData")]
public partial class ProtocolCmdMasterDataRequest : ProtocolCmdRequest
{
    /// <summary>Tables to fetch, by record type name.</summary>
    public string[]? NameList { get; set; }
}

[Record]
[Command(129)]
public partial class ProtocolCmdMasterDataResponse : ProtocolCmdResponse
{
    /// <summary>
    /// Nullable, like NameList in the request, so check it before walking the tables.
    /// </summary>
    public MasterTable[]? MasterTableCollection { get; set; }
}
