namespace Qel.Server;

/// <summary>After five wrong passwords in a row, an account can't be moved for a while, not even with the right one.</summary>
internal sealed class TransferTries(TimeProvider time)
{
    private const int Allowed = 5;

    private static readonly TimeSpan _pause = TimeSpan.FromMinutes(10);

    private readonly Dictionary<string, (int Failures, long Last)> _byAccount = [];

    public bool MayTry(Account account)
    {
        if (_byAccount.TryGetValue(account.Id, out var tries) && time.GetElapsedTime(tries.Last) > _pause)
            _byAccount.Remove(account.Id);
        return _byAccount.GetValueOrDefault(account.Id).Failures < Allowed;
    }

    public void Fail(Account account) =>
        _byAccount[account.Id] = (_byAccount.GetValueOrDefault(account.Id).Failures + 1, time.GetTimestamp());

    public void Forget(Account account) => _byAccount.Remove(account.Id);
}
