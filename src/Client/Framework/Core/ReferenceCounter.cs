namespace Qel.Client.App;

/// <summary>
/// Who asks for something that lasts as long as anybody does, such as the touch block. Requesters that exist no more
/// don't count.
/// </summary>
public sealed class ReferenceCounter
{
    private readonly List<(object? Requester, int RequestNum)> _entries = [];
    private int _nextNum;

    public ReferenceCounter()
    {
        if (ReferenceCounterManager.Exists)
            ReferenceCounterManager.Instance.Add(this);
    }

    public int Referencecount => _entries.Count;

    public bool IsExistsReference => _entries.Count > 0;

    /// <summary>Answers the request's number, which no other one ever gets.</summary>
    public int AddReference(object? requester)
    {
        _entries.Add((requester, _nextNum));
        return _nextNum++;
    }

    public void RemoveReference(int requestNum) =>
        _entries.RemoveAll(entry => entry.RequestNum == requestNum || !entry.Requester.IsAlive());

    /// <summary>Takes back the requester's first request.</summary>
    public void RemoveReference(object? requester)
    {
        var index = _entries.FindIndex(entry => ReferenceEquals(entry.Requester, requester));
        if (index >= 0)
            _entries.RemoveAt(index);
        RemoveOutOfReference();
    }

    public void RemoveReferenceAll(object? requester) =>
        _entries.RemoveAll(entry => ReferenceEquals(entry.Requester, requester) || !entry.Requester.IsAlive());

    public void RemoveOutOfReference() => _entries.RemoveAll(static entry => !entry.Requester.IsAlive());

    public void Reset() => _entries.Clear();
}
