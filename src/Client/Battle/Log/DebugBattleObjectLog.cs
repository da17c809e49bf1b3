namespace Qel.Client.App;

/// <summary>
/// Keeps what each cycle of a battle has made of its units and towers. When the battle runs again, it finds the first one that
/// has come out differently.
/// </summary>
public sealed class DebugBattleObjectLog : SingletonBehaviour<DebugBattleObjectLog>
{
    private readonly Log _first = new();
    private readonly Log _second = new();

    /// <summary>The first cycle with notes of the first run. The second run fills in those before it.</summary>
    private int _start = int.MaxValue;

    private int _differentCycle;

    /// <summary>
    /// False once developers or a lesson have changed the battle,
    /// as a second run doesn't repeat that.
    /// </summary>
    public bool IsComparable { get; private set; } = true;

    /// <summary>The battle runs for the second time.</summary>
    public bool IsComparing { get; private set; }

    public bool HasRepeated { get; private set; }

    /// <summary>Where the second run parts from the first one; null while they are the same.</summary>
    public string? Difference { get; private set; }

    public int Count => _first.Objects.Sum(cycle => cycle.Value.Count);

    /// <summary>Runs the battle again from its start, up to where it is.</summary>
    public void Repeat(BattleLogicManager battle)
    {
        InitCmpLogs(true);
        IsComparing = true;
        battle.ReCalcLogic(battle.TotalCounter);
        (IsComparing, HasRepeated) = (false, true);
        var cycles = _first.Objects.Where(cycle => cycle.Key >= _start && cycle.Key < battle.TotalCounter);
        foreach (var entry in cycles.SelectMany(cycle => cycle.Value.Values))
        {
            if (_second.Find(entry.updatecnt, entry.unitno) is null)
                Note(entry.updatecnt, $"{entry.name} ({entry.unitno}): {Describe(null)}; before {Describe(entry)}");
        }

        _start = 0;
    }

    public void Init()
    {
        InitCmpLogs(false);
        IsComparable = true;
    }

    public void InitCmpLogs(bool flag)
    {
        _second.Clear();
        (Difference, HasRepeated) = (null, false);
        if (flag)
            return;

        _first.Clear();
        _start = int.MaxValue;
    }

    /// <summary>A cycle begins, perhaps once more: what was noted of it and what came after it don't count any more.</summary>
    public void BeginCycle(int updateCount, bool isTouched)
    {
        IsComparable &= !isTouched;
        _start = IsComparing ? _start : Math.Min(_start, updateCount);
        (IsComparing && updateCount >= _start ? _second : _first).Forget(updateCount);
    }

    public void WriteBOLog(bool cmp, int updateCount, int index, int unitNo, int hp, int state, Vector3 position, string name) =>
        CheckBOLog(cmp, updateCount, unitNo, hp, state, position, name);

    public void CheckBOLog(bool cmp, int updateCount, int unitNo, int hp, int state, Vector3 position, string name)
    {
        if (!cmp || updateCount < _start)
            AddBOLog(updateCount, unitNo, hp, state, position, name);
        else if (!CompareBOLog(updateCount, unitNo, hp, state, position, name))
            Note(updateCount, $"{name} ({unitNo}): HP {hp}, state {state}; before {Describe(_first.Find(updateCount, unitNo))}");
    }

    public void CheckSOLog(bool cmp, int updateCount, int playerType, int registId, int id)
    {
        if (!cmp || updateCount < _start)
            AddSOLog(updateCount, playerType, registId, id);
        else if (!CompareSOLog(updateCount, playerType, registId, id))
            Note(updateCount, $"player {playerType} places {id} only now");
    }

    public void AddBOLog(int updateCount, int unitNo, int hp, int state, Vector3 position, string name) =>
        _first.Add(Make(updateCount, unitNo, hp, state, position, name));

    public bool CompareBOLog(int updateCount, int unitNo, int hp, int state, Vector3 position, string name)
    {
        var entry = Make(updateCount, unitNo, hp, state, position, name);
        _second.Add(entry);
        return _first.Find(updateCount, unitNo) is { } former && former.IsLike(entry);
    }

    public void AddSOLog(int updateCount, int playerType, int registId, int id) =>
        _first.Orders.Add(new(updateCount, playerType, registId, id));

    public bool CompareSOLog(int updateCount, int playerType, int registId, int id)
    {
        var order = new ServerOrderLog(updateCount, playerType, registId, id);
        _second.Orders.Add(order);
        return _first.Orders.Contains(order);
    }

    /// <summary>The log lies in memory, so there is nothing to close.</summary>
    public void CloseLog()
    {
    }

    /// <inheritdoc cref="CloseLog"/>
    public void CloseCmpLogs()
    {
    }

    protected override void OnStart() => Init();

    private static DebugObjectLog Make(int updateCount, int unitNo, int hp, int state, Vector3 position, string name) =>
        new() { updatecnt = updateCount, unitno = unitNo, hp = hp, state = state, pos = position, name = name };

    /// <summary>The first one counts.</summary>
    private void Note(int cycle, string difference)
    {
        if (Difference is null || cycle < _differentCycle)
            (_differentCycle, Difference) = (cycle, $"cycle {cycle}, {difference}");
    }

    private static string Describe(DebugObjectLog? entry) => entry is null ? "it wasn't there" : $"HP {entry.hp}, state {entry.state}";

    /// <summary>One run of the battle.</summary>
    private sealed class Log
    {
        public SortedDictionary<int, Dictionary<int, DebugObjectLog>> Objects { get; } = [];

        public HashSet<ServerOrderLog> Orders { get; } = [];

        public void Add(DebugObjectLog entry)
        {
            if (!Objects.TryGetValue(entry.updatecnt, out var cycle))
                Objects[entry.updatecnt] = cycle = [];
            cycle[entry.unitno] = entry;
        }

        public DebugObjectLog? Find(int updateCount, int unitNo) => Objects.GetValueOrDefault(updateCount)?.GetValueOrDefault(unitNo);

        public void Forget(int updateCount)
        {
            Objects.Remove(updateCount);
            Orders.RemoveWhere(order => order.updatecnt == updateCount);
        }

        public void Clear()
        {
            Objects.Clear();
            Orders.Clear();
        }
    }
}
