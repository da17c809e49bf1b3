namespace Qel.Shared.User;

/// <summary>Profile field that a set-profile request changes.</summary>
public enum ProfileType
{
    Message,
    TitleId,
    IconId,
}
