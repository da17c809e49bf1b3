namespace Qel.Server;

/// <summary>After five wrong passwords in a row, an account can't be moved for a while, not even with the right one.</summary>
internal sealed class TransferTries(TimeProvider time)
{
    private const int Allowed = 5;

    private static readonly TimeSpan _pause = TimeSpan.FromMinutes(10);

    private readonly Dictionary<string, (int Failures, long Last)> _byAccount = [];

    /// <summary>Tells whether a try with a right or wrong password succeeds. None counts during the pause.</summary>
    public bool Count(Account account, bool isRight)
    {
        var (failures, last) = _byAccount.GetValueOrDefault(account.Id);
        if (failures >= Allowed && time.GetElapsedTime(last) < _pause)
            return false;

        if (isRight)
            _byAccount.Remove(account.Id);
        else
            _byAccount[account.Id] = (failures % Allowed + 1, time.GetTimestamp());
        return isRight;
    }
}
