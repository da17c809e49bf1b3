namespace Qel.Shared.User;

/// <summary>Actions reported by the life log.</summary>
public enum UserActionType
{
    None,
    CardpackShareSns,
    Training,
    BpsRec,
}
