namespace Qel.Client.App;

/// <summary>The password with which a player takes the account to another device.</summary>
public static class TransferPassword
{
    public const int Shortest = 6;
    public const int Longest = 12;

    /// <summary>What is wrong with the two entries, or null.</summary>
    public static MstMessageEnum? Check(string password, string again)
    {
        if (password != again)
            return MstMessageEnum.IssueInheritingPasswordError0;

        return password.Length is >= Shortest and <= Longest && password.All(char.IsAsciiLetterOrDigit)
            ? null
            : MstMessageEnum.IssueInheritingPasswordError1;
    }
}
