namespace Qel.Shared.Protocol;

/// <summary>A message that has a place to go to.</summary>
public interface IRequest : IProtocolCommonRequest
{
    /// <summary>Follows the server's address.</summary>
    string Path { get; }
}

/// <summary>A request that knows its reply.</summary>
public interface IRequest<TReply> : IRequest where TReply : IProtocolCommonResponse;

/// <summary>A reply that can bring what has changed in the player's record.</summary>
public interface IChangesUser
{
    UserData? ChangedUser { get; }
}

/// <summary>A reply that can bring missions that have got on.</summary>
public interface IChangesMissions
{
    List<Constants.MissionDef.MissionData>? ChangedMissions { get; }
}
