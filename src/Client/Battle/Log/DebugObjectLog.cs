namespace Qel.Client.App;

/// <summary>A unit or tower in one cycle.</summary>
public sealed class DebugObjectLog
{
    public int updatecnt { get; init; }

    public int unitno { get; init; }

    public Vector3 pos { get; init; }

    public int hp { get; init; }

    public int state { get; init; }

    public string name { get; init; } = "";

    public bool IsLike(DebugObjectLog other) => (other.updatecnt, other.unitno, other.hp, other.state) == (updatecnt, unitno, hp, state);
}

/// <summary>A card that was placed by order of the server, or of the player himself.</summary>
public sealed record ServerOrderLog(int updatecnt, int playertype, int registid, int id);
