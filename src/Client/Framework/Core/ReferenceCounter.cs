namespace Qel.Client.App;

/// <summary>
/// Who asks for something that lasts as long as anybody does, such as the touch block. Requesters that exist no more
/// don't count.
/// </summary>
public sealed class ReferenceCounter
{
    private readonly List<(object? Requester, int RequestNum)> _entries = [];

    public ReferenceCounter()
    {
        if (ReferenceCounterManager.Exists)
            ReferenceCounterManager.Instance.Add(this);
    }

    public int Referencecount => _entries.Count;

    public bool IsExistsReference => _entries.Count > 0;

    /// <summary>Answers a number that is the request's depth, if the list is used as a stack.</summary>
    public int AddReference(object? requester)
    {
        _entries.Add((requester, _entries.Count));
        return _entries.Count - 1;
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
