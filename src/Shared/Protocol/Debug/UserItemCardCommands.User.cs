namespace Qel.Shared.User;

/// <summary>Carried by no message.</summary>
[Record]
public partial class UserDataDebug
{
    public sbyte Mode { get; set; }
}
