namespace Qel.Client.App;

/// <summary>The password with which a player takes the account to another device.</summary>
public static class TransferPassword
{
    /// <summary>What is wrong with the two entries, or null.</summary>
    public static MstMessageEnum? Check(string password, string again)
    {
        if (password != again)
            return MstMessageEnum.IssueInheritingPasswordError0;

        var fits = password.Length is >= TransferPasswordRule.Shortest and <= TransferPasswordRule.Longest;
        return fits && TransferPasswordRule.HasPlainSigns(password)
            ? null
            : MstMessageEnum.IssueInheritingPasswordError1;
    }
}
