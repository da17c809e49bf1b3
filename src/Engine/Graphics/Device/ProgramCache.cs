namespace Qel.Engine;

/// <summary>The programs that a material was last drawn with, by phase.</summary>
internal sealed class ProgramCache
{
    private readonly DeviceProgram?[] _programs = new DeviceProgram?[Enum.GetValues<Phase>().Length];
    private int _known;
    private int _session;

    public bool TryGet(Phase phase, int session, out DeviceProgram? program)
    {
        program = _programs[(int)phase];
        return _session == session && (_known & 1 << (int)phase) != 0;
    }

    public void Keep(Phase phase, int session, DeviceProgram? program)
    {
        if (_session != session)
            Forget();
        _session = session;
        _known |= 1 << (int)phase;
        _programs[(int)phase] = program;
    }

    public void Forget() => _known = 0;
}
